/*
 * Invites the user to share their friend link; the button itself shares nothing, it only opens the
 * screen for that.
 */
import { nativeAssets } from "@/components/images/nativeAssets";
import { CorePopUp } from "@/componentsCore/popUp/CorePopUp";
import { navigate } from "@/routes/navigationService";
import { noTr, skipTr, staticTr, t } from "@/translation/tr";

/**
 * The name and the gem are filled in for {0} and {1}, so they are not part of the text to
 * translate.
 */
export const InviteFriendsPopUp = () => (
  <CorePopUp
    image={nativeAssets.artPopupImagesInviteYourFriends}
    heading={staticTr(t("Invite Your Friends"))}
    helperText={staticTr(
      t("{0} is even more fun if you add friends. And you earn gems if your friends join! {1}", {
        0: noTr.ZINT,
        1: skipTr("💎"),
      }),
    )}
    buttons={[
      {
        type: "primary",
        variant: "cta",
        icon: "shareCut",
        label: staticTr(t("Share Friend Link")),
        onPress: () => navigate("SHARE_FRIEND_LINK"),
      },
    ]}
  />
);
