import { platform } from "@/platform/platform";
import { onVoipEvent, registerForVoipPushes } from "@/platform/voipPushes";
import { change, dispatch, request } from "@/requests/request";

/** iOS wakes the app for calls by a push service of its own. */
export const setIOSListeners = (): void => {
  if (platform.OS !== "ios") return;
  onVoipEvent((event) => {
    if (event.name === "registered") {
      dispatch(change("push/savePushVoipToken", { pushVoipToken: event.token }));
      dispatch(request("push/getAndUpdatePushToken", { source: "register" }));
    } else
      dispatch(
        request("HANDLE_PUSH_NOTIFICATION", {
          notification: event.payload,
          appState: "UNKNOWN",
          channel: "APNS",
        }),
      );
  });
  registerForVoipPushes();
};
