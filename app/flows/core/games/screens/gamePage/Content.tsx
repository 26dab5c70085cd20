/*
 * Lays out the part of the game page below its header: description, the two main buttons,
 * statistics about players and the list of makers. It loads nothing itself. The game, the recent
 * players and the button actions come from the page, and the state of the players decides whether
 * statistics, a skeleton or nothing appears between the buttons and the makers.
 */
import { StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { PlioAvatar } from "@/components/avatar/PlioAvatar";
import { CoreIcon } from "@/components/icons/CoreIcon";
import { PlioText } from "@/components/PlioText";
import { rel } from "@/components/tokens/sizes";
import { TouchableOpacity } from "@/components/touch/touchables";
import { CoreButtonPrimary } from "@/componentsCore/buttons/CoreButtonPrimary";
import type { GameDevFragment } from "@/graphql/documents.generated";
import { skipTr, staticTr, t } from "@/translation/tr";
import type { GameRecord } from "../../gameRecord";
import type { GameActions } from "./Header";
import { openProfile } from "./openProfile";
import { StatsSkeleton } from "./skeletons";
import { Stats } from "./Stats";
import type { RecentPlayers } from "./useGameRecentPlayers";

type GameDevProps = Pick<GameDevFragment, "userId" | "userProfileEditable">;

/**
 * A maker without a loaded profile still gets a row, with an empty name, because the press needs
 * only the user id. The name is cut after one line and the description after two.
 */
const GameDev = ({ userId, userProfileEditable }: GameDevProps) => (
  <TouchableOpacity accessibilityRole="button" onPress={() => openProfile(userId, false)} style={styles.dev}>
    <PlioAvatar avatar={userProfileEditable?.avatar} size={rel(40)} />
    <View style={styles.devTexts}>
      <PlioText type="bodyBold" color="white" numberOfLines={1}>
        {skipTr(userProfileEditable?.displayName ?? "")}
      </PlioText>
      <PlioText type="small" color="lightGrey" numberOfLines={2}>
        {userProfileEditable?.aboutMe}
      </PlioText>
    </View>
    <CoreIcon icon="arrowRightSmall" />
  </TouchableOpacity>
);

type ContentProps = GameActions & {
  game: GameRecord;
  /** Null until they are loaded. Without a connection they stay null. */
  recentPlayers: RecentPlayers | null;
  /**
   * Tells a list that is still on its way from one that isn't coming. Without it, a page with no
   * connection would show the skeleton for good.
   */
  arePlayersAwaited: boolean;
};

/**
 * A game with 0 plays gets neither statistics nor skeleton. With 5 plays, the skeleton shows while
 * the players are awaited, and the statistics replace it if the total is above 0. A loaded total
 * of 0 leaves the place empty.
 */
export const Content = ({
  game,
  recentPlayers,
  arePlayersAwaited,
  onStartRoomWithGame,
  onFindTeammate,
}: ContentProps) => {
  // The bottom inset replaces the normal padding only where it is larger, so a device with an
  // inset of 0 still keeps `rel(24)` below the last maker.
  const { bottom } = useSafeAreaInsets();
  return (
    <View style={[styles.content, { paddingBottom: Math.max(bottom, rel(24)) }]}>
      <PlioText type="body" color="white">
        {game.description && skipTr(game.description)}
      </PlioText>
      <View style={styles.buttons}>
        <CoreButtonPrimary
          variant="cta"
          icon="game"
          label={staticTr(t("Play"))}
          onPress={onStartRoomWithGame}
        />
        <CoreButtonPrimary
          variant="default"
          icon="teammateCircle"
          label={staticTr(t("Find Teammate"))}
          onPress={onFindTeammate}
        />
      </View>
      {recentPlayers && game.plays > 0 && recentPlayers.totalCount > 0 && (
        <Stats game={game} recentPlayers={recentPlayers} />
      )}
      {!recentPlayers && arePlayersAwaited && game.plays > 0 && <StatsSkeleton />}
      <PlioText type="bodyBold" color="white">
        {staticTr(t("Created by"))}
      </PlioText>
      {game.gameDevs.map((gameDev) => (
        <GameDev key={gameDev.userId} {...gameDev} />
      ))}
    </View>
  );
};

/**
 * The texts take the width between avatar and arrow, which keeps the arrow at the right edge
 * however short the name is.
 */
const styles = StyleSheet.create({
  content: { gap: rel(24), padding: rel(24) },
  buttons: { gap: rel(12) },
  dev: { flexDirection: "row", alignItems: "center", gap: rel(12) },
  devTexts: { flex: 1 },
});
