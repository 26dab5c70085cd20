/*
 * Shows one group with a button that invites all of it, and below that its members as separate
 * rows. Whether the group is invited is read from the cached room data, and this one flag drives
 * the screen's title, the button and the status of the members. A press on the button changes that
 * cached data before the server answers, so all three switch together, and they switch back if the
 * call fails.
 */
import { useNavigation } from "@react-navigation/native";
import { useLayoutEffect, useMemo } from "react";
import { StyleSheet, View } from "react-native";
import { CoreGroupAvatar } from "@/components/avatar/CoreGroupAvatar";
import { PlioText } from "@/components/PlioText";
import { rel } from "@/components/tokens/sizes";
import { CoreButtonBadge } from "@/componentsCore/buttons/CoreButtonBadge";
import { nameGroup } from "@/flows/core/messaging/nameGroup";
import { useFriendsAndGroupsQuery } from "@/graphql/queries/useFriendsAndGroupsQuery";
import { useRoomInfo } from "@/roomEngine/readModel/room";
import { useParams } from "@/routes/useParams";
import { staticTr, t } from "@/translation/tr";
import { useCurrentRoomQuery } from "../../useCurrentRoomQuery";
import { createGroupmateItems } from "./groupmateItems";
import { describeMemberCount } from "./inviteListItem";
import { inviteGroupToRoom } from "./inviteMutations";
import { useGroupmatesInRoomQuery, useRoomHistoryGroupQuery } from "./inviteQueries";
import { InviteList } from "./list/InviteList";
import { InviteListEmpty } from "./list/InviteListEmpty";
import { InviteListLoading } from "./list/InviteListLoading";
import { useOwnItem } from "./useOwnItem";

/**
 * Derived from the query, so that the header's props follow its result type.
 */
type Group = ReturnType<typeof useRoomHistoryGroupQuery>["group"];

/**
 * `onInvite` doubles as the state: without it, the button is disabled and says that the group is
 * invited. Until the group is loaded, name and count stay blank, but the layout is already in
 * place.
 */
const Header = ({ group, onInvite }: { group: Group; onInvite?: () => void }) => (
  <View style={styles.header}>
    <CoreGroupAvatar size={rel(80)} appId={group?.appId} emoji={group?.emoji} />
    <PlioText type="subheadingBold" colorType="light" align="center" numberOfLines={2}>
      {group && nameGroup(group)}
    </PlioText>
    <PlioText type="small" color="veryLightGrey">
      {group && describeMemberCount(group.userCount ?? 0)}
    </PlioText>
    <View style={styles.button}>
      {onInvite ? (
        <CoreButtonBadge
          variant="cta"
          size="medium"
          icon="addCircle"
          label={staticTr(t("Invite Full Group"))}
          onPress={onInvite}
        />
      ) : (
        <CoreButtonBadge
          variant="cta"
          size="medium"
          icon="checkmark"
          label={staticTr(t("Full Group Invited"))}
          disabled
        />
      )}
    </View>
  </View>
);

/** Invites a whole group, or some of its members. */
export const InviteGroupToRoomScreen = () => {
  const navigation = useNavigation();
  const { groupId } = useParams("INVITE_GROUP_TO_ROOM");
  const { roomId } = useRoomInfo();
  const { groups } = useFriendsAndGroupsQuery({ fetchPolicy: "cache-first" });
  const { group } = useRoomHistoryGroupQuery({ id: groupId, fetchPolicy: "cache-first" });
  const { groupmates, isKnown, refresh, refreshing } = useGroupmatesInRoomQuery({
    groupId,
    fetchPolicy: "cache-and-network",
  });
  // Reads the cache without a request of its own. Changes that `inviteGroupToRoom` makes to the
  // cached room therefore reach this screen.
  const { roomUserStatuses, invitedGroups } = useCurrentRoomQuery({ fetchPolicy: "cache-only" });
  const ownItem = useOwnItem();

  const isGroupInvited = invitedGroups.some(({ id }) => id === groupId);
  // The group may be one that the user doesn't belong to; in that case the user's own item must
  // not be listed among its members.
  const isOwnGroup = groups.some(({ id }) => id === groupId);

  useLayoutEffect(() => {
    const headerTitle = isGroupInvited ? t("Invited Group") : t("Invite from Group");
    navigation.setOptions({ headerTitle: staticTr(headerTitle) });
  }, [isGroupInvited, navigation]);

  const members = useMemo(
    () => createGroupmateItems({ groupmates, roomUserStatuses, isGroupInvited }),
    [groupmates, roomUserStatuses, isGroupInvited],
  );

  const invite = () => {
    // Without a room id a press does nothing. The promise can be dropped because a failed call is
    // handled inside `inviteGroupToRoom`.
    if (roomId) void inviteGroupToRoom({ roomId, groupId });
  };
  const header = <Header group={group} onInvite={isGroupInvited ? undefined : invite} />;

  // Members are checked before `isKnown`, so cached ones appear at once while the network request
  // still runs. The own item is put in front after sorting and so keeps the first place.
  if (members.length > 0)
    return (
      <InviteList
        mainSectionTitle={staticTr(t("Members"))}
        groupId={group?.id}
        header={header}
        items={isOwnGroup ? [ownItem, ...members] : members}
        refresh={refresh}
        refreshing={refreshing}
      />
    );
  // Only a known result may claim that there is no one to invite; otherwise the text would flash
  // up during loading.
  if (isKnown)
    return (
      <InviteListEmpty
        header={header}
        explainerText={staticTr(t("There's no one to invite here! You are the only member in this group."))}
      />
    );
  return <InviteListLoading header={header} />;
};

const styles = StyleSheet.create({
  header: { alignItems: "center", gap: rel(4), paddingTop: rel(16), paddingHorizontal: rel(16) },
  button: { paddingTop: rel(12) },
});
