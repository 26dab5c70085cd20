import type { StackNavigationOptions } from "@react-navigation/stack";
import { LeftBackButtonCircle } from "@/navigation/header/headerButtons";
import { screenFromRightTransparent } from "@/navigation/header/screenOptions";

export const loginScreenOptions = (): StackNavigationOptions => ({
  ...screenFromRightTransparent(),
  headerLeft: undefined,
});

export const linkScreenOptions = (): StackNavigationOptions => ({
  ...loginScreenOptions(),
  headerLeft: LeftBackButtonCircle,
});
