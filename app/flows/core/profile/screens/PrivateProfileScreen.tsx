/*
 * Shows the user's own profile as one scrolling page and keeps it up to date. The screen loads the
 * profile and hides the page behind a loading view until there is one; the page then gets it as a
 * prop and hands it to its blocks. One scroll offset drives both the header's overscroll effect
 * and the cover behind the status bar.
 */
import { useFocusEffect, useScrollToTop } from "@react-navigation/native";
import { useCallback, useRef } from "react";
import { StyleSheet, View, type ScrollView } from "react-native";
import Animated from "react-native-reanimated";
import { StatusBarCover } from "@/components/frames/StatusBarCover";
import { useAnimatedScrollOffset } from "@/components/lists/useAnimatedScrollOffset";
import { palette } from "@/components/tokens/palette";
import { rel } from "@/components/tokens/sizes";
import { fullScreenTopPadding } from "@/components/tokens/theme";
import { CoreScreensPersistentBanner } from "@/componentsCore/alerts/CoreScreensPersistentBanner";
import { PlioLoadingView } from "@/componentsCore/gate/PlioLoadingView";
import { useTypedSelector } from "@/store/useTypedSelector";
import { ProfileInterestList } from "../interests/ProfileInterestList";
import { ProfileDivider } from "../ProfileDivider";
import { useFullScreenHeaderOverscrollStyle } from "../useFullScreenHeaderOverscrollStyle";
import { usePrivateProfileQuery, type PrivateProfile } from "../usePrivateProfileQuery";
import { AboutBlock } from "./ownProfile/AboutBlock";
import { NameBlock } from "./ownProfile/NameBlock";
import { OwnGames } from "./ownProfile/OwnGames";
import {
  PRIVATE_HEADER_HEIGHT,
  PrivateProfileHeader,
  profileHeaderNavButtonTopOffset,
} from "./ownProfile/PrivateProfileHeader";
import { useIsLoggingOut } from "./useIsLoggingOut";

/** The scroll offset at which the middle of the header's buttons reaches the status bar. */
const BAR_OPAQUE_AT = profileHeaderNavButtonTopOffset - fullScreenTopPadding + rel(32) / 2;

/**
 * Kept apart from the screen so that it is mounted with a loaded profile and its blocks need not
 * handle a missing one.
 */
const OwnProfile = ({ profile }: { profile: PrivateProfile }) => {
  const list = useRef<ScrollView>(null);
  // Pressing the tab while it is already open scrolls the page back to the top.
  useScrollToTop(list);
  // The handler must stay attached to the scroll view below, as the header and the status bar
  // cover both follow this offset.
  const { scrollOffset, scrollHandler } = useAnimatedScrollOffset();
  const { fullScreenHeaderOverscrollStyle } = useFullScreenHeaderOverscrollStyle(
    scrollOffset,
    PRIVATE_HEADER_HEIGHT,
  );
  // The cover stands beside the scroll view, not inside it, so it does not scroll away with the
  // content.
  return (
    <>
      <Animated.ScrollView
        ref={list as never}
        onScroll={scrollHandler}
        scrollEventThrottle={16}
        showsVerticalScrollIndicator={false}
        style={styles.list}
        contentContainerStyle={styles.content}
      >
        <Animated.View style={[styles.header, fullScreenHeaderOverscrollStyle]}>
          <PrivateProfileHeader profile={profile} />
        </Animated.View>
        <CoreScreensPersistentBanner />
        <NameBlock profile={profile} />
        <ProfileDivider />
        <AboutBlock profile={profile} />
        <ProfileDivider />
        <ProfileInterestList interestIds={profile.interestIds} isOwnProfile />
        <OwnGames profile={profile} />
      </Animated.ScrollView>
      <StatusBarCover scrollOffset={scrollOffset} opaqueAt={BAR_OPAQUE_AT} />
    </>
  );
};

export const PrivateProfileScreen = () => {
  const userId = useTypedSelector(({ appUser }) => appUser.id);
  // Counts as loading below, so the loading state also covers a logout while a profile is still
  // there.
  const isLoggingOut = useIsLoggingOut();
  // A cached profile is shown at once while the network request runs, so the loading state is
  // mainly seen when nothing is cached.
  const { privateProfile } = usePrivateProfileQuery({ userId, fetchPolicy: "cache-and-network" });
  // Tabs stay mounted when the user switches away, so mounting alone would not refresh the profile
  // on return. The useCallback is required: with a new function on each render, the focus effect
  // would run, and fetch, after every render.
  useFocusEffect(useCallback(() => usePrivateProfileQuery.refetch({ userId }), [userId]));
  return (
    <PlioLoadingView dark currentTab="SETTINGS_TAB" loading={!privateProfile || isLoggingOut}>
      {privateProfile && (
        <View style={styles.list}>
          <OwnProfile profile={privateProfile} />
        </View>
      )}
    </PlioLoadingView>
  );
};

/**
 * The header's margin of -16 cancels the content's side padding of 16, so that it spans the full
 * width while the other blocks stay inset.
 */
const styles = StyleSheet.create({
  list: { flex: 1, backgroundColor: palette.christalle },
  content: { gap: rel(24), paddingHorizontal: rel(16), paddingBottom: rel(24) },
  header: { marginHorizontal: rel(-16) },
});
