/*
 * Drives the roommate machine with a fake link, fake dependencies and Jest's fake timers, and
 * checks what it tells the room, which notices it gives and which state it reaches. A test first
 * calls `start`, whose room only collects reports, then `initialize`, which hands over a new fake
 * link as the room would. After that it plays both sides, sending signaling and WebRTC events by
 * hand and moving the clock. Steps that run through promises need `settle` or an async timer
 * advance before their result can be checked.
 */
import { createActor, fromTransition } from "xstate";
import { createFakeConnection, settle } from "../testing/fakeConnection";
import { createFakeDependencies } from "../testing/fakeDependencies";
import { getTopLevelConnectionStatus } from "./connectionStatus";
import { GIVEN_UP_AFTER, HEAD_START } from "./linkWaits";
import { roommateMachine } from "./roommateMachine";
import type { RoommateEvent, RoommateReport } from "./roommateTypes";

// Head starts, audio samples and give-up waits pass only when a test advances the clock, so limits
// can be checked to the millisecond.
beforeEach(() => jest.useFakeTimers());

/**
 * The number is part of the default text because the machine recognises a repeated offer by its
 * `sdp`: `offer(1)` sent twice is a repeat, `offer(2)` is a new one.
 */
const offer = (offerId: number, sdp = `offer ${offerId}`) =>
  ({ type: "onOfferReceived", offer: { type: "offer", sdp }, offerId }) as const;
/**
 * Without a number the answer cannot be matched to an offer, and the machine then accepts it for
 * the current one.
 */
const answer = (offerId?: number) =>
  ({ type: "onAnswerReceived", answer: { type: "answer", sdp: "answer" }, offerId }) as const;
/**
 * The text names the offer, so a test can tell which candidates reached the link.
 */
const candidate = (offerId: number) =>
  ({
    type: "onIceCandidateFromSignaling",
    candidate: { candidate: `found for ${offerId}`, sdpMid: "0", sdpMLineIndex: 0 },
    offerId,
  }) as const;

const start = ({ isLeader = true, isMuted = false } = {}) => {
  const { input, notices, records } = createFakeDependencies();
  const reports: RoommateReport[] = [];
  // The transition returns undefined and is used for its side effect alone: each report goes into
  // `reports` in the order of arrival.
  const room = createActor(fromTransition((_, event: RoommateReport) => void reports.push(event), undefined));
  room.start();
  const roommate = createActor(roommateMachine, {
    input: {
      room,
      log: input.log,
      notificationHandler: input.notificationHandler,
      roomId: 1,
      roommateId: 7,
      displayName: "Yuki",
      shouldStartMuted: isMuted,
      ringType: "NONE",
    },
  }).start();
  const send = (event: RoommateEvent) => roommate.send(event);

  return {
    roommate,
    notices,
    records,
    send,
    status: () => getTopLevelConnectionStatus(roommate),
    // Looks only at the CONNECTION region, so it is false whenever no voice chat session is
    // running. A partial state such as "READY_TO_CONNECT" is enough.
    isIn: (connection: object | string) =>
      roommate.getSnapshot().matches({ VOICE_CHAT_SESSION: { CONNECTION: connection } } as never),
    // Keeps offers and answers only. Messages without a description, such as those for candidates,
    // are dropped, and the number is merged in so that one `toEqual` covers both.
    messagesSent: () =>
      reports.flatMap((report) => {
        if (report.type !== "onSendSignalingMessage") return [];
        const { description, offerId } = report.message.data as { description?: object; offerId: number };
        return description ? [{ ...description, offerId }] : [];
      }),
    countRequests: () => reports.filter(({ type }) => type === "onRequestNewConnection").length,
    // Can be called again once the machine waits for a new link, and returns a different fake each
    // time. `createAnswer` must be made to fail before the event is sent, because an offer saved
    // earlier is answered as soon as the link exists.
    initialize: async ({ canAnswer = true } = {}) => {
      const link = createFakeConnection();
      if (!canAnswer) link.connection.createAnswer.mockRejectedValue(new Error("nonsense"));
      send({
        type: "onInitialize",
        connectionId: 5,
        isLeader,
        createConnection: async () => link.connection,
      });
      await settle();
      return link;
    },
  };
};

/** A link that has connected after its own offer was answered. */
const startConnected = async () => {
  // As the leader this side makes its offer without a head start, so `settle` is enough and the
  // offer has number 1000, which the answer must carry.
  const test = start();
  const link = await test.initialize();
  test.send({ type: "onNegotiationNeeded" });
  await settle();
  test.send(answer(1000));
  await settle();
  test.send({ type: "onWebRTCConnected" });
  return { ...test, link };
};

// The first `offer(1)` arrives while the leader's own offer is still being made and is ignored.
// The second arrives when that offer is out, which shows that the roommate missed it, so the same
// offer goes out again with the same number.
test("when two offers cross, the leader's is used, and it is repeated for a roommate who missed it", async () => {
  const { initialize, send, messagesSent, isIn } = start({ isLeader: true });
  const { connection } = await initialize();
  send({ type: "onNegotiationNeeded" });
  send(offer(1));
  await settle();
  send(offer(1));
  expect(connection.createAnswer).not.toHaveBeenCalled();
  const own = { type: "offer", sdp: "own offer", offerId: 1000 };
  expect(messagesSent()).toEqual([own, own]);
  send(answer(1000));
  await settle();
  expect(isIn({ OFFERING: "WAITING_TO_CONNECT" })).toBe(true);
});

// The last column counts both offers made and ICE restarts. One millisecond before the head start
// ends nothing has been offered, so there is nothing to undo. At the end of it one offer is out,
// and giving it up costs one restart.
test.each([
  ["before it has made an offer", HEAD_START - 1, 0],
  ["after it has sent its own", HEAD_START, 1],
])("a side that is not the leader accepts the leader's offer %s", async (_, passed, restarts) => {
  const { initialize, send, messagesSent } = start({ isLeader: false });
  const { connection } = await initialize();
  send({ type: "onNegotiationNeeded" });
  await jest.advanceTimersByTimeAsync(passed);
  expect(connection.createOffer).toHaveBeenCalledTimes(restarts);
  send(offer(1000));
  await settle();
  expect(connection.restartIce).toHaveBeenCalledTimes(restarts);
  expect(messagesSent().at(-1)).toEqual({ type: "answer", sdp: "answer to offer 1000", offerId: 1000 });
  // In the first row the wait inside `createOffer` still has a millisecond to run. It ends here,
  // and must not lead to an offer after the leader's was accepted.
  await jest.advanceTimersByTimeAsync(HEAD_START);
  expect(connection.createOffer).toHaveBeenCalledTimes(restarts);
});

// Offer 2 replaces offer 1 while no link exists, and candidates of offer 1 are dropped whether
// they came before or after the replacement. Only offer 2 and its one candidate reach the link.
test("an offer from before the link is answered as soon as there is one, with its candidates", async () => {
  const { initialize, send, messagesSent } = start();
  send(offer(1));
  send(candidate(1));
  send(offer(2));
  send(candidate(1));
  send(candidate(2));
  const { connection } = await initialize();
  expect(messagesSent()).toEqual([{ type: "answer", sdp: "answer to offer 2", offerId: 2 }]);
  expect(connection.addIceCandidate.mock.calls).toEqual([[candidate(2).candidate]]);
});

// A bad offer must be forgotten together with its link. If it stayed saved, the next link would
// try to answer it too, and fail in the same way without end.
test.each([
  ["came before the link", true],
  ["came over the link", false],
])("an offer that %s and cannot be answered makes only one link fail", async (_, isEarly) => {
  const { send, initialize, countRequests, isIn } = start();
  if (isEarly) send(offer(1, "nonsense"));
  const link = await initialize({ canAnswer: false });
  if (!isEarly) send(offer(1, "nonsense"));
  await settle();
  expect(link.connection.close).toHaveBeenCalled();
  expect(countRequests()).toBe(1);

  const second = await initialize();
  expect(isIn("READY_TO_CONNECT")).toBe(true);
  expect(second.connection.createAnswer).not.toHaveBeenCalled();
});

test("an offer whose link was renewed before the answer is not answered on the next one", async () => {
  const { send, initialize, isIn } = start();
  const link = await initialize();
  // This promise never settles, so the answer is still being made when the link is renewed.
  link.connection.createAnswer.mockReturnValue(new Promise(() => {}));
  send(offer(1));
  send({ type: "onReconnecting" });
  const second = await initialize();
  expect(isIn("READY_TO_CONNECT")).toBe(true);
  expect(second.connection.createAnswer).not.toHaveBeenCalled();
});

// Answer 9 does not belong to offer 1 and changes nothing. The second link makes offer 2, not 1
// again, so a late answer to the first link's offer cannot be mistaken for a current one.
test("answers to older offers are ignored, and a new link continues the numbers of the offers", async () => {
  const { send, initialize, messagesSent, isIn } = start({ isLeader: false });
  await initialize();
  send({ type: "onNegotiationNeeded" });
  await jest.advanceTimersByTimeAsync(HEAD_START);
  send(answer(9));
  expect(isIn({ OFFERING: "WAITING_FOR_ANSWER" })).toBe(true);
  send({ type: "onWebRTCFailed" });
  await initialize();
  send({ type: "onNegotiationNeeded" });
  await jest.advanceTimersByTimeAsync(HEAD_START);
  expect(messagesSent().map(({ offerId }) => offerId)).toEqual([1, 2]);
  send(answer());
  await settle();
  expect(isIn({ OFFERING: "WAITING_TO_CONNECT" })).toBe(true);
});

// The waits grow by 5, 10 and 20 seconds and then stay at 43. A link that connects sets the row
// back to 8.
test("a link that does not connect within eight seconds is replaced, and each next one gets more time until one connects", async () => {
  const { send, initialize, countRequests } = start();
  let offerId = 0;
  const expectReplacedAfter = async (seconds: number) => {
    const before = countRequests();
    const { connection } = await initialize();
    send(offer(++offerId));
    // Stops one millisecond short, for example at 7999, to prove that the link is not given up
    // early; the next millisecond must end it.
    await jest.advanceTimersByTimeAsync(seconds * 1000 - 1);
    expect(countRequests()).toBe(before);
    await jest.advanceTimersByTimeAsync(1);
    expect(countRequests()).toBe(before + 1);
    expect(connection.close).toHaveBeenCalled();
  };
  for (const seconds of [8, 13, 23, 43, 43]) await expectReplacedAfter(seconds);
  await initialize();
  send({ type: "onWebRTCConnected" });
  send({ type: "onReconnecting" });
  await expectReplacedAfter(8);
});

test("a link that stayed connected during a new negotiation is kept, although it reports no change", async () => {
  const { send, link, countRequests, status } = await startConnected();
  // The fake reports the state only when asked and no `onWebRTCConnected` is sent, as with a link
  // that never went down.
  link.facts.connectionState = "connected";
  send(offer(1));
  await settle();
  link.flow({ sent: 1, received: 1 });
  await jest.advanceTimersByTimeAsync(4000);
  expect(status()).toBe("CONNECTED");
  expect(countRequests()).toBe(0);
});

// The link is connected again while its offer 1001 is still open. The answer must be applied even
// then, since WebRTC asks for no further negotiation until it has come. The repeated answer finds
// no open offer and is dropped, so the count stays at two: one for offer 1000 and one for 1001.
test("when sound returns before the answer to a new offer, the link can still make the next offer", async () => {
  const { send, link, isIn } = await startConnected();
  send({ type: "onNegotiationNeeded" });
  await settle();
  send({ type: "onWebRTCConnected" });
  send(answer(1001));
  expect(link.connection.receiveOfferAnswer).toHaveBeenCalledTimes(2);
  send(answer(1001));
  expect(link.connection.receiveOfferAnswer).toHaveBeenCalledTimes(2);
  expect(isIn({ CONNECTED: "HEALTHY" })).toBe(true);
});

// No `onNegotiationNeeded` follows the failure, so only the time limit can move the machine on.
test("a link is replaced if WebRTC does not ask for a negotiation", async () => {
  const { send, link, countRequests } = await startConnected();
  send({ type: "onWebRTCFailed" });
  await jest.advanceTimersByTimeAsync(GIVEN_UP_AFTER);
  expect(link.connection.close).toHaveBeenCalled();
  expect(countRequests()).toBe(1);
});

// When sound still goes out, an ICE restart on the same link is tried. When nothing goes out, a
// new link is requested instead. The two never happen together.
test.each([
  ["no sound comes in", { sent: 9 }, { restarts: 1, requests: 0 }],
  ["no sound goes out", { received: 9 }, { restarts: 0, requests: 1 }],
  ["there is no sound at all", {}, { restarts: 0, requests: 1 }],
])("when %s in two samples, the link is renewed", async (_, flow, { restarts, requests }) => {
  const { link, countRequests, status, notices } = await startConnected();
  link.flow({ sent: 9, received: 9 });
  await jest.advanceTimersByTimeAsync(5000);
  // The status is checked before each silent sample, so the first one must leave the link
  // connected and only the second may renew it.
  for (let sample = 0; sample < 2; sample++) {
    expect(status()).toBe("CONNECTED");
    link.flow(flow);
    await jest.advanceTimersByTimeAsync(5000);
  }
  expect(status()).toBe("RECONNECTING");
  expect(link.connection.restartIce).toHaveBeenCalledTimes(restarts);
  expect(countRequests()).toBe(requests);
  expect(notices).toContainEqual(["notifyRoommateReconnecting", 7, "Yuki", []]);
});

// One silent sample only raises a suspicion, which the next good sample clears. After a WebRTC
// disconnection sound alone is not enough; the link counts as healthy once WebRTC reports it
// connected. None of this may reach the user as a notice.
test("one sample without sound, or a short interruption, does not renew the link", async () => {
  const { link, notices, send, isIn } = await startConnected();
  const sample = async (flow: object) => {
    link.flow(flow);
    await jest.advanceTimersByTimeAsync(5000);
  };
  await sample({ sent: 1, received: 1 });
  await sample({ sent: 1 });
  expect(isIn({ CONNECTED: "CHECKING_AUDIO" })).toBe(true);
  await sample({ sent: 1, received: 1 });
  expect(isIn({ CONNECTED: "HEALTHY" })).toBe(true);
  send({ type: "onWebRTCDisconnected" });
  await sample({ sent: 1, received: 1 });
  expect(isIn({ CONNECTED: "ICE_DISCONNECTED_RECOVERING" })).toBe(true);
  send({ type: "onWebRTCConnected" });
  expect(isIn({ CONNECTED: "HEALTHY" })).toBe(true);
  expect(notices.filter(([name]) => name === "notifyRoommateConnected")).toHaveLength(1);
  expect(notices.filter(([name]) => name === "notifyRoommateReconnecting")).toHaveLength(0);
});

test("a second link counts as a reconnection", async () => {
  const { send, initialize, notices, status } = await startConnected();
  send({ type: "onReconnecting" });
  expect(status()).toBe("RECONNECTING");
  await initialize();
  send({ type: "onWebRTCConnected" });
  const connections = notices.filter(([name]) => name === "notifyRoommateConnected");
  // The skipped entries are the notice's name, roommate id, connection id and display name.
  expect(connections.map(([, , , , isReconnection]) => isReconnection)).toEqual([false, true]);
});

test("every link starts with the user's latest mute state", async () => {
  const { send, initialize } = start({ isMuted: true });
  const { connection } = await initialize();
  expect(connection.addAudioStream).toHaveBeenCalledWith(true);
  send({ type: "onSetMute", muted: false });
  send({ type: "onReconnecting" });
  // No link exists at this moment, so the choice can only be saved; the second link must pick it
  // up.
  send({ type: "onSetMute", muted: true });
  const second = await initialize();
  expect(connection.setMuteOutGoingAudio.mock.calls).toEqual([[true], [false]]);
  expect(second.connection.setMuteOutGoingAudio.mock.calls).toEqual([[true]]);
});

// A roommate who leaves is announced, while the user's own leaving is not.
test.each([
  ["onPeerEnded", "PEER_ENDED", 1],
  ["onUserEnded", "USER_ENDED", 0],
] as const)("%s closes the link for good", async (type, ended, notices) => {
  const test = await startConnected();
  test.send({ type });
  expect(test.status()).toBe(ended);
  expect(test.link.connection.close).toHaveBeenCalled();
  expect(test.notices.filter(([name]) => name === "notifyRoommateLeft")).toHaveLength(notices);
  // A remaining timer would mean that audio checks or a wait outlive the closed link.
  expect(jest.getTimerCount()).toBe(0);
});
