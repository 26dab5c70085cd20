/** Makes the connection to the room server with the phone's WebRTC. */
import { createPeerConnection } from "@/platform/webrtc";

export type ServerDataChannel = {
  getReadyState: () => string;
  send: (bytes: Uint8Array) => void;
  onClose: (handler: () => void) => void;
  onMessage: (handler: (event: { data: unknown }) => void) => void;
  close: () => void;
};

export type ServerCandidate = Pick<RTCIceCandidateInit, "candidate" | "sdpMid" | "sdpMLineIndex">;

export type ServerPeerConnection = {
  getLocalDescription: () => RTCSessionDescriptionInit | null;
  setLocalDescription: () => Promise<void>;
  setRemoteDescription: (description: RTCSessionDescriptionInit) => Promise<void>;
  onDataChannel: (handler: (event: { channel: ServerDataChannel }) => void) => void;
  onIceCandidate: (handler: (event: { candidate: ServerCandidate }) => void) => void;
  addIceCandidate: (candidate: ServerCandidate) => Promise<void>;
  close: () => void;
};

export type PeerConnectionFactory = (options: { iceServers: RTCIceServer[] }) => ServerPeerConnection;

const adaptChannel = (channel: RTCDataChannel): ServerDataChannel => {
  // Binary messages then arrive as an ArrayBuffer, which `handleFrame` can wrap in a Uint8Array at
  // once. The contents of a Blob could not be read there without waiting.
  channel.binaryType = "arraybuffer";
  return {
    getReadyState: () => channel.readyState,
    send: (bytes) => channel.send(bytes as Uint8Array<ArrayBuffer>),
    onClose: (handler) => channel.addEventListener("close", handler),
    onMessage: (handler) => channel.addEventListener("message", handler),
    close: () => channel.close(),
  };
};

/**
 * Wraps the platform's connection in the few functions that the data channel client calls.
 * Handlers are added as event listeners, so registering a second one does not replace the first;
 * both are called.
 */
export const rtcFactory: PeerConnectionFactory = ({ iceServers }) => {
  const peer = createPeerConnection({ iceServers });
  return {
    getLocalDescription: () => {
      const description = peer.localDescription;
      // Null stays null, and `answer` then sends nothing. Otherwise the result is a plain object
      // with just these two fields, fit for a JSON message.
      return description && { type: description.type, sdp: description.sdp };
    },
    setLocalDescription: () => peer.setLocalDescription(),
    setRemoteDescription: (description) => peer.setRemoteDescription(description),
    onDataChannel: (handler) =>
      peer.addEventListener("datachannel", ({ channel }) => handler({ channel: adaptChannel(channel) })),
    onIceCandidate: (handler) =>
      peer.addEventListener("icecandidate", ({ candidate }) => {
        // A null candidate tells that gathering has ended. There is nothing in it to send, so it
        // is not passed on.
        if (!candidate) return;
        // The defaults turn undefined into null, so that handlers have one kind of absence to deal
        // with.
        const { sdpMid = null, sdpMLineIndex = null } = candidate;
        handler({ candidate: { candidate: candidate.candidate, sdpMid, sdpMLineIndex } });
      }),
    addIceCandidate: (candidate) => peer.addIceCandidate(candidate),
    close: () => peer.close(),
  };
};
