import { atom } from "jotai/vanilla";

/**
 * Counts how often the socket that brings the server's news has connected again after a break. News sent during the
 * break is lost, so screens ask for their data again when this number changes.
 */
export const lineReturnsAtom = atom(0);
