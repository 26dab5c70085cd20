import { storedAtom } from "@/atoms/persistedStore";

/** Whether games show their debug overlay to the makers. */
export const gameDebugOverlayEnabledAtom = storedAtom("gameDebugOverlayEnabled", false);
