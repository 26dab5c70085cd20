/*
 * Shows one user's public profile: header, action buttons, the text about them, badges, interests
 * and games. `PublicProfileScreen` asks for the profile with the viewer's id and the id from the
 * route, and draws a loading view as long as there is none. It then passes the profile down
 * through `Content` to `Actions` and `Tastes`. These two add what they need from the route, the
 * store and the room state themselves, and being in a room changes what both of them offer.
 */
import { useNavigation } from "@react-navigation/native";
import { useAtomValue } from "jotai";
import { useEffect } from "react";
import { Image, StyleSheet, View } from "react-native";
import Animated from "react-native-reanimated";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { nativeAssets } from "@/components/images/nativeAssets";
import { useAnimatedScrollOffset } from "@/components/lists/useAnimatedScrollOffset";
import { orientationAnyLandscapeAtom, orientationAtom } from "@/components/orientation/orientationAtoms";
import { ROOM_HEADER_LANDSCAPE_WIDTH } from "@/components/orientation/roomHeaderSizes";
import { PlioText } from "@/components/PlioText";
import { headerHeight, headerHeightLandscape } from "@/components/tokens/headerSizes";
import { palette } from "@/components/tokens/palette";
import { rel } from "@/components/tokens/sizes";
import { CoreButtonBadge } from "@/componentsCore/buttons/CoreButtonBadge";
import { PlioLoadingView } from "@/componentsCore/gate/PlioLoadingView";
import { CountryAndLanguageBadges } from "@/flows/core/profile/CountryAndLanguageBadges";
import { ProfileDivider } from "@/flows/core/profile/ProfileDivider";
import { ProfileGamesList } from "@/flows/core/profile/ProfileGamesList";
import { PROFILE_HEADER_HEIGHT, ProfileHeader } from "@/flows/core/profile/ProfileHeader";
import { ProfileInterestList } from "@/flows/core/profile/interests/ProfileInterestList";
import { useFullScreenHeaderOverscrollStyle } from "@/flows/core/profile/useFullScreenHeaderOverscrollStyle";
import { useRoomChangeGameFlow } from "@/flows/core/room/changeGame";
import { useFriendQuery } from "@/graphql/queries/useFriendQuery";
import { logAnything } from "@/logging/logAnything";
import { platform } from "@/platform/platform";
import { useIsInRoom } from "@/roomEngine/isInRoomAtom";
import { navigate } from "@/routes/navigationService";
import type { RootStackParams } from "@/routes/routes";
import { useParams } from "@/routes/useParams";
import { useTypedSelector } from "@/store/useTypedSelector";
import { skipTr, staticTr, t } from "@/translation/tr";
import { FriendActionButton } from "../../FriendActionButton";
import { usePublicProfileQuery } from "../../usePublicProfileQuery";

/**
 * The query's profile without null or undefined. The screen returns early when there is none, so
 * the parts that take this type need no check of their own.
 */
type PublicProfile = NonNullable<ReturnType<typeof usePublicProfileQuery>["publicProfile"]>;
type Params = RootStackParams["PUBLIC_PROFILE"];

/**
 * Takes the route's params whole, so `groupId` may still be undefined here, while `Actions` turns
 * it into null for the friend button.
 */
const MoreButton = ({ aboutUserId, groupId, popToTopAfterReportOrRemove }: Params) => {
  const { friend } = useFriendQuery({ id: aboutUserId, fetchPolicy: "cache-first" });
  // Used only when the query gives no friend. With `groupId` 4 the feedback type is then "GROUP",
  // without a group it is "PUBLIC", and a friend is "FRIEND" even when a group is given.
  const stranger = groupId ? "GROUP" : "PUBLIC";
  const open = () =>
    navigate("CURRENT_FRIEND_ACTIONS_POP_UP", {
      friendId: aboutUserId,
      groupId,
      popToTopAfterRemove: popToTopAfterReportOrRemove,
      actionSet: "more",
      feedbackType: friend ? "FRIEND" : stranger,
    });
  return (
    <CoreButtonBadge
      variant="cta"
      size="medium"
      icon="more"
      accessibilityLabel={staticTr(t("Block and Report"))}
      onPress={open}
    />
  );
};

const Actions = ({ profile }: { profile: PublicProfile }) => {
  const params = useParams("PUBLIC_PROFILE");
  const { aboutUserId, groupId = null, allowFriendRequest, requestSource } = params;
  const isInRoom = useIsInRoom();
  const isOwn = useTypedSelector(({ appUser }) => appUser.id === aboutUserId);
  // An existing friend keeps the button even where new requests are not allowed, because it then
  // leads to the actions for friends instead of sending a request.
  const hasFriendButton = profile.friendshipStatus === "FRIEND" || allowFriendRequest;
  // In a room the more button is left out, so without a friend button the row would be empty.
  // Returning null also drops the divider below it. Outside a room there is at least the more
  // button, unless the profile is the user's own.
  if (isOwn || (isInRoom && !hasFriendButton)) return null;
  return (
    <>
      <View style={styles.actions}>
        {hasFriendButton && (
          <FriendActionButton
            friendshipStatus={profile.friendshipStatus}
            aboutUserId={aboutUserId}
            groupId={groupId}
            requestSource={requestSource}
            displayName={profile.displayName}
            avatar={profile.avatar}
            avoidActionSheets={isInRoom}
          />
        )}
        {!isInRoom && <MoreButton {...params} />}
      </View>
      <ProfileDivider />
    </>
  );
};

const Heading = ({ children }: { children: string }) => (
  <PlioText type="helperBold" colorType="light">
    {children}
  </PlioText>
);

/**
 * Draws the interests and up to three lists of games, or one picture in place of them all. In a
 * room the interests are read-only and the games get `onChangeGame`; elsewhere that prop stays
 * undefined.
 */
const Tastes = ({ profile }: { profile: PublicProfile }) => {
  const { displayName, interestIds, gamesDeveloped, gamesMostPlayed, gamesRecent } = profile;
  const isInRoom = useIsInRoom();
  const { onChangeGame } = useRoomChangeGameFlow();
  // The order here is the order on the screen. `as const` keeps `listType` and `source` as exact
  // strings rather than `string`. Apart from `heading`, each entry is spread into
  // `ProfileGamesList` as props, so its field names must match that component's.
  const lists = [
    {
      heading: staticTr(t("Made by {displayName}", { displayName })),
      listType: "developed",
      games: gamesDeveloped,
      source: "CREATE_ROOM_PUBLIC_PROFILE_GAMES_DEVELOPED_SOLO",
    },
    {
      heading: staticTr(t("Most Played")),
      listType: "mostPlayed",
      games: gamesMostPlayed,
      source: "CREATE_ROOM_PUBLIC_PROFILE_GAMES_MOST_PLAYED_SOLO",
    },
    {
      heading: staticTr(t("Recent")),
      listType: "recent",
      games: gamesRecent,
      source: "CREATE_ROOM_PUBLIC_PROFILE_GAMES_RECENT_SOLO",
    },
  ] as const;
  // Drops lists without games, so that no heading stands above nothing.
  const filledLists = lists.filter(({ games }) => games.length > 0);

  // `interestIds` can be missing as well as empty, and both count as no interests. One game in one
  // list is enough to avoid the picture.
  if (!interestIds?.length && filledLists.length === 0)
    return <Image source={nativeAssets.artEmptyProfile} resizeMode="contain" style={styles.empty} />;
  return (
    <>
      <ProfileDivider />
      {interestIds && interestIds.length > 0 && (
        <ProfileInterestList interestIds={interestIds} readOnly={isInRoom} />
      )}
      {filledLists.map(({ heading, ...list }) => (
        <View key={list.listType} style={styles.section}>
          <Heading>{heading}</Heading>
          <ProfileGamesList
            {...list}
            profileType="public"
            onChangeGame={isInRoom ? onChangeGame : undefined}
          />
        </View>
      ))}
    </>
  );
};

/**
 * The "About Me" heading stays even if the user wrote nothing; only the text under it is then
 * empty.
 */
const Content = ({ profile }: { profile: PublicProfile }) => (
  <View style={styles.content}>
    <Actions profile={profile} />
    <View style={styles.section}>
      <Heading>{staticTr(t("About Me"))}</Heading>
      <PlioText type="helper" colorType="light">
        {profile.aboutMe && skipTr(profile.aboutMe)}
      </PlioText>
    </View>
    <CountryAndLanguageBadges
      align="left"
      countryId={profile.countryId}
      primaryLanguageId={profile.primaryLanguageId}
      secondaryLanguageId={profile.secondaryLanguageId}
      readonly
    />
    <Tastes profile={profile} />
  </View>
);

export const PublicProfileScreen = () => {
  const { aboutUserId, groupId } = useParams("PUBLIC_PROFILE");
  const navigation = useNavigation();
  // The id of the person who looks, not of the one shown. The query needs both, as the profile
  // also carries the friendship between them.
  const userId = useTypedSelector(({ appUser }) => appUser.id);
  const isLandscape = useAtomValue(orientationAnyLandscapeAtom);
  const isTurnedRight = useAtomValue(orientationAtom) === "LANDSCAPE-RIGHT";
  const { bottom } = useSafeAreaInsets();
  // With "cache-and-network" a cached profile shows at once and is then refreshed by the server's
  // answer.
  const { publicProfile, isKnown } = usePublicProfileQuery({
    userId,
    aboutUserId,
    fetchPolicy: "cache-and-network",
  });
  // The scroll view reports to `scrollHandler`, and the header's style is worked out from
  // `scrollOffset`. Only the upright layout applies that style, since the header does not scroll
  // in landscape.
  const { scrollOffset, scrollHandler } = useAnimatedScrollOffset();
  const { fullScreenHeaderOverscrollStyle } = useFullScreenHeaderOverscrollStyle(
    scrollOffset,
    PROFILE_HEADER_HEIGHT,
  );

  // Empty until the profile arrives. The effect runs again when the name changes, so the title
  // follows a refreshed answer.
  const displayName = publicProfile?.displayName ?? "";
  useEffect(() => navigation.setOptions({ headerTitle: skipTr(displayName) }), [navigation, displayName]);

  // `isKnown` tells an answer without a profile from one that is still awaited; without it, each
  // first load would be logged as missing. The effect keeps the log to changes of these values
  // instead of every render.
  const isMissing = isKnown && !publicProfile;
  useEffect(() => {
    if (isMissing)
      logAnything("UNEXPECTED_EVENT", {
        action: "PublicProfile",
        msg: "PUBLIC_PROFILE_MISSING",
        info: { userId, aboutUserId, groupId },
      });
  }, [isMissing, userId, aboutUserId, groupId]);

  // Has to stay below all the hooks, because React needs them to run in the same order on every
  // render.
  if (!publicProfile) return <PlioLoadingView loading dark />;
  // One element with two possible places: beside the scroll view in landscape, or inside it as its
  // first child when upright.
  const header = <ProfileHeader {...publicProfile} />;
  // Takes effect only when the device is turned to "LANDSCAPE-RIGHT"; otherwise the right padding
  // is 0.
  const besideRoomHeader = platform.OS === "ios" ? ROOM_HEADER_LANDSCAPE_WIDTH : rel(16);
  return (
    <View style={[styles.screen, isLandscape && styles.landscape]}>
      {isLandscape && header}
      <Animated.ScrollView
        onScroll={scrollHandler}
        scrollEventThrottle={16}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={{
          paddingTop: isLandscape ? headerHeightLandscape : headerHeight,
          paddingBottom: Math.max(rel(24), bottom),
          paddingRight: isTurnedRight ? besideRoomHeader : 0,
        }}
      >
        {!isLandscape && <Animated.View style={fullScreenHeaderOverscrollStyle}>{header}</Animated.View>}
        <Content profile={publicProfile} />
      </Animated.ScrollView>
    </View>
  );
};

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: palette.christalle },
  landscape: { flexDirection: "row" },
  content: { gap: rel(16), padding: rel(16) },
  section: { gap: rel(8) },
  actions: { flexDirection: "row", gap: rel(8) },
  empty: { width: "100%", height: rel(200) },
});
