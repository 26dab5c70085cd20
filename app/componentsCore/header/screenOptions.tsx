/** The kinds of headers and transitions that screens choose from. Titles must be translated already. */
import type { BottomTabNavigationOptions } from "@react-navigation/bottom-tabs";
import { TransitionPresets, type StackNavigationOptions } from "@react-navigation/stack";
import { palette } from "@/components/tokens/palette";
import { rel } from "@/components/tokens/sizes";
import { textStyles } from "@/components/tokens/textStyles";
import { fullScreenTopPadding } from "@/components/tokens/theme";
import {
  CrossButton,
  DownBackButton,
  DownBackButtonCircle,
  LeftBackButton,
  LeftBackButtonCircle,
} from "./headerButtons";
import { NavigationHeader, TransparentHeader } from "./NavigationHeader";

/** For the header that the navigator draws itself. */
export const DEFAULT_HEADER_STYLE = {
  headerTintColor: palette.darkViolet,
  headerTitleAlign: "center",
  headerBackButtonDisplayMode: "minimal",
  headerStatusBarHeight: fullScreenTopPadding,
  headerLeftContainerStyle: { paddingLeft: rel(16) },
  // The same padding as on the left keeps the title in the middle.
  headerRightContainerStyle: { paddingRight: rel(16) },
  headerTitleStyle: {
    fontFamily: textStyles.subheadingBold.font,
    fontSize: textStyles.subheadingBold.size,
    color: palette.black,
  },
} satisfies StackNavigationOptions;

/** Otherwise, in a browser, a screen grows with its content and its lists never scroll. */
export const fixedCard = { cardStyle: { flex: 1 } } satisfies StackNavigationOptions;

const fromRight = { animation: "slide_from_right" } as const;
const fromBottom = { animation: "slide_from_bottom", ...TransitionPresets.ModalSlideFromBottomIOS } as const;

/** The header floats above the screen, whose content begins at the phone's upper edge. */
const ownHeader = {
  headerShown: true,
  headerTransparent: true,
  header: (props) => <NavigationHeader {...props} />,
} satisfies StackNavigationOptions;

const transparentHeader = {
  ...ownHeader,
  header: (props) => <TransparentHeader {...props} />,
} satisfies StackNavigationOptions;

export const screenFromRight = (title: string): StackNavigationOptions => ({
  ...ownHeader,
  ...fromRight,
  headerTitle: title,
  headerLeft: LeftBackButton,
});

export const screenFromBottom = (title: string): StackNavigationOptions => ({
  ...ownHeader,
  ...fromBottom,
  headerTitle: title,
  headerLeft: DownBackButton,
});

export const screenFromRightTransparent = (): StackNavigationOptions => ({
  ...transparentHeader,
  ...fromRight,
  headerTitle: "",
  headerLeft: LeftBackButtonCircle,
});

export const screenFromBottomTransparent = (): StackNavigationOptions => ({
  ...transparentHeader,
  ...fromBottom,
  headerTitle: "",
  headerLeft: DownBackButtonCircle,
});

/** The screen below stays visible. */
export const screenActionSheet = (): StackNavigationOptions => ({
  ...transparentHeader,
  ...fromBottom,
  presentation: "transparentModal",
});

export const screenModal = (title: string): StackNavigationOptions => ({
  ...screenActionSheet(),
  headerTitle: title,
  headerRight: CrossButton,
});

export const screenCoreTab = (title: string): BottomTabNavigationOptions => ({
  headerShown: true,
  headerTransparent: true,
  header: (props) => <NavigationHeader {...props} />,
  headerTitle: title,
});

/** Without a transition, because the pop-up's card animates itself. */
export const screenPopUp = (): StackNavigationOptions => ({
  headerShown: false,
  animation: "none",
  presentation: "transparentModal",
});

export const screenRoom = (): StackNavigationOptions => ({
  ...fromBottom,
  headerShown: false,
  gestureEnabled: false,
  // An iPhone asks only the screen in front, and its bar would lie over the game.
  autoHideHomeIndicator: true,
});
