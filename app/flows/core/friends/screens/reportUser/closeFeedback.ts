import type { NavigationProp } from "@react-navigation/native";
import type { StackNavigationProp } from "@react-navigation/stack";
import { logAnything } from "@/logging/logAnything";
import { navigate } from "@/routes/navigationService";
import { ROOT_STACK } from "@/routes/rootStack";
import type { RootStackParams } from "@/routes/routes";

/** Leaves the stack of the report, for the screen that opened it or for the tabs. */
export const closeFeedback = (
  popToTop: boolean | undefined,
  navigation: Pick<NavigationProp<ReactNavigation.RootParamList>, "getParent">,
) => {
  const rootStack = navigation.getParent<StackNavigationProp<RootStackParams>>(ROOT_STACK);
  if (!rootStack) {
    logAnything("UNEXPECTED_EVENT", { action: "SubmitFeedback", msg: "PARENT_MISSING" });
    navigate("CORE");
  } else if (popToTop) rootStack.popToTop();
  else rootStack.goBack();
};
