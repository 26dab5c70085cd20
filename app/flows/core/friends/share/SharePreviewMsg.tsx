/*
 * Draws the card that previews a shared link: a picture, a title and the link without its scheme,
 * all within one button. The share info's preview image decides which kind of picture is drawn,
 * and the copying itself is left to the caller.
 */
import { StyleSheet, View } from "react-native";
import { CoreGroupAvatar } from "@/components/avatar/CoreGroupAvatar";
import { PlioAvatar } from "@/components/avatar/PlioAvatar";
import { CoreIcon } from "@/components/icons/CoreIcon";
import { CachedImage } from "@/components/images/CachedImage";
import { PlioText } from "@/components/PlioText";
import { rel } from "@/components/tokens/sizes";
import { TouchableOpacity } from "@/components/touch/touchables";
import { staticTr, t } from "@/translation/tr";
import type { MsgShareInfo } from "./shareInfo";

/**
 * One size for avatar, emoji and image, so the texts start at the same place for each kind.
 */
const PICTURE_SIZE = rel(40);

/**
 * The two checks narrow the union, so what reaches the last line has a source. GameShare passes
 * null there for a game without a logo; then no picture is drawn and the texts take its room.
 */
const Picture = ({ image }: { image: MsgShareInfo["previewImage"] }) => {
  if (image.type === "avatar") return <PlioAvatar avatar={image.avatar} size={PICTURE_SIZE} />;
  if (image.type === "groupEmoji") return <CoreGroupAvatar emoji={image.emoji} size={PICTURE_SIZE} />;
  return image.source ? <CachedImage uri={image.source} style={styles.picture} /> : null;
};

/** Turns "https://plio.app/friend/k7q" into "plio.app/friend/k7q". */
export const withoutScheme = (link: string) => link.replace(/^https?:\/\//i, "");

type SharePreviewMsgProps = {
  image: MsgShareInfo["previewImage"];
  title: string;
  /**
   * With its scheme, which is removed for display alone.
   */
  link: string;
  onCopy: () => void;
};

/** Shows the link as others will see it. A press copies it. */
export const SharePreviewMsg = ({ image, title, link, onCopy }: SharePreviewMsgProps) => (
  <TouchableOpacity
    accessibilityRole="button"
    accessibilityLabel={staticTr(t("Copy Link"))}
    onPress={onCopy}
    style={styles.card}
  >
    <Picture image={image} />
    <View style={styles.texts}>
      <PlioText type="helperBold" colorType="light" numberOfLines={2}>
        {title}
      </PlioText>
      <PlioText type="small" color="lilac" numberOfLines={1}>
        {withoutScheme(link)}
      </PlioText>
    </View>
    <CoreIcon icon="shareCut" size={rel(20)} />
  </TouchableOpacity>
);

/**
 * flex: 1 gives the texts the width that picture and icon leave, so a long title wraps instead of
 * pushing the icon out.
 */
const styles = StyleSheet.create({
  card: { flexDirection: "row", alignItems: "center", gap: rel(12), padding: rel(16) },
  picture: { width: PICTURE_SIZE, height: PICTURE_SIZE, borderRadius: rel(8) },
  texts: { flex: 1, gap: rel(2) },
});
