/*
 * Combines a preview card with a message text and hands both to PlioBaseMsg, which adds the
 * bubble, sender and time. The props that place the message are passed through unchanged.
 */
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { CoreButtonBadge } from "@/componentsCore/buttons/CoreButtonBadge";
import { GradientView } from "@/components/GradientView";
import { PlioText } from "@/components/PlioText";
import { palette } from "@/components/tokens/palette";
import { rel } from "@/components/tokens/sizes";
import type { PlacedMsg } from "./msgProps";
import { PlioBaseMsg } from "./PlioBaseMsg";

/**
 * Exported so that callers can size the image they supply to fit the card.
 */
export const imageSize = rel(40);

type PlioLinkMsgProps = PlacedMsg & {
  /**
   * The image is a ready element from the caller. Without a button text the card has no button,
   * but the message itself can still be pressed.
   */
  linkPreview: { title: string; description?: string; buttonText?: string; image: ReactNode };
  content: ReactNode;
  onPress: () => void;
};

/** A text with a card above it that describes its link. */
export const PlioLinkMsg = ({ linkPreview, content, onPress, ...placed }: PlioLinkMsgProps) => {
  const { title, description, buttonText, image } = linkPreview;
  // A message without a sender is not drawn at all, unlike in PlioBaseMsg, which accepts null.
  if (!placed.senderId) return null;
  const card = (
    <GradientView gradient={palette.gradientDeepPurple} style={styles.card}>
      {image}
      <View style={styles.texts}>
        <PlioText type="bodyBold" colorType="light" numberOfLines={1}>
          {title}
        </PlioText>
        <PlioText type="helper" colorType="light">
          {description}
        </PlioText>
      </View>
      {buttonText && <CoreButtonBadge variant="cta" label={buttonText} onPress={onPress} />}
    </GradientView>
  );
  // The same handler serves the whole message and the card's button, so both taps do the same.
  return (
    <PlioBaseMsg {...placed} isTextType linkPreview={card} onPress={onPress}>
      <PlioText colorType="light">{content}</PlioText>
    </PlioBaseMsg>
  );
};

const styles = StyleSheet.create({
  card: {
    flexDirection: "row",
    alignItems: "center",
    gap: rel(8),
    padding: rel(8),
    marginBottom: rel(8),
    borderRadius: rel(8),
    overflow: "hidden",
  },
  texts: { flexGrow: 1, flexShrink: 1 },
});
