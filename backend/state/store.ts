/** The state lives in memory and in one file, which is always a whole one: written beside, then renamed. */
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
  /** Whoever changes the state says so; the file follows a moment later. */
  changed: () => void;
  /** For what must not be lost: the file has it when this returns. */
  save: () => void;
  newId: () => number;
  reset: () => void;
  /** Writes what is still unwritten; nothing is written after it. */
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
    // Said below.
  }
  console.warn(
    `The backend cannot read what it saved, and begins with nobody. The old file is kept: ${setAside(file)}`,
  );
  return {};
};

export const openStore = (file: string, createState: () => World): Store => {
  // What an older backend did not keep yet begins as in a new world.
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
      // Addresses and push tokens of people are nobody else's business on a shared machine.
      writeFileSync(unfinished, text, { mode: 0o600 });
      renameSync(unfinished, file);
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
    save: write,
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
