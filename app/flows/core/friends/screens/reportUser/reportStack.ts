/*
 * Sets up the typed stack navigator for the screens of a report. The screens that follow its
 * filing also require the report's id.
 */
import { createStackNavigator } from "@react-navigation/stack";
import type { ReportStackParams } from "@/routes/routes";

export type ReportScreens = {
  REASONING: ReportStackParams;
  SUBMITTED: ReportStackParams & { reportId: number };
  ADD_COMMENT: ReportStackParams & { reportId: number };
};

export const REPORT_USER_STACK = "REPORT_USER_STACK";

export const ReportStack = createStackNavigator<ReportScreens, typeof REPORT_USER_STACK>();
