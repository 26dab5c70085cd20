/*
 * Drives the engine through its manager, with the real store and atoms and a fake phone behind
 * them. The first test sets the dependencies and starts the machine; the others use that same
 * machine, so the order of the tests matters and each has to leave it in the lobby. A test
 * typically joins a room, lets pending work finish with `settle`, reports events on the fake link
 * to roommate 7, and then reads the outcome from the manager, the atoms or the notices that the
 * phone collected.
 */
import { store } from "@/atoms/atomStore";
import { initialState } from "@/store/initialState";
import { setLiveStore, type PlainAction } from "@/store/liveStore";
import {
  callKeepControllerAtom,
  callKeepMessagesAtom,
  externalNotificationHandlerAtom,
  loggingAtom,
  roomSocketFactoryAtom,
  webRTCControllerAtom,
} from "../dependencies/dependencyAtoms";
import { userRoomActorAtom } from "../dependencies/userRoomActorAtom";
import { log } from "./machineLogger";
import { roomInfoAtom, roomSizeAtom, roomSocketAtom } from "../readModel/room";
import { anyRoommateConnectedAtom, roommatesAtom } from "../readModel/roommates";
import { settle } from "../testing/fakeConnection";
import { createFakeDependencies } from "../testing/fakeDependencies";
import { getPeerConnectionManager } from "./getPeerConnectionManager";
import { getUserRoomLogPayload } from "./getUserRoomLogPayload";
import { sendUserRoomEvent } from "./userRoomEvents";

const manager = getPeerConnectionManager();
const phone = createFakeDependencies();

test("the engine starts once all its dependencies are set, and until then names the first that is missing", () => {
  const { input } = phone;
  // The steps follow the order in which `readDependencies` reads the atoms, since the error names
  // the first one that is not set.
  const steps = [
    [
      "webRTCControllerAtom as not been initialized",
      () => store.set(webRTCControllerAtom, input.webRTCController),
    ],
    ["logAtom has not been initialized", () => store.set(loggingAtom, input)],
    [
      "externalNotificationHandlerAtom has not been initialized",
      () => store.set(externalNotificationHandlerAtom, input.notificationHandler),
    ],
    [
      "roomSocketFactory has not been initialized",
      () => store.set(roomSocketFactoryAtom, { createRoomSocket: input.getRoomSocket }),
    ],
    [
      "callKeepMessages has not been initialized",
      () => store.set(callKeepMessagesAtom, input.callKeepMessages),
    ],
    [
      "callKeepController has not been initialized",
      () => store.set(callKeepControllerAtom, input.callKeepController),
    ],
  ] as const;
  for (const [message, provide] of steps) {
    // Checked before `provide`, so each round sees the atoms of the earlier rounds set and its own
    // still null.
    expect(() => store.get(userRoomActorAtom)).toThrow(message);
    provide();
  }
  // This subscription is not ended, which keeps the atom mounted for the tests below.
  store.sub(userRoomActorAtom, () => {});
  expect(manager.getUserRoomState()).toBe("LOBBY");
});

/**
 * The password in `iceServers` and the token in the address are there to be searched for later:
 * the test of the log records expects neither of them in the output.
 */
const details = (roomId: number) => ({
  roomId,
  roomType: "FRIEND",
  iceServers: [{ urls: "turn:relay", credential: "relay-password" }],
  lockStatus: "LOCKED" as const,
  roomSocketUrl: "wss://rooms.test/?token=room-token",
  gameInfo: null,
  callKeepInfo: { callKeepId: roomId, callKeepUuid: `call-${roomId}` },
  startMuted: false,
  addedByUserId: null,
  roommates: [{ roomId, roommateId: 7, displayName: "Yuki", ringType: "NONE" as const }],
});
const ready = (roomId: number, connectionId = 10) => ({
  roomId,
  roommateId: 7,
  displayName: "Yuki",
  connectionInfo: { connectionId, isLeader: true },
});
/**
 * Gives the error's message as a value, or "none" if the promise is fulfilled, so that an attempt
 * that wrongly succeeds fails the comparison.
 */
const failure = (promise: Promise<unknown>) =>
  promise.then(
    () => "none",
    (err: Error) => err.message,
  );

describe("with a running engine", () => {
  beforeEach(() => {
    jest.useFakeTimers();
    // Emptied in place, because `phone` and its array of records are shared by the tests.
    phone.records.length = 0;
  });
  // Leaves a room and matching alike, whichever the test used. The check of the lobby makes a test
  // that leaves something open fail itself, instead of disturbing the next one.
  afterEach(async () => {
    sendUserRoomEvent({ type: "onLeaveRoom", reason: "USER_ENDED" });
    manager.cancelMatching();
    await settle();
    expect(manager.getUserRoomState()).toBe("LOBBY");
  });

  test("the way through a room", async () => {
    await manager.startEnteringRoom();
    // Entering already counts as being in a room, although there is no room id yet.
    expect([manager.isInRoom(), manager.getRoomInfo().roomId]).toEqual([true, undefined]);
    await manager.joinRoom(details(1));
    await settle();
    expect(store.get(roomSocketAtom)).toBe(phone.socket);
    expect(await manager.waitForCallKeepInfo()).toEqual({ callKeepId: 1, callKeepUuid: "call-1" });
    expect(manager.getAllRoommateInfo()).toMatchObject([{ roommateId: 7, connectionStatus: "CONNECTING" }]);
    // The roommate is listed as CONNECTING before there is a link. The link appears after
    // `createPeerConnection`.
    expect(manager.hasPeerConnection(1, 7)).toBe(false);

    manager.createPeerConnection(ready(1));
    await settle();
    expect(manager.hasPeerConnection(1, 7)).toBe(true);
    phone.linkTo(7).report("state", "connected");
    expect(store.get(anyRoommateConnectedAtom)).toBe(true);
    sendUserRoomEvent({ type: "onRoommateSetMute", roommateId: 7, muted: true });
    expect(manager.getAllRoommateInfo()).toMatchObject([
      { connectionStatus: "CONNECTED", roommateMuted: true },
    ]);

    await manager.closePeerConnection(1, 7, "PEER_ENDED");
    // A roommate who has left no longer counts for the size, but the info about them stays
    // readable as `done` until the room ends.
    expect(store.get(roomSizeAtom)).toBe(0);
    expect(manager.getPeerConnectionInfo(7)).toMatchObject({ done: true, connectionStatus: "PEER_ENDED" });
    await manager.endRoom(1, "USER_ENDED", "TEST");
    expect(store.get(roomSocketAtom)).toBeNull();
    expect(manager.getPeerConnectionInfo(7)).toBeNull();
  });

  test("a second room is refused while one is open, which stays unchanged", async () => {
    await manager.joinRoom(details(1));
    // Joining the same room again is accepted; the refusals below are for a different id.
    await manager.joinRoom(details(1));
    // The functions are taken off the manager and called on their own, so they must work without
    // `this`.
    const attempts = [manager.joinRoom, manager.handleIncomingCall].map((join) => join(details(2)));
    for (const attempt of [...attempts, manager.joinRoomSolo(details(2))])
      expect(await failure(attempt)).toBe("Another room is live already");
    expect(manager.getRoomInfo().roomId).toBe(1);
  });

  // The last column is the expected number of releases of the audio service: 1 for a live or
  // ringing room, 0 while no room exists yet.
  test.each([
    ["live", () => manager.joinRoom(details(1)), 1],
    ["ringing", () => manager.handleIncomingCall(details(1)), 1],
    ["only being entered", () => manager.startEnteringRoom(), 0],
  ])("a room that is %s ends at once, even if the caller does not know its id", async (_, enter, rooms) => {
    await enter();
    await settle();
    // Forgets earlier calls, for example from the end of the previous test, so that the count
    // covers this ending alone.
    phone.webRTCController.releaseAudioService.mockClear();
    // Not awaited on purpose: the two checks below require that the lobby is reached and the audio
    // service released before the call returns.
    void manager.endRoom(null, "USER_ENDED", "TEST");
    expect(manager.getUserRoomState()).toBe("LOBBY");
    expect(phone.webRTCController.releaseAudioService).toHaveBeenCalledTimes(rooms);
  });

  test("an error of another room does not end this one", async () => {
    await manager.joinRoom(details(1));
    // The id does not match the open room 1, so the error is ignored.
    manager.endRoomFromError(2, "old news");
    expect(manager.getRoomInfo().roomId).toBe(1);
    await manager.endRoom(1, "UNEXPECTED", "SOCKET");
    // The message is put together from the last two arguments, with the source before the reason.
    expect(phone.noticesOf("handleUnexpectedRoomEnded").at(-1)).toEqual([1, "SOCKET: UNEXPECTED"]);
  });

  test("a room without a usable address ends, and the engine still works", async () => {
    // Throws for the first room only; room 2 below gets the usual fake socket again.
    jest.mocked(phone.input.getRoomSocket).mockImplementationOnce(() => {
      throw new Error("Unrecognized socket transport: FOO");
    });
    // Not awaited yet, because the promise stays open until its timeout. The notice about the
    // failed room is expected at once, before the clock moves.
    const joining = failure(manager.joinRoom(details(1)));
    expect(phone.noticesOf("handleUnexpectedRoomEnded").at(-1)).toEqual([
      1,
      "Unrecognized socket transport: FOO",
    ]);
    // Moves the fake clock over the 10,000 milliseconds that `joinRoom` waits for a state change,
    // so the test itself does not have to wait.
    await jest.advanceTimersByTimeAsync(10_000);
    expect(await joining).toBe("Timed out waiting for state change after 10000 milliseconds");
    await manager.joinRoom(details(2));
    expect(manager.getRoomInfo().roomId).toBe(2);
  });

  test("a call rings until it is answered, and its socket is opened as unanswered", async () => {
    await manager.handleIncomingCall(details(3));
    expect(manager.isIncomingCall()).toBe(true);
    // The last argument, false, tells the socket factory that the call has not been answered.
    expect(phone.input.getRoomSocket).toHaveBeenLastCalledWith(
      3,
      details(3).roomSocketUrl,
      details(3).iceServers,
      false,
    );
    manager.acceptJoinRoomRequest();
    await settle();
    expect([manager.isIncomingCall(), manager.isInRoom()]).toEqual([false, true]);
  });

  test("matching ends with a room, without one or with an error", async () => {
    manager.requestMatching();
    manager.startWaitingForMatch(details(4).callKeepInfo);
    // Waiting for a match already has call info but is not yet a room.
    expect([manager.isMatchingInProgress(), manager.isInRoom()]).toEqual([true, false]);
    manager.reportMatchingError(new Error("no server"));
    // Read before `matchNotFound`, because a later record would take the last place.
    expect(phone.records.at(-1)).toMatchObject({ msg: "MATCHING_ERROR" });
    manager.matchNotFound();

    manager.requestMatching();
    await manager.joinRoom({ ...details(4), roomType: "MATCHING" });
    await settle();
    manager.createPeerConnection(ready(4));
    await manager.endRoom(4, "USER_ENDED", "TEST");
    // A room of the type MATCHING asks for feedback about the roommate when it ends; `userId` is
    // the roommate's id 7.
    expect(phone.noticesOf("handleFeedbackNeeded").at(-1)).toMatchObject([{ roomId: 4, userId: 7 }]);
  });

  test("readers are only called for changes of what they read", async () => {
    await manager.joinRoom(details(1));
    // The changes caused by joining have to be over before the readers subscribe, or they would be
    // counted too.
    await settle();
    const wakes = { roommates: 0, info: 0 };
    const ends = [
      store.sub(roommatesAtom, () => wakes.roommates++),
      store.sub(roomInfoAtom, () => wakes.info++),
    ];
    manager.setMutedSelf(true);
    manager.createPeerConnection(ready(1));
    await settle();
    // Neither the own mute nor a new link that is not connected yet changes what these two atoms
    // return, so neither reader is called.
    expect(wakes).toEqual({ roommates: 0, info: 0 });
    phone.linkTo(7).report("state", "connected");
    expect(wakes).toEqual({ roommates: 1, info: 0 });
    // The store outlives the test, so the subscriptions have to be ended here.
    ends.forEach((end) => end());
  });

  test("records tell about the engine without addresses, passwords or sessions", async () => {
    await manager.joinRoom(details(1));
    manager.handleIncomingCall(details(1)).catch(() => {});
    await settle();
    manager.createPeerConnection(ready(1));
    await settle();
    phone.linkTo(7).report("negotiation");
    await settle();
    const candidate = { candidate: "192.0.2.7", sdpMid: "0", sdpMLineIndex: 0 };
    // No offer with the id 1 has come from roommate 7, so this candidate is ignored. Its address
    // must not appear in the record about that.
    manager.processSignalingData({ roommateId: 7, data: { candidate, offerId: 1 } });
    // Roommate 9 is not in the room.
    manager.processSignalingData({
      roommateId: 9,
      data: { description: { type: "offer", sdp: "secret sdp" } },
    });
    const shipped: PlainAction[] = [];
    // Replaces the live store with one that only collects actions, so the test sees what the
    // logger would dispatch.
    setLiveStore({
      dispatch: (action) => shipped.push(action),
      getState: () => initialState,
      subscribe: () => () => {},
    });
    // The fake phone kept the raw records. Only now do they pass the real logger, whose output is
    // what the checks below search.
    phone.records.forEach(log);
    const text = JSON.stringify(shipped);
    for (const msg of ["SENDING_OFFER", "ICE_CANDIDATE_IGNORED", "UNHANDLED_USER_ROOM_EVENT"])
      expect(text).toContain(msg);
    // Covers the candidate's address, the descriptions of both sides, the relay's password and the
    // token in the socket address.
    expect(text).not.toMatch(/192\.0\.2|secret sdp|own offer|relay-password|room-token/);
    expect(getUserRoomLogPayload(7)).toMatchObject({
      roomId: 1,
      context: { room: { isMuted: false }, roommate: { displayName: "Yuki", localOfferId: 1000 } },
    });
  });

  // One place, line or id, is enough for a candidate. The last column tells whether it reaches the
  // link.
  test.each([
    ["with both places", { candidate: "c", sdpMLineIndex: 0, sdpMid: "0" }, true],
    ["with its line only", { candidate: "c", sdpMLineIndex: 0, sdpMid: null }, true],
    ["with its id only", { candidate: "c", sdpMLineIndex: null, sdpMid: "0" }, true],
    ["without a place", { candidate: "c", sdpMLineIndex: null, sdpMid: null }, false],
    ["of the wrong form", { candidate: 5, sdpMLineIndex: 0, sdpMid: "0" }, false],
  ])("a candidate %s reaches the link or throws, if it is invalid", async (_, candidate, isTaken) => {
    await manager.joinRoom(details(1));
    await settle();
    manager.createPeerConnection(ready(1));
    await settle();
    const hear = (data: object) => manager.processSignalingData({ roommateId: 7, data });
    // The candidates below carry the same `offerId`. Without this offer they would be ignored, as
    // in the test of the records, and the count at the end would be 0.
    hear({ description: { type: "offer", sdp: "offer" }, offerId: 1 });
    await settle();
    // Wrapped in a function because `toThrow` has to make the call itself. The error is thrown
    // directly and not through a promise.
    const hearCandidate = () => hear({ candidate, offerId: 1 });
    if (isTaken) hearCandidate();
    else expect(hearCandidate).toThrow(`Invalid IceCandidate missing: ${JSON.stringify(candidate)}`);
    expect(phone.linkTo(7).connection.addIceCandidate).toHaveBeenCalledTimes(isTaken ? 1 : 0);
  });
});
