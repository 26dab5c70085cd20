/*
 * Shows the avatars of a game's makers beside one line of text that names them. The text names one
 * or two makers in full, and from three on it names the first and counts the rest.
 */
import { StyleSheet, View } from "react-native";
import { PlioAvatarGroup } from "@/components/avatar/PlioAvatarGroup";
import { PlioText } from "@/components/PlioText";
import { rel } from "@/components/tokens/sizes";
import type { GameDevFragment } from "@/graphql/documents.generated";
import { skipTr, staticTr, t } from "@/translation/tr";

const nameDevs = (gameDevs: GameDevFragment[]) => {
  // The defaults cover an empty list, and the fallback covers a maker without a profile. Both give
  // an empty name instead of "undefined".
  const [gameDev1 = "", gameDev2 = ""] = gameDevs.map((dev) => dev.userProfileEditable?.displayName ?? "");
  if (gameDevs.length < 2) return skipTr(gameDev1);
  if (gameDevs.length === 2) return staticTr(t("{gameDev1} & {gameDev2}", { gameDev1, gameDev2 }));
  // The named maker is not among the others: with Ada, Bo and Cy the line reads "Ada & 2 others".
  return staticTr(t("{gameDev1} & {othersCount} others", { gameDev1, othersCount: gameDevs.length - 1 }));
};

export const GameDevsRow = ({ gameDevs }: { gameDevs: GameDevFragment[] }) => (
  <View style={styles.row}>
    <PlioAvatarGroup users={gameDevs} size={rel(16)} limit={8} noBorder />
    <PlioText
      type="small"
      color="lightGrey"
      numberOfLines={1}
      adjustsFontSizeToFit
      customStyle={styles.names}
    >
      {nameDevs(gameDevs)}
    </PlioText>
  </View>
);

/**
 * Lets the names shrink to the width that the avatars leave, so that the single line is fitted
 * within the row.
 */
const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center", gap: rel(3) },
  names: { flexShrink: 1 },
});
