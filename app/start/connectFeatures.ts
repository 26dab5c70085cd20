import { setFeatures } from "@/api/fromFeatures";
import { onFirstRefusal } from "@/atoms/persistedStore";
import { authService } from "@/flows/login/auth/authService";
import { sendOnUpdateLocalUser } from "@/flows/login/localUsers/localUserService";
import { sendOnDeviceDeactivated } from "@/flows/login/signedInAtoms";
import { logAnything } from "@/logging/logAnything";
import { setPhoneWords } from "@/platform/tr";
import { getPeerConnectionManager } from "@/roomEngine/facade/getPeerConnectionManager";
import { dynamicTr } from "@/translation/tr";

/** Passes functions of features to the lower floors, which cannot import them. */
export const connectFeatures = () => {
  setPhoneWords(dynamicTr);
  onFirstRefusal((err) =>
    logAnything("UNEXPECTED_EVENT", { action: "STORAGE", msg: "The phone keeps nothing more", err }),
  );
  setFeatures({
    getUserRoomState: getPeerConnectionManager().getUserRoomState,
    sendOnDeviceDeactivated,
    sendOnAccountDeleted: authService.sendOnAccountDeleted,
    sendOnUpdateLocalUser,
  });
};
