/** Every pop-up of the signed-in app. Each is loaded when it is first opened. */
import type { ComponentType } from "react";
import type { PopUpName } from "@/routes/routes";
import { PlaceholderPopUp } from "./PlaceholderPopUp";

/** Its feature is still to come. */
const later = () => PlaceholderPopUp;

export const popUpComponents: Record<PopUpName, () => ComponentType> = {
  JOIN_ROOM_POP_UP: () => require("@/flows/core/roomLifecycle/joinRoom/JoinRoomPopUp").JoinRoomPopUp,
  STORIES_POP_UP: () => require("@/flows/core/friends/popUps/StoriesPopUp").StoriesPopUp,
  LEAVE_GROUP_CONFIRMATION_POP_UP: later,
  GROUPMATE_ACTION_LIST_POP_UP: later,
  PLAY_AGAIN_POP_UP: later,
  CREATE_ROOM_POP_UP: () => require("@/flows/core/roomLifecycle/createRoom/CreateRoomPopUp").CreateRoomPopUp,
  CURRENT_FRIEND_ACTIONS_POP_UP: () =>
    require("@/flows/core/friends/popUps/CurrentFriendActionsPopUp").CurrentFriendActionsPopUp,
  UPDATE_ALLOW_FRIEND_BOOST_POP_UP: () =>
    require("@/flows/core/friends/popUps/UpdateAllowFriendBoostPopUp").UpdateAllowFriendBoostPopUp,
  ADD_INTEREST_FROM_OTHER_PROFILE_POP_UP: () =>
    require("@/flows/core/profile/popUps/AddInterestFromOtherProfilePopUp").AddInterestFromOtherProfilePopUp,
  BLOCKED_GENERIC_POP_UP: () =>
    require("@/flows/core/profile/popUps/BlockedGenericPopUp").BlockedGenericPopUp,
  BLOCKED_COMMUNITY_STANDARD_POP_UP: () =>
    require("@/flows/core/profile/popUps/BlockedCommunityStandardPopUp").BlockedCommunityStandardPopUp,
  BLOCKED_PERSONAL_INFO_POP_UP: () =>
    require("@/flows/core/profile/popUps/BlockedPersonalInfoPopUp").BlockedPersonalInfoPopUp,
  DEPRECATE_PHONE_AUTH_POP_UP: () =>
    require("@/flows/login/popUps/DeprecatePhoneAuthPopUp").DeprecatePhoneAuthPopUp,
  DEPRECATE_PHONE_AUTH_PREVENT_LOGOUT_POP_UP: () =>
    require("@/flows/login/popUps/DeprecatePhoneAuthPreventLogoutPopUp").DeprecatePhoneAuthPreventLogoutPopUp,
  PRIVACY_ID_POP_UP: () => require("@/flows/core/profile/popUps/PrivacyIDPopUp").PrivacyIDPopUp,
  PURCHASE_CONFIRMATION_POP_UP: later,
  INSUFFICIENT_GEMS_POP_UP: later,
  QUICK_MATCH_EXPLANATION_POP_UP: () =>
    require("@/flows/core/matching/popUps/QuickMatchExplanationPopUp").QuickMatchExplanationPopUp,
  REPORT_FRIEND_REQUEST_POP_UP: () =>
    require("@/flows/core/friends/popUps/ReportFriendRequestPopUp").ReportFriendRequestPopUp,
  MIC_PROMPT_POP_UP: () => require("@/flows/core/profile/popUps/MicPromptPopUp").MicPromptPopUp,
  LOGOUT_POP_UP: () => require("@/flows/login/popUps/LogoutPopUp").LogoutPopUp,
  LOGOUT_GUEST_POP_UP: () => require("@/flows/login/popUps/LogoutGuestPopUp").LogoutGuestPopUp,
  ENJOYING_PLIO_POP_UP: () => require("@/flows/core/profile/popUps/EnjoyingPlioPopUp").EnjoyingPlioPopUp,
  AUTO_UPDATE_ERROR_POP_UP: () =>
    require("@/flows/core/profile/popUps/AutoUpdateErrorPopUp").AutoUpdateErrorPopUp,
  AVATAR_SCREEN_CHANGES_POP_UP: later,
  CHANGE_NAME_COST_POP_UP: later,
  SECONDARY_LANGUAGE_WARNING_POP_UP: later,
  FIRST_TIME_MATCHING_POP_UP: () =>
    require("@/flows/core/matching/popUps/FirstTimeMatchingPopUp").FirstTimeMatchingPopUp,
  LOGIN_INCORRECT_EMAIL_POP_UP: () =>
    require("@/flows/login/popUps/LoginIncorrectEmailPopUp").LoginIncorrectEmailPopUp,
  LOGIN_INCORRECT_PHONE_NUMBER_POP_UP: () =>
    require("@/flows/login/popUps/LoginIncorrectPhoneNumberPopUp").LoginIncorrectPhoneNumberPopUp,
  LOGIN_NO_VERIFICATION_CODE_RECEIVED_POP_UP: () =>
    require("@/flows/login/popUps/LoginNoVerificationCodeReceivedPopUp").LoginNoVerificationCodeReceivedPopUp,
  LOGIN_CONFIRM_AGE_POP_UP: () => require("@/flows/login/popUps/LoginConfirmAgePopUp").LoginConfirmAgePopUp,
  MIC_PERMISSION_DENIED_POP_UP: () =>
    require("@/flows/core/profile/popUps/MicPermissionDeniedPopUp").MicPermissionDeniedPopUp,
  ABOUT_POP_UP: () => require("@/flows/core/profile/popUps/AboutPopUp").AboutPopUp,
  TOO_MANY_FRIEND_REQUESTS_POP_UP: () =>
    require("@/flows/core/friends/popUps/TooManyFriendRequestsPopUp").TooManyFriendRequestsPopUp,
  TOP_DEVELOPER_POP_UP: () => require("@/flows/core/games/popUps/TopDeveloperPopUp").TopDeveloperPopUp,
  INVITE_FRIENDS_POP_UP: () => require("@/flows/core/friends/popUps/InviteFriendsPopUp").InviteFriendsPopUp,
  REPORT_USER_CONFIRMATION_POP_UP: () =>
    require("@/flows/core/friends/popUps/ReportUserConfirmationPopUp").ReportUserConfirmationPopUp,
  PURCHASE_POP_UP: later,
};
