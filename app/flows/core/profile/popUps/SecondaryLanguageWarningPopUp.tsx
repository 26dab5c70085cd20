import { useRoute, type RouteProp } from "@react-navigation/native";
import { CorePopUp } from "@/componentsCore/popUp/CorePopUp";
import type { PopUpParams } from "@/routes/routes";
import { staticTr, t } from "@/translation/tr";
import { confirmSecondaryLanguageCallback } from "../languages/confirmSecondaryLanguageCallback";

export const SecondaryLanguageWarningPopUp = () => {
  const { callbackId } = useRoute<RouteProp<PopUpParams, "SECONDARY_LANGUAGE_WARNING_POP_UP">>().params;
  const confirm = confirmSecondaryLanguageCallback.useCallbackById(callbackId);
  return (
    <CorePopUp
      heading={staticTr(t("Are you sure you want to add a second language?"))}
      subheading={staticTr(t("You will be matched with teammates who speak this language"))}
      buttons={[
        {
          type: "primary",
          variant: "cta",
          label: staticTr(t("Yes, I'm sure!")),
          onPress: () => confirm(),
        },
        { type: "helper", variant: "default", label: staticTr(t("Cancel")) },
      ]}
    />
  );
};
