import { staticTr, t } from "@/translation/tr";
import { navigateBack } from "../../machineNavigation";
import { NoticeScreen } from "./NoticeScreen";

export const TooManyAttemptsScreen = () => (
  <NoticeScreen
    title={staticTr(t("Hmm something isn’t right..."))}
    text={staticTr(t("The gremlins are at it again. Let’s give it another go!"))}
    picture="matrix"
    buttonLabel={staticTr(t("Try Again"))}
    onPress={navigateBack}
  />
);
