/*
 * Installs the header of the home tab: search on the left, the gems balance on the right, and a
 * blurred backdrop behind them. One hook call yields both the scroll offset, which drives the
 * backdrop's opacity, and the scroll handler, which is returned to the caller. The offset is a
 * shared value, so scrolling changes the opacity without rendering the header again.
 */
import type { BottomTabNavigationProp } from "@react-navigation/bottom-tabs";
import type { ParamListBase } from "@react-navigation/native";
import { useLayoutEffect } from "react";
import { StyleSheet } from "react-native";
import Animated, { interpolate, useAnimatedStyle, type SharedValue } from "react-native-reanimated";
import { useAnimatedScrollOffset } from "@/components/lists/useAnimatedScrollOffset";
import { contentHeight } from "@/components/tokens/headerSizes";
import { CoreButtonIcon } from "@/componentsCore/buttons/CoreButtonIcon";
import { NavigationHeader } from "@/componentsCore/header/NavigationHeader";
import { CoreBlurredBackground } from "@/componentsCore/popUp/CoreBlurredBackground";
import { AcrossFromGems } from "@/flows/core/gems/AcrossFromGems";
import { GemsBalance } from "@/flows/core/gems/GemsBalance";
import { navigate } from "@/routes/navigationService";
import { staticTr, t } from "@/translation/tr";

/**
 * Starts a new user journey. searchAll selects the whole catalogue in place of a curation, and
 * autoFocusSearch lets the user type before the games are loaded.
 */
const openSearch = () =>
  navigate("GAMES_LIST", {
    userJourney: [{ view: "Games", action: { type: "tapSearch" } }],
    searchAll: true,
    autoFocusSearch: true,
  });

const SearchButton = () => (
  <AcrossFromGems>
    <CoreButtonIcon
      variant="cta"
      icon="search"
      accessibilityLabel={staticTr(t("Search"))}
      onPress={openSearch}
    />
  </AcrossFromGems>
);

/** Fades in when the list is scrolled down. */
const Backdrop = ({ scrollOffset }: { scrollOffset: SharedValue<number> }) => {
  // Opacity grows evenly over the first contentHeight of scrolling: 0 at the top, 0.5 halfway, 1
  // from there on. The clamp also holds it at 0 for negative offsets, when the list is pulled down
  // past its top.
  const style = useAnimatedStyle(() => ({
    opacity: interpolate(scrollOffset.get(), [0, contentHeight], [0, 1], "clamp"),
  }));
  return (
    <Animated.View style={[StyleSheet.absoluteFill, style]}>
      <CoreBlurredBackground
        androidColor="nightfall90"
        iosBlurType="dark"
        iosOverlayColor="rgba(13,0,37,0.5)"
      />
    </Animated.View>
  );
};

export const useGamesScreenHeader = (navigation: BottomTabNavigationProp<ParamListBase>) => {
  const { scrollOffset, scrollHandler } = useAnimatedScrollOffset();
  // A layout effect sets the options before the screen is painted, so the default header does not
  // show first.
  useLayoutEffect(
    () =>
      navigation.setOptions({
        headerTitle: staticTr(t("Home")),
        headerLeft: () => <SearchButton />,
        headerRight: () => <GemsBalance />,
        header: (props) => (
          <NavigationHeader
            {...props}
            transparent
            customBackground={<Backdrop scrollOffset={scrollOffset} />}
          />
        ),
      }),
    [navigation, scrollOffset],
  );
  // The caller has to attach this to its list; otherwise the backdrop does not follow the
  // scrolling.
  return { scrollHandler };
};
