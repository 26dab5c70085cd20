/*
 * Asks for confirmation before logging out. Only the danger button dispatches the request; Cancel
 * has no handler here.
 */
import { dispatch, request } from "@/requests/request";
import { nativeAssets } from "@/components/images/nativeAssets";
import { CorePopUp } from "@/componentsCore/popUp/CorePopUp";
import { staticTr, t } from "@/translation/tr";

/**
 * A function, so that the request is dispatched at the press and not while the pop-up renders.
 */
const logOut = () => dispatch(request("authentication/serverLogout"));

export const LogoutPopUp = () => (
  <CorePopUp
    image={nativeAssets.artSadUsers}
    heading={staticTr(t("Are you sure?"))}
    subheading={staticTr(t("If you log out, your friends can't notify or call you! 😞"))}
    buttons={[
      { type: "primary", variant: "danger", label: staticTr(t("Log out")), onPress: logOut },
      { type: "helper", variant: "default", label: staticTr(t("Cancel")) },
    ]}
  />
);
