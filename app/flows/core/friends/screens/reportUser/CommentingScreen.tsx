/*
 * Lets the user add a comment to a report that already exists. The text lives in the screen's
 * state until Submit sends it with the `reportId` from the route. A saved comment is logged and
 * closes the feedback, while a failure shows an alert and leaves the screen open with its text.
 */
import { useMutation } from "@apollo/client/react";
import { useFocusEffect } from "@react-navigation/native";
import type { StackScreenProps } from "@react-navigation/stack";
import { useCallback, useState } from "react";
import { StyleSheet } from "react-native";
import { PlioButton } from "@/components/firstGeneration/buttons/PlioButton";
import { PlioPadder } from "@/components/firstGeneration/views/PlioPadder";
import { PlioTextArea } from "@/components/firstGeneration/views/PlioTextArea";
import { PlioKeyboardAvoidingView } from "@/components/keyboard/PlioKeyboardAvoidingView";
import { useActionCallbackRef } from "@/utils/useActionCallbackRef";
import { PlioText } from "@/components/PlioText";
import { UpdateUserUserFeedbackDocument } from "@/graphql/documents.generated";
import { errHandler } from "@/graphql/errHandler";
import { dismissKeyboard } from "@/platform/keyboard";
import { msg, staticTr, t } from "@/translation/tr";
import { wp } from "@/utils/screenPercentages";
import { PlioLoadingView } from "@/componentsCore/gate/PlioLoadingView";
import { closeFeedback } from "./closeFeedback";
import { logReporting } from "./logReporting";
import { ReportedUser } from "./ReportedUser";
import type { ReportScreens } from "./reportStack";

/**
 * Compared with the string's `length`, so 9 keeps the button disabled and 10 enables it. An emoji
 * can count as two or more. The warning's text names the number 10 itself and must change together
 * with this.
 */
const MIN_LENGTH = 10;
const MAX_LENGTH = 10_000;

type Comment = {
  /** The report's id. */
  id: number;
  comment: string;
};

const useUpdateReportCommentMutation = () => {
  const [mutate, { loading }] = useMutation(UpdateUserUserFeedbackDocument);

  // Calls `onSuccess` only after the mutation has succeeded: the `return` in the catch block skips
  // it. It stands outside the `try`, so an error thrown while closing is not reported as a failed
  // save.
  const updateReportComment = async (variables: Comment, { onSuccess }: { onSuccess: () => void }) => {
    try {
      await mutate({ variables });
    } catch (err) {
      return errHandler(err, { default: { alert: staticTr(t("Error saving feedback. Please try again!")) } });
    }
    onSuccess();
  };

  return { updateReportComment, loading };
};

export const CommentingScreen = ({
  navigation,
  route: { params },
}: StackScreenProps<ReportScreens, "ADD_COMMENT">) => {
  const [comment, setComment] = useState("");
  // Starts as false, so the empty field shows no warning before the first change, although the
  // button is already disabled.
  const [showWarning, setShowWarning] = useState(false);
  const { updateReportComment, loading } = useUpdateReportCommentMutation();

  // `useCallback` keeps the function the same between renders. Without it the focus effect would
  // run, and log, after every typed letter.
  useFocusEffect(useCallback(() => logReporting("COMMENTING_SCREEN_FOCUSED", params), [params]));

  const onSaved = useActionCallbackRef(() => {
    logReporting("COMMENTING_SCREEN_ON_SUBMIT");
    closeFeedback(params.popToTopAfterReportOrRemove, navigation);
  });

  const { userToReport, feedbackType, reportId } = params;
  // Comes after the hooks, which must run on every render. The mutation needs only `reportId`, but
  // the text below needs the user.
  if (!userToReport?.aboutUserId || !feedbackType) return <PlioLoadingView loading />;

  const { displayName, avatar } = userToReport;
  // Measures the new `text`, because `comment` still holds the old value until the next render.
  const change = (text: string) => {
    setComment(text);
    setShowWarning(text.length < MIN_LENGTH);
  };
  // Reads `onSaved.current` when the answer arrives, not when the button is pressed. `void` marks
  // that nobody waits for the promise.
  const submit = () =>
    void updateReportComment({ id: reportId, comment }, { onSuccess: () => onSaved.current() });

  return (
    <PlioLoadingView loading={loading}>
      <PlioKeyboardAvoidingView containerStyle={styles.column}>
        <ReportedUser avatar={avatar} avatarSize={wp(15)} type="subheadingBold">
          {staticTr(t("Add a comment about {displayName}", { displayName }))}
        </ReportedUser>
        <PlioPadder height={5.6} />
        <PlioTextArea
          value={comment}
          onChangeText={change}
          placeholder={msg("Tell us more about what happened. Your comment will not be shared.")}
          maxLength={MAX_LENGTH}
          showWarning={showWarning}
          onSubmitEditing={dismissKeyboard}
        />
        <PlioPadder />
        <PlioText type="helper" colorType="secondary">
          {showWarning &&
            staticTr(t("Please use at least 10 characters. Your help improves our community. 💪"))}
        </PlioText>
        <PlioPadder />
        <PlioButton
          type="CTA"
          title={staticTr(t("Submit"))}
          disabled={comment.length < MIN_LENGTH}
          onPress={submit}
        />
      </PlioKeyboardAvoidingView>
    </PlioLoadingView>
  );
};

const styles = StyleSheet.create({ column: { padding: wp(6) } });
