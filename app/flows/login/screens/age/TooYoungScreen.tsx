import { noTr, staticTr, t } from "@/translation/tr";
import { popToTop } from "../../machineNavigation";
import { NoticeScreen } from "../notices/NoticeScreen";

export const TooYoungScreen = () => (
  <NoticeScreen
    title={staticTr(t("Uh oh..."))}
    text={staticTr(t("You don’t meet the minimum legal age to play games on {0} 😞", { 0: noTr.PLIO }))}
    picture="sadKids"
    buttonLabel={staticTr(t("Got it"))}
    onPress={popToTop}
  />
);
