import { useMutation } from "@apollo/client/react";
import { useFocusEffect, useNavigation, useRoute, type RouteProp } from "@react-navigation/native";
import type { StackNavigationProp } from "@react-navigation/stack";
import dayjs from "dayjs";
import { useCallback, useEffect, useRef, useState } from "react";
import { ScrollView, StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { PlioAvatar } from "@/components/avatar/PlioAvatar";
import { BaseScreenBackgroundContainer } from "@/components/frames/BaseScreenBackgroundContainer";
import { PlioText } from "@/components/PlioText";
import { headerHeight } from "@/components/tokens/headerSizes";
import { rel } from "@/components/tokens/sizes";
import { CoreButtonHelper } from "@/componentsCore/buttons/CoreButtonHelper";
import { CoreButtonPrimary } from "@/componentsCore/buttons/CoreButtonPrimary";
import { PlioLoadingView } from "@/componentsCore/gate/PlioLoadingView";
import { LeftBackButton } from "@/componentsCore/header/headerButtons";
import {
  CreateFeedbackAndCommentsDocument,
  type CreateFeedbackAndCommentsMutationVariables,
} from "@/graphql/documents.generated";
import { errHandler } from "@/graphql/errHandler";
import { useFriendQuery } from "@/graphql/queries/useFriendQuery";
import { logAnything } from "@/logging/logAnything";
import { onHardwareBack } from "@/platform/hardwareBack";
import type { UserUserFeedbackExperience } from "@/referenceData/enums.generated";
import { closeRoute, navigate } from "@/routes/navigationService";
import type { RootStackParams } from "@/routes/routes";
import { useTypedSelector } from "@/store/useTypedSelector";
import { skipTr, staticTr, t } from "@/translation/tr";
import { celebrateIfFriends } from "../../celebrateFriendship";

const log = (msg: string, info?: object) =>
  logAnything("INFO", { action: "feedback/basicFeedbackScreen", msg, info });

/** "🎮 5 minutes ago". Drawn again when the user comes back to the app, because time has passed. */
const TimeSince = ({ time }: { time: string }) => {
  useTypedSelector(({ appState }) => appState);
  return (
    <PlioText type="helper" color="lilac" align="center">
      {skipTr(`🎮 ${dayjs(time).fromNow()}`)}
    </PlioText>
  );
};

type Reactions = { onCompleted: () => void; onFailed: () => void };

const useCreateFeedbackAndCommentsMutation = () => {
  const [mutate, { loading }] = useMutation(CreateFeedbackAndCommentsDocument);

  const createFeedbackAndComments = async (
    variables: CreateFeedbackAndCommentsMutationVariables,
    { onCompleted, onFailed }: Reactions,
  ) => {
    try {
      await mutate({ variables });
    } catch (err) {
      onFailed();
      const alert = staticTr(t("Error saving feedback. Please try again!"));
      return errHandler(err, { default: { alert } });
    }
    onCompleted();
  };

  return { loading, createFeedbackAndComments };
};

/** Asks after a room whether the user wants to befriend the stranger they have played with. */
export const BasicFeedbackScreen = () => {
  const {
    key,
    params: { feedbackInfo },
  } = useRoute<RouteProp<RootStackParams, "BASIC_FEEDBACK">>();
  const { roomId, userId: aboutUserId, displayName, avatar, roomEndedAt } = feedbackInfo;
  const navigation = useNavigation<StackNavigationProp<RootStackParams>>();
  const userId = useTypedSelector(({ appUser }) => appUser.id);
  const { friend } = useFriendQuery({ id: aboutUserId, fetchPolicy: "cache-first" });
  const { loading, createFeedbackAndComments } = useCreateFeedbackAndCommentsMutation();
  const canAct = useRef(true);
  // Only after a failure can the user go back without an answer.
  const [mayLeave, setMayLeave] = useState(false);
  const { bottom } = useSafeAreaInsets();

  const isFriend = ["FRIEND", "REMOVED_INCOMING"].includes(friend?.friendshipStatus ?? "");
  const title = isFriend ? staticTr(t("You played with a friend!")) : staticTr(t("Add as friend?"));
  useEffect(
    () =>
      navigation.setOptions({
        headerTitle: title,
        ...(mayLeave && { headerLeft: LeftBackButton, gestureEnabled: true }),
      }),
    [navigation, title, mayLeave],
  );

  useFocusEffect(
    useCallback(() => {
      log("basicFeedbackScreen rendered", { roommate: feedbackInfo });
      canAct.current = true;
    }, [feedbackInfo]),
  );
  useFocusEffect(useCallback(() => (mayLeave ? undefined : onHardwareBack(() => true)), [mayLeave]));

  const answer = (experience: UserUserFeedbackExperience, addFriend: boolean) => {
    if (!canAct.current || userId === null) return;
    void createFeedbackAndComments(
      { userId, addFriend, experience, aboutUserId, roomId },
      {
        onCompleted: () => {
          closeRoute(key);
          logAnything("INFO", { action: "createFeedbackAndComments", msg: "feedback sent successfully" });
          // Without a connection there is no alert: the new friend appears when the list is loaded next.
          if (addFriend)
            celebrateIfFriends(userId, { aboutUserId, displayName, avatar }).catch(() => undefined);
        },
        onFailed: () => setMayLeave(true),
      },
    );
  };
  const add = () => {
    log("Add Friend Button Clicked");
    answer("GOOD", true);
  };
  const skip = () => {
    log("Skip Button Clicked");
    answer("BAD", false);
  };
  const goOn = () => {
    log("Continue Button Clicked");
    answer("SKIPPED", false);
  };
  const report = () => {
    if (!canAct.current) return;
    canAct.current = false;
    log("Report User Button Clicked");
    navigate("REPORT_USER_ACTION_SHEET", { feedbackType: "LIVE", aboutUserId, displayName, avatar, roomId });
  };

  return (
    <PlioLoadingView loading={loading} isTransparent dark>
      <BaseScreenBackgroundContainer type="gradient">
        <ScrollView contentContainerStyle={[styles.content, { paddingBottom: bottom + rel(16) }]}>
          <PlioText type="body" colorType="light" align="center">
            {isFriend
              ? staticTr(t("Hope you had fun! You can always play together again from the Friends tab."))
              : staticTr(t("You will become friends if both of you say yeah 👍"))}
          </PlioText>
          <View style={styles.person}>
            <PlioAvatar avatar={avatar} size={rel(128)} />
            <PlioText type="subheadingBold" colorType="light" align="center">
              {skipTr(displayName)}
            </PlioText>
            <TimeSince time={roomEndedAt} />
          </View>
          <View style={styles.buttons}>
            {isFriend ? (
              <CoreButtonPrimary variant="cta" label={staticTr(t("Continue"))} onPress={goOn} />
            ) : (
              <>
                <CoreButtonPrimary variant="cta" label={staticTr(t("Yeah 👍"))} onPress={add} />
                <CoreButtonPrimary variant="default" label={staticTr(t("Skip"))} onPress={skip} />
              </>
            )}
            <CoreButtonHelper variant="danger" label={staticTr(t("Report User"))} onPress={report} />
          </View>
        </ScrollView>
      </BaseScreenBackgroundContainer>
    </PlioLoadingView>
  );
};

const styles = StyleSheet.create({
  content: {
    flexGrow: 1,
    justifyContent: "space-between",
    gap: rel(24),
    paddingTop: headerHeight + rel(16),
    paddingHorizontal: rel(24),
  },
  person: { alignItems: "center", gap: rel(8) },
  buttons: { gap: rel(12) },
});
