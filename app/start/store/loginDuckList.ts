/** The ducks of the sign-in, both the current and the older one, in their fixed order. */
import * as account from "@/devTools/attic/olderLogin/olderAccountDucks";
import * as codes from "@/devTools/attic/olderLogin/olderCodeDucks";
import * as device from "@/devTools/attic/olderLogin/olderDeviceDucks";
import * as guest from "@/devTools/attic/olderLogin/olderGuestDucks";
import {
  setAuthInitialLinkParams,
  setAuthTokens,
  setConservativeBirthDateLoaded,
  setGooglePlayServicesMissing,
} from "@/flows/login/loginDucks";
import { publicPollServer } from "@/navigation/heartbeat/publicPollServer";

/**
 * The namespace imports bring in whole modules, but a duck from them takes part only if it is
 * named here. Older and current ducks are mixed on purpose of order alone: `setAuthTokens`, for
 * instance, comes after `device.requestUserToken` and before `guest.continueAsGuest`. Sorting or
 * grouping them would change which reducer sees an action first.
 */
export const loginDucks = [
  device.olderUpdateActiveDevice,
  codes.verifyPhone,
  guest.verifyGuest,
  guest.guestVerificationSuccess,
  guest.verifyGuestDeviceNotEligible,
  codes.requestPhoneCode,
  publicPollServer,
  device.requestUserToken,
  setAuthTokens,
  guest.continueAsGuest,
  guest.toggleCaptcha,
  guest.verifyCaptcha,
  guest.resumeAuth,
  setGooglePlayServicesMissing,
  device.fetchDeviceInfo,
  device.toggleChooseLoginMethod,
  codes.requestEmail,
  codes.verifyEmail,
  codes.linkRequestEmail,
  codes.linkVerifyEmail,
  setConservativeBirthDateLoaded,
  device.setConfirmAgeFlowStatus,
  device.finishConfirmAgeFlow,
  setAuthInitialLinkParams,
  account.verifyAccount,
  account.abandonAccountVerificationWhileLoggedIn,
];
