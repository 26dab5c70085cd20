/** Keeps the state in memory and in one file, which is never half written: a new version replaces it as a whole. */
import { existsSync, mkdirSync, readFileSync, renameSync, writeFileSync } from "node:fs";
import { dirname } from "node:path";
import { isRecord } from "../../app/utils/isRecord";
import { fillGaps } from "./firstValues";
import type { World } from "./model";
import { setAside } from "./setAside";

const FORMAT = 1;
const DELAY = 300;

export type Store = {
  readonly state: World;
  /** Call this after every change of the state. The file is written a moment later. */
  changed: () => void;
  /** Writes the file at once, for what must not be lost. */
  save: () => void;
  newId: () => number;
  reset: () => void;
  /** Writes the last changes. Nothing is written after that. */
  close: () => void;
};

/** Whether each part has the form of the same part in a new world. */
const isState = (saved: unknown, fresh: World): saved is Partial<World> =>
  isRecord(saved) &&
  Object.entries(fresh).every(([name, value]) => {
    const part = saved[name];
    if (part === undefined) return true;
    return Array.isArray(value) ? Array.isArray(part) && part.every(isRecord) : typeof part === typeof value;
  });

const read = (file: string, fresh: World): Partial<World> => {
  if (!existsSync(file)) return {};
  try {
    const saved: unknown = JSON.parse(readFileSync(file, "utf8"));
    if (isRecord(saved) && saved.format === FORMAT && isState(saved.state, fresh)) return saved.state;
  } catch {
    // Reported below.
  }
  console.warn(
    `The backend cannot read what it saved, and begins with nobody. The old file is kept: ${setAside(file)}`,
  );
  return {};
};

export const openStore = (file: string, createState: () => World): Store => {
  // Tables that an older backend did not have begin as in a new world.
  const fresh = createState();
  let state: World = fillGaps({ ...fresh, ...read(file, fresh) });
  let written = "";
  let timer: NodeJS.Timeout | undefined;
  let isClosed = false;

  const write = () => {
    clearTimeout(timer);
    timer = undefined;
    const unfinished = `${file}.new`;
    try {
      const text = JSON.stringify({ format: FORMAT, state });
      if (text === written) return;
      mkdirSync(dirname(file), { recursive: true });
      // Readable only for this user of the machine, because it contains e-mail addresses and push tokens.
      writeFileSync(unfinished, text, { mode: 0o600 });
      renameSync(unfinished, file);
      written = text;
    } catch (err) {
      // The backend goes on, and tries again at the next change.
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
    save: write,
    newId: () => ++state.lastId,
    reset: () => {
      // Phones may still have old ids, which must not come to mean somebody else.
      state = { ...createState(), lastId: state.lastId };
      write();
    },
    close: () => {
      isClosed = true;
      write();
    },
  };
};
