/*
 * Runs the steps of a guest sign-in one after the other.
 */
import { store } from "@/store/atomStore";
import {
  sendOnGetReadyForAuthPromise,
  sendOnRequestAuthPromise,
  sendVerifyGuestPromise,
} from "./auth/authPromises";
import { authServiceMachineAtom } from "./auth/authService";

/** Signs in as the guest of this phone. */
export const continueAsGuest = async () => {
  await sendOnGetReadyForAuthPromise();
  // Read only after the first step; a device token already there saves this request.
  if (!store.get(authServiceMachineAtom).context.deviceToken) await sendOnRequestAuthPromise();
  await sendVerifyGuestPromise();
};
