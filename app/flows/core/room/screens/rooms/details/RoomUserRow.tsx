/*
 * Draws one person from a room with how long they stayed and the state of their friendship with
 * the user. The row reads friend data and friendship status from the cache, and from these it
 * picks a badge, a loading indicator or a button that sends a request. That button and the row's
 * action share one handler, while tapping the row opens the profile. The user's own row has none
 * of these and just says "You".
 */
import { StyleSheet, View } from "react-native";
import { CoreIcon } from "@/components/icons/CoreIcon";
import type { IconName } from "@/components/icons/icons";
import { LoadingIndicatorDeprecated } from "@/components/LoadingIndicatorDeprecated";
import { PlioText } from "@/components/PlioText";
import { rel } from "@/components/tokens/sizes";
import { TouchableOpacity } from "@/components/touch/touchables";
import { CoreUserListRow } from "@/componentsCore/rows/CoreUserListRow";
import { useCreateFriendRequestMutation } from "@/flows/core/friends/useCreateFriendRequestMutation";
import { useFriendshipStatus } from "@/flows/core/friends/useFriendshipStatus";
import type { RoomHistoryUserConnectionFragment } from "@/graphql/documents.generated";
import { useFriendQuery } from "@/graphql/queries/useFriendQuery";
import { navigate } from "@/routes/navigationService";
import { useTypedSelector } from "@/store/useTypedSelector";
import { humanizedDurationShort } from "@/translation/humanizedDurationShort";
import { skipTr, staticTr, t } from "@/translation/tr";

/**
 * Takes the place of the add button once there is nothing left to ask.
 */
const Badge = ({ label, icon }: { label: string; icon: IconName }) => (
  <View style={styles.badge}>
    <PlioText type="small" color="veryLightGrey">
      {label}
    </PlioText>
    <CoreIcon icon={icon} size={rel(20)} color="christi" />
  </View>
);

const AlreadyFriends = () => <Badge label={staticTr(t("Friends"))} icon="friended" />;
const FriendRequestSent = () => <Badge label={staticTr(t("Request Sent"))} icon="checkmark" />;

/**
 * The visible icon has no text, so the label names both the action and the person. The hit slop
 * widens the touch area around the small icon without changing the layout.
 */
const AddFriend = ({ name, onPress }: { name: string; onPress: () => void }) => (
  <TouchableOpacity
    accessibilityRole="button"
    accessibilityLabel={`${staticTr(t("Add Friend"))}, ${name}`}
    hitSlop={rel(16)}
    onPress={onPress}
  >
    <CoreIcon icon="invite" />
  </TouchableOpacity>
);

type RoomUserRowProps = {
  user: RoomHistoryUserConnectionFragment;
  /** The other person in the chat from which this screen was opened. */
  openedFromUserId?: number;
};

/**
 * Being invited without coming is checked first, so a duration is not considered for such a
 * person. A duration of zero or null gives undefined, and the row then has no subtitle.
 */
const describeStay = ({ status, duration }: RoomHistoryUserConnectionFragment) => {
  if (status === "INVITED") return staticTr(t("⚠️ missed room"));
  return duration ? skipTr(`🎮 ${humanizedDurationShort(duration)}`) : undefined;
};

/** Somebody who was in the room, with a button for a friend request if possible. */
export const RoomUserRow = ({ user: stay, openedFromUserId }: RoomUserRowProps) => {
  const ownId = useTypedSelector(({ appUser }) => appUser.id);
  // Both lookups read only the cache, so a long list of people does not send requests for each
  // row.
  const { friend } = useFriendQuery({ id: stay.user?.id, fetchPolicy: "cache-only" });
  const status = useFriendshipStatus({ aboutUserId: stay.user?.id, fetchPolicy: "cache-only" });
  const { createFriendRequest, loading } = useCreateFriendRequestMutation({ displayActionSheet: false });
  // The user can be missing, but the hooks above have to run in the same order on every render, so
  // this return comes after them and they take an optional id.
  if (!stay.user) return null;

  const { id: aboutUserId, userProfileEditable: profile } = stay.user;
  const isOwn = aboutUserId === ownId;
  // Shared by the profile and the friend request, so a request started from either place carries
  // the same source. The const assertion keeps the source as a literal type instead of a plain
  // string.
  const where = { requestSource: "REQUEST_ROOM_HISTORY", groupId: null } as const;

  // The return to the top after a report or removal is asked for only when this person is the one
  // whose chat led here, for example when both ids are 12.
  const openProfile = () =>
    navigate("PUBLIC_PROFILE", {
      ...where,
      aboutUserId,
      popToTopAfterReportOrRemove: openedFromUserId === aboutUserId,
      allowFriendRequest: true,
    });
  const askForFriendship = () =>
    void createFriendRequest({
      ...where,
      aboutUserId,
      displayName: profile?.displayName ?? "",
      avatar: profile?.avatar,
    });

  // Must agree with friendship() below: the action is offered exactly when another person's row
  // shows the add button. Leaving it out while loading keeps a second request from being sent
  // during the first.
  const canAsk = !isOwn && !loading && status !== "FRIEND" && status !== "REQUEST_INITIATOR";

  // Loading is checked first, so the indicator replaces the button as soon as a request starts. A
  // status other than the two tested, including one not found in the cache, leads to the add
  // button.
  const friendship = () => {
    if (loading) return <LoadingIndicatorDeprecated />;
    if (status === "FRIEND") return <AlreadyFriends />;
    if (status === "REQUEST_INITIATOR") return <FriendRequestSent />;
    return <AddFriend name={profile?.displayName ?? ""} onPress={askForFriendship} />;
  };

  // Without a profile the avatar is left out and the name is empty, but the row still appears and
  // can be opened.
  return (
    <CoreUserListRow
      avatar={profile && { avatar: profile.avatar, onlineStatus: friend?.status }}
      name={skipTr(profile?.displayName ?? "")}
      subtitle={describeStay(stay)}
      subtitleColor={stay.status === "INVITED" ? "red" : undefined}
      rightContent={
        isOwn ? (
          <PlioText type="smallBold" color="veryLightGrey">
            {staticTr(t("You"))}
          </PlioText>
        ) : (
          friendship()
        )
      }
      actions={canAsk ? [{ label: staticTr(t("Add Friend")), onPress: askForFriendship }] : []}
      onPress={isOwn ? undefined : openProfile}
    />
  );
};

const styles = StyleSheet.create({
  badge: { flexDirection: "row", alignItems: "center", gap: rel(8) },
});
