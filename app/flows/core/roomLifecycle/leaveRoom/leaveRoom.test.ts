import { dispatch, request } from "@/requests/request";
import { navigate } from "@/routes/navigationService";
import { initialState } from "@/store/initialState";
import { makeRoomAnswer, engine, settle, startRooms } from "../testing/startRooms";

jest.mock("@/routes/navigationService");

const END = { action: "END", endedMsg: "USER_ENDED" };

const enter = async (dialogType: string | null = null) => {
  const rooms = startRooms({
    createRoomAndInvite: () => ({ currentUserCreateRoomAndInvite: { query: makeRoomAnswer(1) } }),
    showDialogAfterRoom: () => ({ currentUserShowDialogAfterRoom: { oDialogType: dialogType } }),
  });
  dispatch(request("room/createRoomAndInvite", { userJourney: [], source: "TEST" }));
  await settle();
  rooms.asked.length = 0;
  return rooms;
};

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
});

test("ending a room twice at once ends it once: the server is told, and nothing of the room remains", async () => {
  const { asked, said, store, leave, getEvents } = await enter();
  void leave();
  expect(store.getState().room.isSelfEnding).toBe(true);
  await leave();
  expect(engine.getUserRoomState()).toBe("LOBBY");
  expect(said()).toEqual([END]);
  expect(asked).toEqual(["currentUserUpdateUserLeaveRoom", "showDialogAfterRoom", "createRoomUserEvent"]);
  expect(store.getState().room).toEqual(initialState.room);
  expect(getEvents()).toEqual(["USER_ENDED_SUCCESS"]);
});

test("the message that the user leaves is tried six times, and then the room ends anyway", async () => {
  const { sendMsg, leave, actions } = await enter();
  sendMsg.mockImplementation(() => {
    throw new Error("no route");
  });
  await leave();
  await settle(4999);
  expect(engine.getUserRoomState()).toBe("IN_ROOM");
  await settle(1);
  expect([engine.getUserRoomState(), sendMsg.mock.calls.length]).toEqual(["LOBBY", 6]);
  const event = actions.find(({ type }) => type === "CREATE_ROOM_USER_EVENT")!;
  expect(event.info).toMatchObject({ socketMsgSuccess: false, retryCount: 6 });
});

test("when a user has left while offline, the others are told once the phone is online again", async () => {
  const { server, asked, leave } = await enter();
  const goodbyes = () => asked.filter((call) => call === "currentUserUpdateUserLeaveRoom").length;
  server.currentUserUpdateUserLeaveRoom = () => Promise.reject(new Error("the line broke"));
  await leave();
  await settle(3000);
  expect(goodbyes()).toBe(2);
  server.currentUserUpdateUserLeaveRoom = () => ({});
  await settle(60_000);
  expect(goodbyes()).toBe(3);
});

test("the request to leave has enough time on a slow connection", async () => {
  const { server, asked, leave } = await enter();
  server.currentUserUpdateUserLeaveRoom = () => new Promise((resolve) => setTimeout(resolve, 5000));
  await leave();
  asked.length = 0;
  dispatch(request("UPDATE_USER_LEAVE_ROOM", { roomId: 1 }));
  await settle(20_000);
  expect(asked).toEqual(["currentUserUpdateUserLeaveRoom"]);
});

test("the card for joining the next room stays open when this room ends", async () => {
  const { leave, store } = await enter();
  const joinRoom = { linkKey: "next-room", source: "TEST" };
  store.getState().room = { ...store.getState().room, joinRoom };
  await leave();
  expect(store.getState().room).toEqual({ ...initialState.room, joinRoom });
});

test("without a room nothing ends", async () => {
  const { asked, leave, store } = startRooms();
  await leave();
  expect([asked, store.getState().room.isSelfEnding]).toEqual([[], false]);
});

describe("the dialog after a room", () => {
  const core = { name: "TOP_LEVEL", state: { routes: [{ name: "CORE" }] } };
  const elsewhere = { name: "TOP_LEVEL", state: { routes: [{ name: "CORE" }, { name: "SETTINGS" }] } };
  const show = (route: object) =>
    dispatch({ type: "navigation/setNavigationState", navigationRoutes: [route] } as never);

  test("waits until the user is back at the tabs", async () => {
    const { leave, store } = await enter("RATE_APP");
    store.getState().navigation = [elsewhere];
    await leave();
    expect(navigate).not.toHaveBeenCalled();
    store.getState().navigation = [core];
    show(core);
    expect(navigate).toHaveBeenCalledWith("ENJOYING_PLIO_POP_UP", { dialogType: "RATE_APP", source: "ROOM" });
  });

  test("is not shown to another user who signs in meanwhile", async () => {
    const { leave, store } = await enter("INVITE_FRIENDS");
    store.getState().navigation = [elsewhere];
    await leave();
    store.getState().appUser.id = 8;
    store.getState().navigation = [core];
    show(core);
    expect(navigate).not.toHaveBeenCalled();
  });
});

test("when ending fails, the server is told why, without secrets", async () => {
  const { server, leave } = await enter();
  let event: { info?: object } = {};
  server.createRoomUserEvent = (variables) => void (event = variables);
  const failure = new Error("No answer from wss://rooms.test/?token=secret");
  jest.spyOn(engine, "endRoom").mockRejectedValueOnce(failure);
  await leave();
  expect(event.info).toMatchObject({ err: { msg: "No answer from wss://rooms.test/?token=[left out]" } });
  await leave();
});
