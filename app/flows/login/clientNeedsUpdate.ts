import { store } from "@/atoms/atomStore";
import { loginFlowMachineAtom } from "./loginFlow/loginFlow";

/** The server no longer serves this version. Nobody is torn out of a room for that. */
export const sendOnClientNeedsUpdate = (reason: { outdatedVersionType: string; source: string }) =>
  store.set(loginFlowMachineAtom, { ...reason, type: "onClientNeedsUpdate" });
