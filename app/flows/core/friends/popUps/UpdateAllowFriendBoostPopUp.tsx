/*
 * Asks before Friend Boost is switched, and offers only the change away from the present setting.
 */
import { dispatch, request } from "@/requests/request";
import { CorePopUp, type PopUpButton } from "@/componentsCore/popUp/CorePopUp";
import { useTypedSelector } from "@/store/useTypedSelector";
import { staticTr, t } from "@/translation/tr";

export const UpdateAllowFriendBoostPopUp = () => {
  // Any value other than "ON" counts as off, a missing one too.
  const isOn = useTypedSelector(({ onboarding }) => onboarding.allowFriendBoost === "ON");
  // Sends the wanted value rather than a command to toggle: while the boost is on, pEnabled is
  // false.
  const turn = () => dispatch(request("onboarding/updateAllowFriendBoost", { pEnabled: !isOn }));
  const turnButton: PopUpButton = isOn
    ? { type: "primary", variant: "danger", label: staticTr(t("Turn off Friend Boost")), onPress: turn }
    : { type: "primary", variant: "cta", label: staticTr(t("Turn on Friend Boost")), onPress: turn };

  return (
    <CorePopUp
      heading={staticTr(t("Are you sure you want to change Friend Boost?"))}
      buttons={[turnButton, { type: "helper", variant: "default", label: staticTr(t("Cancel")) }]}
    />
  );
};
