/*
 * Builds header options for stack screens: the link variant takes the login variant and puts a
 * back button where that one has none.
 */
import type { StackNavigationOptions } from "@react-navigation/stack";
import { screenFromRightTransparent } from "@/componentsCore/header/screenOptions";
import { BackButton } from "./BackButton";

export const loginScreenOptions = (): StackNavigationOptions => ({
  ...screenFromRightTransparent(),
  headerLeft: undefined,
});

export const linkScreenOptions = (): StackNavigationOptions => ({
  ...loginScreenOptions(),
  headerLeft: BackButton,
});
