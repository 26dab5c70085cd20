/*
 * Sets up the navigator for the three steps of a report: choosing a reason, the thanks and an
 * optional comment. The screens move between the steps themselves; this component sets the header
 * and the ways back.
 */
import { useParams } from "@/routes/useParams";
import { staticTr, t } from "@/translation/tr";
import { ArrowBackButton, CrossBackButton } from "@/componentsCore/header/headerButtons";
import { DEFAULT_HEADER_STYLE } from "@/componentsCore/header/screenOptions";
import { CommentingScreen } from "./CommentingScreen";
import { ReasoningScreen } from "./ReasoningScreen";
import { REPORT_USER_STACK, ReportStack } from "./reportStack";
import { SubmittedScreen } from "./SubmittedScreen";

/**
 * Draws nothing on purpose. Without a `headerLeft` the navigator could show its own back button.
 */
const noButton = () => null;

/** The long way to report a user: on full screens, with a comment. */
export const ReportUserStack = () => {
  // Only the first screen gets these as `initialParams`. The later ones depend on the params that
  // the screen before them passes on.
  const params = useParams("REPORT_USER");
  return (
    <ReportStack.Navigator
      id={REPORT_USER_STACK}
      screenOptions={{ ...DEFAULT_HEADER_STYLE, headerTitle: staticTr(t("Feedback")) }}
    >
      <ReportStack.Screen
        name="REASONING"
        component={ReasoningScreen}
        initialParams={params}
        options={{ headerLeft: CrossBackButton }}
      />
      <ReportStack.Screen
        name="SUBMITTED"
        component={SubmittedScreen}
        options={{ headerLeft: noButton, gestureEnabled: false }}
      />
      <ReportStack.Screen
        name="ADD_COMMENT"
        component={CommentingScreen}
        options={{ headerLeft: ArrowBackButton }}
      />
    </ReportStack.Navigator>
  );
};
