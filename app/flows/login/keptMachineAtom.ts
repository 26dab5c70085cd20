/** State machines whose context is stored on the device. */
import type { ActorOptions, AnyStateMachine, ContextFrom } from "xstate";
import { store } from "@/atoms/atomStore";
import { atomWithMachine, RESTART } from "@/atoms/atomWithMachine";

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
  /** Returns the defaults if nothing is stored. Must not fail. */
  read: () => Promise<ContextFrom<Machine> & Stored>;
  write: (context: ContextFrom<Machine>) => void;
};

/**
 * While the stored context is being read, the machine runs with the defaults and `_loadingState` "loading". Then it
 * starts again with the stored context, and from then on every change is written.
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

  const keptAtom = atomWithMachine(machine, () => {
    if (!isReading) {
      isReading = true;
      void restore();
    }
    return { ...options, input } as unknown as ActorOptions<Machine>;
  });
  return keptAtom;
};
