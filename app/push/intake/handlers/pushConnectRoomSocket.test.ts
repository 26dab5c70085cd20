/*
 * Checks when a call that arrives by push makes the phone ring. `hear` dispatches a push of a
 * given age to a store where a stub stands in for `room/connectRoomSocket`, so a RUN step of that
 * action means ringing. A new call rings at once, while a late one depends on the server's answer
 * or on the end of the wait for it. The clock is fake, and each test moves it by hand.
 */
import { store as atoms } from "@/atoms/atomStore";
import { basicSagaAction } from "@/ducks/basicSagaAction";
import { runDucks } from "@/ducks/testing/runDucks";
import "@/graphql/client";
import { startTestServer } from "@/graphql/testing/testServer";
import { request } from "@/requests/request";
import { roomSocketConnectionStatusAtom } from "@/roomEngine/readModel/room";
import type { CompletedAction, Saga } from "@/store/duck";
import { handlePushNotification, saveProcessedNotificationIds } from "../handlePushNotification";

jest.mock("@/updates/otaUpdate", () => ({ otaUpdateController: {} }));
/**
 * One mock answers both `isInRoom` and `isIncomingCall`. While it is false, no watch over the
 * connection starts, which keeps the table tests free of it.
 */
const mockIsRinging = jest.fn(() => false);
jest.mock("@/roomEngine/facade/getPeerConnectionManager", () => ({
  getPeerConnectionManager: () => ({ isInRoom: mockIsRinging, isIncomingCall: mockIsRinging }),
}));

const actionRootName = "room/connectRoomSocket";
/**
 * Completes after one microtask, so the handler really has to wait for it.
 */
const connectRoomSocket = basicSagaAction({
  actionRootName,
  *sagaFunction(): Saga<CompletedAction> {
    yield Promise.resolve();
    return { type: actionRootName, status: "COMPLETED" };
  },
});

beforeEach(() => jest.useFakeTimers());

const hear = (age: number) => {
  const { store, steps, actions } = runDucks(
    [handlePushNotification, saveProcessedNotificationIds, connectRoomSocket],
    (state) => {
      state.isStateRehydrated = true;
      state.appUser.loginStatus = "LOGGED_IN";
      state.persistedAcrossUpdates.userToken = "token";
      // The stub does not enter a room, so the id is set here. The watch over the connection stops
      // if it differs from the announced room.
      state.room.id = 7;
    },
  );
  // `age` is in seconds: 20 puts the call 20,000 ms back, past the 10,000 ms within which the
  // handler rings without asking.
  const payload = { roomId: 7, createdAt: new Date(Date.now() - age * 1000).toISOString() };
  const plio = JSON.stringify([{ pushActionName: "PUSH_CONNECT_ROOM_SOCKET", payload }]);
  store.dispatch(
    request("HANDLE_PUSH_NOTIFICATION", {
      notification: { pushId: "1", plio },
      channel: "FIREBASE",
      appState: "BACKGROUND",
    }),
  );
  return { steps, actions };
};

const joinable = (err: string | null) => ({ currentUserJoinableRoom: { room: null, err } });
const over = joinable("[halvo][USER_JOINABLE_ROOM_ROOM_ENDED]");

test.each<[string, age: number, answer: Record<string, unknown> | "never", rings: boolean]>([
  ["rings at once for a new call", 2, "never", true],
  ["does not ring for a late push of a call that is over", 20, over, false],
  ["rings for a late push while the caller still waits", 20, joinable(null), true],
  ["rings for a late push if the server does not say whether the call is over", 20, "never", true],
])("a phone %s", async (_, age, answer, rings) => {
  const server = startTestServer(answer === "never" ? {} : answer);
  // A promise that never settles leaves the decision to the handler's 3000 ms timeout.
  if (answer === "never") server.answer = () => new Promise(() => undefined);
  const { steps, actions } = hear(age);
  await jest.advanceTimersByTimeAsync(age > 10 ? 3000 : 0);
  expect(steps().includes(`${actionRootName} RUN`)).toBe(rings);
  expect(steps()).toContain("HANDLE_PUSH_NOTIFICATION COMPLETED");
  const reports = actions.filter(({ type }) => type === "CREATE_ROOM_USER_EVENT");
  expect(reports.map(({ msg }) => msg)).toEqual(rings ? [] : ["PUSH_PROCESSING_FAILED"]);
});

test("a phone that has lost its connection to the room stops ringing after a while", async () => {
  mockIsRinging.mockReturnValue(true);
  const { steps } = hear(0);
  atoms.set(roomSocketConnectionStatusAtom, "CONNECTED");
  // The check after 60 s finds a connection and waits for the next one at 120 s. The clock stands
  // at 100 s when the connection is lost, so another 60 s takes it past that check.
  await jest.advanceTimersByTimeAsync(100_000);
  expect(steps()).not.toContain("room/endRoom RUN");
  atoms.set(roomSocketConnectionStatusAtom, "RECONNECTING");
  await jest.advanceTimersByTimeAsync(60_000);
  expect(steps()).toContain("room/endRoom RUN");
});
