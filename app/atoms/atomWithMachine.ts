/** State machines that start at their first use and run on, even while no screen uses them. */
import { atom, type Getter } from "jotai/vanilla";
import { createActor } from "xstate";
import type { Actor, ActorOptions, AnyStateMachine, EventFrom, SnapshotFrom } from "xstate";
import { store } from "./atomStore";

export const RESTART = Symbol("restart");

/** Reading gives the snapshot, writing sends an event; `RESTART` starts the machine again from fresh options. */
export const atomWithMachine = <Machine extends AnyStateMachine>(
  machine: Machine,
  getOptions: (get: Getter) => ActorOptions<Machine>,
) => {
  const snapshotAtom = atom<SnapshotFrom<Machine> | null>(null);
  let actor: Actor<Machine> | undefined;

  const start = (get: Getter) => {
    const started = createActor(machine, getOptions(get));
    actor = started;
    started.start();
    started.subscribe((snapshot) => store.set(snapshotAtom, snapshot));
    return started;
  };
  const getActor = (get: Getter) => actor ?? start(get);

  return atom(
    (get): SnapshotFrom<Machine> => get(snapshotAtom) ?? getActor(get).getSnapshot(),
    (get, set, event: EventFrom<Machine> | typeof RESTART) => {
      if (event !== RESTART) {
        getActor(get).send(event);
        return;
      }
      actor?.stop();
      set(snapshotAtom, start(get).getSnapshot());
    },
  );
};
