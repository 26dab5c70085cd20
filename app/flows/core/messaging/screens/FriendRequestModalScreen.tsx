import { useRoute, type RouteProp } from "@react-navigation/native";
import { StyleSheet, View } from "react-native";
import { PlioAvatar } from "@/components/avatar/PlioAvatar";
import { PlioText } from "@/components/PlioText";
import { rel } from "@/components/tokens/sizes";
import { ModalView } from "@/componentsCore/sheets/ModalView";
import { useFriendQuery } from "@/graphql/queries/useFriendQuery";
import { closeRoute } from "@/routes/navigationService";
import type { RootStackParams } from "@/routes/routes";
import { skipTr, staticTr, t } from "@/translation/tr";
import { useSendMsg, type SendRequest } from "../useSendMsg";
import { MsgInput } from "./composer/MsgInput";

/** Lets the user write a first message to somebody to whom they have just sent a friend request. */
export const FriendRequestModalScreen = () => {
  const { key, params } = useRoute<RouteProp<RootStackParams, "FRIEND_REQUEST">>();
  // The cached answer may be from before the request, when there was no friendship.
  const { friend, loading } = useFriendQuery({ id: params.userId, fetchPolicy: "cache-and-network" });
  const withoutRow = loading ? undefined : { id: params.userId, groupId: null };
  const sender = useSendMsg({ sendToFriend: friend ?? withoutRow });

  const sendMsg = async (msg: SendRequest) => {
    if (!sender.canSend) return false;
    const showAlertOnSuccess = staticTr(
      t("Message sent 💬 We'll let you know once they accept your friend request!"),
    );
    // If sending fails, the text is kept in the conversation with them.
    closeRoute(key);
    return sender.sendMsg({ ...msg, showAlertOnSuccess });
  };

  return (
    <ModalView noSafeBottomOffset noScroll>
      <View style={styles.person}>
        <PlioAvatar avatar={friend?.avatar} size={rel(120)} />
        <PlioText type="subheadingBold" colorType="light" align="center" customStyle={styles.name}>
          {skipTr(friend?.displayName ?? "")}
        </PlioText>
        <PlioText type="helper" color="lightGrey" align="center">
          {staticTr(t("Send a message to start the conversation 💬"))}
        </PlioText>
      </View>
      <MsgInput {...sender} sendMsg={sendMsg} />
    </ModalView>
  );
};

const styles = StyleSheet.create({
  person: { flex: 1, alignItems: "center", paddingTop: rel(8), paddingHorizontal: rel(40) },
  name: { marginTop: rel(24), marginBottom: rel(8) },
});
