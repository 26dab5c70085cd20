/*
 * Checks how the app treats a teammate whom the server found although the user is no longer
 * searching, and that a later search is not harmed by it. `search` starts a quick match and
 * `findTeammate` plays the server's push. Both wait for `settle`, so that `engine` and the list of
 * requests in `asked` are up to date when a test reads them.
 */
import { giveUpSearch } from "@/flows/core/matching/requestQuickMatch";
import { connectRoom, engine, settle, startRooms } from "@/flows/core/roomLifecycle/testing/startRooms";
import { dispatch, request } from "@/requests/request";
import { handlePushNotification, saveProcessedNotificationIds } from "../handlePushNotification";

jest.mock("@/updates/otaUpdate", () => ({ otaUpdateController: {} }));

beforeEach(() => jest.useFakeTimers());

const search = async () => {
  dispatch(request("quickMatch/request", { userJourney: [], gameIds: [4], purchaseType: null }));
  await settle();
};
/**
 * The room id doubles as push id. To announce the same room twice, a test passes an id of its own,
 * so that the second push is a different one.
 */
const findTeammate = async (roomId: number, pushId = String(roomId)) => {
  const payload = connectRoom(roomId, {
    roomType: "MATCHING",
    addedByUserId: null,
    createdAt: new Date().toISOString(),
  });
  const plio = JSON.stringify([{ pushActionName: "PUSH_CONNECT_ROOM_SOCKET", payload }]);
  const notification = { pushId, plio };
  dispatch(
    request("HANDLE_PUSH_NOTIFICATION", { notification, channel: "FIREBASE", appState: "FOREGROUND" }),
  );
  await settle();
};

test("a teammate who is found after the user has given up is refused, but a new search works", async () => {
  // Holds the server's answer to the first search open, so the user gives up and the teammate is
  // found before it arrives.
  let answer = () => {};
  const { asked, leave } = startRooms(
    { queueMatching: () => new Promise<void>((resolve) => (answer = resolve)) },
    (state) => {
      state.isStateRehydrated = true;
    },
    [handlePushNotification, saveProcessedNotificationIds],
  );
  await search();
  giveUpSearch();
  await findTeammate(8);
  expect(engine.getUserRoomState()).toBe("LOBBY");
  expect(asked).toContain("currentUserUpdateUserLeaveRoom");

  // The answer to the abandoned search comes only now, and the next search must still work.
  answer();
  await settle();
  await search();
  await findTeammate(9);
  expect(engine.getRoomInfo().roomId).toBe(9);

  // Emptied in place, because requests go on being recorded in this same array. Otherwise the
  // leave request for room 8 would still be in it.
  asked.length = 0;
  await findTeammate(9, "told once more");
  expect(asked).not.toContain("currentUserUpdateUserLeaveRoom");
  await leave();
});

test.each([
  ["was closed during the search and is started by the push leaves the room", "LOGGED_IN", true],
  ["was replaced by another phone does not leave the room for that one", "INACTIVE_DEVICE", false],
] as const)("an app that %s", async (_, loginStatus, givesBack) => {
  const { asked, getEvents } = startRooms(
    {},
    (state) => {
      state.isStateRehydrated = true;
      state.appUser.loginStatus = loginStatus;
    },
    [handlePushNotification, saveProcessedNotificationIds],
  );
  // No search comes first, so the engine knows of none. Both cases report the failure, but only
  // the active phone gives the place back.
  await findTeammate(8);
  expect(engine.getUserRoomState()).toBe("LOBBY");
  expect(asked.includes("currentUserUpdateUserLeaveRoom")).toBe(givesBack);
  expect(getEvents()).toEqual(["PUSH_PROCESSING_FAILED"]);
});
