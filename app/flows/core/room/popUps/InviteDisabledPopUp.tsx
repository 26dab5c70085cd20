import { CorePopUp } from "@/componentsCore/popUp/CorePopUp";
import { staticTr, t } from "@/translation/tr";

/** Nobody can be invited into a match with a stranger. */
export const InviteDisabledPopUp = () => (
  <CorePopUp
    heading={staticTr(t("⚠️ Inviting is Disabled"))}
    subheading={staticTr(t("You can't invite friends while playing with new people through matchmaking."))}
    buttons={[{ type: "primary", variant: "default", label: staticTr(t("Close")) }]}
  />
);
