import { staticTr, t } from "@/translation/tr";
import { navigateBack } from "../../machineNavigation";
import { NoticeScreen } from "./NoticeScreen";

export const NoWifiScreen = () => (
  <NoticeScreen
    title={staticTr(t("Oops!"))}
    text={staticTr(
      t("Looks like your internet’s having a moment. Check it out, disconnect any VPNs, and try again!"),
    )}
    picture="wifi"
    buttonLabel={staticTr(t("Try Again"))}
    onPress={navigateBack}
  />
);
