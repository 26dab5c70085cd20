import { createBottomTabNavigator } from "@react-navigation/bottom-tabs";
import type { TabName } from "./routes";

type TabParams = { [Name in TabName]: object | undefined };

/** The tabs below everything that a signed-in user opens. */
export const CoreTab = createBottomTabNavigator<TabParams, "CORE_TABS">();
export type CoreTabNavigator = typeof CoreTab;
