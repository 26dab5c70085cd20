/*
 * Fills a quest card's frame with artwork and a short text that announces new quests. The artwork
 * is the first child, so the text and the close button are drawn over it. The close button appears
 * only if the caller passes a handler, and hiding the placeholder is then up to that caller.
 */
import { Image, StyleSheet } from "react-native";
import { nativeAssets } from "@/components/images/nativeAssets";
import { PlioText } from "@/components/PlioText";
import { rel } from "@/components/tokens/sizes";
import { CloseButtonTransparent } from "@/componentsCore/buttons/CloseButtonTransparent";
import { staticTr, t } from "@/translation/tr";
import { QuestCardFrame } from "./QuestCardFrame";

/** Takes the place of a quest when there is none left to do. */
export const QuestCardPlaceholder = ({ onDismiss }: { onDismiss?: () => void }) => (
  <QuestCardFrame style={styles.card}>
    <Image source={nativeAssets.artQuestEmptyPlaceholder} resizeMode="cover" style={styles.art} />
    <PlioText type="smallBold" color="white" align="center">
      {staticTr(t("New quests coming soon!"))}
    </PlioText>
    {onDismiss && <CloseButtonTransparent onPress={onDismiss} containerStyle={styles.close} />}
  </QuestCardFrame>
);

/**
 * The artwork and the close button are positioned absolutely, so the text alone is centred.
 */
const styles = StyleSheet.create({
  card: { alignItems: "center", justifyContent: "center", paddingHorizontal: rel(16) },
  art: { ...StyleSheet.absoluteFill, width: "100%", height: "100%" },
  close: { position: "absolute", top: rel(8), right: rel(8) },
});
