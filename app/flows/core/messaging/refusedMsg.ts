/*
 * Builds the table of reactions for one conversation, whose ids are kept until an error arrives.
 * Blocked texts lead back there with an explanation, lost permissions refresh the friends and
 * groups, and the rest gets a general alert.
 */
import type { ErrorTable } from "@/graphql/errHandler";
import { useFriendsAndGroupsQuery } from "@/graphql/queries/useFriendsAndGroupsQuery";
import { dispatch, request } from "@/requests/request";
import { navigate } from "@/routes/navigationService";
import { staticTr, t } from "@/translation/tr";

/**
 * If both ids are set, the group wins on opening; a null group with friend 5 opens a new chat with
 * them.
 */
type Conversation = { selectedGroupId: number | null; friendId: number | null };
type RefusalPopUp =
  "BLOCKED_PERSONAL_INFO_POP_UP" | "BLOCKED_COMMUNITY_STANDARD_POP_UP" | "BLOCKED_GENERIC_POP_UP";

/** Reactions to a refused message. For a text that breaks the rules, its conversation is opened again. */
export const makeRefusals = (conversation: Conversation): ErrorTable => {
  const explain = (popUp: RefusalPopUp) => ({
    handler: () => {
      // Comes before the pop-up, which would otherwise end up beneath the conversation.
      dispatch(request("msgs/openMessaging", conversation));
      navigate(popUp);
    },
  });
  const refetchRestrictions = { handler: () => useFriendsAndGroupsQuery.refetch({}) };
  return {
    default: { alert: staticTr(t("Your message couldn't be sent. Please retry.")) },
    USER_SEND_MSG_NOT_ALLOWED_TO_SEND_FREE_FORM_MSG: refetchRestrictions,
    USER_SEND_FRIEND_MSG_NOT_ALLOWED_TO_SEND_FREE_FORM_MSG: refetchRestrictions,
    CHECK_FREE_FORM_MSG_BLOCKED_PERSONAL_INFO: explain("BLOCKED_PERSONAL_INFO_POP_UP"),
    CHECK_FREE_FORM_MSG_BLOCKED_COMMUNITY_STANDARD: explain("BLOCKED_COMMUNITY_STANDARD_POP_UP"),
    CHECK_FREE_FORM_MSG_BLOCKED_GENERIC: explain("BLOCKED_GENERIC_POP_UP"),
  };
};
