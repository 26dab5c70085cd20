/** Links to roommates on the phone's WebRTC stack. */
import { createPeerConnection } from "@/platform/webrtc";
import type {
  SessionDescription,
  TransportStats,
  WebRTCConnection,
  WebRTCController,
} from "../dependencies/webRTCController";
import { getSharedStream, muteSharedStream, prepareAudioService, releaseAudioService } from "./microphone";
import { getOutgoingMessageSender, handleIncomingMessage } from "./peerMuteChannel";

const descriptionTypes = ["offer", "pranswer", "answer", "rollback"];

const readLocalDescription = (peer: RTCPeerConnection): SessionDescription | null => {
  const description = peer.localDescription;
  return description && { type: description.type, sdp: description.sdp };
};

const ownDescription = (peer: RTCPeerConnection, missing: string, unexpected: string) => {
  const description = readLocalDescription(peer);
  if (!description) throw new Error(missing);
  if (!descriptionTypes.includes(description.type)) throw new Error(`${unexpected}: ${description.type}`);
  return description;
};

const countPackets = (report: RTCStatsReport): TransportStats => {
  const stats = { packetsSent: 0, packetsReceived: 0 };
  report.forEach((entry) => {
    if (entry.type === "inbound-rtp") stats.packetsReceived = entry.packetsReceived;
    if (entry.type === "outbound-rtp") stats.packetsSent = entry.packetsSent;
  });
  return stats;
};

const LONGEST_SEARCH = 500;

const whenCandidateFound = (peer: RTCPeerConnection) =>
  new Promise<void>((resolve) => {
    const end = () => {
      clearTimeout(timer);
      peer.removeEventListener("icecandidate", end);
      resolve();
    };
    const timer = setTimeout(end, LONGEST_SEARCH);
    peer.addEventListener("icecandidate", end);
  });

const getConnection = async (
  roommateId: number,
  iceServers: RTCIceServer[],
  muted: boolean,
): Promise<WebRTCConnection> => {
  const peer = createPeerConnection({ iceServers });
  const channel = peer.createDataChannel("plio");
  const sender = getOutgoingMessageSender(channel);

  const listeners = new Map<keyof RTCPeerConnectionEventMap, (event: never) => void>();
  const listen = <Name extends keyof RTCPeerConnectionEventMap>(
    name: Name,
    listener: (event: RTCPeerConnectionEventMap[Name]) => void,
  ) => {
    listeners.set(name, listener);
    peer.addEventListener(name, listener);
  };
  // A stack that takes its offer back before it has found a first candidate never finds one afterwards.
  let ownOfferCanYield = Promise.resolve();
  let handleCandidateError: (err: unknown) => void = () => {};

  listen("datachannel", ({ channel: incoming }) =>
    incoming.addEventListener("message", ({ data }) => handleIncomingMessage(roommateId, data)),
  );
  sender.sendMute(muted);

  return {
    addNegotiationNeededListener: (listener) => listen("negotiationneeded", () => listener()),
    addConnectionStateChangeListener: (listener) =>
      listen("connectionstatechange", () => listener(peer.connectionState)),
    addIceConnectionStateChangeListener: (listener) =>
      listen("iceconnectionstatechange", () => listener(peer.iceConnectionState)),
    addIceCandidateReceiveListener: (listener) =>
      listen("icecandidate", ({ candidate }) => {
        if (!candidate?.candidate) return;
        const { sdpMLineIndex, sdpMid } = candidate;
        listener({
          candidate: candidate.candidate,
          sdpMLineIndex: sdpMLineIndex ?? null,
          sdpMid: sdpMid ?? null,
        });
      }),
    addIceCandidateErrorListener: (listener) => {
      handleCandidateError = listener;
    },
    addIceCandidate: async (candidate) => {
      try {
        await peer.addIceCandidate(candidate);
      } catch (err) {
        handleCandidateError(err);
      }
    },

    createOffer: async () => {
      ownOfferCanYield = whenCandidateFound(peer);
      await peer.setLocalDescription();
      return ownDescription(peer, "Local description was not set", "Unexpected offer type");
    },
    createAnswer: async (offer) => {
      await ownOfferCanYield;
      await peer.setRemoteDescription(offer);
      await peer.setLocalDescription();
      return ownDescription(peer, "Local description missing", "Unexpected answer type");
    },
    receiveOfferAnswer: async (answer) => {
      if (typeof answer?.sdp !== "string") throw new Error("Unexpected RTCDescription format");
      await peer.setRemoteDescription({ type: answer.type, sdp: answer.sdp });
    },
    getLocalDescription: () => readLocalDescription(peer),
    hasRemoteDescription: () => Boolean(peer.remoteDescription),
    getSignalingState: () => peer.signalingState,
    getConnectionState: () => peer.connectionState,
    getIceConnectionState: () => peer.iceConnectionState,
    restartIce: () => peer.restartIce(),

    addAudioStream: (startsMuted) => {
      const stream = getSharedStream();
      if (!stream) throw new Error("Audio Service is not ready");
      muteSharedStream(startsMuted);
      for (const track of stream.getAudioTracks()) peer.addTrack(track, stream);
    },
    setMuteOutGoingAudio: (isMuted) => {
      muteSharedStream(isMuted);
      sender.sendMute(isMuted);
    },
    getStats: async () => countPackets(await peer.getStats()),
    close: () => {
      for (const [name, listener] of listeners) peer.removeEventListener(name, listener as EventListener);
      listeners.clear();
      handleCandidateError = () => {};
      channel.close();
      peer.close();
    },
  };
};

export const nativeWebRTController: WebRTCController = {
  getConnection,
  prepareAudioService,
  releaseAudioService,
};
