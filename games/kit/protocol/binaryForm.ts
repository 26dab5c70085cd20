/**
 * A compact form for values of the kind that JSON has. The bytes are MessagePack, written as small as it allows for
 * small values; an encoder from elsewhere reads them too.
 */
const DEEPEST = 25;

type Write = (value: unknown, level: number) => void;

const writeNumber = (bytes: number[], value: number) => {
  if (Number.isInteger(value) && value >= -32 && value <= 127 && !Object.is(value, -0)) {
    bytes.push(value & 0xff);
    return;
  }
  const isSmall = Number.isInteger(value) && value > 0 && value <= 0xffffffff;
  const view = new DataView(new ArrayBuffer(isSmall ? 5 : 9));
  view.setUint8(0, isSmall ? 0xce : 0xcb);
  if (isSmall) view.setUint32(1, value);
  else view.setFloat64(1, value);
  bytes.push(...new Uint8Array(view.buffer));
};

/** How many there are of something: in its own byte while it fits there, else in four more. */
const writeCount = (bytes: number[], count: number, { short, room, long }: Record<string, number>) => {
  if (count < room!) bytes.push(short! | count);
  else bytes.push(long!, (count >>> 24) & 0xff, (count >>> 16) & 0xff, (count >>> 8) & 0xff, count & 0xff);
};

const writeText = (bytes: number[], text: string) => {
  const encoded = new TextEncoder().encode(text);
  writeCount(bytes, encoded.length, { short: 0xa0, room: 32, long: 0xdb });
  for (const byte of encoded) bytes.push(byte);
};

export const encodeBinary = (value: unknown): Uint8Array => {
  const bytes: number[] = [];
  const write: Write = (part, level) => {
    if (level > DEEPEST) throw new Error(`Values may lie in each other ${DEEPEST} deep at most`);
    if (part === null || part === undefined) bytes.push(0xc0);
    else if (typeof part === "boolean") bytes.push(part ? 0xc3 : 0xc2);
    else if (typeof part === "number") writeNumber(bytes, part);
    else if (typeof part === "string") writeText(bytes, part);
    else if (Array.isArray(part)) {
      writeCount(bytes, part.length, { short: 0x90, room: 16, long: 0xdd });
      for (const item of part) write(item, level + 1);
    } else if (typeof part === "object") {
      const entries = Object.entries(part).filter(([, field]) => field !== undefined);
      writeCount(bytes, entries.length, { short: 0x80, room: 16, long: 0xdf });
      for (const [key, field] of entries) {
        writeText(bytes, key);
        write(field, level + 1);
      }
    } else throw new Error(`Nothing stands for a ${typeof part}`);
  };
  write(value, 1);
  return Uint8Array.from(bytes);
};

export const decodeBinary = (bytes: Uint8Array): unknown => {
  const view = new DataView(bytes.buffer, bytes.byteOffset, bytes.byteLength);
  let position = 0;
  /** Moves on by so many bytes, and says where they began; reading beyond the end fails. */
  const take = (count: number) => {
    if (position + count > bytes.length) throw new Error("The value is cut off");
    position += count;
    return position - count;
  };
  const takeCount = () => view.getUint32(take(4));
  const readText = (count: number) => {
    const start = take(count);
    return new TextDecoder("utf-8", { fatal: true }).decode(bytes.subarray(start, start + count));
  };
  const readList = (count: number, level: number) => {
    const list: unknown[] = [];
    while (list.length < count) list.push(read(level + 1));
    return list;
  };
  const readRecord = (count: number, level: number) => {
    const entries: [string, unknown][] = [];
    while (entries.length < count) {
      const key = read(level + 1);
      if (typeof key !== "string") throw new Error("A field has no name");
      entries.push([key, read(level + 1)]);
    }
    // As JSON does it: no name, whatever it is, changes what the record inherits.
    return Object.fromEntries(entries);
  };
  const read = (level: number): unknown => {
    if (level > DEEPEST) throw new Error("The value is too deep");
    const kind = view.getUint8(take(1));
    if (kind < 0x80) return kind;
    if (kind < 0x90) return readRecord(kind & 0x0f, level);
    if (kind < 0xa0) return readList(kind & 0x0f, level);
    if (kind < 0xc0) return readText(kind & 0x1f);
    if (kind >= 0xe0) return kind - 0x100;
    switch (kind) {
      case 0xc0:
        return null;
      case 0xc2:
        return false;
      case 0xc3:
        return true;
      case 0xcb:
        return view.getFloat64(take(8));
      case 0xce:
        return takeCount();
      case 0xdb:
        return readText(takeCount());
      case 0xdd:
        return readList(takeCount(), level);
      case 0xdf:
        return readRecord(takeCount(), level);
      default:
        throw new Error(`Nothing is written as ${kind}`);
    }
  };
  const value = read(1);
  if (position < bytes.length) throw new Error("Something follows the value");
  return value;
};
