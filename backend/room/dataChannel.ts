/**
 * A phone's line with a data channel beside its web socket. The phone gets every message on both and takes the copy
 * that comes first; it speaks on the channel as soon as that is open. To the room server the two are one socket.
 */
import { EventEmitter } from "node:events";
import { PeerConnection } from "node-datachannel";
import type { WebSocket } from "ws";
import {
  decodeOutOfBand,
  encodeOutOfBand,
  isOutOfBand,
  receiveFragment,
  splitMessage,
  type FragmentStore,
} from "../../app/roomEngine/dataChannel/frameCodec";
import { isRecord, type JsonRecord } from "../server/answers";

/** What the room server uses of a socket. */
export type LineSocket = {
  readonly OPEN: number;
  readonly readyState: number;
  send: (text: string) => void;
  close: () => void;
  terminate: () => void;
  on: {
    (event: "message", listener: (data: unknown, isBinary: boolean) => void): unknown;
    (event: "close", listener: () => void): unknown;
  };
};

/** A phone's numbers begin with 1 and go on with 0 after the highest. */
const NUMBERS = 65_001;

/** Puts what comes on the two roads in order. */
const createInbox = (deliver: (message: JsonRecord) => void) => {
  let expected = 1;
  const early = new Map<number, JsonRecord>();
  return (seqNum: number, message: JsonRecord) => {
    const ahead = (seqNum - expected + NUMBERS) % NUMBERS;
    // The other road has brought it already.
    if (ahead > NUMBERS / 2) return;
    early.set(seqNum, message);
    for (let next = early.get(expected); next; next = early.get(expected)) {
      early.delete(expected);
      expected = (expected + 1) % NUMBERS;
      deliver(next);
    }
  };
};

/** What one phone sends wrongly is lost, and nothing else. */
const forgiving =
  <Args extends unknown[]>(handle: (...args: Args) => void) =>
  (...args: Args) => {
    try {
      handle(...args);
    } catch {
      // Nobody to tell.
    }
  };

export const addDataChannel = (socket: WebSocket): LineSocket => {
  const events = new EventEmitter();
  const peer = new PeerConnection("room", { iceServers: [] });
  const fragments: FragmentStore = new Map();
  let lastSent = 0;

  const sendOnSocket = (message: JsonRecord) => {
    if (socket.readyState === socket.OPEN) socket.send(JSON.stringify(message));
  };
  const sendInOrder = (message: JsonRecord) => {
    const dcSeqNum = ++lastSent;
    sendOnSocket({ ...message, dcSeqNum });
    if (channel.isOpen())
      for (const frame of splitMessage(message, dcSeqNum)) channel.sendMessageBinary(frame);
  };
  const signal = (data: JsonRecord) => sendInOrder({ type: "DATA_CHANNEL_SIGNALING", data });

  const pass = (message: JsonRecord) => events.emit("message", JSON.stringify(message), false);
  const receive = createInbox((message) => {
    if (message.action !== "DATA_CHANNEL_SIGNALING") {
      pass(message);
      return;
    }
    const { description, candidate } = message.data as {
      description?: { type: "answer"; sdp: string };
      candidate?: { candidate: string; mid: string };
    };
    if (description) peer.setRemoteDescription(description.sdp, description.type);
    else if (candidate) peer.addRemoteCandidate(candidate.candidate, candidate.mid);
  });

  peer.onLocalDescription((sdp, type) => signal({ description: { type, sdp } }));
  peer.onLocalCandidate((candidate, mid) => signal({ candidate: { candidate, mid } }));
  const channel = peer.createDataChannel("plio");
  const handleFrame = forgiving((frame: Uint8Array) => {
    if (isOutOfBand(frame)) {
      pass(decodeOutOfBand(frame));
      return;
    }
    const received = receiveFragment(frame, fragments);
    if (typeof received !== "string") receive(received.seqNum, received.message);
  });
  channel.onMessage((data) => {
    if (typeof data !== "string") handleFrame(new Uint8Array(data));
  });

  const handleText = forgiving((text: string) => {
    const message: unknown = JSON.parse(text);
    if (!isRecord(message)) return;
    const { dcSeqNum, ...rest } = message;
    if (typeof dcSeqNum === "number") receive(dcSeqNum, rest);
    else pass(rest);
  });
  socket.on("message", (data, isBinary) => {
    if (!isBinary) handleText(String(data));
  });
  socket.on("close", () => {
    peer.close();
    events.emit("close");
  });

  return {
    OPEN: socket.OPEN,
    get readyState() {
      return socket.readyState;
    },
    send: (text) => {
      const message = JSON.parse(text) as JsonRecord;
      if (message.type === "KEEP_ALIVE" && channel.isOpen())
        channel.sendMessageBinary(encodeOutOfBand({ ...message, type: "DATA_CHANNEL_KEEP_ALIVE" }));
      if (message.type === "KEEP_ALIVE" || message.type === "EXIT_ROOM") sendOnSocket(message);
      else sendInOrder(message);
    },
    close: () => socket.close(),
    terminate: () => socket.terminate(),
    on: (name, listener) => events.on(name, listener),
  };
};
