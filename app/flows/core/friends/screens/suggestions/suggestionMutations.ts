/** Tells the server which cards were seen, opened or dismissed. A failure shows no alert. */
import type { TypedDocumentNode } from "@apollo/client";
import {
  DismissFriendSuggestionDocument,
  ViewFriendSuggestionDocument,
  ViewProfileFromFriendSuggestionDocument,
} from "@/graphql/documents.generated";
import { errHandler } from "@/graphql/errHandler";
import { getClient } from "@/graphql/liveClient";
import { updateFriendSuggestionsQuery } from "./friendSuggestionsQuery";

/**
 * In milliseconds, like Date.now(): 24 * 60 * 60,000 = 86,400,000.
 */
const DAY = 24 * 60 * 60_000;

/**
 * A rejected mutation ends in errHandler, so callers can drop the promise without causing an
 * unhandled rejection.
 */
const tell = async (
  mutation: TypedDocumentNode<unknown, { friendSuggestionId: number }>,
  friendSuggestionId: number,
) => {
  try {
    await getClient().mutate({ mutation, variables: { friendSuggestionId } });
  } catch (err) {
    errHandler(err);
  }
};

/** At most once a day for each card. */
export const recordViewFriendSuggestion = (id: number, lastViewedAt: string | null) => {
  // A view 23 hours ago stops here; one 25 hours ago, or null, goes on.
  if (lastViewedAt && Date.now() - Date.parse(lastViewedAt) <= DAY) return;
  // Stamped before the request is sent, so that a later call with the cached time stops above.
  updateFriendSuggestionsQuery({ updateLastViewedIds: [id] });
  void tell(ViewFriendSuggestionDocument, id);
};

export const recordViewProfileFromSuggestion = (id: number) =>
  void tell(ViewProfileFromFriendSuggestionDocument, id);

export const dismissFriendSuggestion = (id: number) => {
  // The card leaves the cache first, and is not put back if the request fails.
  updateFriendSuggestionsQuery({ removeId: id });
  return tell(DismissFriendSuggestionDocument, id);
};
