import { createAlert } from "@/alerts/createAlert";
import { CorePopUp } from "@/componentsCore/popUp/CorePopUp";
import { getInterestData } from "../interests/interestData";
import { useChosenInterestsQuery } from "../interests/useChosenInterestsQuery";
import { useUpdateInterestsMutation } from "../interests/useUpdateInterestsMutation";
import { useParams } from "@/routes/useParams";
import { useTypedSelector } from "@/store/useTypedSelector";
import { staticTr, t } from "@/translation/tr";

export const AddInterestFromOtherProfilePopUp = () => {
  const { interestId } = useParams("ADD_INTEREST_FROM_OTHER_PROFILE_POP_UP");
  // Some texts end in a blank, which must not stand before the closing quotation mark.
  const interestText = getInterestData().byId[interestId]?.finalText.trim() ?? "";
  const userId = useTypedSelector(({ appUser }) => appUser.id);
  const { data, chosenInterestIdSet } = useChosenInterestsQuery({ userId, fetchPolicy: "cache-first" });
  const { updateInterests } = useUpdateInterestsMutation({
    onCompleted: () =>
      createAlert({
        body: staticTr(t('Added "{interestText}" to your profile!', { interestText })),
        mode: "SUCCESS",
      }),
  });

  const add = () => {
    // Until the earlier choice is loaded (`data`), saving would delete it.
    if (userId && data) updateInterests({ userId, interestIds: [...chosenInterestIdSet, interestId] });
  };

  return (
    <CorePopUp
      heading={staticTr(t('Add "{interestText}" to your profile?', { interestText }))}
      buttons={[
        { type: "primary", variant: "cta", label: staticTr(t("Yes")), onPress: add },
        { type: "primary", variant: "default", label: staticTr(t("No")) },
      ]}
    />
  );
};
