/*
 * Draws a compact card for sharing a message: a band with title and link that copies when pressed,
 * an explanation, and a line of targets that scrolls sideways. The targets and the copy action
 * come from one hook, while the share info supplies the texts and the badge. Without a link, the
 * band shows the title alone.
 */
import { Image, ScrollView, StyleSheet, View } from "react-native";
import { CoreIcon } from "@/components/icons/CoreIcon";
import { PlioText } from "@/components/PlioText";
import { palette } from "@/components/tokens/palette";
import { rel } from "@/components/tokens/sizes";
import { TouchableOpacity } from "@/components/touch/touchables";
import type { MsgShareInfo } from "./shareInfo";
import { withoutScheme } from "./SharePreviewMsg";
import { useShareAppsMsg } from "./useShareAppsMsg";

/** A small form of `ShareGrid`: the link, and the apps that it can be sent to in one line. */
export const ShareRowMsg = ({ shareInfo }: { shareInfo: MsgShareInfo }) => {
  const { copyLink, apps } = useShareAppsMsg(shareInfo);
  // This form shows title and explanation where the grid's preview shows previewTitle and
  // previewImage, so a change to one of these fields alters one form and not the other.
  const { title, link, explanation, shareAppBadgeIcon } = shareInfo;
  // hitSlop widens the band's touch area above and below without moving the layout. With taps set
  // to "handled", a press on a target counts even while the keyboard is open, instead of merely
  // closing it.
  return (
    <View style={styles.card}>
      <TouchableOpacity
        accessibilityRole="button"
        onPress={copyLink}
        hitSlop={{ top: rel(6), bottom: rel(6) }}
        style={styles.band}
      >
        <View style={styles.title}>
          <CoreIcon icon="shareCut" size={rel(20)} />
          <PlioText
            type="bodyBold"
            colorType="light"
            align="center"
            numberOfLines={1}
            adjustsFontSizeToFit
            customStyle={styles.shrinking}
          >
            {title}
          </PlioText>
        </View>
        {link && (
          <PlioText type="small" color="lilac" align="center" numberOfLines={1}>
            {withoutScheme(link)}
          </PlioText>
        )}
      </TouchableOpacity>
      <PlioText type="small" colorType="light" align="center">
        {explanation}
      </PlioText>
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.targets}
      >
        {apps.map(({ id, icon, label, onPress }) => (
          <TouchableOpacity key={id} accessibilityRole="button" onPress={onPress} style={styles.target}>
            <View>
              <Image source={icon} style={styles.icon} />
              <View style={styles.badge}>
                <CoreIcon icon={shareAppBadgeIcon} size={rel(12)} />
              </View>
            </View>
            <PlioText type="micro" colorType="light" align="center" numberOfLines={1} adjustsFontSizeToFit>
              {label}
            </PlioText>
          </TouchableOpacity>
        ))}
      </ScrollView>
    </View>
  );
};

/**
 * Smaller than the constant of the same name in ShareGrid, which has its own copy.
 */
const ICON_SIZE = rel(48);
/**
 * The badge sits in an inner View around the icon, not in the target itself. The target is rel(60)
 * wide and the icon rel(48), so measured from the target's edge the badge would be rel(6) too far
 * to the right.
 */
const BADGE_SIZE = rel(18);

/**
 * In targets, flexGrow with centring keeps a few apps in the middle of the line, while many
 * overflow and scroll. shrinking lets a long title give way beside its icon instead of running out
 * of the row.
 */
const styles = StyleSheet.create({
  card: {
    gap: rel(12),
    paddingVertical: rel(12),
    borderWidth: 1,
    borderColor: palette.lavenderTranslucent,
    borderRadius: rel(16),
    backgroundColor: palette.nightfall80,
  },
  band: { gap: rel(4), paddingHorizontal: rel(16) },
  title: { flexDirection: "row", justifyContent: "center", alignItems: "center", gap: rel(8) },
  shrinking: { flexShrink: 1 },
  targets: { flexGrow: 1, justifyContent: "center", gap: rel(12), paddingHorizontal: rel(16) },
  target: { width: rel(60), alignItems: "center", gap: rel(4) },
  icon: { width: ICON_SIZE, height: ICON_SIZE },
  badge: {
    position: "absolute",
    right: 0,
    bottom: 0,
    width: BADGE_SIZE,
    height: BADGE_SIZE,
    borderRadius: BADGE_SIZE / 2,
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: palette.edge,
  },
});
