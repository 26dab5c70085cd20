import type { StackNavigationOptions } from "@react-navigation/stack";
import type { ComponentType } from "react";
import { loginScreenOptions } from "@/flows/login/loginScreenOptions";
import { staticTr, t } from "@/translation/tr";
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
import { ReportUserActionSheetScreen } from "@/flows/core/friends/screens/reportUser/ReportUserActionSheetScreen";
import { ReportUserStack } from "@/flows/core/friends/screens/reportUser/ReportUserStack";
import { UpdatesGroupSelectScreen } from "@/updates/UpdatesGroupSelectScreen";
import type { PlaceholderName } from "@/componentsCore/placeholder/placeholders";
import { PlaceholderScreen, PlaceholderSheet } from "@/componentsCore/placeholder/PlaceholderScreen";
import type { PopUpName, RootStackParams } from "@/routes/routes";

type RootRouteName = Exclude<keyof RootStackParams, PopUpName | "CORE">;

type RootRoute = {
  name: RootRouteName;
  options: StackNavigationOptions;
  /** Each screen is loaded when it is first opened. */
  getComponent: () => ComponentType;
};

/** Their screens are still to come. */
const later = (name: RootRouteName & PlaceholderName, options: StackNavigationOptions): RootRoute => ({
  name,
  options,
  getComponent: () => (options.presentation === "transparentModal" ? PlaceholderSheet : PlaceholderScreen),
});

/** The screen draws its own header, and leaves by its own buttons only. */
const withoutHeader = { headerShown: false, gestureEnabled: false };

/** The screen leaves no room for a header that floats above it. */
const belowHeader = { headerTransparent: false };

/** The screens, sheets and modals above the tabs. */
export const getRootRoutes = (hasGemsForMatching: boolean): RootRoute[] => {
  const screenMatching = hasGemsForMatching ? screenFromRight : screenFromBottom;
  return [
    later("BASIC_FEEDBACK", { ...screenFromRight(""), headerLeft: undefined, gestureEnabled: false }),
    later("ROOM_HISTORY_DETAILS", screenFromRight(staticTr(t("Room Details")))),
    later("CREATE_GROUP", screenFromRight(staticTr(t("New group")))),
    later("NEW_CHAT", screenFromBottom(staticTr(t("New Chat")))),
    later("COMMENTS", screenFromBottom(staticTr(t("Comments")))),
    later("COMMENT_ACTIONS", screenActionSheet()),
    {
      name: "REPORT_USER_ACTION_SHEET",
      options: screenActionSheet(),
      getComponent: () => ReportUserActionSheetScreen,
    },
    later("GAME_SHARE", screenFromBottom(staticTr(t("Share")))),
    later("GAME_DETAILS", screenFromRightTransparent()),
    later("EMOJI_PICKER", { ...screenFromRight(""), ...withoutHeader }),
    later("CREATE_RATING", {
      animation: "slide_from_right",
      title: staticTr(t("Feedback")),
      headerLeft: CrossBackButton,
    }),
    later("FRIEND_REQUEST", screenModal(staticTr(t("Request Sent ✅")))),
    later("ADD_GROUPMATE", screenModal(staticTr(t("Add Members")))),
    later("ADD_FRIEND", screenFromBottom(staticTr(t("Add Friend")))),
    later("SHARE_FRIEND_LINK", screenFromRight(staticTr(t("Share Friend Link")))),
    later("DELETE_ACCOUNT", loginScreenOptions()),
    later("QR_CODE", screenFromRight("")),
    later("GROUP_ROOMS", screenFromBottom("")),
    later("SETTINGS", screenFromRight(staticTr(t("Settings")))),
    {
      name: "UPDATES_GROUP_SELECT",
      options: { ...screenFromRight(staticTr(t("Switch Versions"))), ...belowHeader },
      getComponent: () => UpdatesGroupSelectScreen,
    },
    later("AVATAR", { ...screenFromRight(""), ...withoutHeader }),
    later("CHANGE_DISPLAY_NAME", screenFromRight(staticTr(t("Change name")))),
    later("ACCOUNT_AND_PRIVACY", screenFromRight(staticTr(t("Account & Privacy")))),
    later("CHOOSE_NOTIFICATION_SETTINGS", screenFromRight(staticTr(t("Notifications")))),
    later("CHANGE_LANGUAGES", screenFromRight(staticTr(t("Languages")))),
    later("CHOOSE_LANGUAGE", screenFromRight(staticTr(t("Choose Language")))),
    later("CHOOSE_INTERESTS", screenFromRight(staticTr(t("Interests")))),
    later("REQUEST_INTEREST_CHOOSE_CATEGORY", screenActionSheet()),
    later("EDIT_ABOUT_ME", { ...screenFromRight(""), headerShown: false }),
    later("CHANGE_COUNTRY", screenFromRight(staticTr(t("Choose Country")))),
    later("PUBLIC_PROFILE", screenFromRight("")),
    later("GAMES_LIST", screenFromRight("")),
    later("MATCHING_CHOOSE_GAMES", screenMatching("")),
    later("MATCHING_OPTIONS", screenFromBottomTransparent()),
    later("IN_QUEUE", { ...screenMatching(""), ...withoutHeader }),
    {
      name: "FLAGS",
      options: { ...screenFromRight(staticTr(t("Flags"))), ...belowHeader },
      getComponent: () => FlagsScreen,
    },
    later("GEM_CENTER", screenFromBottomTransparent()),
  ];
};

/** These bring stacks of their own. */
export const getNestedStacks = (): RootRoute[] => [
  {
    name: "REPORT_USER",
    options: { ...screenFromRight(""), headerShown: false },
    getComponent: () => ReportUserStack,
  },
  later("MSG", { ...screenFromRight(""), headerShown: false }),
];
