/** All pop-ups of the signed-in app. Each one is loaded when it is first opened. */
import type { ComponentType } from "react";
import { CurrentFriendActionsPopUp } from "@/flows/core/friends/popUps/CurrentFriendActionsPopUp";
import { InviteFriendsPopUp } from "@/flows/core/friends/popUps/InviteFriendsPopUp";
import { ReportFriendRequestPopUp } from "@/flows/core/friends/popUps/ReportFriendRequestPopUp";
import { ReportUserConfirmationPopUp } from "@/flows/core/friends/popUps/ReportUserConfirmationPopUp";
import { StoriesPopUp } from "@/flows/core/friends/popUps/StoriesPopUp";
import { TooManyFriendRequestsPopUp } from "@/flows/core/friends/popUps/TooManyFriendRequestsPopUp";
import { UpdateAllowFriendBoostPopUp } from "@/flows/core/friends/popUps/UpdateAllowFriendBoostPopUp";
import { TopDeveloperPopUp } from "@/flows/core/games/popUps/TopDeveloperPopUp";
import { ChangeNameCostPopUp } from "@/flows/core/gems/popUps/ChangeNameCostPopUp";
import { InsufficientGemsPopUp } from "@/flows/core/gems/popUps/InsufficientGemsPopUp";
import { PurchasePopUp } from "@/flows/core/gems/popUps/PurchasePopUp";
import { FirstTimeMatchingPopUp } from "@/flows/core/matching/popUps/FirstTimeMatchingPopUp";
import { QuickMatchExplanationPopUp } from "@/flows/core/matching/popUps/QuickMatchExplanationPopUp";
import { GroupmateActionListPopUp } from "@/flows/core/messaging/popUps/GroupmateActionListPopUp";
import { LeaveGroupConfirmationPopUp } from "@/flows/core/messaging/popUps/LeaveGroupConfirmationPopUp";
import { AboutPopUp } from "@/flows/core/profile/popUps/AboutPopUp";
import { AddInterestFromOtherProfilePopUp } from "@/flows/core/profile/popUps/AddInterestFromOtherProfilePopUp";
import { AutoUpdateErrorPopUp } from "@/flows/core/profile/popUps/AutoUpdateErrorPopUp";
import { AvatarScreenChangesPopUp } from "@/flows/core/profile/popUps/AvatarScreenChangesPopUp";
import { BlockedCommunityStandardPopUp } from "@/flows/core/profile/popUps/BlockedCommunityStandardPopUp";
import { BlockedGenericPopUp } from "@/flows/core/profile/popUps/BlockedGenericPopUp";
import { BlockedPersonalInfoPopUp } from "@/flows/core/profile/popUps/BlockedPersonalInfoPopUp";
import { EnjoyingPlioPopUp } from "@/flows/core/profile/popUps/EnjoyingPlioPopUp";
import { MicPermissionDeniedPopUp } from "@/flows/core/profile/popUps/MicPermissionDeniedPopUp";
import { MicPromptPopUp } from "@/flows/core/profile/popUps/MicPromptPopUp";
import { PrivacyIDPopUp } from "@/flows/core/profile/popUps/PrivacyIDPopUp";
import { PurchaseConfirmationPopUp } from "@/flows/core/profile/popUps/PurchaseConfirmationPopUp";
import { SecondaryLanguageWarningPopUp } from "@/flows/core/profile/popUps/SecondaryLanguageWarningPopUp";
import { PlayAgainPopUp } from "@/flows/core/room/popUps/PlayAgainPopUp";
import { CreateRoomPopUp } from "@/flows/core/roomLifecycle/popUps/createRoom/CreateRoomPopUp";
import { JoinRoomPopUp } from "@/flows/core/roomLifecycle/popUps/joinRoom/JoinRoomPopUp";
import { DeprecatePhoneAuthPopUp } from "@/flows/login/popUps/DeprecatePhoneAuthPopUp";
import { DeprecatePhoneAuthPreventLogoutPopUp } from "@/flows/login/popUps/DeprecatePhoneAuthPreventLogoutPopUp";
import { LoginConfirmAgePopUp } from "@/devTools/attic/olderLogin/popUps/LoginConfirmAgePopUp";
import { LoginIncorrectEmailPopUp } from "@/devTools/attic/olderLogin/popUps/LoginIncorrectEmailPopUp";
import { LoginIncorrectPhoneNumberPopUp } from "@/devTools/attic/olderLogin/popUps/LoginIncorrectPhoneNumberPopUp";
import { LoginNoVerificationCodeReceivedPopUp } from "@/devTools/attic/olderLogin/popUps/LoginNoVerificationCodeReceivedPopUp";
import { LogoutGuestPopUp } from "@/flows/login/popUps/LogoutGuestPopUp";
import { LogoutPopUp } from "@/flows/login/popUps/LogoutPopUp";
import type { PopUpName } from "@/routes/routes";

/** Checks the names' ending: by it `isPopUpScreen` knows the pop-ups that have to close when a room opens. */
type EndsLikePopUp<Name extends `${string}_POP_UP`> = Name;

/**
 * `popUpRoutes` turns each entry into a route, in the order written here, and React Navigation
 * calls the getter to learn which component to draw. `Record` makes the compiler demand an entry
 * for each `PopUpName` and refuse a name outside it, while `EndsLikePopUp` refuses a `PopUpName`
 * without the `_POP_UP` ending and otherwise changes nothing. A new pop-up therefore needs its
 * name in `PopUpName`, its entry here and a higher count in the test, which expects 39.
 */
export const popUpComponents: Record<EndsLikePopUp<PopUpName>, () => ComponentType> = {
  // A getter has to return the imported component itself. One that built a new component at each
  // call would give React a different type each time, and React would then unmount the pop-up and
  // lose its state.
  JOIN_ROOM_POP_UP: () => JoinRoomPopUp,
  STORIES_POP_UP: () => StoriesPopUp,
  LEAVE_GROUP_CONFIRMATION_POP_UP: () => LeaveGroupConfirmationPopUp,
  GROUPMATE_ACTION_LIST_POP_UP: () => GroupmateActionListPopUp,
  // Its component sits in the room folder beside those that `roomRoutes` lists, yet its name
  // belongs to `PopUpName`, so its entry goes here. It reaches a stack through `popUpRoutes`, not
  // through the room's own map.
  PLAY_AGAIN_POP_UP: () => PlayAgainPopUp,
  CREATE_ROOM_POP_UP: () => CreateRoomPopUp,
  CURRENT_FRIEND_ACTIONS_POP_UP: () => CurrentFriendActionsPopUp,
  UPDATE_ALLOW_FRIEND_BOOST_POP_UP: () => UpdateAllowFriendBoostPopUp,
  ADD_INTEREST_FROM_OTHER_PROFILE_POP_UP: () => AddInterestFromOtherProfilePopUp,
  BLOCKED_GENERIC_POP_UP: () => BlockedGenericPopUp,
  BLOCKED_COMMUNITY_STANDARD_POP_UP: () => BlockedCommunityStandardPopUp,
  BLOCKED_PERSONAL_INFO_POP_UP: () => BlockedPersonalInfoPopUp,
  // This name and the next differ only by `PREVENT_LOGOUT`, but they have separate components. The
  // types would not notice if the two were swapped, since each getter is just `() =>
  // ComponentType`.
  DEPRECATE_PHONE_AUTH_POP_UP: () => DeprecatePhoneAuthPopUp,
  DEPRECATE_PHONE_AUTH_PREVENT_LOGOUT_POP_UP: () => DeprecatePhoneAuthPreventLogoutPopUp,
  PRIVACY_ID_POP_UP: () => PrivacyIDPopUp,
  // Easily confused with `PURCHASE_POP_UP` at the end of the map: this component comes from the
  // profile folder, that one from the gems folder.
  PURCHASE_CONFIRMATION_POP_UP: () => PurchaseConfirmationPopUp,
  INSUFFICIENT_GEMS_POP_UP: () => InsufficientGemsPopUp,
  QUICK_MATCH_EXPLANATION_POP_UP: () => QuickMatchExplanationPopUp,
  REPORT_FRIEND_REQUEST_POP_UP: () => ReportFriendRequestPopUp,
  MIC_PROMPT_POP_UP: () => MicPromptPopUp,
  LOGOUT_POP_UP: () => LogoutPopUp,
  LOGOUT_GUEST_POP_UP: () => LogoutGuestPopUp,
  ENJOYING_PLIO_POP_UP: () => EnjoyingPlioPopUp,
  AUTO_UPDATE_ERROR_POP_UP: () => AutoUpdateErrorPopUp,
  AVATAR_SCREEN_CHANGES_POP_UP: () => AvatarScreenChangesPopUp,
  CHANGE_NAME_COST_POP_UP: () => ChangeNameCostPopUp,
  SECONDARY_LANGUAGE_WARNING_POP_UP: () => SecondaryLanguageWarningPopUp,
  // `openFindTeammate` types its argument by the params of this name and spreads them into the
  // params of the matching screens, so a field added for this pop-up travels on to those screens
  // too.
  FIRST_TIME_MATCHING_POP_UP: () => FirstTimeMatchingPopUp,
  // This one and the next three come from `devTools/attic/olderLogin`, while the logout and
  // phone-auth pop-ups come from `flows/login`. That folder has to stay as long as `PopUpName`
  // holds these four names.
  LOGIN_INCORRECT_EMAIL_POP_UP: () => LoginIncorrectEmailPopUp,
  LOGIN_INCORRECT_PHONE_NUMBER_POP_UP: () => LoginIncorrectPhoneNumberPopUp,
  LOGIN_NO_VERIFICATION_CODE_RECEIVED_POP_UP: () => LoginNoVerificationCodeReceivedPopUp,
  LOGIN_CONFIRM_AGE_POP_UP: () => LoginConfirmAgePopUp,
  MIC_PERMISSION_DENIED_POP_UP: () => MicPermissionDeniedPopUp,
  // A variant has to carry its mark before the ending: `ABOUT_POP_UP_2` would fail `EndsLikePopUp`
  // at compile time, and `isPopUpScreen` rejects it too.
  ABOUT_POP_UP: () => AboutPopUp,
  TOO_MANY_FRIEND_REQUESTS_POP_UP: () => TooManyFriendRequestsPopUp,
  TOP_DEVELOPER_POP_UP: () => TopDeveloperPopUp,
  INVITE_FRIENDS_POP_UP: () => InviteFriendsPopUp,
  REPORT_USER_CONFIRMATION_POP_UP: () => ReportUserConfirmationPopUp,
  PURCHASE_POP_UP: () => PurchasePopUp,
};
