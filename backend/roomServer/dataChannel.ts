/**
 * Adds a data channel to a phone's web socket. The phone gets every message over both and uses the copy that comes
 * first; it sends over the data channel once that is open. The room server sees one socket.
 */
import { EventEmitter } from "node:events";
import { PeerConnection } from "node-datachannel";
import type { WebSocket } from "ws";
import {
  createFragmentReader,
  decodeOutOfBand,
  encodeOutOfBand,
  isOutOfBand,
  MOST_FRAGMENTS,
  splitMessage,
} from "../../app/roomEngine/dataChannel/frameCodec";
import { isRecord } from "../../app/utils/isRecord";
import type { JsonRecord } from "../server/answers";

/** What the room server uses of a socket. */
export type LineSocket = {
  readonly OPEN: number;
  readonly readyState: number;
  /** Bytes that wait to be sent. */
  readonly bufferedAmount: number;
  send: (text: string) => void;
  close: () => void;
  terminate: () => void;
  on: {
    (event: "message", listener: (data: unknown, isBinary: boolean) => void): unknown;
    (event: "close", listener: () => void): unknown;
  };
};

/** Phones number their messages from 1 to 65000, then go on from 0. */
const NUMBERS = 65_001;
/** Characters of messages that may wait for an earlier one. Web socket and data channel are only moments apart. */
const MOST_EARLY = 2 * 1024 * 1024;

/** Puts the messages of web socket and data channel in order. */
const createInbox = (deliver: (message: JsonRecord) => void) => {
  let expected = 1;
  const early = new Map<number, string>();
  let size = 0;

  const take = (message: JsonRecord) => {
    expected = (expected + 1) % NUMBERS;
    deliver(message);
  };
  return (seqNum: number, message: JsonRecord) => {
    if (!Number.isInteger(seqNum) || seqNum < 0 || seqNum >= NUMBERS) throw new Error("No such number");
    const ahead = (seqNum - expected + NUMBERS) % NUMBERS;
    // A copy that has come on the other way already.
    if (ahead > NUMBERS / 2 || early.has(seqNum)) return;
    if (ahead) {
      const text = JSON.stringify(message);
      size += text.length;
      if (size > MOST_EARLY) throw new Error("Too much has come early");
      early.set(seqNum, text);
      return;
    }
    take(message);
    for (let next = early.get(expected); next; next = early.get(expected)) {
      early.delete(expected);
      size -= next.length;
      take(JSON.parse(next));
    }
  };
};

/** `countTalk` is called with the size of everything that comes over the data channel. */
export const addDataChannel = (socket: WebSocket, countTalk: (bytes: number) => void): LineSocket => {
  const events = new EventEmitter();
  const peer = new PeerConnection("room", { iceServers: [] });
  const readFragment = createFragmentReader();
  let lastSent = 0;

  /**
   * For all code that a phone's messages can make fail: only that phone is disconnected. An error that leaves a
   * callback of `node-datachannel` would end the process.
   */
  const atOwnRisk =
    <Args extends unknown[]>(handle: (...args: Args) => void) =>
    (...args: Args) => {
      if (socket.readyState !== socket.OPEN) return;
      try {
        handle(...args);
      } catch {
        socket.terminate();
      }
    };

  const sendOnSocket = (message: JsonRecord) => {
    if (socket.readyState === socket.OPEN) socket.send(JSON.stringify(message));
  };
  const sendOnChannel = atOwnRisk((frames: Uint8Array[]) => {
    if (channel.isOpen()) for (const frame of frames) channel.sendMessageBinary(frame);
  });
  const sendInOrder = (message: JsonRecord) => {
    const dcSeqNum = ++lastSent;
    sendOnSocket({ ...message, dcSeqNum });
    const frames = splitMessage(message, dcSeqNum);
    // A message that is too large for the data channel has still gone over the web socket.
    if (frames.length <= MOST_FRAGMENTS) sendOnChannel(frames);
  };
  const signal = atOwnRisk((data: JsonRecord) => sendInOrder({ type: "DATA_CHANNEL_SIGNALING", data }));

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
    try {
      if (description) peer.setRemoteDescription(description.sdp, "answer");
      else if (candidate) peer.addRemoteCandidate(candidate.candidate, candidate.mid);
    } catch {
      // Without a data channel, the web socket goes on carrying everything.
    }
  });

  peer.onLocalDescription((sdp, type) => signal({ description: { type, sdp } }));
  peer.onLocalCandidate((candidate, mid) => signal({ candidate: { candidate, mid } }));
  const channel = peer.createDataChannel("plio");
  channel.onMessage(
    atOwnRisk((data) => {
      countTalk(data instanceof ArrayBuffer ? data.byteLength : data.length);
      if (typeof data === "string") return;
      const frame = new Uint8Array(data);
      if (isOutOfBand(frame)) {
        pass(decodeOutOfBand(frame));
        return;
      }
      const received = readFragment(frame);
      if (received === "WAITING_ON_FRAGMENTS") return;
      if (typeof received === "string") throw new Error(received);
      receive(received.seqNum, received.message);
    }),
  );
  peer.onDataChannel((uninvited) => {
    // Unless its channels are emptied, the connection never finishes closing and keeps the process alive.
    uninvited.onMessage(() => {});
    socket.terminate();
  });

  socket.on(
    "message",
    atOwnRisk((data: unknown, isBinary: boolean) => {
      const message: unknown = isBinary ? null : JSON.parse(String(data));
      if (!isRecord(message)) return;
      const { dcSeqNum, ...rest } = message;
      if (typeof dcSeqNum === "number") receive(dcSeqNum, rest);
      else pass(rest);
    }),
  );
  socket.on("close", () => {
    // Later, so that `onDataChannel` still reports channels that the phone has opened.
    setImmediate(() => peer.close());
    events.emit("close");
  });

  return {
    OPEN: socket.OPEN,
    get readyState() {
      return socket.readyState;
    },
    get bufferedAmount() {
      return socket.bufferedAmount + (channel.isOpen() ? channel.bufferedAmount() : 0);
    },
    send: (text) => {
      const message = JSON.parse(text) as JsonRecord;
      if (message.type === "KEEP_ALIVE")
        sendOnChannel([encodeOutOfBand({ ...message, type: "DATA_CHANNEL_KEEP_ALIVE" })]);
      if (message.type === "KEEP_ALIVE" || message.type === "EXIT_ROOM") sendOnSocket(message);
      else sendInOrder(message);
    },
    close: () => socket.close(),
    terminate: () => socket.terminate(),
    on: (name, listener) => events.on(name, listener),
  };
};
