/*
 * Shows the action sheet for one comment, with a preview of the comment on top. The comment is
 * looked up by the id from the route, and the actions work on values derived from it: the text as
 * shown, its original and the author. One state, `showAsWritten`, decides both what the preview
 * displays and what is copied. Reporting runs through a mutation that tells the user the outcome
 * and then has the comments fetched again.
 */
import { useMutation } from "@apollo/client/react";
import { useNavigation } from "@react-navigation/native";
import { useCallback, useMemo, useState } from "react";
import { alertErr, createAlert } from "@/alerts/createAlert";
import { CoreActionSheet, type ActionGroup } from "@/componentsCore/sheets/CoreActionSheet";
import { ModalView } from "@/componentsCore/sheets/ModalView";
import { ReportGameCommentDocument } from "@/graphql/documents.generated";
import { errHandler } from "@/graphql/errHandler";
import { getClient } from "@/graphql/liveClient";
import { operations } from "@/graphql/operationNames.generated";
import { setClipboardText } from "@/platform/clipboard";
import type { UserUserFeedbackReportReason } from "@/referenceData/enums.generated";
import { goBack, navigate } from "@/routes/navigationService";
import { useParams } from "@/routes/useParams";
import { useTypedSelector } from "@/store/useTypedSelector";
import { msg, staticTr, t } from "@/translation/tr";
import { GameComment } from "./GameComment";
import { useGameCommentQuery } from "./gameCommentQueries";

/**
 * The labels are marked here and translated when the actions are built, since this list is made at
 * module load.
 */
const reasons: { label: string; reason: UserUserFeedbackReportReason }[] = [
  { label: msg("Spam"), reason: "SPAM" },
  { label: msg("Insulting"), reason: "INSULT" },
  { label: msg("Offensive account name"), reason: "OFFENSIVE_NAME" },
  { label: msg("Asking for account info"), reason: "ASKING_FOR_ACCOUNT_INFO" },
  { label: msg("Has private info"), reason: "CONTAINS_PRIVATE_INFO" },
  { label: msg("Other"), reason: "OTHER" },
];

const copy = async (text: string) => {
  try {
    // Awaited, so that the success message appears after the text has been written and a rejection
    // reaches the other alert.
    await setClipboardText(text);
    createAlert({ body: staticTr(t("Comment copied ✅")), mode: "SUCCESS" });
  } catch {
    alertErr(staticTr(t("Copying failed. Please try again!")));
  }
};

const useReportGameCommentMutation = () => {
  const [send] = useMutation(ReportGameCommentDocument);
  const reportGameComment = useCallback(
    async (commentId: number, reason: UserUserFeedbackReportReason) => {
      try {
        await send({ variables: { commentId, reason } });
      } catch (err) {
        const known = staticTr(t("You have already reported this comment"));
        const failure = staticTr(t("Error saving feedback. Please try again!"));
        // Returning here skips the thanks and the refetch below. A repeated report gets its own
        // message, and other errors fall to `default`.
        return errHandler(err, {
          USER_REPORT_GAME_COMMENT_DUPLICATE_REPORT: { alert: known },
          default: { alert: failure },
        });
      }
      createAlert({ body: staticTr(t("Thanks for reporting the comment!")), mode: "SUCCESS" });
      // Fetches the active comment lists again after the report. The report has already gone
      // through by then, so a failure here is ignored.
      await getClient()
        .refetchQueries({ include: [operations.Query.OrderedGameComments] })
        .catch(() => undefined);
    },
    [send],
  );
  return { reportGameComment };
};

export const GameCommentActionsScreen = () => {
  const { commentId } = useParams("COMMENT_ACTIONS");
  const { setOptions } = useNavigation();
  const { comment } = useGameCommentQuery({ id: commentId, fetchPolicy: "cache-first" });
  const appUserId = useTypedSelector(({ appUser }) => appUser.id);
  const { reportGameComment } = useReportGameCommentMutation();
  const [showAsWritten, setShowAsWritten] = useState(false);

  const text = comment?.text;
  // A comment without an original counts as its own original. The two texts are then equal, which
  // disables the switch; the same happens while no comment is loaded, as both are undefined.
  const originalText = comment?.originalText ?? text;
  const shownText = showAsWritten ? originalText : text;
  // Undefined while the comment or its author is missing. The check on reporting one's own comment
  // tests for that first, so that a missing author is never taken for the user.
  const authorId = comment?.userProfileEditable?.userId;
  const isGameDevComment = comment?.isGameDevComment ?? false;

  // Must not change with each like, or the sheet would go back to its first group of actions.
  const actions = useMemo((): ActionGroup => {
    const viewProfile = (aboutUserId: number) =>
      navigate("PUBLIC_PROFILE", {
        aboutUserId,
        requestSource: "REQUEST_GAME_COMMENT",
        groupId: null,
        popToTopAfterReportOrRemove: false,
        allowFriendRequest: !isGameDevComment,
      });
    return {
      header: staticTr(t("Comment")),
      actions: [
        {
          icon: "copy",
          label: staticTr(t("Copy to Clipboard")),
          // Copies the version on display. With no text, or an empty one, the press does nothing.
          onPress: () => shownText && void copy(shownText),
        },
        {
          icon: "spectator",
          label: staticTr(t("View Profile")),
          onPress: () => authorId && viewProfile(authorId),
        },
        {
          icon: "info",
          label: showAsWritten ? staticTr(t("Show Translated Text")) : staticTr(t("Show Original Text")),
          disabled: text === originalText,
          noAutoClose: true,
          // The label names the version that the press leads to, so it changes together with this
          // state.
          onPress: () => setShowAsWritten(!showAsWritten),
        },
        {
          icon: "alert",
          label: staticTr(t("Report Comment")),
          disabled: authorId !== undefined && authorId === appUserId,
          nested: {
            header: staticTr(t("Report Comment")),
            actions: reasons.map(({ label, reason }) => ({
              label: staticTr(t(label)),
              onPress: () => void reportGameComment(commentId, reason),
            })),
          },
        },
      ],
    };
  }, [
    appUserId,
    authorId,
    commentId,
    isGameDevComment,
    originalText,
    reportGameComment,
    showAsWritten,
    shownText,
    text,
  ]);

  // The `text` prop comes after the spread and so replaces the comment's own text. Until the
  // comment is there, the sheet shows its actions without a preview.
  return (
    <ModalView>
      <CoreActionSheet actions={actions} setHeaderOptions={setOptions} onClose={goBack}>
        {comment && <GameComment {...comment} text={shownText ?? ""} nonInteractive />}
      </CoreActionSheet>
    </ModalView>
  );
};
