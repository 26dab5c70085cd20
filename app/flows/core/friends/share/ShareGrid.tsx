/*
 * Lays out what can be shared and where to: a preview on top, the targets below. The type of the
 * share info picks the message or the picture form; each gets its targets from its own hook and
 * hands them to the same grid. The picture form replaces the grid with one wide button when there
 * are few targets.
 */
import { useEffect, useState } from "react";
import { Image, StyleSheet, View } from "react-native";
import { CoreIcon } from "@/components/icons/CoreIcon";
import { PlioText } from "@/components/PlioText";
import { headerHeight } from "@/components/tokens/headerSizes";
import { palette } from "@/components/tokens/palette";
import { rel } from "@/components/tokens/sizes";
import { TouchableOpacity } from "@/components/touch/touchables";
import { CoreButtonPrimary } from "@/componentsCore/buttons/CoreButtonPrimary";
import { staticTr, t } from "@/translation/tr";
import { hp } from "@/utils/screenPercentages";
import type { ImgShareInfo, MsgShareInfo, ShareInfo } from "./shareInfo";
import { SharePreviewMsg } from "./SharePreviewMsg";
import type { ShareTarget } from "./shareTargets";
import { useShareAppsImg } from "./useShareAppsImg";
import { useShareAppsMsg } from "./useShareAppsMsg";

type TargetGridProps = { apps: ShareTarget[]; badgeIcon: ShareInfo["shareAppBadgeIcon"] };

/**
 * The badge is positioned absolutely over the icon's lower right corner, so it takes no room in
 * the column of icon and label.
 */
const TargetGrid = ({ apps, badgeIcon }: TargetGridProps) => (
  <View style={styles.grid}>
    {apps.map(({ id, icon, label, onPress }) => (
      <TouchableOpacity key={id} accessibilityRole="button" onPress={onPress} style={styles.target}>
        <Image source={icon} style={styles.icon} />
        <View style={styles.badge}>
          <CoreIcon icon={badgeIcon} size={rel(16)} />
        </View>
        <PlioText type="small" colorType="light" align="center" numberOfLines={1} adjustsFontSizeToFit>
          {label}
        </PlioText>
      </TouchableOpacity>
    ))}
  </View>
);

const MsgGrid = ({ shareInfo }: { shareInfo: MsgShareInfo }) => {
  // The hook gives copyLink apart from the apps, so that a press on the preview can copy without a
  // target of its own.
  const { copyLink, apps } = useShareAppsMsg(shareInfo);
  const { link, previewImage, previewTitle, shareAppBadgeIcon } = shareInfo;
  return (
    <View style={styles.column}>
      {link && (
        <View style={styles.frame}>
          <SharePreviewMsg image={previewImage} title={previewTitle} link={link} onCopy={copyLink} />
        </View>
      )}
      <TargetGrid apps={apps} badgeIcon={shareAppBadgeIcon} />
    </View>
  );
};

/** The whole picture, as large as there is room: at most half the screen's height. */
const SharePreviewImg = ({ img }: { img: string }) => {
  // A square until the real size is known, and for good if getSize fails on the first picture.
  const [aspectRatio, setAspectRatio] = useState(1);
  useEffect(() => {
    // A picture of 1200 by 800 gives 1.5. Sizes of 0 by 0 give NaN, which falls back to 1.
    Image.getSize(
      img,
      (width, height) => setAspectRatio(width / height || 1),
      () => undefined,
    );
  }, [img]);
  // At a ratio of 0.5 the full width would need twice that in height. maxHeight caps it, and
  // contain then fits the picture into the box without cropping.
  return <Image source={{ uri: img }} resizeMode="contain" style={[styles.picture, { aspectRatio }]} />;
};

const ImgGrid = ({ shareInfo }: { shareInfo: ImgShareInfo }) => {
  const { apps } = useShareAppsImg(shareInfo);
  // With one or two targets the last one becomes the button: of TWITTER and MORE, that is MORE.
  // With none, at(-1) is undefined and an empty grid is drawn; from three on this is false and the
  // grid shows them all.
  const shareAnywhere = apps.length < 3 && apps.at(-1);
  return (
    <View style={styles.column}>
      <View style={styles.frame}>
        <SharePreviewImg img={shareInfo.img} />
      </View>
      {shareAnywhere ? (
        <View style={styles.button}>
          <CoreButtonPrimary
            variant="cta"
            icon="shareSolid"
            label={staticTr(t("Share"))}
            onPress={shareAnywhere.onPress}
          />
        </View>
      ) : (
        <TargetGrid apps={apps} badgeIcon={shareInfo.shareAppBadgeIcon} />
      )}
    </View>
  );
};

/** A preview of what is shared, and below it the apps that it can be sent to. */
export const ShareGrid = ({ shareInfo }: { shareInfo: ShareInfo }) =>
  shareInfo.type === "MSG" ? <MsgGrid shareInfo={shareInfo} /> : <ImgGrid shareInfo={shareInfo} />;

/**
 * These constants must stand above the styles, which read them as soon as the module loads.
 */
const ICON_SIZE = rel(72);
/**
 * Also sets the badge's top: taking rel(n) as n, 72 - 24 = 48, so that its lower edge meets the
 * icon's.
 */
const BADGE_SIZE = rel(24);
/**
 * Sets the grid's fixed width, beyond which targets wrap. Taking rel(n) as n, it is 4 * 72 + 3 *
 * 17 = 339.
 */
const IN_A_ROW = 4;
const GAP = rel(18) - 1;

/**
 * The button's height fits the screen around it: GameShare pads the top by headerHeight + rel(16),
 * and a picture may take hp(50). With hp(50) less that same padding for the button, the three add
 * up to hp(100), apart from the column's gap and the frame's border.
 */
const styles = StyleSheet.create({
  column: { alignItems: "center", gap: rel(24) },
  frame: {
    alignSelf: "stretch",
    borderWidth: 1,
    borderColor: palette.lavenderTranslucent,
    borderRadius: rel(16),
    backgroundColor: palette.nightfall80,
    overflow: "hidden",
  },
  button: {
    alignSelf: "stretch",
    justifyContent: "center",
    height: hp(50) - headerHeight - rel(16),
  },
  grid: {
    width: IN_A_ROW * ICON_SIZE + (IN_A_ROW - 1) * GAP,
    flexDirection: "row",
    flexWrap: "wrap",
    columnGap: GAP,
    rowGap: rel(24),
  },
  target: { width: ICON_SIZE, gap: rel(4) },
  icon: { width: ICON_SIZE, height: ICON_SIZE },
  badge: {
    position: "absolute",
    right: 0,
    top: ICON_SIZE - BADGE_SIZE,
    width: BADGE_SIZE,
    height: BADGE_SIZE,
    borderRadius: BADGE_SIZE / 2,
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: palette.edge,
  },
  picture: { width: "100%", maxHeight: hp(50), alignSelf: "center" },
});
