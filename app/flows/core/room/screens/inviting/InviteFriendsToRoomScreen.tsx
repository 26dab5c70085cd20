/*
 * Puts together the page for inviting people to the current room. Friends, groups, member counts
 * and the room's own statuses come from separate queries and are merged into one list of rows,
 * which updates as each answer arrives. The same header, with the people in the room and the
 * sharing row, stands above the loading, empty and filled states.
 */
import { useAtomValue } from "jotai";
import { useMemo } from "react";
import { StyleSheet, View } from "react-native";
import { orientationAnyLandscapeAtom } from "@/components/orientation/orientationAtoms";
import { rel } from "@/components/tokens/sizes";
import type { MsgShareInfo } from "@/flows/core/friends/share/shareInfo";
import { ShareRowMsg } from "@/flows/core/friends/share/ShareRowMsg";
import { useTrackShareOpened } from "@/flows/core/friends/share/useTrackShareOpened";
import { useFriendsAndGroupsQuery } from "@/graphql/queries/useFriendsAndGroupsQuery";
import { staticTr, t } from "@/translation/tr";
import { useCurrentRoomQuery } from "../../useCurrentRoomQuery";
import { createFriendItems } from "./friendItems";
import { useGroupUserCountsQuery } from "./inviteQueries";
import { InviteList } from "./list/InviteList";
import { InviteListEmpty } from "./list/InviteListEmpty";
import { InviteListLoading } from "./list/InviteListLoading";
import { RoomPeople } from "./RoomPeople";
import { useOwnItem } from "./useOwnItem";
import { useRoomShareInfo } from "./useRoomShareInfo";

/**
 * The sharing row is left out until there is something to share. The side margins apply in
 * portrait only.
 */
const Header = ({ shareInfo }: { shareInfo: MsgShareInfo | undefined }) => {
  const isLandscape = useAtomValue(orientationAnyLandscapeAtom);
  return (
    <View style={[styles.header, !isLandscape && styles.margins]}>
      <RoomPeople />
      {shareInfo && <ShareRowMsg shareInfo={shareInfo} />}
    </View>
  );
};

/** Invites more people, by the room's link or from the list of friends and groups. */
export const InviteFriendsToRoomScreen = () => {
  // Cached data is shown at once and the network then brings it up to date, as statuses and counts
  // may have changed since.
  const fromEverywhere = { fetchPolicy: "cache-and-network" } as const;
  const { friends, groups, isKnown, refresh, refreshing } = useFriendsAndGroupsQuery(fromEverywhere);
  const { groupUserCounts } = useGroupUserCountsQuery(fromEverywhere);
  const { roomUserStatuses, invitedGroups } = useCurrentRoomQuery(fromEverywhere);
  const ownItem = useOwnItem();
  const shareInfo = useRoomShareInfo();
  useTrackShareOpened(shareInfo);

  // The item list is rebuilt only when one of its sources changes, not on every render.
  const items = useMemo(
    () => createFriendItems({ ownItem, friends, groups, groupUserCounts, roomUserStatuses, invitedGroups }),
    [ownItem, friends, groups, groupUserCounts, roomUserStatuses, invitedGroups],
  );

  const header = <Header shareInfo={shareInfo} />;
  // The user's own item is always among the items, so a length of 1 means that nobody else was
  // found, and 0 doesn't occur. `isKnown` then separates "not loaded yet" from "really no one".
  // Once any other row exists, the list is shown even if the friends are still loading.
  if (items.length === 1 && !isKnown) return <InviteListLoading header={header} />;
  if (items.length === 1)
    return (
      <InviteListEmpty
        header={header}
        explainerText={staticTr(t("Once you have more friends, you can add them to your voice chat here!"))}
      />
    );
  return (
    <InviteList
      mainSectionTitle={staticTr(t("Friends & Groups"))}
      header={header}
      showRoomLockControl
      items={items}
      refresh={refresh}
      refreshing={refreshing}
    />
  );
};

const styles = StyleSheet.create({
  header: { gap: rel(16) },
  margins: { paddingHorizontal: rel(16) },
});
