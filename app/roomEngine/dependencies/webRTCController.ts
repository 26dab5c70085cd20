/** The functions of the phone's WebRTC that the machines use. */
export type SessionDescription = { type: "answer" | "offer" | "pranswer" | "rollback"; sdp: string };

/**
 * Either place may be null. In the manager's test, a candidate that has neither is refused before
 * it reaches the link.
 */
export type IceCandidate = { candidate: string; sdpMLineIndex: number | null; sdpMid: string | null };

export type TransportStats = { packetsSent: number; packetsReceived: number };

/** The link to one roommate: sound in both directions, and whether each side is muted. */
export type WebRTCConnection = {
  /**
   * This type offers no way to take a listener off again, so a listener has to check for itself
   * whether its link is still in use.
   */
  addNegotiationNeededListener: (listener: () => void) => void;
  addConnectionStateChangeListener: (listener: (state: string) => void) => void;
  addIceConnectionStateChangeListener: (listener: (state: string) => void) => void;
  addIceCandidateReceiveListener: (listener: (candidate: IceCandidate) => void) => void;
  addIceCandidateErrorListener: (listener: (err: unknown) => void) => void;
  addIceCandidate: (candidate: IceCandidate) => Promise<void>;
  receiveOfferAnswer: (answer: SessionDescription) => Promise<void>;
  createOffer: () => Promise<SessionDescription>;
  /**
   * For an offer that came from the roommate. An offer made here with `createOffer` is completed
   * by `receiveOfferAnswer` instead.
   */
  createAnswer: (offer: SessionDescription) => Promise<SessionDescription>;
  getLocalDescription: () => SessionDescription | null;
  hasRemoteDescription: () => boolean;
  getSignalingState: () => string;
  getConnectionState: () => string;
  getIceConnectionState: () => string;
  restartIce: () => void;
  addAudioStream: (muted: boolean) => void;
  setMuteOutGoingAudio: (muted: boolean) => void;
  getStats: () => Promise<TransportStats>;
  /** May be called twice. */
  close: () => void;
};

export type WebRTCController = {
  getConnection: (
    roommateId: number,
    iceServers: RTCIceServer[],
    muted: boolean,
  ) => Promise<WebRTCConnection>;
  prepareAudioService: () => Promise<void>;
  /**
   * In the manager's test this is called once when a live or ringing room ends, and not when a
   * room was merely being entered.
   */
  releaseAudioService: () => void;
};
