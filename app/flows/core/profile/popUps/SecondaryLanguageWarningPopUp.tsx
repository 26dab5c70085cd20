/*
 * Asks for confirmation before a second language is added, because it affects whom the user is
 * matched with. The answer goes back through a callback looked up by the ID in the route's
 * parameters; cancelling calls nothing, so the opener must not expect a reply.
 */
import { CorePopUp } from "@/componentsCore/popUp/CorePopUp";
import { useParams } from "@/routes/useParams";
import { staticTr, t } from "@/translation/tr";
import { confirmSecondaryLanguageCallback } from "../languages/confirmSecondaryLanguageCallback";

export const SecondaryLanguageWarningPopUp = () => {
  const { callbackId } = useParams("SECONDARY_LANGUAGE_WARNING_POP_UP");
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
