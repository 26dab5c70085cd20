import type { NavigationProp } from "@react-navigation/native";
import type { StackNavigationProp } from "@react-navigation/stack";
import { logAnythingAction } from "@/logging/logAnything";
import type { dispatch as dispatchToStore } from "@/store/liveStore";
import { navigate } from "@/routes/navigationService";
import { ROOT_STACK } from "@/routes/rootStack";
import type { RootStackParams } from "@/routes/routes";

/** Leaves the stack of the report, for the screen that opened it or for the tabs. */
export const closeFeedback = (
  popToTop: boolean | undefined,
  navigation: Pick<NavigationProp<ReactNavigation.RootParamList>, "getParent">,
  dispatch: typeof dispatchToStore,
) => {
  const rootStack = navigation.getParent<StackNavigationProp<RootStackParams>>(ROOT_STACK);
  if (!rootStack) {
    dispatch(logAnythingAction("UNEXPECTED_EVENT", { action: "SubmitFeedback", msg: "PARENT_MISSING" }));
    navigate("CORE");
  } else if (popToTop) rootStack.popToTop();
  else rootStack.goBack();
};
