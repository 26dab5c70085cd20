import { useNavigation } from "@react-navigation/native";
import { StyleSheet, View } from "react-native";
import { CoreButtonHelper } from "@/componentsCore/buttons/CoreButtonHelper";
import { CoreButtonPrimary } from "@/componentsCore/buttons/CoreButtonPrimary";
import { PlioText } from "@/components/PlioText";
import { palette } from "@/components/tokens/palette";
import { rel } from "@/components/tokens/sizes";
import { useAcceptFriendRequestMutation } from "@/flows/core/friends/useAcceptFriendRequestMutation";
import { dispatch, request } from "@/requests/request";
import { staticTr, t } from "@/translation/tr";
import { useFriendBySelectedGroupOrId } from "../../useFriendBySelectedGroupOrId";

/** Takes the place of the composer until the user has answered the friend request. */
export const FriendRequestBottomBar = () => {
  const { friend } = useFriendBySelectedGroupOrId();
  const { acceptFriendRequest, loading } = useAcceptFriendRequestMutation();
  const navigation = useNavigation();
  if (!friend) return null;

  const { id: aboutUserId, avatar, type, requestGroupName: friendshipRequestGroupName } = friend;
  const displayName = friend.displayName ?? "";
  const reject = () => {
    // After the first tap a pop-up covers this screen. A second rejection would fail.
    if (navigation.isFocused()) dispatch(request("friends/rejectFriendRequest", { aboutUserId }));
  };
  return (
    <View style={styles.bar}>
      <PlioText type="bodyBold" colorType="light" align="center">
        {staticTr(t("{friendDisplayName} sent you a friend request 🎉", { friendDisplayName: displayName }))}
      </PlioText>
      {type === "REQUEST_GROUP" && friendshipRequestGroupName && (
        <PlioText type="helper" color="veryLightGrey" align="center">
          {staticTr(t("Sent via {friendshipRequestGroupName}", { friendshipRequestGroupName }))}
        </PlioText>
      )}
      <CoreButtonPrimary
        variant="cta"
        label={staticTr(t("Accept"))}
        disabled={loading}
        onPress={() => void acceptFriendRequest({ aboutUserId, displayName, avatar })}
      />
      <CoreButtonHelper variant="danger" label={staticTr(t("Reject"))} onPress={reject} />
    </View>
  );
};

const styles = StyleSheet.create({
  bar: {
    gap: rel(12),
    paddingHorizontal: rel(40),
    paddingVertical: rel(52),
    backgroundColor: palette.nightfall,
  },
});
