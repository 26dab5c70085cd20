import { noTr, staticTr, t } from "@/translation/tr";
import { navigateBack } from "../../machineNavigation";
import { useLoginFlow } from "../../useLoginFlow";
import { NoticeScreen } from "./NoticeScreen";

export const BannedUserScreen = () => {
  const { enteredEmail } = useLoginFlow().machine.context;
  const values = { 0: noTr.PLIO, enteredEmail };
  return (
    <NoticeScreen
      title={staticTr(t("Sorry, your {0} account has been disabled", values))}
      text={staticTr(
        t("The {0} account for {enteredEmail} has been disabled due to a violation. 😞", values),
      )}
      picture="sadKids"
      buttonLabel={staticTr(t("Got it"))}
      onPress={navigateBack}
    />
  );
};
