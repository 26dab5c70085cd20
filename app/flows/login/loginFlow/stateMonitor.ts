/** Logs a summary at each new state of a sign-in: which states it has passed through, when, and how often. */
import type { AnyActorRef, InspectionEvent, Snapshot, StateValue } from "xstate";
import { logAnything } from "@/logging/logAnything";
import { randomString } from "@/roomEngine/dependencies/startMonitor";
import { store } from "@/atoms/atomStore";
import { appTimer } from "@/utils/appTimer";
import { stateAsText } from "../machineLogs";
import { firstLoginAtAtom } from "../rememberedOnDevice";

/** One attempt to sign in. */
type MonitorRecord = {
  monitorId: string;
  /** The login machine's own state. */
  currentState?: StateValue;
  /** The same, with the state of `verificationWithCodeMachine` if that is running. */
  computedState?: string;
  startTime?: number;
  latestTime?: number;
  duration: number;
  /** For each state: when it was last reached, and below, how often. */
  transitions: Record<string, number>;
  visits: Record<string, number>;
  isFirstLogin: boolean;
  firstLoginAt?: Date;
};

const CODE = "VERIFICATION_WITH_CODE";
const CHILD = "verificationWithCode";

type MachineSnapshot = Snapshot<unknown> & {
  value?: StateValue;
  children?: Record<string, AnyActorRef | undefined>;
};

const startRecord = (): MonitorRecord => {
  const firstLoginAt = store.get(firstLoginAtAtom);
  return {
    monitorId: randomString(),
    duration: 0,
    transitions: {},
    visits: {},
    isFirstLogin: !firstLoginAt,
    firstLoginAt,
  };
};

const isIn = (value: StateValue, state: string) =>
  value === state || (typeof value === "object" && state in value);

/** Ignores the date of the first sign-in if it was written by this very attempt. */
const withStoredLogin = (record: MonitorRecord, value: StateValue): MonitorRecord => {
  if (record.firstLoginAt || isIn(value, "VERIFIED") || isIn(value, "ONBOARDING")) return record;
  const firstLoginAt = store.get(firstLoginAtAtom);
  return firstLoginAt ? { ...record, isFirstLogin: false, firstLoginAt } : record;
};

const reach = (record: MonitorRecord, computedState: string): MonitorRecord => {
  const tick = appTimer.getTick();
  const { startTime = tick, transitions, visits } = record;
  return {
    ...record,
    computedState,
    startTime,
    latestTime: tick,
    duration: tick - startTime,
    transitions: { ...transitions, [computedState]: tick },
    visits: { ...visits, [computedState]: (visits[computedState] ?? 0) + 1 },
  };
};

const getLoginKey = (value: StateValue, children: MachineSnapshot["children"]) => {
  const child =
    value === CODE ? (children?.[CHILD]?.getSnapshot() as MachineSnapshot | undefined) : undefined;
  return child?.status === "active" ? `${CODE}-${stateAsText(child.value)}` : stateAsText(value);
};

export const createStateMonitor = () => {
  let record = startRecord();

  const follow = (inspected: InspectionEvent) => {
    if (inspected.type !== "@xstate.snapshot" && inspected.type !== "@xstate.microstep") return;
    const { id } = inspected.actorRef as AnyActorRef;
    const isLogin = id === "login";
    if (inspected.event.type === "xstate.init") {
      if (isLogin && inspected.type === "@xstate.snapshot") record = startRecord();
      return;
    }
    const { value, children } = inspected.snapshot as MachineSnapshot;
    if (value === undefined) return;

    let key: string;
    if (isLogin) {
      if (value === "INITIAL" || value === "START") record = startRecord();
      record = withStoredLogin(record, value);
      key = getLoginKey(value, children);
    } else {
      if (id !== CHILD || inspected.type !== "@xstate.snapshot" || record.currentState !== CODE) return;
      key = `${CODE}-${stateAsText(value)}`;
    }
    if (key === record.computedState) return;

    record = reach(record, key);
    if (isLogin) record = { ...record, currentState: value };
    if (value !== "INITIAL")
      logAnything("INFO", { action: "login", msg: "login.stateMonitorSummary", info: record });
  };

  return {
    getMonitorId: () => record.monitorId,
    /** Never throws, so that a failure here cannot stop the machine. */
    handleSnapshot: (inspected: InspectionEvent) => {
      try {
        follow(inspected);
      } catch (err) {
        logAnything("UNEXPECTED_EVENT", { action: "login", msg: "login.handleSnapshotFailed", err });
      }
    },
  };
};
