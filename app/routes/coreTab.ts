/*
 * Creates the bottom-tab navigator, typed so that each `TabName` is a route with optional object
 * parameters.
 */
import { createBottomTabNavigator } from "@react-navigation/bottom-tabs";
import type { TabName } from "./routes";

type TabParams = { [Name in TabName]: object | undefined };

export const CoreTab = createBottomTabNavigator<TabParams, "CORE_TABS">();
export type CoreTabNavigator = typeof CoreTab;
