import { createStackNavigator } from "@react-navigation/stack";
import type { ReportStackParams } from "@/routes/routes";

type FiledReportParams = ReportStackParams & { reportId: number };

export type ReportScreens = {
  REASONING: ReportStackParams;
  SUBMITTED: FiledReportParams;
  ADD_COMMENT: FiledReportParams;
};

export const REPORT_USER_STACK = "REPORT_USER_STACK";

export const ReportStack = createStackNavigator<ReportScreens, typeof REPORT_USER_STACK>();
