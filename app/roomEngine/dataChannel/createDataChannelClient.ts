/** Numbers messages and keeps them in order, although they may use the data channel or the web socket. */
import type { ClientMessage, ServerMessage } from "../socket/socketTypes";
import {
  createFragmentReader,
  decodeOutOfBand,
  duplicatedActions,
  encodeOutOfBand,
  isOutOfBand,
  splitMessage,
} from "./frameCodec";

export const HIGHEST_SEND_NUMBER = 65_000;

type Options = {
  dataChannel: { isOpen: () => boolean; sendMessageBinary: (frame: Uint8Array) => void };
  websocket: { sendMessage: (message: ClientMessage) => void };
  onFutureSequenceNumber: (seqNum: number, expectedNum: number) => void;
  onInvalidData: () => void;
  onInvalidOutOfBandMessage: () => void;
  checkActiveUser?: (() => boolean) | null;
};

export const createDataChannelClient = (options: Options) => {
  const { dataChannel, websocket, checkActiveUser } = options;
  let lastSent = 0;
  let expected = 1;
  let readFragment = createFragmentReader();

  // The first message of a connection gets 1, as `lastSent` starts at 0. At the upper end the
  // numbers run 64,999, 65,000, 0, 1.
  const takeNumber = () => (lastSent = lastSent < HIGHEST_SEND_NUMBER ? lastSent + 1 : 0);

  const send = (message: ClientMessage) => {
    if (message.action === "DATA_CHANNEL_HEARTBEAT") {
      // Heartbeats take no number, and they are dropped while the channel is not open instead of
      // going over the web socket.
      if (dataChannel.isOpen()) dataChannel.sendMessageBinary(encodeOutOfBand(message));
    } else if (dataChannel.isOpen()) {
      const dcSeqNum = takeNumber();
      // Both copies carry the same number, so the receiver can tell that they are one message.
      if (duplicatedActions.includes(message.action)) websocket.sendMessage({ dcSeqNum, ...message });
      splitMessage(message, dcSeqNum).forEach(dataChannel.sendMessageBinary);
    } else {
      // Numbered only when it is written, because it may wait for a new connection, which starts from one again.
      const { action } = message;
      // `JSON.stringify` calls `toJSON`, and the number is taken at that moment. The message must
      // be serialised exactly once, because a second time would take another number and leave a
      // gap.
      websocket.sendMessage({ action, toJSON: () => ({ dcSeqNum: takeNumber(), ...message }) });
    }
  };

  // Undecodable JSON, an unknown type and an error while sending the heartbeat end in the same
  // callback. A `tick` of 0 is still returned, since its type is tested and not its value.
  const answerOutOfBand = (frame: Uint8Array) => {
    try {
      const { type, tick } = decodeOutOfBand(frame);
      if (type !== "DATA_CHANNEL_KEEP_ALIVE") throw new Error("Unknown message");
      send({
        action: "DATA_CHANNEL_HEARTBEAT",
        ...(typeof tick === "number" && { tick }),
        ...(checkActiveUser && { activeUser: checkActiveUser() }),
      });
    } catch {
      options.onInvalidOutOfBandMessage();
    }
  };

  return {
    send,
    /** Returns the message if it has the next number. */
    onWebSocketMessage: ({ dcSeqNum, ...message }: ServerMessage): ServerMessage | undefined => {
      // With 5 expected, a 5 is returned and 6 becomes next, a 4 is dropped as a repeat, and a 7
      // is reported and dropped while 5 stays expected. A message without a number counts as 0 and
      // is dropped, since `expected` starts at 1.
      const seqNum = Number(dcSeqNum ?? 0);
      if (seqNum > expected) options.onFutureSequenceNumber(seqNum, expected);
      if (seqNum !== expected) return undefined;
      expected++;
      return message;
    },
    onDataChannelMessage: (frame: Uint8Array): ServerMessage | undefined => {
      if (isOutOfBand(frame)) {
        answerOutOfBand(frame);
        return undefined;
      }
      const received = readFragment(frame);
      if (received === "WAITING_ON_FRAGMENTS") return undefined;
      if (typeof received === "string") {
        options.onInvalidData();
        return undefined;
      }
      // A message that already came over the web socket has a lower number by now and is dropped
      // here.
      if (received.seqNum !== expected) return undefined;
      expected++;
      return received.message as ServerMessage;
    },
    /** For a new connection, on which the numbers start again. */
    reset: () => {
      lastSent = 0;
      expected = 1;
      // A new reader, so that a half-received message of the old connection is not joined with
      // fragments of the new one.
      readFragment = createFragmentReader();
    },
    getSendSequenceNumber: () => lastSent,
    getExpectedSequenceNumber: () => expected,
  };
};
