/*
 * Lays out a centred picture with a text and a start button for screens that have no rooms to
 * list. It keeps no state and does not know how a room is started: the caller passes the pictures,
 * the translated texts and the handler.
 */
import { Image, StyleSheet, View } from "react-native";
import type { NativeAsset } from "@/components/images/nativeAssets";
import { PlioText } from "@/components/PlioText";
import { rel } from "@/components/tokens/sizes";
import { CoreButtonPrimary } from "@/componentsCore/buttons/CoreButtonPrimary";
import { staticTr, t } from "@/translation/tr";

/**
 * The texts arrive already translated. GroupRoomsScreen gives no heading, in which case the first
 * text element is rendered without content.
 */
type NoRoomsProps = { heading?: string; picture: NativeAsset; text: string; onStart: () => void };

/** Shown instead of an empty list of rooms, with a button to start one. */
export const NoRooms = ({ heading, picture, text, onStart }: NoRoomsProps) => (
  <View style={styles.content}>
    <PlioText type="subheadingBold" colorType="light" align="center">
      {heading}
    </PlioText>
    <Image source={picture} resizeMode="contain" style={styles.picture} />
    <PlioText type="helper" colorType="light" align="center">
      {text}
    </PlioText>
    <View style={styles.button}>
      <CoreButtonPrimary variant="cta" icon="game" label={staticTr(t("Start Room"))} onPress={onStart} />
    </View>
  </View>
);

/**
 * The picture may shrink below its 224 square on a short screen, which leaves room for the text
 * and the button.
 */
const styles = StyleSheet.create({
  content: {
    flex: 1,
    alignItems: "center",
    justifyContent: "center",
    gap: rel(16),
    paddingHorizontal: rel(32),
  },
  picture: { width: rel(224), height: rel(224), flexShrink: 1 },
  button: { alignSelf: "stretch", marginTop: rel(8) },
});
