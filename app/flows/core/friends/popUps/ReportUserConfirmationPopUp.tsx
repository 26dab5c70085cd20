/*
 * Asks one last time before a report is sent. The reason and the context arrive as route params
 * and go to the mutation as they are, with reasonId passed as reportReasonId.
 */
import { CorePopUp } from "@/componentsCore/popUp/CorePopUp";
import { ifStillHere, navigate } from "@/routes/navigationService";
import { useReportUserMutation } from "../screens/reportUser/useReportUserMutation";
import { useParams } from "@/routes/useParams";
import { staticTr, t } from "@/translation/tr";

export const ReportUserConfirmationPopUp = () => {
  const { reasonId, displayName, aboutUserId, feedbackType, groupId, roomId } = useParams(
    "REPORT_USER_CONFIRMATION_POP_UP",
  );
  const { reportUser } = useReportUserMutation();

  // ifStillHere is called at the tap, before the answer, so that a late success does not throw the
  // user back to CORE from another screen.
  const report = () =>
    reportUser(
      { aboutUserId, feedbackType, groupId, roomId, reportReasonId: reasonId },
      { onSuccess: ifStillHere(() => navigate("CORE")) },
    );

  return (
    <CorePopUp
      heading={staticTr(t("Are you sure you want to report {displayName}", { displayName }))}
      subheading={staticTr(t("Once you report them, they will be permanently blocked"))}
      buttons={[
        { type: "primary", variant: "danger", label: staticTr(t("Yes")), onPress: report },
        { type: "primary", variant: "default", label: staticTr(t("No")) },
      ]}
    />
  );
};
