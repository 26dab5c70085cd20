/** The running update machine, and the functions that the rest of the app calls. */
import { atom, useAtomValue } from "jotai";
import type { InspectionEvent, SnapshotFrom } from "xstate";
import { WENDLE_CONFIG } from "@/config/stage";
import { logAnything } from "@/logging/logAnything";
import { getAppState } from "@/platform/appState";
import { isInRoomAtom } from "@/roomEngine/isInRoomAtom";
import { store } from "@/atoms/atomStore";
import { getDeviceId } from "@/platform/getDeviceId";
import { atomWithMachine } from "@/atoms/atomWithMachine";
import { otaUpdateMachine } from "./otaUpdateMachine";
import { updateGroupAtom } from "./updateGroup";
import type { UpdateLog, UpdatesLogLevel } from "./updateSteps";

/**
 * What logStateChange takes an inspected snapshot to be, once it knows that it comes from the
 * machine itself.
 */
type Snapshot = SnapshotFrom<typeof otaUpdateMachine>;

const log: UpdateLog = ({ category, context, msg, err, event }) =>
  logAnything(category, { action: "OTA_UPDATE_STATE_MACHINE", err, msg, info: { event, context } });

/** Reading the update package's log every ten seconds is not logged, unless it fails. */
const isRoutine = (eventType: string) =>
  eventType === "xstate.init" ||
  eventType === "xstate.done.actor.checkLogs" ||
  /^xstate\.after\..*sleepLogs$/.test(eventType);

const logStateChange = (inspected: InspectionEvent) => {
  // Invoked steps are actors too and report here as well. The machine is the root, whose session
  // id equals the root id.
  if (inspected.type !== "@xstate.snapshot" || inspected.actorRef.sessionId !== inspected.rootId) return;
  const { event } = inspected;
  if (isRoutine(event.type)) return;
  const { value, context } = inspected.snapshot as Snapshot;
  logAnything("INFO", {
    action: "OTA_UPDATE_STATE_CHANGE",
    msg: event.type,
    info: { snapshot: { value, context }, event, appState: getAppState() },
  });
};

/**
 * With "warn", entries of level info are left out.
 */
const updatesLogLevel: UpdatesLogLevel = WENDLE_CONFIG.APP_STAGE === "BETA" ? "info" : "warn";

export const otaUpdateActorAtom = atomWithMachine(otaUpdateMachine, () => ({
  input: {
    updateGroup: store.get(updateGroupAtom) ?? "",
    deviceId: getDeviceId(),
    isDev: __DEV__,
    // A function, because the input is read once while the user may enter or leave a room later.
    isInRoom: () => store.get(isInRoomAtom),
    updatesLogLevel,
    log,
  },
  inspect: logStateChange,
}));

/**
 * Dependents hear of it only when the text changes. Two equal failures are told apart by the
 * clearing in between.
 */
export const otaForceUpdateErrorAtom = atom((get) => get(otaUpdateActorAtom).context.forceUpdateError);

/**
 * Both parts are needed: the machine clears the flag on entering INSTALLING_UPDATE, and the splash
 * screen must stay during the installation. A forced installation is a substate of FORCE_UPDATING
 * and does not match.
 */
export const isApplyingOtaUpdateAtom = atom((get) => {
  const snapshot = get(otaUpdateActorAtom);
  return snapshot.context.installUpdateImmediately || snapshot.matches({ UPDATER: "INSTALLING_UPDATE" });
});

export const useIsApplyingOtaUpdate = () => useAtomValue(isApplyingOtaUpdateAtom);
export const useOtaForceUpdateError = () => useAtomValue(otaForceUpdateErrorAtom);

/**
 * Works outside of components, on the shared store. The hooks above agree with it only under a
 * Provider with the same store.
 */
export const otaUpdateController = {
  startCheckForUpdate: (installUpdateImmediately: boolean) =>
    store.set(otaUpdateActorAtom, { type: "onCheckForUpdate", installUpdateImmediately }),
  isApplyingOtaUpdate: () => store.get(isApplyingOtaUpdateAtom),
  forceUpdate: (updateGroup: string) => store.set(otaUpdateActorAtom, { type: "onForceUpdate", updateGroup }),
};
