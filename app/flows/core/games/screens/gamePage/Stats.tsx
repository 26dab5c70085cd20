/*
 * Shows a game's total plays beside the people who played it recently. A thin line splits the box:
 * the left part holds the abbreviated play count, the right part a sentence and faces. The flag
 * usersAreFriends decides both of these: friends get a scrolling row in which each opens a
 * profile, others a PlioAvatarGroup.
 */
import { FlatList, StyleSheet, View } from "react-native";
import { PlioAvatar } from "@/components/avatar/PlioAvatar";
import { PlioAvatarGroup } from "@/components/avatar/PlioAvatarGroup";
import { CoreIcon } from "@/components/icons/CoreIcon";
import { PlioText } from "@/components/PlioText";
import { palette } from "@/components/tokens/palette";
import { rel } from "@/components/tokens/sizes";
import { TouchableOpacity } from "@/components/touch/touchables";
import { abbreviateNumber } from "@/translation/abbreviateNumber";
import { skipTr, staticTr, t } from "@/translation/tr";
import type { GameRecord } from "../../gameRecord";
import { gameStatsConfig } from "../../stats/fakeStats";
import { openProfile } from "./openProfile";
import type { RecentPlayers } from "./useGameRecentPlayers";

/**
 * Derived from the hook's result, so it follows changes to the query's fields.
 */
type User = RecentPlayers["users"][number];

/**
 * Passes true to openProfile, so the profile opens with friend requests allowed. A missing
 * displayName leaves the line under the avatar empty.
 */
const RecentFriend = ({ user }: { user: User }) => (
  <TouchableOpacity
    accessibilityRole="button"
    onPress={() => openProfile(user.userId, true)}
    style={styles.friend}
  >
    <PlioAvatar avatar={user.avatar} size={rel(40)} />
    <PlioText type="micro" color="white" align="center" numberOfLines={1}>
      {skipTr(user.displayName ?? "")}
    </PlioText>
  </TouchableOpacity>
);

const Gap = () => <View style={styles.gap} />;

/**
 * The userId is the key, so a user may occur just once in the list. Four friends are rendered
 * first: at 48 wide with gaps of 16 they span 240, before scaling by rel.
 */
const RecentFriendList = ({ users }: { users: User[] }) => (
  <FlatList
    horizontal
    data={users}
    keyExtractor={({ userId }) => String(userId)}
    renderItem={({ item }) => <RecentFriend user={item} />}
    ItemSeparatorComponent={Gap}
    initialNumToRender={4}
    maxToRenderPerBatch={3}
    windowSize={6}
    showsHorizontalScrollIndicator={false}
    style={styles.people}
  />
);

/**
 * Asks for plays alone, so callers need no complete GameRecord.
 */
type StatsProps = { game: Pick<GameRecord, "plays">; recentPlayers: RecentPlayers };

export const Stats = ({ game, recentPlayers }: StatsProps) => {
  // For friends, totalCount goes unabbreviated into the plural sentence, where 1 gives "1 friend
  // played recently". For others it is abbreviated, so 1500 gives "1.5K people played recently".
  const { totalCount, usersAreFriends, users } = recentPlayers;
  return (
    <View style={styles.box}>
      <View style={styles.plays}>
        <PlioText type="extraLargeBold" color="white" align="center" numberOfLines={1} adjustsFontSizeToFit>
          {abbreviateNumber(game.plays)}
        </PlioText>
        <CoreIcon icon="game" size={rel(22.75)} />
        <PlioText type="small" color="white" align="center">
          {staticTr(t("Total Plays"))}
        </PlioText>
      </View>
      <View style={styles.line} />
      <View style={styles.players}>
        <PlioText type="helper" color="white">
          {usersAreFriends
            ? staticTr(
                t(
                  "{0, plural, one {# friend played recently} two {# friends played recently} few {# friends played recently} many {# friends played recently} other {# friends played recently}}",
                  { 0: totalCount },
                ),
              )
            : staticTr(t("{0} people played recently", { 0: abbreviateNumber(totalCount) }))}
        </PlioText>
        {usersAreFriends ? (
          <RecentFriendList users={users} />
        ) : (
          <View style={[styles.people, styles.group]}>
            <PlioAvatarGroup
              users={users}
              externalUserCount={totalCount}
              size={rel(32)}
              limit={gameStatsConfig.recentPlayerAvatarsMax}
              noBorder
            />
          </View>
        )}
      </View>
    </View>
  );
};

/**
 * Both kinds of faces share the height of 57, so switching between them leaves that area as it is,
 * and flexGrow 0 keeps the list from stretching. StatsSkeleton has a fixed height to match, so
 * change them together.
 */
const styles = StyleSheet.create({
  box: {
    flexDirection: "row",
    borderWidth: rel(1),
    borderRadius: rel(8),
    borderColor: palette.white20,
  },
  plays: {
    maxWidth: rel(104),
    alignItems: "center",
    justifyContent: "center",
    gap: rel(2),
    padding: rel(12),
  },
  line: { width: rel(1), backgroundColor: palette.white20 },
  players: { flex: 1, gap: rel(8), padding: rel(12), justifyContent: "center" },
  people: { height: rel(57), flexGrow: 0 },
  group: { justifyContent: "center" },
  friend: { width: rel(48), alignItems: "center" },
  gap: { width: rel(16) },
});
