import { store } from "@/atoms/atomStore";
import { loginFlowMachineAtom } from "./loginFlow/loginFlow";

/** The server no longer supports this version of the app. The login flow ignores this during a room. */
export const sendOnClientNeedsUpdate = (reason: { outdatedVersionType: string; source: string }) =>
  store.set(loginFlowMachineAtom, { ...reason, type: "onClientNeedsUpdate" });
