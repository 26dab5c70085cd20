/** Every pop-up of the signed-in app. Each is loaded when it is first opened. */
import type { ComponentType } from "react";
import type { PopUpName } from "../routes";
import { PlaceholderPopUp } from "./PlaceholderPopUp";

/** Its feature is still to come. */
const later = () => PlaceholderPopUp;

/**
 * All names share the one getter `later`, so whichever pop-up is opened, the same
 * `PlaceholderPopUp` is drawn. `Record` still demands an entry for each `PopUpName`, so a name
 * without a line here does not compile. To give one pop-up its real component, replace `later` on
 * its own line with a getter such as `() => StoriesPopUp`; a change to `later` itself would alter
 * all the entries that use it. The names come from `../routes`, and their ending is not checked
 * here.
 */
export const popUpComponents: Record<PopUpName, () => ComponentType> = {
  JOIN_ROOM_POP_UP: later,
  STORIES_POP_UP: later,
  LEAVE_GROUP_CONFIRMATION_POP_UP: later,
  GROUPMATE_ACTION_LIST_POP_UP: later,
  PLAY_AGAIN_POP_UP: later,
  CREATE_ROOM_POP_UP: later,
  CURRENT_FRIEND_ACTIONS_POP_UP: later,
  UPDATE_ALLOW_FRIEND_BOOST_POP_UP: later,
  ADD_INTEREST_FROM_OTHER_PROFILE_POP_UP: later,
  BLOCKED_GENERIC_POP_UP: later,
  BLOCKED_COMMUNITY_STANDARD_POP_UP: later,
  BLOCKED_PERSONAL_INFO_POP_UP: later,
  DEPRECATE_PHONE_AUTH_POP_UP: later,
  DEPRECATE_PHONE_AUTH_PREVENT_LOGOUT_POP_UP: later,
  PRIVACY_ID_POP_UP: later,
  PURCHASE_CONFIRMATION_POP_UP: later,
  INSUFFICIENT_GEMS_POP_UP: later,
  QUICK_MATCH_EXPLANATION_POP_UP: later,
  REPORT_FRIEND_REQUEST_POP_UP: later,
  MIC_PROMPT_POP_UP: later,
  LOGOUT_POP_UP: later,
  LOGOUT_GUEST_POP_UP: later,
  ENJOYING_PLIO_POP_UP: later,
  AUTO_UPDATE_ERROR_POP_UP: later,
  AVATAR_SCREEN_CHANGES_POP_UP: later,
  CHANGE_NAME_COST_POP_UP: later,
  SECONDARY_LANGUAGE_WARNING_POP_UP: later,
  FIRST_TIME_MATCHING_POP_UP: later,
  LOGIN_INCORRECT_EMAIL_POP_UP: later,
  LOGIN_INCORRECT_PHONE_NUMBER_POP_UP: later,
  LOGIN_NO_VERIFICATION_CODE_RECEIVED_POP_UP: later,
  LOGIN_CONFIRM_AGE_POP_UP: later,
  MIC_PERMISSION_DENIED_POP_UP: later,
  ABOUT_POP_UP: later,
  TOO_MANY_FRIEND_REQUESTS_POP_UP: later,
  TOP_DEVELOPER_POP_UP: later,
  INVITE_FRIENDS_POP_UP: later,
  REPORT_USER_CONFIRMATION_POP_UP: later,
  PURCHASE_POP_UP: later,
};
