/**
 * The format of messages on the data channel. The first byte of a frame is its kind: an out-of-band frame holds a whole
 * message, a fragment the message's number, its own index, the number of fragments and its part.
 */
type Message = Record<string, unknown>;

const OUT_OF_BAND = 0;
const FRAGMENT = 1;
const HEADER_SIZE = 9;
/** In bytes. Every WebRTC implementation can send this much at once. */
const LARGEST_FRAME = 16_384;
/** In bytes. This is also the limit of the web socket. */
const LARGEST_MESSAGE = 1024 * 1024;
export const MOST_FRAGMENTS = Math.ceil(LARGEST_MESSAGE / (LARGEST_FRAME - HEADER_SIZE));

/** Also sent on the web socket, so that they arrive even if the channel is about to close. */
export const duplicatedActions = ["ACCEPT", "END"];

const toBytes = (message: Message) => new TextEncoder().encode(JSON.stringify(message));
const fromBytes = (bytes: Uint8Array): Message => JSON.parse(new TextDecoder().decode(bytes));

export const isOutOfBand = (frame: Uint8Array) => frame[0] === OUT_OF_BAND;

export const encodeOutOfBand = (message: Message): Uint8Array =>
  Uint8Array.of(OUT_OF_BAND, ...toBytes(message));

export const decodeOutOfBand = (frame: Uint8Array): Message => fromBytes(frame.subarray(1));

export const splitMessage = (message: Message, seqNum: number): Uint8Array[] => {
  const bytes = toBytes(message);
  const room = LARGEST_FRAME - HEADER_SIZE;
  const count = Math.ceil(bytes.length / room);
  return Array.from({ length: count }, (_, index) => {
    const part = bytes.subarray(index * room, (index + 1) * room);
    const frame = new Uint8Array(HEADER_SIZE + part.length);
    const header = new DataView(frame.buffer);
    header.setUint8(0, FRAGMENT);
    header.setUint32(1, seqNum);
    header.setUint16(5, index);
    header.setUint16(7, count);
    frame.set(part, HEADER_SIZE);
    return frame;
  });
};

type Received =
  "INVALID_DATA" | "INVALID_HEADER" | "WAITING_ON_FRAGMENTS" | { seqNum: number; message: Message };

const join = (parts: Uint8Array[]) => {
  const whole = new Uint8Array(parts.reduce((size, part) => size + part.length, 0));
  let end = 0;
  for (const part of parts) {
    whole.set(part, end);
    end += part.length;
  }
  return whole;
};

/** The channel keeps the order of frames, so at most one message is incomplete. */
export const createFragmentReader = () => {
  let seqNum = 0;
  let count = 0;
  let parts: Uint8Array[] = [];

  return (frame: Uint8Array): Received => {
    if (frame[0] !== FRAGMENT || frame.length < HEADER_SIZE || frame.length > LARGEST_FRAME)
      return "INVALID_HEADER";
    const header = new DataView(frame.buffer, frame.byteOffset, HEADER_SIZE);
    if (!parts.length) {
      seqNum = header.getUint32(1);
      count = header.getUint16(7);
    }
    const isNext =
      header.getUint32(1) === seqNum &&
      header.getUint16(5) === parts.length &&
      header.getUint16(7) === count &&
      count > 0 &&
      count <= MOST_FRAGMENTS;
    if (!isNext) return "INVALID_HEADER";

    parts.push(frame.subarray(HEADER_SIZE));
    if (parts.length < count) return "WAITING_ON_FRAGMENTS";
    const bytes = join(parts);
    parts = [];
    try {
      return { seqNum, message: fromBytes(bytes) };
    } catch {
      return "INVALID_DATA";
    }
  };
};
