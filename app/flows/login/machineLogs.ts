/** Logs of the sign-in machines, without tokens and typed codes. */
import type { AnyEventObject, InspectionEvent, Snapshot, StateValue } from "xstate";
import { logAnything, type LogCategory } from "@/logging/logAnything";
import { redact } from "@/logging/redact";

/**
 * Holds log fields whose names and value types are not fixed in advance.
 */
type Fields = Record<string, unknown>;

/** Typed codes may contain letters, which `redact` would not recognise as a code. */
const withoutSecrets = <Value extends object>({ code: _code, ...fields }: Value & { code?: unknown }) =>
  redact(fields);

/**
 * A nested state becomes JSON, so { ONBOARDING: "AVATAR" } reads {"ONBOARDING":"AVATAR"}, while a
 * plain "INITIAL" stays without quotes.
 */
export const stateAsText = (value: StateValue | undefined): string =>
  typeof value === "string" ? value : value === undefined ? "UNDEFINED" : JSON.stringify(value);

type Failed = { context: object; event: AnyEventObject };

/**
 * `err` falls back to the error in the event, so a caller passes it just when the error comes from
 * elsewhere. The code is removed from the top level of `context`; anything deeper relies on
 * `redact`.
 */
export const logMachineError = (machine: string, { context, event }: Failed, err: unknown = event.error) =>
  logAnything("UNKNOWN_EVENT", {
    action: machine,
    msg: `${machine}.${event.type}`,
    err: redact(err),
    info: { event: describeEvent(event), context: withoutSecrets(context) },
  });

type MachineSnapshot = Snapshot<unknown> & { value?: StateValue };

/**
 * Picks three fields, so the context of a snapshot does not get into the logs this way.
 */
const describeSnapshot = ({ status, value, error }: MachineSnapshot) => ({ status, value, error });

/** The event of a child machine contains its whole state: only the important fields are logged. */
const describeEvent = ({ snapshot, ...event }: AnyEventObject): Fields => ({
  ...withoutSecrets(event),
  ...(snapshot && { snapshot: redact(describeSnapshot(snapshot as MachineSnapshot)) }),
});

/**
 * Joins the state of a machine and that of the child whose snapshot came with the event: "A" and
 * "B" give "A-B". A child without `value` adds nothing.
 */
const describeState = (event: AnyEventObject, { value }: MachineSnapshot) => {
  const child = (event.snapshot as MachineSnapshot | undefined)?.value;
  return stateAsText(value) + (child === undefined ? "" : `-${stateAsText(child)}`);
};

/** Internal events of the library. The result of an actor also arrives as another event, which is logged. */
const isRoutine = ({ type }: AnyEventObject) => /^xstate\.(init$|promise\.)/.test(type);
const isFailure = ({ type }: AnyEventObject) => type.startsWith("xstate.error.");

type LogEntry = { category?: LogCategory; name: string; info: Fields; err?: unknown };

/**
 * Turns an inspection event into a log entry, or into null if it should not be logged.
 */
const describe = (inspected: InspectionEvent): LogEntry | null => {
  if (inspected.type === "@xstate.action") {
    const { type, params } = inspected.action;
    // The library's own actions contain the whole input of an actor.
    if (type.startsWith("xstate.")) return null;
    // `Object` turns missing params into {}, because taking `code` out of undefined would throw.
    return { name: type, info: { action: { type, params: withoutSecrets(Object(params)) } } };
  }
  if (inspected.type !== "@xstate.event" && inspected.type !== "@xstate.snapshot") return null;

  const { event } = inspected;
  if (isRoutine(event)) return null;
  if (inspected.type === "@xstate.event")
    return {
      ...(isFailure(event) && { category: "UNEXPECTED_EVENT" }),
      name: event.type,
      info: { event: describeEvent(event) },
      err: redact(event.error),
    };

  const snapshot: MachineSnapshot = inspected.snapshot;
  // The event itself has been logged by the branch above; what is dropped here is the snapshot
  // that follows it.
  if (event.type === "onNavigationFinished" || snapshot.status === "stopped") return null;
  return {
    name: `${event.type}.snapshot`,
    info: {
      event: describeEvent(event),
      snapshot: redact(describeSnapshot(snapshot)),
      computedValue: describeState(event, snapshot),
    },
  };
};

type Inspected = { event: InspectionEvent; actorName: string; info?: Fields };

export const inspectionLogger = ({ event, actorName, info = {} }: Inspected) => {
  try {
    const record = describe(event);
    if (!record) return;
    // `describe` sets a category for failures alone, so the default covers the rest.
    const { category = "INFO", name, err } = record;
    logAnything(category, {
      action: actorName,
      msg: `${actorName}.${name}`,
      info: { ...record.info, ...info },
      ...(err !== undefined && { err }),
    });
  } catch (err) {
    // An entry that cannot be described must not throw into the machine being inspected. The event
    // is left out here, as it may be what caused the error.
    logAnything("UNEXPECTED_EVENT", {
      action: actorName,
      msg: `${actorName}.inspectionLoggerFailed`,
      info,
      err,
    });
  }
};
