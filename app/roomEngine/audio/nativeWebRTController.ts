/** Makes links to roommates with the phone's WebRTC. */
import { createPeerConnection } from "@/platform/webrtc";
import type {
  SessionDescription,
  TransportStats,
  WebRTCConnection,
  WebRTCController,
} from "../dependencies/webRTCController";
import {
  followSharedStream,
  getSharedStream,
  muteSharedStream,
  prepareAudioService,
  releaseAudioService,
} from "./microphone";
import { getOutgoingMessageSender, hearMuteMessages } from "./peerMuteChannel";
import { hearVoice } from "./roommateVoices";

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

/** The fingerprint is different for every connection. Some phones write it in capital letters, others in small ones. */
const fingerprintOf = ({ sdp }: RTCSessionDescriptionInit) =>
  /^a=fingerprint:(.*)$/m.exec(sdp ?? "")?.[1]?.toUpperCase();

const countPackets = (report: RTCStatsReport): TransportStats => {
  const stats = { packetsSent: 0, packetsReceived: 0 };
  report.forEach((entry) => {
    if (entry.type === "inbound-rtp") stats.packetsReceived = entry.packetsReceived;
    if (entry.type === "outbound-rtp") stats.packetsSent = entry.packetsSent;
  });
  return stats;
};

const addAudioTo = (peer: RTCPeerConnection) => {
  const stream = getSharedStream();
  if (!stream) throw new Error("Audio Service is not ready");
  for (const track of stream.getAudioTracks()) peer.addTrack(track, stream);
};

type Listeners = Map<keyof RTCPeerConnectionEventMap, (event: never) => void>;

/** Opens a connection, with a data channel that tells the roommate whether the user is muted. */
const openPeer = (iceServers: RTCIceServer[], listeners: Listeners, muted: boolean) => {
  const peer = createPeerConnection({ iceServers });
  const channel = peer.createDataChannel("plio");
  const { sendMute } = getOutgoingMessageSender(channel);
  for (const [name, listener] of listeners) peer.addEventListener(name, listener as EventListener);
  sendMute(muted);
  return {
    peer,
    sendMute,
    close: () => {
      for (const [name, listener] of listeners) peer.removeEventListener(name, listener as EventListener);
      channel.close();
      peer.close();
    },
  };
};

const getConnection = async (
  roommateId: number,
  iceServers: RTCIceServer[],
  startsMuted: boolean,
): Promise<WebRTCConnection> => {
  const listeners: Listeners = new Map();
  let muted = startsMuted;
  let hasOffered = false;
  let handleCandidateError: (err: unknown) => void = () => {};

  const hearMessage = hearMuteMessages(roommateId);
  listeners.set("datachannel", ({ channel }: RTCDataChannelEvent) =>
    channel.addEventListener("message", ({ data }) => hearMessage(data)),
  );
  let forgetVoice = () => {};
  listeners.set("track", ({ track }: RTCTrackEvent) => {
    forgetVoice();
    forgetVoice = hearVoice(track);
  });
  let link = openPeer(iceServers, listeners, muted);
  const stopFollowing = followSharedStream((stream) => {
    const [track = null] = stream.getAudioTracks();
    for (const sender of link.peer.getSenders()) void sender.replaceTrack(track);
  });
  const listen = <Name extends keyof RTCPeerConnectionEventMap>(
    name: Name,
    listener: (event: RTCPeerConnectionEventMap[Name]) => void,
  ) => {
    listeners.set(name, listener);
    link.peer.addEventListener(name, listener);
  };

  /** Replaces the connection. It would be slower to roll back its first offer, and might find no candidates at all. */
  const beginAnew = () => {
    link.close();
    link = openPeer(iceServers, listeners, muted);
    addAudioTo(link.peer);
  };

  /** Whether the roommate has replaced their connection. Then this one must be replaced too, or there is no sound. */
  const isFromAnotherLink = (description: SessionDescription) => {
    const known = link.peer.remoteDescription;
    return Boolean(known && fingerprintOf(known) !== fingerprintOf(description));
  };

  return {
    addNegotiationNeededListener: (listener) => listen("negotiationneeded", () => listener()),
    addConnectionStateChangeListener: (listener) =>
      listen("connectionstatechange", () => listener(link.peer.connectionState)),
    addIceConnectionStateChangeListener: (listener) =>
      listen("iceconnectionstatechange", () => listener(link.peer.iceConnectionState)),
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
        await link.peer.addIceCandidate(candidate);
      } catch (err) {
        handleCandidateError(err);
      }
    },

    createOffer: async () => {
      hasOffered = true;
      const { peer } = link;
      await peer.setLocalDescription();
      return ownDescription(peer, "Local description was not set", "Unexpected offer type");
    },
    createAnswer: async (offer) => {
      if (link.peer.remoteDescription ? isFromAnotherLink(offer) : hasOffered) beginAnew();
      const { peer } = link;
      await peer.setRemoteDescription(offer);
      await peer.setLocalDescription();
      return ownDescription(peer, "Local description missing", "Unexpected answer type");
    },
    receiveOfferAnswer: async (answer) => {
      if (typeof answer?.sdp !== "string") throw new Error("Unexpected RTCDescription format");
      if (isFromAnotherLink(answer)) throw new Error("The roommate has begun anew");
      await link.peer.setRemoteDescription({ type: answer.type, sdp: answer.sdp });
    },
    getLocalDescription: () => readLocalDescription(link.peer),
    hasRemoteDescription: () => Boolean(link.peer.remoteDescription),
    getSignalingState: () => link.peer.signalingState,
    getConnectionState: () => link.peer.connectionState,
    getIceConnectionState: () => link.peer.iceConnectionState,
    restartIce: () => link.peer.restartIce(),

    addAudioStream: (isMuted) => {
      muteSharedStream(isMuted);
      addAudioTo(link.peer);
    },
    setMuteOutGoingAudio: (isMuted) => {
      muted = isMuted;
      muteSharedStream(isMuted);
      link.sendMute(isMuted);
    },
    getStats: async () => countPackets(await link.peer.getStats()),
    close: () => {
      stopFollowing();
      forgetVoice();
      link.close();
      listeners.clear();
      handleCandidateError = () => {};
    },
  };
};

export const nativeWebRTController: WebRTCController = {
  getConnection,
  prepareAudioService,
  releaseAudioService,
};
