import {
  connectRoom,
  makeRoomAnswer,
  engine,
  settle,
  startRooms,
  YUKI,
} from "@/flows/core/roomLifecycle/testing/startRooms";
import { change, dispatch, request } from "@/requests/request";
import { initialState } from "@/store/initialState";
import { appUserDucks } from "./appUserDucks";
import { leaveRoomAtSignOut } from "./leaveRoomAtSignOut";

jest.mock("@/routes/navigationService");

const END = { action: "END", endedMsg: "USER_ENDED" };

beforeEach(() => jest.useFakeTimers());

const start = (answer: () => unknown = () => ({})) =>
  startRooms({ createRoomAndInvite: answer }, undefined, [...appUserDucks, leaveRoomAtSignOut]);

const enterRoom = () => dispatch(request("room/createRoomAndInvite", { userJourney: [], source: "TEST" }));

describe.each([
  ["signs out, or is signed out", () => dispatch(request("appUser/clientLogout"))],
  ["is displaced by another phone", () => dispatch(request("appUser/deactivateDevice"))],
  ["is refused by the server", () => dispatch(change("appUser/retrieveUserDetailsFailed"))],
])("whoever %s", (_, end) => {
  it("leaves the room within the same moment", async () => {
    const { said, getRoom } = start(() => ({
      currentUserCreateRoomAndInvite: { query: makeRoomAnswer(1, [YUKI]) },
    }));
    enterRoom();
    await settle();
    expect(engine.getRoomInfo().roomId).toBe(1);
    end();
    expect([engine.getUserRoomState(), said()]).toEqual(["LOBBY", [END]]);
    await settle();
    expect(getRoom()).toEqual(initialState.room);
  });

  it("is rung no longer", async () => {
    start();
    dispatch(connectRoom(2));
    await settle();
    expect(engine.isIncomingCall()).toBe(true);
    end();
    expect([engine.isIncomingCall(), engine.getUserRoomState()]).toEqual([false, "LOBBY"]);
  });

  it("does not come into a room whose door was opening", async () => {
    let open = (_answer: unknown) => {};
    start(() => new Promise((resolve) => (open = resolve)));
    enterRoom();
    await settle();
    expect(engine.getUserRoomState()).toBe("ENTERING_ROOM");
    end();
    open({ currentUserCreateRoomAndInvite: { query: makeRoomAnswer(3, [YUKI]) } });
    await settle();
    expect(engine.getUserRoomState()).toBe("LOBBY");
  });
});

it("a call that comes in while the user is being signed out is not left ringing", async () => {
  start();
  dispatch(request("appUser/clientLogout"));
  dispatch(connectRoom(4));
  await settle();
  expect(engine.getUserRoomState()).toBe("LOBBY");
});

it("a phone that another one has displaced rings for nobody", async () => {
  const { store } = start();
  dispatch(request("appUser/deactivateDevice"));
  dispatch(connectRoom(5));
  await settle();
  expect([engine.getUserRoomState(), store.getState().appUser.loginStatus]).toEqual([
    "LOBBY",
    "INACTIVE_DEVICE",
  ]);
});
