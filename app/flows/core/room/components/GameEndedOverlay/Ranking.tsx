import { ScrollView, StyleSheet, View } from "react-native";
import { GradientView } from "@/components/GradientView";
import { CachedImage } from "@/components/images/CachedImage";
import { PlioText } from "@/components/PlioText";
import { palette } from "@/components/tokens/palette";
import { rel } from "@/components/tokens/sizes";
import type { GamePlayer } from "@/gameHost/protocol/messages";
import { skipTr, staticTr, t } from "@/translation/tr";
import { hp, wp } from "@/utils/screenPercentages";
import { formatHighScore } from "./formatHighScore";
import type { Score } from "./getGameEndedContent";

type RankingProps = { scores: Score[]; myPlayerId: GamePlayer["playerId"] | null; isLandscape: boolean };

export const Ranking = ({ scores, myPlayerId, isLandscape }: RankingProps) => (
  <ScrollView
    style={{ flexGrow: 0, maxHeight: isLandscape ? wp(50) : hp(30) }}
    contentContainerStyle={styles.rows}
  >
    {scores.map(({ player, value }, index) => (
      <View key={player.playerId} style={[styles.row, index === 0 && styles.first]}>
        <PlioText type="helperBold" colorType="light" customStyle={styles.place}>
          {skipTr(`#${index + 1}`)}
        </PlioText>
        <CachedImage uri={player.avatarUrl} style={styles.avatar} />
        <PlioText type="helperBold" colorType="light" numberOfLines={1} customStyle={styles.name}>
          {player.playerId === myPlayerId ? staticTr(t("You")) : skipTr(player.displayName)}
        </PlioText>
        <GradientView
          gradient={index === 0 ? palette.gradientCyan : palette.gradientGlass}
          style={styles.pill}
        >
          <PlioText type="helperBold" colorType="light">
            {formatHighScore(value)}
          </PlioText>
        </GradientView>
      </View>
    ))}
  </ScrollView>
);

const styles = StyleSheet.create({
  rows: { gap: rel(8) },
  row: {
    flexDirection: "row",
    alignItems: "center",
    gap: rel(8),
    height: rel(48),
    paddingHorizontal: rel(12),
    borderRadius: rel(12),
  },
  first: { backgroundColor: palette.plum },
  /** Keeps the faces in one column, though a "1" is narrower than a "2". */
  place: { minWidth: rel(18) },
  avatar: { width: rel(40), height: rel(40), borderRadius: rel(20) },
  name: { flex: 1 },
  pill: { paddingHorizontal: rel(10), paddingVertical: rel(4), borderRadius: rel(12), overflow: "hidden" },
});
