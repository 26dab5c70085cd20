/*
 * Chooses the title of the conversation screen. Groups get GroupHeader, which opens the group
 * details; conversations of two friends get a header with avatar, status and a tap to the profile.
 * Nothing is drawn until the matching data is there.
 */
import { StyleSheet, View } from "react-native";
import { PlioUserAvatarWithStatusIndicator } from "@/components/avatar/PlioUserAvatarWithStatusIndicator";
import { PlioText } from "@/components/PlioText";
import { rel } from "@/components/tokens/sizes";
import { TouchableOpacity } from "@/components/touch/touchables";
import { getPlioUserStatusText } from "@/flows/core/friends/getPlioUserStatusText";
import type { FriendRecord } from "@/graphql/queries/mapFriend";
import { navigate } from "@/routes/navigationService";
import { skipTr } from "@/translation/tr";
import { useFriendBySelectedGroupOrId } from "../../useFriendBySelectedGroupOrId";
import { useGroupmatesQuery } from "../../useGroupmatesQuery";
import { useSelectedMsgsGroup } from "../../useSelectedMsgsGroup";
import { GroupHeader } from "./GroupHeader";
import { HeaderDetail, headerStyles } from "./HeaderDetail";

/**
 * The group id is only passed on to the profile screen and is null when the friend is known but no
 * group is selected.
 */
const FriendHeader = ({ friend, groupId }: { friend: FriendRecord; groupId: number | null }) => {
  const { id: aboutUserId, avatar, displayName, status, joinableRoom } = friend;
  // An empty text removes the detail line and its arrow, and the name then stands alone.
  const statusText = getPlioUserStatusText({ status, hideOfflineInactive: true });
  const openProfile = () =>
    navigate("PUBLIC_PROFILE", {
      aboutUserId,
      requestSource: "REQUEST_GROUP",
      groupId,
      popToTopAfterReportOrRemove: true,
      allowFriendRequest: true,
    });
  return (
    <TouchableOpacity
      accessibilityRole="button"
      onPress={openProfile}
      hitSlop={{ top: rel(8), bottom: rel(8) }}
      style={headerStyles.row}
    >
      <PlioUserAvatarWithStatusIndicator
        diameter={rel(32)}
        avatar={avatar}
        onlineStatus={status}
        joinable={Boolean(joinableRoom)}
      />
      <View style={styles.texts}>
        <PlioText type="bodyBold" colorType="light" numberOfLines={1}>
          {skipTr(displayName ?? "")}
        </PlioText>
        {statusText ? <HeaderDetail text={statusText} hasArrow /> : null}
      </View>
    </TouchableOpacity>
  );
};

export const MsgScreenTitle = () => {
  const { group } = useSelectedMsgsGroup();
  // Shows cached members at once and asks the server too, so the member count in the title catches
  // up. The call button reads the same query from the cache first.
  const { groupmates, data } = useGroupmatesQuery({ groupId: group?.id, fetchPolicy: "cache-and-network" });
  const { friend } = useFriendBySelectedGroupOrId();

  // The count in GroupHeader comes from the loaded members, so the header waits for data rather
  // than show a wrong number. Until then the code falls through to the friend, who does not depend
  // on this query.
  if (group && group.type !== "FRIEND" && data)
    return (
      <GroupHeader
        group={group}
        groupmates={groupmates}
        onPress={() => navigate("MSG", { screen: "GROUP_DETAILS" })}
      />
    );
  return friend ? <FriendHeader friend={friend} groupId={group?.id ?? null} /> : null;
};

/**
 * Without shrinking, a long name would not be cut beside the avatar.
 */
const styles = StyleSheet.create({ texts: { flexShrink: 1 } });
