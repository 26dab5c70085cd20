/** Makes the short sounds of rooms and gems: `npx tsx scripts/sounds/make.ts`. */
import { writeFileSync } from "node:fs";
import { join } from "node:path";

const folder = join(__dirname, "../../assets/sounds");
const RATE = 22_050;

/** `at` (the start) and `length` are in seconds, `pitch` in hertz, and `volume` is at most 1. */
type Note = { at: number; length: number; pitch: number; volume: number };

const sounds: Record<string, { length: number; notes: Note[] }> = {
  JoinedCall: {
    length: 0.5,
    notes: [
      { at: 0, length: 0.2, pitch: 523.25, volume: 0.35 },
      { at: 0.12, length: 0.38, pitch: 783.99, volume: 0.4 },
    ],
  },
  LeftCall: {
    length: 0.5,
    notes: [
      { at: 0, length: 0.2, pitch: 659.25, volume: 0.35 },
      { at: 0.12, length: 0.38, pitch: 440, volume: 0.35 },
    ],
  },
  // Ends with silence, because it is played in a loop.
  Reconnecting: {
    length: 1.6,
    notes: [
      { at: 0, length: 0.25, pitch: 587.33, volume: 0.25 },
      { at: 0.3, length: 0.25, pitch: 587.33, volume: 0.25 },
    ],
  },
  GemWin: {
    length: 0.9,
    notes: [
      { at: 0, length: 0.25, pitch: 783.99, volume: 0.25 },
      { at: 0.08, length: 0.25, pitch: 987.77, volume: 0.25 },
      { at: 0.16, length: 0.25, pitch: 1174.66, volume: 0.25 },
      { at: 0.24, length: 0.66, pitch: 1567.98, volume: 0.3 },
    ],
  },
};

/** Sounds like a bell: starts fast and fades slowly, with a soft octave above the tone. */
const soundOf = ({ at, length, pitch, volume }: Note, time: number): number => {
  const since = time - at;
  if (since < 0 || since > length) return 0;
  const attack = Math.min(1, since / 0.008);
  const decay = Math.exp((-5 * since) / length) * (1 - since / length);
  const wave = Math.sin(2 * Math.PI * pitch * since) + 0.25 * Math.sin(4 * Math.PI * pitch * since);
  return volume * attack * decay * wave;
};

const waveFile = (length: number, notes: Note[]): Buffer => {
  const count = Math.round(length * RATE);
  const file = Buffer.alloc(44 + count * 2);
  file.write("RIFF", 0);
  file.writeUInt32LE(36 + count * 2, 4);
  file.write("WAVEfmt ", 8);
  file.writeUInt32LE(16, 16);
  file.writeUInt16LE(1, 20);
  file.writeUInt16LE(1, 22);
  file.writeUInt32LE(RATE, 24);
  file.writeUInt32LE(RATE * 2, 28);
  file.writeUInt16LE(2, 32);
  file.writeUInt16LE(16, 34);
  file.write("data", 36);
  file.writeUInt32LE(count * 2, 40);
  for (let i = 0; i < count; i++) {
    const level = notes.reduce((sum, note) => sum + soundOf(note, i / RATE), 0);
    file.writeInt16LE(Math.round(Math.max(-1, Math.min(1, level)) * 32_767), 44 + i * 2);
  }
  return file;
};

for (const [name, { length, notes }] of Object.entries(sounds))
  writeFileSync(join(folder, `${name}.wav`), waveFile(length, notes));
