import { useEffect } from "react";
import { change, dispatch, request } from "@/requests/request";
import { markOldOngoingRoomsAsEndedInCache } from "@/flows/core/room/markOldOngoingRoomsAsEndedInCache";
import { loadConservativeAge } from "@/flows/login/conservativeAge";
import { getAppState, onAppStateChange } from "@/platform/appState";
import { onHardwareBack } from "@/platform/hardwareBack";
import { onKeyboardHeightChange } from "@/platform/keyboard";
import { onUrl } from "@/platform/links";
import { onPushNotificationOpened } from "@/platform/pushMessaging";
import { setPushListeners } from "@/push/intake/setPushListeners";
import { handleInitialNotification, handlePushTap } from "@/push/intake/notifications/initialNotification";
import { goBack, isReady } from "@/routes/navigationService";

const tellAppState = (newAppState: string) =>
  dispatch(request("appState/handleAppStateChange", { newAppState }));

/** Back goes back one screen; at the first one nothing happens, and the app never closes. */
const goBackOnPress = () => {
  // A locked app has no navigator, and must not go back once it is unlocked.
  if (isReady()) goBack();
  return true;
};

/** What the app does once when it shows for the first time, and what it listens to from then on. */
export const useStartUpSteps = () => {
  useEffect(() => {
    markOldOngoingRoomsAsEndedInCache();
    const stopKeyboard = onKeyboardHeightChange((softInputHeight) =>
      dispatch(change("keyboard/setKeyboardState", { softInputHeight })),
    );
    loadConservativeAge().then(
      () => dispatch(change("login/setConservativeBirthDateLoaded")),
      () => undefined,
    );
    dispatch(request("appLoading/initializeApp"));
    dispatch(request("device/setCrashlyticsParameters"));
    dispatch(request("device/setTimeInfo"));
    if (getAppState() === "active") tellAppState("active");

    const stopAppState = onAppStateChange(tellAppState);
    const stopPushes = setPushListeners();
    dispatch(request("deepLink/getInitialLink"));
    const stopLinks = onUrl((url) =>
      dispatch(request("deepLink/handleLinkOpen", { url, installReferrer: null })),
    );
    const stopOpenedPushes = onPushNotificationOpened(handlePushTap);
    void handleInitialNotification();
    const stopBack = onHardwareBack(goBackOnPress);

    return () =>
      [stopKeyboard, stopAppState, stopPushes, stopLinks, stopOpenedPushes, stopBack].forEach((stop) =>
        stop(),
      );
  }, []);
};
