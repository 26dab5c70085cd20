/*
 * Imitates a WebRTC connection in memory, so that a test decides what the link reports. The code
 * under test registers listeners and calls the mocked methods, which update the shared `facts` as
 * a negotiation would. A test changes `facts` directly or through `flow`, and fires a listener
 * with `report`; changing a fact does not by itself notify anybody.
 */
import type { SessionDescription, WebRTCConnection } from "../dependencies/webRTCController";

type Listener = (...args: never[]) => void;

/** A link without a network, whose state and events the test controls. */
export const createFakeConnection = () => {
  const listeners: Record<string, Listener> = {};
  // Keeps one listener per name, so a later registration replaces the earlier one.
  const keep = (name: string) => jest.fn((listener: Listener) => void (listeners[name] = listener));
  // The getters read this object on every call, so a test's change takes effect at once.
  const facts = {
    connectionState: "new",
    signalingState: "stable",
    local: null as SessionDescription | null,
    hasRemote: false,
    stats: { packetsSent: 0, packetsReceived: 0 },
  };
  const connection = {
    addNegotiationNeededListener: keep("negotiation"),
    addConnectionStateChangeListener: keep("state"),
    addIceConnectionStateChangeListener: keep("iceState"),
    addIceCandidateReceiveListener: keep("candidate"),
    addIceCandidateErrorListener: keep("candidateError"),
    addIceCandidate: jest.fn(async () => {}),
    receiveOfferAnswer: jest.fn(async () => {
      facts.hasRemote = true;
      facts.signalingState = "stable";
    }),
    createOffer: jest.fn(async () => {
      // An offer stays open until `receiveOfferAnswer` makes the state stable again.
      facts.signalingState = "have-local-offer";
      return (facts.local = { type: "offer", sdp: "own offer" });
    }),
    createAnswer: jest.fn(async (offer: SessionDescription) => {
      // Answering takes in the remote offer and sets the local answer in one step, so the state
      // ends up stable.
      facts.hasRemote = true;
      facts.signalingState = "stable";
      return (facts.local = { type: "answer", sdp: `answer to ${offer.sdp}` });
    }),
    getLocalDescription: () => facts.local,
    hasRemoteDescription: () => facts.hasRemote,
    getSignalingState: () => facts.signalingState,
    getConnectionState: () => facts.connectionState,
    getIceConnectionState: () => facts.connectionState,
    restartIce: jest.fn(),
    addAudioStream: jest.fn(),
    setMuteOutGoingAudio: jest.fn(),
    getStats: jest.fn(async () => facts.stats),
    close: jest.fn(),
  } satisfies WebRTCConnection;

  return {
    connection,
    facts,
    /** Adds packets of sound to the statistics. */
    flow: ({ sent = 0, received = 0 }) => {
      const { packetsSent, packetsReceived } = facts.stats;
      // Makes a new object instead of changing the old one, so statistics returned earlier keep
      // their numbers for comparison.
      facts.stats = { packetsSent: packetsSent + sent, packetsReceived: packetsReceived + received };
    },
    // Does nothing if no listener is registered under the name.
    report: (name: string, ...args: unknown[]) => listeners[name]?.(...(args as never[])),
  };
};

export type FakeConnection = ReturnType<typeof createFakeConnection>;

/** Lets pending promises finish. */
export const settle = () => jest.advanceTimersByTimeAsync(0);
