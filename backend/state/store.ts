/** The state lives in memory and in one file, which is always a whole one: written beside, then renamed. */
import { existsSync, mkdirSync, readFileSync, renameSync, writeFileSync } from "node:fs";
import { dirname } from "node:path";
import type { State } from "./model";

const FORMAT = 1;
const DELAY = 300;

export type Store = {
  readonly state: State;
  /** Whoever changes the state says so; the file follows a moment later. */
  changed: () => void;
  newId: () => number;
  reset: () => void;
  /** Writes what is still unwritten; nothing is written after it. */
  close: () => void;
};

const read = (file: string): State | null => {
  if (!existsSync(file)) return null;
  try {
    const saved: { format?: unknown; state?: State } = JSON.parse(readFileSync(file, "utf8"));
    if (saved.format === FORMAT && saved.state) return saved.state;
  } catch {
    // Said below.
  }
  const kept = `${file}.unreadable`;
  renameSync(file, kept);
  console.warn(
    `The backend cannot read what it saved, and begins with nobody. The old file is kept: ${kept}`,
  );
  return null;
};

export const openStore = (file: string, createState: () => State): Store => {
  // What an older backend did not keep yet begins as in a new world.
  let state = { ...createState(), ...read(file) };
  let written = "";
  let timer: NodeJS.Timeout | undefined;
  let isClosed = false;

  const write = () => {
    clearTimeout(timer);
    timer = undefined;
    const text = JSON.stringify({ format: FORMAT, state });
    if (text === written) return;
    const fresh = `${file}.new`;
    try {
      mkdirSync(dirname(file), { recursive: true });
      // Addresses and push tokens of people are nobody else's business on a shared machine.
      writeFileSync(fresh, text, { mode: 0o600 });
      renameSync(fresh, file);
      written = text;
    } catch (err) {
      // The phones go on, and the next change tries again.
      console.error("The backend's state could not be saved:", err);
    }
  };
  const changed = () => {
    if (!isClosed) timer ??= setTimeout(write, DELAY);
  };
  write();

  return {
    get state() {
      return state;
    },
    changed,
    newId: () => ++state.lastId,
    reset: () => {
      // Old room tokens and records on phones name ids: none of them may come to mean somebody new.
      state = { ...createState(), lastId: state.lastId };
      write();
    },
    close: () => {
      isClosed = true;
      write();
    },
  };
};
