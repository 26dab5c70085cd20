import { StyleSheet, View } from "react-native";
import { CoreGroupAvatar } from "@/components/avatar/CoreGroupAvatar";
import { PlioAvatar } from "@/components/avatar/PlioAvatar";
import { PlioPressInButton } from "@/components/firstGeneration/views/PlioPressInButton";
import { PlioText } from "@/components/PlioText";
import { rel } from "@/components/tokens/sizes";
import { CoreButtonBadge } from "@/componentsCore/buttons/CoreButtonBadge";
import { CoreTooltip, tooltipWidth } from "@/componentsCore/sheets/CoreTooltip";
import type { GroupFragment } from "@/graphql/documents.generated";
import type { FriendRecord } from "@/graphql/queries/mapFriend";
import { navigate } from "@/routes/navigationService";
import { skipTr, staticTr, t } from "@/translation/tr";
import { formatMediumDate } from "../../msgTime";
import { nameGroup } from "../../nameGroup";
import { useFriendBySelectedGroupOrId } from "../../useFriendBySelectedGroupOrId";
import { useOwnMembershipQuery } from "../../useOwnMembershipQuery";
import { useGroupmatesQuery, type GroupmateRecord } from "../../useGroupmatesQuery";

const SIZE = rel(120);

const FriendCard = ({ friend }: { friend: FriendRecord }) => {
  const { id: aboutUserId, avatar, displayName, friendshipStatus, becameFriendsAt } = friend;
  const openProfile = () =>
    navigate("PUBLIC_PROFILE", {
      aboutUserId,
      requestSource: "REQUEST_GROUP",
      groupId: null,
      popToTopAfterReportOrRemove: true,
      allowFriendRequest: true,
    });
  return (
    <>
      <PlioPressInButton onPress={openProfile} style={styles.person}>
        <PlioAvatar avatar={avatar} size={SIZE} />
        <PlioText type="subheadingBold" colorType="light" align="center">
          {skipTr(displayName ?? "")}
        </PlioText>
      </PlioPressInButton>
      {friendshipStatus !== "REQUEST_RECEIVER" && becameFriendsAt && (
        <PlioText type="helper" color="veryLightGrey" align="center">
          {`${staticTr(t("You've been friends since {0}", { 0: formatMediumDate(becameFriendsAt) }))} ❤️`}
        </PlioText>
      )}
    </>
  );
};

/** The creator is the member who joined when the group was made, and its admin. They may have left since. */
const describeOrigin = (
  { type, createdAt }: GroupFragment,
  groupmates: GroupmateRecord[],
  isAdmin: boolean,
) => {
  const creator = groupmates.find((groupmate) => groupmate.createdAt === createdAt);
  if (type !== "EXTERNAL_APP" && creator?.displayName)
    return staticTr(
      t("{groupmateCreatorName} created the group.", { groupmateCreatorName: creator.displayName }),
    );
  if (type !== "EXTERNAL_APP" && isAdmin) return staticTr(t("You created the group."));
  return staticTr(t("This group was created on {0}", { 0: formatMediumDate(createdAt) }));
};

const GroupOrigin = ({ group }: { group: GroupFragment }) => {
  const { id: groupId, emoji, appId, type } = group;
  const { groupmates, isKnown } = useGroupmatesQuery({ groupId, fetchPolicy: "cache-first" });
  const { membership } = useOwnMembershipQuery({ groupId, fetchPolicy: "cache-first" });
  const addMembers = () => navigate("ADD_GROUPMATE", { groupId, source: "GROUP_INITIAL_PANE_ADD_MEMBERS" });
  return (
    <>
      <CoreGroupAvatar emoji={emoji} appId={appId} size={SIZE} />
      <PlioText type="subheadingBold" colorType="light" align="center">
        {nameGroup(group)}
      </PlioText>
      <PlioText type="helper" color="veryLightGrey" align="center">
        {isKnown && membership && describeOrigin(group, groupmates, membership.status === "ADMIN")}
      </PlioText>
      {type === "USER_CREATED" && (
        <CoreButtonBadge
          variant="cta"
          icon="invite"
          label={staticTr(t("Add Members"))}
          onPress={addMembers}
        />
      )}
      {isKnown && groupmates.length === 0 && (
        <View style={styles.hint}>
          <CoreTooltip
            tipSide="top"
            tipPosition={tooltipWidth / 2}
            text={staticTr(t("🤠 Add new members!"))}
          />
        </View>
      )}
    </>
  );
};

type InitialPaneProps = { group: GroupFragment | undefined; hasNextPage: boolean };

/** Stands above the first message: the friend's card, or who created the group. */
export const InitialPane = ({ group, hasNextPage }: InitialPaneProps) => {
  const { friend } = useFriendBySelectedGroupOrId();
  if (friend?.id && friend.displayName)
    return (
      <View style={styles.pane}>
        <FriendCard friend={friend} />
      </View>
    );
  // A conversation of two stays without its friend when their account is deleted.
  if (!group || group.type === "FRIEND" || hasNextPage) return null;
  return (
    <View style={styles.pane}>
      <GroupOrigin group={group} />
    </View>
  );
};

const styles = StyleSheet.create({
  pane: { alignItems: "center", gap: rel(8), paddingVertical: rel(16) },
  person: { alignItems: "center", gap: rel(8) },
  hint: { marginTop: rel(8) },
});
