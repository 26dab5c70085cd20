import { setFeatures } from "@/api/fromFeatures";
import { authService } from "@/flows/login/auth/authService";
import { sendOnUpdateLocalUser } from "@/flows/login/localUsers/localUserService";
import { sendOnDeviceDeactivated } from "@/flows/login/signedInAtoms";
import { setPhoneWords } from "@/platform/tr";
import { getPeerConnectionManager } from "@/roomEngine/facade/getPeerConnectionManager";
import { dynamicTr } from "@/translation/tr";

/** Passes functions of features to the lower floors, which cannot import them. */
export const connectFeatures = () => {
  setPhoneWords(dynamicTr);
  setFeatures({
    getUserRoomState: getPeerConnectionManager().getUserRoomState,
    sendOnDeviceDeactivated,
    sendOnAccountDeleted: authService.sendOnAccountDeleted,
    sendOnUpdateLocalUser,
  });
};
