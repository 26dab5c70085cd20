/*
 * Keeps an on/off setting through storedAtom, with false as its default.
 */
import { storedAtom } from "@/atoms/persistedStore";

export const gameDebugOverlayEnabledAtom = storedAtom("gameDebugOverlayEnabled", false);
