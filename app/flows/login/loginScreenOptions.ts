import type { StackNavigationOptions } from "@react-navigation/stack";
import { screenFromRightTransparent } from "@/componentsCore/header/screenOptions";
import { BackButton } from "./BackButton";

/** The phone stays upright by itself: only games turn it. */
export const loginScreenOptions = (): StackNavigationOptions => ({
  ...screenFromRightTransparent(),
  headerLeft: undefined,
});

export const linkScreenOptions = (): StackNavigationOptions => ({
  ...loginScreenOptions(),
  headerLeft: BackButton,
});
