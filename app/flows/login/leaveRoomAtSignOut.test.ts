/*
 * Runs the room engine together with the login reducers and the saga under test, and checks that
 * no room, call or opening room outlives the sign-in. Three ways of losing the sign-in go through
 * the same cases. The last tests let a call arrive when the user is already leaving or gone.
 */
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

/**
 * The parameter answers the request that creates a room; tests that only receive calls leave it
 * empty.
 */
const start = (answer: () => unknown = () => ({})) =>
  startRooms({ createRoomAndInvite: answer }, undefined, [...appUserDucks, leaveRoomAtSignOut]);

const enterRoom = () => dispatch(request("room/createRoomAndInvite", { userJourney: [], source: "TEST" }));

describe.each([
  ["signs out, or is signed out", () => dispatch(request("appUser/clientLogout"))],
  ["continues on another phone", () => dispatch(request("appUser/deactivateDevice"))],
  ["is refused by the server", () => dispatch(change("appUser/retrieveUserDetailsFailed"))],
])("a user who %s", (_, end) => {
  it("leaves the room at once", async () => {
    const { said, getRoom } = start(() => ({
      currentUserCreateRoomAndInvite: { query: makeRoomAnswer(1, [YUKI]) },
    }));
    enterRoom();
    await settle();
    expect(engine.getRoomInfo().roomId).toBe(1);
    end();
    // Nothing is awaited after `end`, so the engine must have left and told the others without
    // waiting for the server.
    expect([engine.getUserRoomState(), said()]).toEqual(["LOBBY", [END]]);
    // The store's copy of the room is cleared by a request, which needs this time.
    await settle();
    expect(getRoom()).toEqual(initialState.room);
  });

  it("no longer hears a call ringing", async () => {
    start();
    dispatch(connectRoom(2));
    await settle();
    expect(engine.isIncomingCall()).toBe(true);
    end();
    expect([engine.isIncomingCall(), engine.getUserRoomState()]).toEqual([false, "LOBBY"]);
  });

  it("does not enter a room that was still opening", async () => {
    // Keeps the resolver, so that the test can hold the server's answer back until after the
    // sign-out.
    let open = (_answer: unknown) => {};
    start(() => new Promise((resolve) => (open = resolve)));
    enterRoom();
    await settle();
    expect(engine.getUserRoomState()).toBe("ENTERING_ROOM");
    end();
    // The room arrives for a user who has left, and must not be entered.
    open({ currentUserCreateRoomAndInvite: { query: makeRoomAnswer(3, [YUKI]) } });
    await settle();
    expect(engine.getUserRoomState()).toBe("LOBBY");
  });
});

it("a call that arrives during the sign-out does not ring", async () => {
  start();
  dispatch(request("appUser/clientLogout"));
  // Sent without a pause, while the sign-out is still running.
  dispatch(connectRoom(4));
  await settle();
  expect(engine.getUserRoomState()).toBe("LOBBY");
});

it("a phone does not ring if the account is now used on another one", async () => {
  const { store } = start();
  dispatch(request("appUser/deactivateDevice"));
  dispatch(connectRoom(5));
  await settle();
  // INACTIVE_DEVICE counts as not signed in, so the saga ends the call.
  expect([engine.getUserRoomState(), store.getState().appUser.loginStatus]).toEqual([
    "LOBBY",
    "INACTIVE_DEVICE",
  ]);
});
