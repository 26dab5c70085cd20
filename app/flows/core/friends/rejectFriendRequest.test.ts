/*
 * Runs the handler of rejected friend requests against a test server. It checks that a repeated
 * tap is ignored while the first is unanswered, and that navigation follows only if the open
 * conversation is the one with the rejected user.
 */
import { runDucks } from "@/ducks/testing/runDucks";
import { client } from "@/graphql/client";
import { FriendDocument } from "@/graphql/documents.generated";
import { startTestServer } from "@/graphql/testing/testServer";
import { request } from "@/requests/request";
import { navigate } from "@/routes/navigationService";
import { rejectFriendRequest } from "./rejectFriendRequest";

// There is no navigator here; the mock records the calls so that they can be counted.
jest.mock("@/routes/navigationService", () => ({ navigate: jest.fn() }));

beforeEach(() => jest.useFakeTimers());

it("two taps send one rejection, and another user can be rejected before the answer", async () => {
  const server = startTestServer();
  // Never answers, so the first rejection is still running when the second tap comes.
  server.answer = () => new Promise(() => {});
  const { store } = runDucks([rejectFriendRequest], ({ persistedAcrossUpdates }) => {
    persistedAcrossUpdates.userToken = "token";
  });
  for (const aboutUserId of [2, 2, 3])
    store.dispatch(request("friends/rejectFriendRequest", { aboutUserId }));
  await jest.advanceTimersByTimeAsync(0);
  // Of the three requests for 2, 2 and 3, the repeated one for user 2 is missing.
  expect(server.requests.map(({ variables }) => variables)).toEqual([{ aboutUserId: 2 }, { aboutUserId: 3 }]);
});

it("offers to report the rejected user only while the conversation with them is open", async () => {
  const server = startTestServer();
  const { store } = runDucks([rejectFriendRequest], (state) => {
    state.persistedAcrossUpdates.userToken = "token";
    state.navigation = [{ name: "TOP_LEVEL", state: { routes: [{ name: "CORE" }, { name: "MSG" }] } }];
  });
  const reject = async (openFriendId: number) => {
    store.getState().msgs.selectedGroupId = 4;
    server.fields.userUserFriends = {
      nodes: [{ aboutUserId: openFriendId, groupId: 4, userProfileEditable: {} }],
    };
    // Asks the server even if group 4 is cached, so that the second run sees its own friend and
    // not that of the first.
    await client.query({ query: FriendDocument, variables: { groupId: 4 }, fetchPolicy: "network-only" });
    store.dispatch(request("friends/rejectFriendRequest", { aboutUserId: 2 }));
    await jest.advanceTimersByTimeAsync(0);
    // Taking the calls out also empties the record, so each run counts only its own.
    return jest.mocked(navigate).mock.calls.splice(0).length;
  };
  // User 2 is rejected both times: first while the conversation with user 3 is open, then while
  // their own is.
  expect([await reject(3), await reject(2)]).toEqual([0, 1]);
});
