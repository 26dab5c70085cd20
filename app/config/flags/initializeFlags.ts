/*
 * Restores both saved flag layers into the store, then keeps the override layer saved and asks the
 * backend for newer remote flags.
 */
import { store } from "@/atoms/atomStore";
import { overrideFlagsAtom, pickDynamicKeys, remoteFlagsAtom } from "./dynamicFlags";
import { loadFromStorage, saveToStorage } from "./flagStorage";
import { fetchAndUpdateRemoteFlags } from "./remoteFlags";

export const initializeFlags = async () => {
  const [remote, override] = await Promise.all([
    loadFromStorage("flags.remoteFlags"),
    loadFromStorage("flags.overrideFlags"),
  ]);
  if (remote) store.set(remoteFlagsAtom, pickDynamicKeys(remote));
  if (override) store.set(overrideFlagsAtom, pickDynamicKeys(override));

  // Subscribes after the restore, so that setting the loaded overrides doesn't write them straight
  // back.
  store.sub(overrideFlagsAtom, () => saveToStorage("flags.overrideFlags", store.get(overrideFlagsAtom)));
  // Not awaited: callers wait for storage but not for the network.
  fetchAndUpdateRemoteFlags();
};
