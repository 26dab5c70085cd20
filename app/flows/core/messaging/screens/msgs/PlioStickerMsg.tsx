/*
 * Draws a sticker message. The canned message is looked up in the store by the id the message
 * carries, and its slug and app id go to the picture inside PlioBaseMsg.
 */
import { StyleSheet } from "react-native";
import { PlioSticker } from "@/components/firstGeneration/views/PlioSticker";
import { rel } from "@/components/tokens/sizes";
import { theme } from "@/components/tokens/theme";
import { useTypedSelector } from "@/store/useTypedSelector";
import { dynamicTr, staticTr, t } from "@/translation/tr";
import type { PlioMsgProps } from "./msgProps";
import { PlioBaseMsg } from "./PlioBaseMsg";

export const PlioStickerMsg = (props: PlioMsgProps) => {
  const sticker = useTypedSelector(({ entities }) => entities.cannedMsgs.get(props.msg.cannedMsgId));
  // A sticker that is not in the store yet ends here too, so the message takes up no space until
  // the entry arrives and the selector runs again.
  if (!sticker?.contentSlug || !sticker.appId || !props.senderId) return null;
  return (
    <PlioBaseMsg {...props} isTextType={false}>
      <PlioSticker
        contentSlug={sticker.contentSlug}
        appId={sticker.appId}
        fixedWidth={rel(126)}
        label={[staticTr(t("Sent a sticker")), sticker.text && dynamicTr(sticker.text)]
          .filter(Boolean)
          .join(", ")}
        customStyle={styles.sticker}
      />
    </PlioBaseMsg>
  );
};

/**
 * The clipping is what makes the rounded corners cut the picture itself.
 */
const styles = StyleSheet.create({
  sticker: { borderRadius: theme.values.textBubbleRadius, overflow: "hidden" },
});
