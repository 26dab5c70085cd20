/*
 * Tests the suggestion cards against a test server: which suggestions become items, how often a
 * view is sent, and how a dismissal changes the cached list. Each test first fills the client's
 * cache with a query and then reads it back through the hook's read method.
 */
import { client } from "@/graphql/client";
import { FriendSuggestionsDocument } from "@/graphql/documents.generated";
import { startTestServer } from "@/graphql/testing/testServer";
import { initialState } from "@/store/initialState";
import { setLiveStore } from "@/store/liveStore";
import { useFriendSuggestionsQuery } from "./friendSuggestionsQuery";
import { makeSuggestionItems } from "./suggestionItems";
import { dismissFriendSuggestion, recordViewFriendSuggestion } from "./suggestionMutations";

const HOUR = 60 * 60_000;
/**
 * Receives what is logged; the first test reads the categories from its calls.
 */
const dispatch = jest.fn();
let server: ReturnType<typeof startTestServer>;

/**
 * By default a suggestion that a card can show; a test overrides the fields it is about.
 * Suggestion 2 is about user 102, so the two ids can't be mixed up unnoticed.
 */
const suggestion = (id: number, fields: object = {}) => ({
  id,
  topReason: "ROOM",
  lastViewedAt: null,
  aboutUser: { id: 100 + id, userProfileEditable: { userId: 100 + id, displayName: "Bo", avatar: [1] } },
  ...fields,
});
const fetchSuggestions = async (nodes: object[]) => {
  server.fields.currentUserFriendSuggestions = { nodes };
  // Must equal the hook's own variables, or the read below looks for an entry that this query did
  // not fill.
  const variables = { pAcceptedReasons: ["ROOM", "FRIEND_OF_FRIEND"] };
  await client.query({ query: FriendSuggestionsDocument, variables });
  return useFriendSuggestionsQuery.read({}).suggestions;
};
const sent = (name: string) => server.requests.filter(({ operationName }) => operationName === name).length;

beforeEach(async () => {
  dispatch.mockClear();
  setLiveStore({ dispatch, getState: () => initialState, subscribe: () => () => {} });
  server = startTestServer();
  // Drops what an earlier test cached, since the tests reuse the ids 1, 2 and 3.
  await client.clearStore();
});

it("leaves out suggestions without a reason that a card can show", async () => {
  const shared = { nodes: [{ id: 7, userProfileEditable: { userId: 7, displayName: "Cy", avatar: [2] } }] };
  const suggestions = await fetchSuggestions([
    suggestion(1),
    suggestion(2, { topReason: "FRIEND_OF_FRIEND", sharedFriendIds: [7, 8, 9], sharedFriends: shared }),
    suggestion(3, { topReason: "FRIEND_OF_FRIEND", sharedFriendIds: [] }),
    suggestion(4, { topReason: "FRIEND_OF_FRIEND", sharedFriendIds: [7], sharedFriends: { nodes: [] } }),
    suggestion(5, { topReason: "SOMETHING_NEW" }),
    suggestion(6, { aboutUser: null }),
  ]);
  expect(makeSuggestionItems(suggestions)).toMatchObject([
    { id: 1, additionalSharedFriendCount: 0 },
    { id: 2, firstSharedFriend: { displayName: "Cy" }, additionalSharedFriendCount: 2 },
  ]);
  // Suggestion 3 has no ids and gives the first category; 4 has an id but no profile and gives the
  // second. 5 and 6 drop out before a shared friend is looked up, so they log nothing.
  expect(dispatch.mock.calls.map(([{ category }]) => category)).toEqual([
    "UNKNOWN_EVENT",
    "UNEXPECTED_EVENT",
  ]);
});

it("records at most once a day that a card was seen", async () => {
  const hoursAgo = (hours: number) => new Date(Date.now() - hours * HOUR).toISOString();
  await fetchSuggestions([
    suggestion(1),
    suggestion(2, { lastViewedAt: hoursAgo(25) }),
    suggestion(3, { lastViewedAt: hoursAgo(23) }),
  ]);
  const see = () =>
    useFriendSuggestionsQuery
      .read({})
      .suggestions.forEach(({ id, lastViewedAt }) => recordViewFriendSuggestion(id, lastViewedAt));
  // The first pass sends 1 and 2 and stamps both in the cache. The second reads the new times and
  // sends neither, and 3 is too recent in both passes, so the total is 2.
  see();
  see();
  expect(sent("ViewFriendSuggestion")).toBe(2);
});

it("takes a dismissed card away at once, whatever the server says", async () => {
  await fetchSuggestions([suggestion(1), suggestion(2)]);
  server.answer = () => Response.error();
  // Not awaited yet, so the list below is read while the request is still under way.
  const dismissed = dismissFriendSuggestion(1);
  expect(useFriendSuggestionsQuery.read({}).suggestions.map(({ id }) => id)).toEqual([2]);
  // Resolves although the request fails, because the error is caught; a rejection would fail the
  // test here.
  await dismissed;
});
