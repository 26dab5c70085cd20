/*
 * Describes the routes of the root stack as plain data: a name, the header and transition options,
 * and a getter for the component. `getRootRoutes` builds the single screens anew at each call,
 * with titles translated during that call and matching screens that depend on its flag, while
 * `getNestedStacks` gives the routes whose component is a stack. A navigator spreads each entry
 * onto a `Screen`, as `openRoute` does in tests together with `popUpRoutes`. `roomRoutes` also
 * looks components up here by name, so removing an entry can break a room's route.
 */
import type { StackNavigationOptions } from "@react-navigation/stack";
import type { ComponentType } from "react";
import { loginScreenOptions } from "@/flows/login/loginScreenOptions";
import { staticTr, t } from "@/translation/tr";
import { palette } from "@/components/tokens/palette";
import { CrossBackButton } from "@/componentsCore/header/headerButtons";
import {
  screenActionSheet,
  screenFromBottom,
  screenFromBottomTransparent,
  screenFromRight,
  screenFromRightTransparent,
  screenModal,
} from "@/componentsCore/header/screenOptions";
import { FlagsScreen } from "@/devTools/FlagsScreen";
import { AddFriendScreen } from "@/flows/core/friends/screens/addFriend/AddFriendScreen";
import { BasicFeedbackScreen } from "@/flows/core/friends/screens/feedback/BasicFeedbackScreen";
import { PublicProfileScreen } from "@/flows/core/friends/screens/profile/PublicProfileScreen";
import { ReportUserActionSheetScreen } from "@/flows/core/friends/screens/reportUser/ReportUserActionSheetScreen";
import { ReportUserStack } from "@/flows/core/friends/screens/reportUser/ReportUserStack";
import { GameShareScreen } from "@/flows/core/friends/screens/sharing/GameShareScreen";
import { QRCodeScreen } from "@/flows/core/friends/screens/sharing/QRCodeScreen";
import { ShareFriendLinkScreen } from "@/flows/core/friends/screens/sharing/ShareFriendLinkScreen";
import { CommentsScreen } from "@/flows/core/games/screens/comments/CommentsScreen";
import { GameCommentActionsScreen } from "@/flows/core/games/screens/comments/GameCommentActionsScreen";
import { GameDetailsScreen } from "@/flows/core/games/screens/gamePage/GameDetailsScreen";
import { GamesListScreen } from "@/flows/core/games/screens/gamesList/GamesListScreen";
import { MatchingChooseGamesScreen } from "@/flows/core/matching/screens/chooseGames/MatchingChooseGamesScreen";
import { MatchingOptions } from "@/flows/core/matching/screens/options/MatchingOptions";
import { InQueueScreen } from "@/flows/core/matching/screens/queue/InQueueScreen";
import { GemCenterScreen } from "@/flows/core/gems/screens/GemCenterScreen";
import { AvatarScreen } from "@/flows/core/profile/screens/avatar/AvatarScreen";
import { CreateRatingScreen } from "@/flows/core/profile/screens/CreateRatingScreen";
import { ChangeCountryScreen } from "@/flows/core/profile/screens/editors/ChangeCountryScreen";
import { ChangeDisplayNameScreen } from "@/flows/core/profile/screens/editors/ChangeDisplayNameScreen";
import { EditAboutMe } from "@/flows/core/profile/screens/editors/EditAboutMe";
import { ChooseInterestsScreen } from "@/flows/core/profile/screens/interests/ChooseInterestsScreen";
import { RequestInterestChooseCategoryActionSheet } from "@/flows/core/profile/screens/interests/RequestInterestChooseCategoryActionSheet";
import { ChangeLanguagesScreen } from "@/flows/core/profile/screens/languages/ChangeLanguagesScreen";
import { ChooseLanguageScreen } from "@/flows/core/profile/screens/languages/ChooseLanguageScreen";
import { AccountAndPrivacyScreen } from "@/flows/core/profile/screens/settings/AccountAndPrivacyScreen";
import { ChooseNotificationSettingsScreen } from "@/flows/core/profile/screens/settings/ChooseNotificationSettingsScreen";
import { DeleteAccountScreen } from "@/flows/core/profile/screens/settings/DeleteAccountScreen";
import { SettingsScreen } from "@/flows/core/profile/screens/settings/SettingsScreen";
import { EmojiPickerScreen } from "@/flows/core/messaging/screens/emojiPicker/EmojiPickerScreen";
import { AddGroupmateModalScreen } from "@/flows/core/messaging/screens/groups/AddGroupmateModalScreen";
import { CreateGroupScreen } from "@/flows/core/messaging/screens/groups/CreateGroupScreen";
import { FriendRequestModalScreen } from "@/flows/core/messaging/screens/FriendRequestModalScreen";
import { MsgStack } from "@/flows/core/messaging/screens/MsgStack";
import { NewChatScreen } from "@/flows/core/messaging/screens/NewChatScreen";
import { RoomDetailsScreen } from "@/flows/core/room/screens/rooms/details/RoomDetailsScreen";
import { GroupRoomsScreen } from "@/flows/core/room/screens/rooms/GroupRoomsScreen";
import { UpdatesGroupSelectScreen } from "@/updates/UpdatesGroupSelectScreen";
import type { PopUpName, RootStackParams } from "@/routes/routes";

/**
 * Pop-ups get their routes from `popUpRoutes`, and `CORE` is registered by the navigator itself,
 * so listing either here is a type error. The lists are plain arrays, though: the compiler refuses
 * an unknown name but does not notice a route that is missing or listed twice.
 */
type RootRouteName = Exclude<keyof RootStackParams, PopUpName | "CORE">;

/**
 * The fields bear the names of the props of a React Navigation `Screen`, which is what lets a
 * navigator write `<RootStack.Screen key={route.name} {...route} />`. A field added here would be
 * passed on as a prop too.
 */
type RootRoute = {
  name: RootRouteName;
  options: StackNavigationOptions;
  /** Each screen is loaded when it is first opened. */
  getComponent: () => ComponentType;
};

/** For screens that draw their own header, and that only their own buttons close. */
const withoutHeader = { headerShown: false, gestureEnabled: false };

/** For screens that do not leave `headerHeight` free at their top. */
const belowHeader = { headerTransparent: false };

/** The screens, sheets and modals above the tabs. */
export const getRootRoutes = (hasGemsForMatching: boolean): RootRoute[] => {
  // Picks one preset for `MATCHING_CHOOSE_GAMES` and `IN_QUEUE`, so that the two steps keep the
  // same transition: `true` gives both `screenFromRight`, `false` gives both `screenFromBottom`.
  // `openFindTeammate` branches on a similar flag, opening `MATCHING_OPTIONS` first when it is set
  // and `MATCHING_CHOOSE_GAMES` directly when it is not.
  const screenMatching = hasGemsForMatching ? screenFromRight : screenFromBottom;
  // In the entries below, the later key wins, so overrides have to stand after the spread preset.
  // Put before it, `withoutHeader` or `belowHeader` would lose to any value that the preset sets
  // for the same key.
  return [
    {
      name: "BASIC_FEEDBACK",
      options: { ...screenFromRight(""), headerLeft: undefined, gestureEnabled: false },
      // The explicit `undefined` above overwrites the preset's `headerLeft`, whereas leaving the
      // key out would keep it. With the gesture off as well, a swipe does not close this screen.
      getComponent: () => BasicFeedbackScreen,
    },
    {
      name: "ROOM_HISTORY_DETAILS",
      options: screenFromRight(staticTr(t("Room Details"))),
      // The route and its component have different names: navigation goes by
      // `ROOM_HISTORY_DETAILS`.
      getComponent: () => RoomDetailsScreen,
    },
    {
      name: "CREATE_GROUP",
      options: screenFromRight(staticTr(t("New group"))),
      getComponent: () => CreateGroupScreen,
    },
    {
      name: "NEW_CHAT",
      options: screenFromBottom(staticTr(t("New Chat"))),
      getComponent: () => NewChatScreen,
    },
    {
      name: "COMMENTS",
      options: screenFromBottom(staticTr(t("Comments"))),
      getComponent: () => CommentsScreen,
    },
    { name: "COMMENT_ACTIONS", options: screenActionSheet(), getComponent: () => GameCommentActionsScreen },
    {
      name: "REPORT_USER_ACTION_SHEET",
      options: screenActionSheet(),
      getComponent: () => ReportUserActionSheetScreen,
    },
    {
      name: "GAME_SHARE",
      options: screenFromBottom(staticTr(t("Share"))),
      // A room shows this component as `ROOM_GAME_SHARE`, found through the name `GAME_SHARE`. The
      // entry has to stay as long as the room uses it, because that lookup asserts its result and
      // the compiler would not report the loss.
      getComponent: () => GameShareScreen,
    },
    { name: "GAME_DETAILS", options: screenFromRightTransparent(), getComponent: () => GameDetailsScreen },
    {
      name: "EMOJI_PICKER",
      options: { ...screenFromRight(""), ...withoutHeader },
      // No header and no swipe, so the screen itself must offer a way back. The same holds for
      // `AVATAR` and `IN_QUEUE`.
      getComponent: () => EmojiPickerScreen,
    },
    {
      name: "CREATE_RATING",
      options: {
        ...screenFromRight(staticTr(t("Feedback"))),
        ...belowHeader,
        // React Navigation calls `headerLeft` to draw the button, hence a function and not an
        // element. The props it passes are ignored, so the cross stays white whatever tint the
        // header has.
        headerLeft: () => <CrossBackButton tintColor={palette.white} />,
      },
      getComponent: () => CreateRatingScreen,
    },
    {
      name: "FRIEND_REQUEST",
      options: screenModal(staticTr(t("Request Sent ✅"))),
      getComponent: () => FriendRequestModalScreen,
    },
    {
      name: "ADD_GROUPMATE",
      options: screenModal(staticTr(t("Add Members"))),
      getComponent: () => AddGroupmateModalScreen,
    },
    {
      name: "ADD_FRIEND",
      options: screenFromBottom(staticTr(t("Add Friend"))),
      getComponent: () => AddFriendScreen,
    },
    {
      name: "SHARE_FRIEND_LINK",
      options: screenFromRight(staticTr(t("Share Friend Link"))),
      getComponent: () => ShareFriendLinkScreen,
    },
    { name: "DELETE_ACCOUNT", options: loginScreenOptions(), getComponent: () => DeleteAccountScreen },
    { name: "QR_CODE", options: screenFromRight(""), getComponent: () => QRCodeScreen },
    { name: "GROUP_ROOMS", options: screenFromBottom(""), getComponent: () => GroupRoomsScreen },
    {
      name: "SETTINGS",
      options: screenFromRight(staticTr(t("Settings"))),
      getComponent: () => SettingsScreen,
    },
    {
      name: "UPDATES_GROUP_SELECT",
      options: { ...screenFromRight(staticTr(t("Switch Versions"))), ...belowHeader },
      // `belowHeader` makes the header take up its own space, so this screen starts under it and
      // need not leave `headerHeight` free.
      getComponent: () => UpdatesGroupSelectScreen,
    },
    {
      name: "AVATAR",
      options: { ...screenFromRight(""), ...withoutHeader },
      getComponent: () => AvatarScreen,
    },
    {
      name: "CHANGE_DISPLAY_NAME",
      options: screenFromRight(staticTr(t("Change name"))),
      getComponent: () => ChangeDisplayNameScreen,
    },
    {
      name: "ACCOUNT_AND_PRIVACY",
      options: screenFromRight(staticTr(t("Account & Privacy"))),
      getComponent: () => AccountAndPrivacyScreen,
    },
    {
      name: "CHOOSE_NOTIFICATION_SETTINGS",
      options: screenFromRight(staticTr(t("Notifications"))),
      getComponent: () => ChooseNotificationSettingsScreen,
    },
    {
      name: "CHANGE_LANGUAGES",
      options: screenFromRight(staticTr(t("Languages"))),
      getComponent: () => ChangeLanguagesScreen,
    },
    {
      name: "CHOOSE_LANGUAGE",
      options: screenFromRight(staticTr(t("Choose Language"))),
      getComponent: () => ChooseLanguageScreen,
    },
    {
      name: "CHOOSE_INTERESTS",
      options: screenFromRight(staticTr(t("Interests"))),
      getComponent: () => ChooseInterestsScreen,
    },
    {
      name: "REQUEST_INTEREST_CHOOSE_CATEGORY",
      options: screenActionSheet(),
      getComponent: () => RequestInterestChooseCategoryActionSheet,
    },
    {
      name: "EDIT_ABOUT_ME",
      options: { ...screenFromRight(""), headerShown: false },
      // Hides the header but, unlike `withoutHeader`, leaves `gestureEnabled` as the preset has
      // it.
      getComponent: () => EditAboutMe,
    },
    {
      name: "CHANGE_COUNTRY",
      options: screenFromRight(staticTr(t("Choose Country"))),
      getComponent: () => ChangeCountryScreen,
    },
    { name: "PUBLIC_PROFILE", options: screenFromRight(""), getComponent: () => PublicProfileScreen },
    { name: "GAMES_LIST", options: screenFromRight(""), getComponent: () => GamesListScreen },
    {
      name: "MATCHING_CHOOSE_GAMES",
      options: screenMatching(""),
      // The empty title is passed to whichever preset was picked above, so both presets must
      // accept a title as their first argument.
      getComponent: () => MatchingChooseGamesScreen,
    },
    {
      name: "MATCHING_OPTIONS",
      options: screenFromBottomTransparent(),
      // Does not follow `screenMatching`: its transition is the same for both values of the flag.
      getComponent: () => MatchingOptions,
    },
    {
      name: "IN_QUEUE",
      options: { ...screenMatching(""), ...withoutHeader },
      // For `true` this comes to `screenFromRight("")` with `headerShown` and `gestureEnabled` set
      // to false, so a stray swipe cannot take the user off the queue screen.
      getComponent: () => InQueueScreen,
    },
    {
      name: "FLAGS",
      options: { ...screenFromRight(staticTr(t("Flags"))), ...belowHeader },
      getComponent: () => FlagsScreen,
    },
    { name: "GEM_CENTER", options: screenFromBottomTransparent(), getComponent: () => GemCenterScreen },
  ];
};

/** Routes that contain a stack of their own. */
export const getNestedStacks = (): RootRoute[] => [
  {
    name: "REPORT_USER",
    options: { ...screenFromRight(""), headerShown: false },
    // The inner stack can draw headers of its own; with the outer header shown, the two would
    // stand one above the other. The swipe setting stays that of the preset.
    getComponent: () => ReportUserStack,
  },
  { name: "MSG", options: { ...screenFromRight(""), headerShown: false }, getComponent: () => MsgStack },
];
