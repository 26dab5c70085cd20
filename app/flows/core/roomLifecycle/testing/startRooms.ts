/** For tests: runs the room ducks and the real engine with a fake phone. The test gives the server's answers. */
import { CombinedGraphQLErrors } from "@apollo/client/errors";
import type { DocumentNode } from "graphql";
import { alertsAtom } from "@/alerts/alertsAtom";
import { store as atoms } from "@/atoms/atomStore";
import { runDucks } from "@/ducks/testing/runDucks";
import { setLiveClients } from "@/graphql/liveClient";
import { dispatch, request } from "@/requests/request";
import type { RoomRequests } from "@/requests/roomRequests";
import { getPeerConnectionManager } from "@/roomEngine/facade/getPeerConnectionManager";
import { giveFakePhone } from "@/roomEngine/testing/setIsInRoom";
import { gqlSagaDucks } from "@/start/store/gqlSagaDucks";
import type { Duck } from "@/store/duck";
import type { State } from "@/store/initialState";
import { roomDucks } from "../roomDucks";

/**
 * The same id goes into the token and into appUser, so that both agree on who is signed in.
 */
export const ME = 7;
/**
 * The default roommate in makeRoomAnswer, and in connectRoom also the one who added the user.
 */
export const YUKI = { userId: 101, displayName: "Yuki", avatar: [1] };

/**
 * Created once when the module loads, so the socket is shared by all calls of startRooms in a test
 * file.
 */
const phone = giveFakePhone();
export const engine = getPeerConnectionManager();

/**
 * May return a value or a promise, or throw to make the request fail.
 */
type Answer = (variables: Record<string, unknown>) => unknown;

/** The server's answer when the user enters a room. */
export const makeRoomAnswer = (id: number, people: object[] = [], changes: object = {}) => ({
  currentUserRoom: {
    id,
    type: "FRIEND",
    enteringRoomInfo: null,
    maxRoommateCount: 8,
    lockStatus: "LOCKED",
    callKeepId: id,
    callKeepUuid: `call-${id}`,
    shareLink: `https://rooms.test/${id}`,
    createdAt: "2030-01-01T00:00:00.000Z",
    ...changes,
  },
  currentUserRoomSocketUrl: "wss://rooms.test/?token=secret",
  currentUserRoomIceServers: [],
  currentUserRoommates: {
    nodes: people.map((person) => ({
      userId: YUKI.userId,
      status: "IN_ROOM",
      userProfileReadonly: { isFeedbackPending: false },
      userProfileEditable: YUKI,
      ...person,
    })),
  },
});

/**
 * Meant to be called inside an answer. The throw happens within the async ask, so the ducks see a
 * rejected request, for example with the message "[halvo][ROOM_FULL]".
 */
export const refuse = (code: string) => {
  throw new CombinedGraphQLErrors({ errors: [{ message: `[halvo][${code}]` }] });
};

/**
 * Only builds the request; the test has to dispatch it. The changes are spread last and replace
 * the defaults.
 */
export const connectRoom = (roomId: number, changes: Partial<RoomRequests["room/connectRoomSocket"]> = {}) =>
  request("room/connectRoomSocket", {
    roomId,
    roomType: "FRIEND",
    roomSocketUrl: "wss://rooms.test/?token=secret",
    roommates: [YUKI],
    mode: "PUSH",
    maxRoommateCount: 8,
    lockStatus: "LOCKED",
    iceServers: [],
    addedByUserId: YUKI.userId,
    addedUsingGroup: null,
    shareLink: null,
    createdAt: "2030-01-01T00:00:00.000Z",
    gameId: null,
    gameVersionId: null,
    gameStatus: null,
    clientProtocolVersion: 3,
    sdkProtocolVersion: 3,
    callKeepId: roomId,
    callKeepUuid: `call-${roomId}`,
    ...changes,
  });

/** Lets pending promises finish. */
export const settle = (milliseconds = 0) => jest.advanceTimersByTimeAsync(milliseconds);

/**
 * The keys of server are names of GraphQL operations. The same object is returned and is looked up
 * at each request, so a test can change an answer midway. The returned leave relies on settle,
 * which needs Jest's fake timers.
 */
export const startRooms = (
  server: Record<string, Answer> = {},
  prepare?: (state: State) => void,
  otherDucks: Duck[] = [],
) => {
  const asked: string[] = [];
  // Stands in for both mutate and query, which is why either document may be present.
  const ask = async ({
    mutation,
    query,
    variables,
    context,
  }: {
    mutation?: DocumentNode;
    query?: DocumentNode;
    variables: Record<string, unknown>;
    context?: { fetchOptions: { signal: AbortSignal } };
  }) => {
    // A document can also contain fragments, so the operation has to be picked out.
    const [operation] = (mutation ?? query)!.definitions.filter(
      (node) => node.kind === "OperationDefinition",
    );
    const name = operation!.name!.value;
    // Noted before the answer, so requests that fail or stay open are listed as well.
    asked.push(name);
    // Never resolves; it only rejects when the caller aborts. Without a signal it stays pending
    // and the server's answer alone decides the race.
    const isTakenBack = new Promise((_, fail) =>
      context?.fetchOptions.signal.addEventListener("abort", () => fail(new Error("taken back"))),
    );
    // An operation without an entry in server yields undefined and thus empty data, so a test
    // needs to list only the answers it cares about.
    return { data: (await Promise.race([server[name]?.(variables), isTakenBack])) ?? {} };
  };
  setLiveClients({ client: { readQuery: () => null }, gqlSagaClient: { mutate: ask, query: ask } } as never);
  atoms.set(alertsAtom, []);
  // The shared socket still holds the calls of the previous test, which would otherwise show up in
  // said.
  phone.socket.sendMsg.mockReset();

  const ducks = runDucks([...roomDucks, ...gqlSagaDucks, ...otherDucks], (state) => {
    // Only the middle part carries content: base64 of a JSON object with user_id 7.
    state.persistedAcrossUpdates.userToken = `x.${btoa(`{"user_id":${ME}}`)}.x`;
    Object.assign(state.appUser, { id: ME, loginStatus: "LOGGED_IN", micPermissionStatus: "AUTHORIZED" });
    // Runs after the defaults, so a test can undo the sign-in or the microphone permission.
    prepare?.(state);
  });
  return {
    ...ducks,
    server,
    /** The names of the GraphQL operations so far. */
    asked,
    // A function, because the messages have to be read at the time of the check and not when the
    // rooms start.
    said: () => phone.socket.sendMsg.mock.calls.map(([message]) => message),
    sendMsg: phone.socket.sendMsg,
    // Reads the state afresh at each call; a stored room would be out of date after the next
    // action.
    getRoom: () => ducks.store.getState().room,
    getAlerts: () => atoms.get(alertsAtom).map(({ payload }) => payload.body),
    /** The outcomes that were reported for announced rooms. */
    getEvents: () =>
      ducks.actions.flatMap(({ type, status, msg }) =>
        type === "CREATE_ROOM_USER_EVENT" && status === "RUN" ? [msg] : [],
      ),
    leave: async () => {
      dispatch(request("room/endRoom", { sessionEndedMsg: "USER_ENDED", source: "TEST" }));
      await settle();
    },
  };
};
