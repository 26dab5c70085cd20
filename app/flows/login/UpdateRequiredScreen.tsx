import { useEffect } from "react";
import { alertErr } from "@/alerts/createAlert";
import { logAnything } from "@/logging/logAnything";
import { describeWayToStore, getStorePage } from "@/componentsCore/gate/storePage";
import { onHardwareBack } from "@/platform/hardwareBack";
import { openUrl } from "@/platform/links";
import { noTr, staticTr, t } from "@/translation/tr";
import { NoticeScreen } from "./screens/notices/NoticeScreen";

const updateAppHandler = async () => {
  try {
    await openUrl(getStorePage());
  } catch (err) {
    logAnything("UNKNOWN_EVENT", { action: "updateAppHandler", msg: "updateAppHandlerFailed", err });
    // The user needs another way, because nothing else on this screen leads on.
    alertErr(describeWayToStore());
  }
};

/** Cannot be left, because the server no longer supports this version of the app. */
export const UpdateRequiredScreen = () => {
  useEffect(() => onHardwareBack(() => true), []);
  return (
    <NoticeScreen
      title={staticTr(t("Time to update!"))}
      text={staticTr(
        t("Your version of {0} needs a power-up. Update now to get back in the game!", { 0: noTr.PLIO }),
      )}
      picture="threeKids"
      buttonLabel={staticTr(t("Update Now!"))}
      onPress={updateAppHandler}
    />
  );
};
