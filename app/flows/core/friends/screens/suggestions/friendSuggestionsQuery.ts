/*
 * Reads the friend suggestions through a query hook and edits the cached answer of that same
 * query, so that a change shows without another fetch.
 */
import { updateQuery } from "@/graphql/cacheEdits";
import { createQueryHook } from "@/graphql/createQueryHook";
import { FriendSuggestionsDocument } from "@/graphql/documents.generated";

/**
 * Shared by the hook and the cache edit: Apollo keys a cached field by its arguments, so a
 * differing list would address another entry.
 */
const variables = { pAcceptedReasons: ["ROOM", "FRIEND_OF_FRIEND"] };

export const useFriendSuggestionsQuery = createQueryHook(FriendSuggestionsDocument, {
  variables: () => variables,
  data: (answer) => ({ suggestions: answer?.currentUserFriendSuggestions?.nodes ?? [] }),
});

type Change = {
  removeId?: number;
  /** Suggestions that the user has just seen. */
  updateLastViewedIds?: number[];
};

export const updateFriendSuggestionsQuery = ({ removeId, updateLastViewedIds = [] }: Change) =>
  updateQuery({
    query: FriendSuggestionsDocument,
    variables,
    produceNewData: ({ currentUserFriendSuggestions: suggestions }) => {
      if (!suggestions) return;
      // Without removeId no id equals undefined, so the filter keeps every node.
      suggestions.nodes = suggestions.nodes.filter(({ id }) => id !== removeId);
      for (const suggestion of suggestions.nodes)
        if (updateLastViewedIds.includes(suggestion.id)) suggestion.lastViewedAt = new Date().toISOString();
    },
  });
