import { useEffect } from "react";
import { markOldOngoingRoomsAsEndedInCache } from "@/flows/core/room/markOldOngoingRoomsAsEndedInCache";
import { loadConservativeAge } from "@/flows/login/conservativeAge";
import { getAppState, onAppStateChange } from "@/platform/appState";
import { onHardwareBack } from "@/platform/hardwareBack";
import { onKeyboardHeightChange } from "@/platform/keyboard";
import { onUrl } from "@/platform/links";
import { onPushNotificationOpened } from "@/platform/pushMessaging";
import { setPushListeners } from "@/push/intake/setPushListeners";
import { dispatch } from "@/store/liveStore";
import { handleInitialNotification, handlePushTap } from "./initialNotification";
import { goBack } from "@/routes/navigationService";

const run = (type: string, fields: object = {}) => dispatch({ type, status: "RUN", ...fields });

const tellAppState = (newAppState: string) => run("appState/handleAppStateChange", { newAppState });

/** Back goes back one screen; at the first one nothing happens, and the app never closes. */
const goBackOnPress = () => {
  goBack();
  return true;
};

/** What the app does once when it shows for the first time, and what it listens to from then on. */
export const useStartUpSteps = () => {
  useEffect(() => {
    markOldOngoingRoomsAsEndedInCache();
    const stopKeyboard = onKeyboardHeightChange((softInputHeight) =>
      dispatch({ type: "keyboard/setKeyboardState", softInputHeight }),
    );
    loadConservativeAge().then(
      () => dispatch({ type: "login/setConservativeBirthDateLoaded" }),
      () => undefined,
    );
    run("appLoading/initializeApp");
    run("device/setCrashlyticsParameters");
    run("device/setTimeInfo");
    if (getAppState() === "active") tellAppState("active");

    const stopAppState = onAppStateChange(tellAppState);
    const stopPushes = setPushListeners();
    run("deepLink/getInitialLink");
    const stopLinks = onUrl((url) => run("deepLink/handleLinkOpen", { url, installReferrer: null }));
    const stopOpenedPushes = onPushNotificationOpened(handlePushTap);
    void handleInitialNotification();
    const stopBack = onHardwareBack(goBackOnPress);

    return () =>
      [stopKeyboard, stopAppState, stopPushes, stopLinks, stopOpenedPushes, stopBack].forEach((stop) =>
        stop(),
      );
  }, []);
};
