import { StyleSheet, View } from "react-native";
import { createAlert } from "@/alerts/createAlert";
import { CoreIcon } from "@/components/icons/CoreIcon";
import { PlioText } from "@/components/PlioText";
import { rel } from "@/components/tokens/sizes";
import { TouchableOpacity } from "@/components/touch/touchables";
import { useDynamicFlags } from "@/config/flags/dynamicFlags";
import { trackLinkShareMutation } from "@/flows/core/friends/share/trackLinkShareMutation";
import { useAddFriendShareInfo } from "@/flows/core/friends/share/useFriendLinkShareInfo";
import { confirmPurchaseCallback } from "@/flows/core/gems/purchase/confirmPurchaseCallback";
import { ProfileQuestSection } from "@/flows/core/gems/quests/ProfileQuestSection";
import { setClipboardText } from "@/platform/clipboard";
import { gemAmounts } from "@/referenceData/gemAmounts";
import { navigate } from "@/routes/navigationService";
import { noTr, skipTr, staticTr, t } from "@/translation/tr";
import { ProfileBadge } from "../../ProfileBadge";
import { ProfileBadgeList } from "../../ProfileBadgeList";
import type { PrivateProfile } from "../../usePrivateProfileQuery";

const copyTag = async (userTag: string) => {
  await setClipboardText(userTag);
  createAlert({ mode: "SUCCESS", body: staticTr(t("{0} tag copied to clipboard!", { 0: noTr.PLIO })) });
};

const useOpenQrCode = () => {
  const { qrCode } = useAddFriendShareInfo({ shareSource: "PROFILE", generateShareOpenUuid: false });
  return () => {
    if (!qrCode) return;
    trackLinkShareMutation({
      linkKey: qrCode.linkKey,
      source: "PROFILE",
      action: "QR_CODE",
      openUuid: null,
    });
    navigate("QR_CODE", qrCode);
  };
};

const purchase = { gems: gemAmounts.costs.displayNameChange, type: "changeDisplayName" } as const;

/** The first change of the name is free. Later ones are paid for before the editor opens. */
const useEditDisplayName = ({ avatar, displayNameUpdatedAt }: PrivateProfile) => {
  const { gemsForMatching } = useDynamicFlags().dynamicFlags;
  const callbackId = confirmPurchaseCallback.useSetCallback((confirmed) => {
    if (gemsForMatching && confirmed.purchase.type === purchase.type) navigate("CHANGE_DISPLAY_NAME", {});
  });

  return () => {
    if (!displayNameUpdatedAt) navigate("CHANGE_DISPLAY_NAME", {});
    else if (gemsForMatching)
      navigate("PURCHASE_POP_UP", {
        callbackId,
        title: staticTr(t("Change Name")),
        icon: { avatar },
        userJourney: [{ view: "PrivateProfile", action: { type: "tapChangeDisplayName" } }],
        purchase,
      });
    else navigate("CHANGE_NAME_COST_POP_UP", {});
  };
};

export const NameBlock = ({ profile }: { profile: PrivateProfile }) => {
  const { userTag } = profile;
  const editDisplayName = useEditDisplayName(profile);
  const openQrCode = useOpenQrCode();
  const hasQuests = Boolean(useDynamicFlags().dynamicFlags.questsBackend);
  return (
    <View style={styles.block}>
      <TouchableOpacity
        accessibilityRole="button"
        accessibilityHint={staticTr(t("Change name"))}
        onPress={editDisplayName}
        // Only upwards: the badges are just below.
        hitSlop={{ top: rel(20) }}
        style={styles.name}
      >
        <PlioText type="subheadingBold" color="white" customStyle={styles.nameText}>
          {skipTr(profile.displayName)}
        </PlioText>
        <View style={styles.pen}>
          <CoreIcon icon="edit" size={rel(20)} />
        </View>
      </TouchableOpacity>
      <ProfileBadgeList>
        <ProfileBadge
          icon="QRCode"
          label={staticTr(t("Scan"))}
          backgroundStyle="white"
          textColor="black"
          onPress={openQrCode}
        />
        {userTag && (
          <ProfileBadge
            label={skipTr(`#${userTag}`)}
            backgroundStyle="gradientGlass"
            textColor="white"
            onPress={() => void copyTag(userTag).catch(() => undefined)}
          />
        )}
      </ProfileBadgeList>
      {hasQuests && <ProfileQuestSection />}
    </View>
  );
};

const styles = StyleSheet.create({
  block: { gap: rel(16) },
  name: { flexDirection: "row", alignSelf: "flex-start", gap: rel(4) },
  nameText: { flexShrink: 1 },
  pen: { marginTop: rel(3) },
});
