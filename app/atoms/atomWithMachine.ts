/** Machines that run from their first use until the scripts end, whether or not a screen looks at them. */
import { RESTART } from "jotai-xstate";
import { atom } from "jotai/vanilla";
import { createActor } from "xstate";
import type { Actor, ActorOptions, AnyStateMachine, EventFrom, SnapshotFrom } from "xstate";
import { store } from "./atomStore";

/** Reading gives the snapshot, writing sends an event; `RESTART` starts the machine again from fresh options. */
export const atomWithMachine = <Machine extends AnyStateMachine>(
  machine: Machine,
  getOptions: () => ActorOptions<Machine>,
) => {
  const snapshotAtom = atom<SnapshotFrom<Machine> | null>(null);
  let actor: Actor<Machine> | undefined;

  const start = () => {
    const started = createActor(machine, getOptions());
    actor = started;
    started.start();
    started.subscribe((snapshot) => store.set(snapshotAtom, snapshot));
    return started;
  };
  const getActor = () => actor ?? start();

  return atom(
    (get): SnapshotFrom<Machine> => get(snapshotAtom) ?? getActor().getSnapshot(),
    (_get, set, event: EventFrom<Machine> | typeof RESTART) => {
      if (event !== RESTART) {
        getActor().send(event);
        return;
      }
      actor?.stop();
      set(snapshotAtom, start().getSnapshot());
    },
  );
};
