/*
 * Records the calls of a story's callbacks and lists them in a panel. `addArgs` makes a recording
 * function for each property with an `action`; calling it puts an entry into a private jotai
 * store, from which `Calls` redraws.
 */
import { atom, createStore, useAtomValue } from "jotai";
import { PlioText } from "@/components/PlioText";
import { skipTr } from "@/translation/tr";
import type { Annotations } from "./catalogueTypes";

type Call = { action: string; args: string };

const SHOWN_CALLS = 50;

/**
 * The recorders run outside React, so they write to this store directly, and `Calls` must name the
 * same one to see the entries.
 */
const store = createStore();
const callsAtom = atom<Call[]>([]);

/** Events of the phone contain themselves, so they cannot be written as JSON. */
const describe = (value: unknown): string => {
  if (typeof value !== "object" || value === null) return String(value);
  return "nativeEvent" in value ? "an event" : JSON.stringify(value);
};

/**
 * The newest call goes first and the list is cut at its end, so call 51 pushes out call 1.
 */
const record =
  (action: string) =>
  (...args: unknown[]) =>
    store.set(callsAtom, (calls) =>
      [{ action, args: args.map(describe).join(", ") }, ...calls].slice(0, SHOWN_CALLS),
    );

const Calls = () => {
  const calls = useAtomValue(callsAtom, { store });
  if (calls.length === 0)
    return (
      <PlioText type="small" color="whisper">
        {skipTr("Nothing has been called yet.")}
      </PlioText>
    );
  // Keys count from the oldest call: of three calls the newest has key 3, and a fourth gets 4
  // while the others keep theirs. This holds until the list is full.
  return calls.map(({ action, args }, index) => (
    <PlioText key={calls.length - index} type="microMono" color="whisper">
      {skipTr(`${action}(${args})`)}
    </PlioText>
  ));
};

/** Lists the calls of the open story's callbacks, the newest first. */
export const actionsPanel: Annotations = {
  // Runs when a story's screen mounts, so calls of the story before it are cleared first.
  addArgs: ({ file }) => {
    store.set(callsAtom, []);
    return Object.fromEntries(
      Object.entries(file.argTypes ?? {}).flatMap(([name, { action }]) =>
        action ? [[name, record(action)]] : [],
      ),
    );
  },
  panel: { name: "Actions", render: () => <Calls /> },
};
