/*
 * Turns raw suggestions into the items that cards show, and maps a suggestion's reason to the
 * source of a friend request. A suggestion has to pass a check of its profile and reason, and one
 * with a mutual friend also needs that friend's profile; if that is absent, the mismatch is logged
 * and the suggestion dropped.
 */
import type { FriendSuggestionFragment } from "@/graphql/documents.generated";
import { logAnything } from "@/logging/logAnything";
import type { FriendRequestSource } from "@/routes/routes";

const logMismatch = (
  category: "UNKNOWN_EVENT" | "UNEXPECTED_EVENT",
  err: string,
  friendSuggestion: FriendSuggestionFragment,
) =>
  logAnything(category, {
    action: "FriendSuggestionList",
    msg: "MUTUAL_FRIEND_SUGGESTION_MISMATCH",
    err,
    info: { friendSuggestion },
  });

/** The friend whom both know; undefined when the server names none. */
const findSharedFriend = (suggestion: FriendSuggestionFragment) => {
  if (!suggestion.sharedFriendIds?.length) {
    logMismatch("UNKNOWN_EVENT", "sharedFriendIds is empty", suggestion);
    return undefined;
  }
  // Ids and profiles arrive in separate fields, so there can be ids while the first profile is
  // absent.
  const profile = suggestion.sharedFriends.nodes[0]?.userProfileEditable;
  if (!profile) logMismatch("UNEXPECTED_EVENT", "sharedFriendIds and actual friend mismatch", suggestion);
  return profile ?? undefined;
};

/** What a card shows. Suggestions that no card can explain are left out. */
export const makeSuggestionItems = (suggestions: readonly FriendSuggestionFragment[]) =>
  suggestions.flatMap((suggestion) => {
    const { id, topReason, lastViewedAt, aboutUser, lastPlayedGame, sharedFriendIds } = suggestion;
    const profile = aboutUser?.userProfileEditable;
    // flatMap drops a suggestion for which an empty array is returned, and keeps a plain object as
    // one item.
    if (!profile || !["FRIEND_OF_FRIEND", "ROOM"].includes(topReason ?? "")) return [];
    const isMutual = topReason === "FRIEND_OF_FRIEND";
    const sharedFriend = isMutual ? findSharedFriend(suggestion) : undefined;
    if (isMutual && !sharedFriend) return [];
    // Shared ids [7, 8, 9] give a count of 3 - 1 = 2 besides the first friend.
    return {
      id,
      topReason,
      lastViewedAt,
      aboutUserId: aboutUser.id,
      displayName: profile.displayName ?? "",
      avatar: profile.avatar,
      lastPlayedGame,
      firstSharedFriend: sharedFriend,
      /** Without the first one. */
      additionalSharedFriendCount: isMutual ? (sharedFriendIds?.length ?? 1) - 1 : 0,
    };
  });

/**
 * Derived from the function, so a field added to the returned object appears here too.
 */
export type SuggestionItem = ReturnType<typeof makeSuggestionItems>[number];

/** `reason`: why the server suggests somebody. */
export const getFriendRequestSourceFromSuggestionReason = (
  reason: string | null | undefined,
): FriendRequestSource =>
  reason === "FRIEND_OF_FRIEND" ? "REQUEST_SUGGESTION_MUTUAL_FRIEND" : "REQUEST_SUGGESTION_ROOM";
