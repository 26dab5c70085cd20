/*
 * Shows a box that offers gems for invited friends and tells what gems are good for. Its button
 * leads through the friends tab to the screen for adding a friend.
 */
import { Image, StyleSheet, View } from "react-native";
import { nativeAssets } from "@/components/images/nativeAssets";
import { PlioText } from "@/components/PlioText";
import { palette } from "@/components/tokens/palette";
import { rel } from "@/components/tokens/sizes";
import { CoreButtonBadge } from "@/componentsCore/buttons/CoreButtonBadge";
import { navigate } from "@/routes/navigationService";
import { noTr, staticTr, t } from "@/translation/tr";
import { gemAmountsFormatted } from "../gemAmountsFormatted";

/**
 * The order matters: the tab is opened first so that it lies beneath the second screen, and going
 * back ends among the friends. `startQuest` does the same for its OPEN_ADD_FRIEND quests, but with
 * another `source`.
 */
const invite = () => {
  navigate("CORE", { screen: "FRIENDS_TAB" });
  navigate("ADD_FRIEND", { source: "GEM_CENTER" });
};

/**
 * The text takes the width left by the picture and the button. The emoji stands outside the
 * translated sentence, and the non-breaking space keeps it on the line of the last word.
 */
export const InviteFriendsPromo = () => (
  <View style={styles.box}>
    <View style={styles.row}>
      <Image source={nativeAssets.artPopupImagesZint} style={styles.picture} />
      <PlioText type="small" color="white" customStyle={styles.text}>
        {staticTr(
          t("Get {0} for each friend that joins {1} from your invite!", {
            0: gemAmountsFormatted.otherRewards.friendInvited,
            1: noTr.PLIO,
          }),
        )}
      </PlioText>
      <CoreButtonBadge variant="default" label={staticTr(t("Invite"))} onPress={invite} />
    </View>
    <PlioText type="micro" color="lilac">
      {staticTr(
        t(
          "Buy special items for your avatar with gems! Get more gems by doing quests. New gems stuff coming soon, so stock up",
        ),
      )}
      {"\u00A0😜"}
    </PlioText>
  </View>
);

const styles = StyleSheet.create({
  box: { gap: rel(8), padding: rel(16), borderRadius: rel(8), backgroundColor: palette.nightfall80 },
  row: { flexDirection: "row", alignItems: "center", gap: rel(8) },
  picture: { width: rel(40), height: rel(40) },
  text: { flex: 1 },
});
