import { StyleSheet, View } from "react-native";
import { PlioAvatarGroup } from "@/components/avatar/PlioAvatarGroup";
import { PlioText } from "@/components/PlioText";
import { palette } from "@/components/tokens/palette";
import { rel } from "@/components/tokens/sizes";
import type { GameEndedContent } from "./getGameEndedContent";

type PlayersBoxProps = Pick<GameEndedContent, "players" | "labelBold" | "label">;

export const PlayersBox = ({ players = [], labelBold, label }: PlayersBoxProps) => (
  <View style={styles.box}>
    {players.length > 0 && (
      <PlioAvatarGroup noBorder size={rel(48)} users={players.map(({ avatarUrl }) => ({ src: avatarUrl }))} />
    )}
    {labelBold && (
      <PlioText type="smallBold" colorType="light" align="center">
        {labelBold}
      </PlioText>
    )}
    {label && (
      <PlioText type="small" colorType="light" align="center">
        {label}
      </PlioText>
    )}
  </View>
);

const styles = StyleSheet.create({
  box: {
    alignItems: "center",
    gap: rel(8),
    padding: rel(16),
    borderRadius: rel(16),
    backgroundColor: palette.nightfall80,
  },
});
