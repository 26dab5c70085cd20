/*
 * Fills the friends list when it has no rows, with an invitation to earn gems by inviting friends
 * and, below it, friend suggestions. The suggestions are drawn here because an empty list has no
 * suggestions row of its own.
 */
import { Image, StyleSheet, View } from "react-native";
import { nativeAssets } from "@/components/images/nativeAssets";
import { PlioText } from "@/components/PlioText";
import { rel } from "@/components/tokens/sizes";
import { CoreButtonPrimary } from "@/componentsCore/buttons/CoreButtonPrimary";
import { formatGemAmount } from "@/flows/core/gems/formatGemAmount";
import { gemAmounts } from "@/referenceData/gemAmounts";
import { navigate } from "@/routes/navigationService";
import { noTr, staticTr, t } from "@/translation/tr";
import { hp } from "@/utils/screenPercentages";
import { FriendSuggestionList } from "../suggestions/FriendSuggestionList";

/**
 * In the translated sentence, the keys 0 and 1 fill the placeholders with the same numbers. The
 * amount comes from `gemAmounts`, so the text follows the reward data.
 */
export const NoFriendsBanner = () => (
  <View style={styles.column}>
    <View style={styles.banner}>
      <PlioText type="subheadingBold" colorType="light" align="center">
        {staticTr(t("Invite some friends!"))}
      </PlioText>
      <Image source={nativeAssets.artNoFriendsYetIcon} resizeMode="contain" style={styles.picture} />
      <PlioText type="helper" colorType="light" align="center">
        {staticTr(
          t("Get {0} to buy exclusive avatar items for each friend you invite who installs {1}.", {
            0: formatGemAmount(gemAmounts.otherRewards.friendInvited),
            1: noTr.ZINT,
          }),
        )}
      </PlioText>
      <View style={styles.button}>
        <CoreButtonPrimary
          variant="cta"
          label={`${staticTr(t("Invite Friends"))} 💎🤑`}
          onPress={() => navigate("ADD_FRIEND", { source: "FRIENDS_ADD_FRIEND" })}
        />
      </View>
    </View>
    <FriendSuggestionList extraPadding />
  </View>
);

/**
 * `flexGrow` lets the column take the free height of the list, whose content grows as well, so the
 * banner is centred when there is room. Content taller than the screen can still scroll.
 */
const styles = StyleSheet.create({
  column: { flexGrow: 1, justifyContent: "center", gap: rel(24), paddingVertical: rel(16) },
  banner: { alignItems: "center", gap: rel(12), paddingHorizontal: rel(24) },
  // Leaves room for the button on the smallest phones.
  picture: { width: "100%", height: Math.min(rel(161), hp(16)) },
  button: { alignSelf: "stretch", marginTop: rel(4) },
});
