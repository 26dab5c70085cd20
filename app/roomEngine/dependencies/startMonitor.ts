/** Logs when a machine first enters certain states, and how long it took. */
import { appTimer } from "@/utils/appTimer";
import type { StateLog } from "./machineLog";

const letters = "abcdefghijklmnopqrstuvwxyzABCDEFGHIJKLMNOPQRSTUVWXYZ";

/** A random name for a monitor. Not secure enough for secrets. */
export const randomString = () =>
  Array.from({ length: 10 }, () => letters[Math.floor(Math.random() * letters.length)]).join("");

type Fields = { roomId?: number | null; connectionId?: number | null; [field: string]: unknown };

type MonitorOptions = Fields & {
  log: StateLog;
  name: string;
  startingState: string;
  sendingStates: string[];
  resetStates?: string[];
};

export type Monitor = {
  handleChange: (stateStrings: string[], fields?: Fields) => void;
  isStopped: () => boolean;
  stop: () => void;
};

/**
 * Options without a name of their own here are collected in `extra` and repeated in the `info` of
 * each record. The starting state is handled like a change, so a first record may be sent before
 * the monitor is returned.
 */
export const startMonitor = ({
  log,
  name,
  roomId,
  connectionId,
  startingState,
  sendingStates,
  resetStates = [],
  ...extra
}: MonitorOptions): Monitor => {
  const monitorId = randomString();
  // Holds the tick at which a state was first entered since the last reset. `visits` and
  // `numResets` go on counting across resets.
  let transitions: Record<string, number> = {};
  const visits: Record<string, number> = {};
  let previous: string[] = [];
  let numResets = 0;
  let stopped = false;

  const send = (msg: string, fields: Fields) => {
    const { roomId: ownRoomId, connectionId: ownConnectionId, ...rest } = fields;
    // An id given with the change wins over the one from the start; null or undefined falls back
    // to the latter.
    const room = ownRoomId ?? roomId;
    const connection = ownConnectionId ?? connectionId;
    // The two maps are copied, because the monitor goes on changing its own after the record is
    // handed over.
    log({
      action: name,
      msg,
      ...(room != null && { roomId: room }),
      ...(connection != null && { connectionId: connection }),
      info: {
        ...extra,
        ...rest,
        transitions: { ...transitions },
        visits: { ...visits },
        numResets,
        monitorId,
      },
    });
  };

  const monitor: Monitor = {
    handleChange: (stateStrings, fields = {}) => {
      if (stopped) return;
      const tick = appTimer.getTick();
      const reached = stateStrings.filter((state) => !(state in transitions));
      for (const state of reached) transitions[state] = tick;
      // Counts entries and not changes: after ["A"], the list ["A", "B"] adds a visit for B but
      // none for A.
      for (const state of stateStrings)
        if (!previous.includes(state)) visits[state] = (visits[state] ?? 0) + 1;

      // One change gives at most one record, for the first newly reached state in the list that is
      // also a sending state.
      const toSend = reached.find((state) => sendingStates.includes(state));
      if (toSend !== undefined) send(toSend, fields);
      // This comes after `send`, so that the record of a reset state still shows the way that led
      // to it.
      if (stateStrings.some((state) => resetStates.includes(state))) {
        transitions = {};
        numResets++;
      }
      previous = stateStrings;
    },
    isStopped: () => stopped,
    stop: () => {
      stopped = true;
    },
  };
  monitor.handleChange([startingState]);
  return monitor;
};
