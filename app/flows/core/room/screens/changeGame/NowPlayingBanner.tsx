/*
 * Draws a card for one game: a small picture, the title under a caption, and a button to start
 * again. It keeps no state of its own; the record comes in from the caller, and a press on the
 * button goes straight back out through `onRestart`.
 */
import { ImageBackground, StyleSheet, View } from "react-native";
import { CachedImage } from "@/components/images/CachedImage";
import { nativeAssets } from "@/components/images/nativeAssets";
import { previewFromTop } from "@/components/images/previewFromTop";
import { PlioText } from "@/components/PlioText";
import { palette } from "@/components/tokens/palette";
import { rel } from "@/components/tokens/sizes";
import { CoreButtonBadge } from "@/componentsCore/buttons/CoreButtonBadge";
import type { GameRecord } from "@/flows/core/games/gameRecord";
import { skipTr, staticTr, t } from "@/translation/tr";

type NowPlayingBannerProps = { game: GameRecord; onRestart: () => void };

/**
 * A game without a preview image gets no picture box at all, so the texts move to the left edge of
 * the card. A missing title becomes an empty string, and a long one is cut to one line, which
 * keeps the card's height steady.
 */
export const NowPlayingBanner = ({ game, onRestart }: NowPlayingBannerProps) => (
  <ImageBackground source={nativeAssets.artNowPlayingStars} style={styles.card}>
    {game.previewImgUrl ? (
      <View style={styles.picture}>
        <CachedImage uri={game.previewImgUrl} style={previewFromTop} />
      </View>
    ) : null}
    <View style={styles.texts}>
      <PlioText type="micro" colorType="lightGrey">
        {staticTr(t("Now Playing"))}
      </PlioText>
      <PlioText type="bodyBold" colorType="light" numberOfLines={1}>
        {skipTr(game.title ?? "")}
      </PlioText>
    </View>
    <CoreButtonBadge variant="cta" icon="restart" label={staticTr(t("Restart"))} onPress={onRestart} />
  </ImageBackground>
);

/**
 * `flex: 1` on the texts takes the free width, which pushes the button to the right edge.
 */
const styles = StyleSheet.create({
  card: {
    flexDirection: "row",
    alignItems: "center",
    gap: rel(12),
    padding: rel(12),
    borderRadius: rel(16),
    borderWidth: 1,
    borderColor: palette.edge,
    backgroundColor: palette.christalle,
    overflow: "hidden",
  },
  picture: { width: rel(36), height: rel(36), borderRadius: rel(8), overflow: "hidden" },
  texts: { flex: 1 },
});
