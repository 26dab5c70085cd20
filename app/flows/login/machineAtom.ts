/** Machines that run from their first use until the scripts end, whether or not a screen looks at them. */
import { RESTART } from "jotai-xstate";
import { atom } from "jotai/vanilla";
import { createActor } from "xstate";
import type { Actor, ActorOptions, AnyStateMachine, ContextFrom, EventFrom, SnapshotFrom } from "xstate";
import { store } from "@/store/atomStore";

/** Reading gives the snapshot, writing sends an event; `RESTART` starts the machine again from fresh options. */
export const machineAtom = <Machine extends AnyStateMachine>(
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

type Stored = { _loadingState: "loading" | "initial" };

const isSame = (a: object, b: object) => {
  const fields = Object.entries(a);
  return (
    fields.length === Object.keys(b).length &&
    fields.every(([name, value]) => value === (b as Record<string, unknown>)[name])
  );
};

type Keeping<Machine extends AnyStateMachine> = Pick<ActorOptions<Machine>, "id" | "inspect"> & {
  defaults: ContextFrom<Machine> & Stored;
  /** Gives the defaults when nothing is stored; never fails. */
  read: () => Promise<ContextFrom<Machine> & Stored>;
  write: (context: ContextFrom<Machine>) => void;
};

/**
 * For a machine whose context outlives the app. It waits with the state "loading" until the device has told what it
 * remembers, starts again with that, and from then on every change is written.
 */
export const keptMachineAtom = <Machine extends AnyStateMachine>(
  machine: Machine,
  { defaults, read, write, ...options }: Keeping<Machine>,
) => {
  let input: Stored = { ...(defaults as Stored), _loadingState: "loading" };
  let isReading = false;

  const restore = async () => {
    const stored: Stored = await read();
    input = { ...stored, _loadingState: "initial" };
    let kept: object = input;
    store.set(keptAtom, RESTART);
    const keep = () => {
      const { context } = store.get(keptAtom) as { context: ContextFrom<Machine> & object };
      if (isSame(context, kept)) return;
      kept = context;
      write(context);
    };
    keep();
    store.sub(keptAtom, keep);
  };

  const keptAtom = machineAtom(machine, () => {
    if (!isReading) {
      isReading = true;
      void restore();
    }
    return { ...options, input } as unknown as ActorOptions<Machine>;
  });
  return keptAtom;
};
