/*
 * Draws the top of a game's page as a stack of layers: the preview picture, a shade, the badge,
 * the title with the player count and side buttons, then the play button and the heart. Header
 * takes its data from the GameRecord and its two callbacks from the parent. SideButtons navigates
 * for sharing and comments, but sends taps on the heart through a cooldown to the mutation, which
 * reports the wished state at once. That report sets the atom HeartAnimation listens to, so no
 * prop is needed between them.
 */
import { useCallback, useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import { StatusBarShade } from "@/components/frames/StatusBarShade";
import { GradientView } from "@/components/GradientView";
import { CoreIcon } from "@/components/icons/CoreIcon";
import { previewFromTop } from "@/components/images/previewFromTop";
import { PlioText } from "@/components/PlioText";
import { headerHeight } from "@/components/tokens/headerSizes";
import { palette } from "@/components/tokens/palette";
import { rel } from "@/components/tokens/sizes";
import { navigate } from "@/routes/navigationService";
import { abbreviateNumber } from "@/translation/abbreviateNumber";
import { skipTr, staticTr, t } from "@/translation/tr";
import { featuredGameHeight } from "../../cards/cardSizes";
import { GameBadge } from "../../cards/GameBadge";
import { GamePreviewImage } from "../../cards/GamePreviewImage";
import { PlayButton } from "../../cards/PlayButton";
import type { GameRecord } from "../../gameRecord";
import { GameSideButton } from "./GameSideButton";
import { HeartAnimation, showHeartAnimation } from "./HeartAnimation";
import { useToggleGameFavoritedMutation } from "./useToggleGameFavoritedMutation";

export type GameActions = { onStartRoomWithGame: () => void; onFindTeammate: () => void };

/** Allows a number of actions in a row, and then none until the time is over. */
const useActionCooldown = (maxActions: number, cooldownMs: number) => {
  // Counts the actions since the last reset. Refused ones must not be counted, or they would
  // prolong the pause.
  const [count, setCount] = useState(0);
  // Each new count restarts the timer, so the pause runs from the last counted action. With 4 and
  // 10,000 ms, taps at 0, 1, 2 and 3 seconds block a fifth until second 13.
  useEffect(() => {
    if (count === 0) return;
    const timer = setTimeout(() => setCount(0), cooldownMs);
    return () => clearTimeout(timer);
  }, [cooldownMs, count]);
  // The functional update counts correctly even when several calls come before the next render,
  // and the callback keeps its identity.
  const countActionCall = useCallback(() => setCount((calls) => calls + 1), []);
  return { cooldownInEffect: count >= maxActions, countActionCall };
};

const SideButtons = ({ game }: { game: GameRecord }) => {
  const { gameId, shareLink, shareCount, favoritedAt, favoritedCount, commentCount } = game;
  const { cooldownInEffect, countActionCall } = useActionCooldown(4, 10_000);
  const { toggleGameFavorited } = useToggleGameFavoritedMutation();
  const toggle = () => {
    if (cooldownInEffect) return;
    countActionCall();
    // onDone runs right after the request starts, not after its answer, so the animation plays
    // even if the request fails later. Unsetting a favourite passes false and shows nothing.
    toggleGameFavorited(gameId, { onDone: (favorited) => favorited && showHeartAnimation() });
  };
  return (
    <View style={styles.buttons}>
      {shareLink && (
        <GameSideButton
          icon="shareCut"
          label={abbreviateNumber(shareCount)}
          accessibilityLabel={staticTr(t("Share"))}
          onPress={() => navigate("GAME_SHARE", { gameId, shareSource: "GAMES", img: null })}
        />
      )}
      <GameSideButton
        icon="heart"
        iconColor={favoritedAt ? "red" : "white"}
        label={abbreviateNumber(favoritedCount)}
        accessibilityLabel={staticTr(t("Favorite"))}
        isOn={Boolean(favoritedAt)}
        onPress={toggle}
      />
      <GameSideButton
        icon="comments"
        label={abbreviateNumber(commentCount)}
        accessibilityLabel={staticTr(t("Comments"))}
        onPress={() => navigate("COMMENTS", { gameId })}
      />
    </View>
  );
};

/**
 * A range such as 2-4 needs max above min. With equal numbers, or a max of 0 for a missing one,
 * just min is shown.
 */
const PlayersBadgeNew = ({ min, max }: { min: number; max: number }) => (
  <View style={styles.players}>
    <CoreIcon icon="friends" size={rel(16)} color="nobel" />
    <PlioText type="helperBold" color="nobel">
      {skipTr(max > min ? `${min}-${max}` : String(min))}
    </PlioText>
  </View>
);

/** On a short phone, a third line would cover the button. */
const titleLines = featuredGameHeight < rel(360) ? 2 : 3;

type HeaderProps = GameActions & { game: GameRecord; matchingMode: boolean };

/**
 * Later siblings lie over earlier ones, so the play layer must let touches through to the side
 * buttons, and the heart comes last to cover the rest.
 */
export const Header = ({ game, matchingMode, onStartRoomWithGame, onFindTeammate }: HeaderProps) => (
  <View style={styles.header}>
    <View style={previewFromTop}>
      <GamePreviewImage previewImgUrl={game.previewImgUrl} />
    </View>
    <StatusBarShade />
    <GradientView gradient={palette.gradientDarken} style={styles.shade} />
    {game.badge && (
      <View style={styles.badge}>
        <GameBadge type="small" badge={game.badge} />
      </View>
    )}
    <View style={styles.bottom}>
      <View style={styles.texts}>
        <PlioText type="headingBold" color="white" numberOfLines={titleLines}>
          {skipTr(game.title)}
        </PlioText>
        <PlayersBadgeNew
          min={game.latestVersion?.multiplayerMinPlayers ?? 0}
          max={game.latestVersion?.multiplayerMaxPlayers ?? 0}
        />
      </View>
      <SideButtons game={game} />
    </View>
    <View style={styles.play}>
      <PlayButton matchingMode={matchingMode} onPress={matchingMode ? onFindTeammate : onStartRoomWithGame} />
    </View>
    <HeartAnimation />
  </View>
);

const INSET = rel(24);

/**
 * The play layer fills the header to centre its button; box-none makes the layer itself ignore
 * touches while its child still takes them.
 */
const styles = StyleSheet.create({
  header: { height: featuredGameHeight, overflow: "hidden" },
  shade: { position: "absolute", top: "55.24%", bottom: 0, left: 0, right: 0 },
  badge: { position: "absolute", top: headerHeight, left: INSET },
  bottom: {
    position: "absolute",
    left: INSET,
    right: INSET,
    bottom: INSET,
    flexDirection: "row",
    alignItems: "flex-end",
    gap: rel(16),
  },
  texts: { flex: 1, gap: rel(4) },
  buttons: { gap: rel(16) },
  play: { ...StyleSheet.absoluteFill, justifyContent: "center", pointerEvents: "box-none" },
  players: { flexDirection: "row", alignItems: "center", gap: rel(4) },
});
