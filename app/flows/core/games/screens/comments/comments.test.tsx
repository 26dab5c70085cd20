/*
 * Tests the comments screen through its route, against a test server whose fields and answers each
 * test can replace. The tests follow a comment from typing through its provisional display to the
 * server's answer, a refusal or a lost connection, and check the text field, the list, the cached
 * count and the alerts together. The setup starts from one comment by another user and a count of
 * 1, so a successful post has to give 2 and a failed one 1 again.
 */
import { act, fireEvent, screen } from "@testing-library/react-native";
import { client } from "@/graphql/client";
import { CurrentUserDocument, GameDocument } from "@/graphql/documents.generated";
import { isOptimisticId } from "@/graphql/optimisticId";
import { startTestServer } from "@/graphql/testing/testServer";
import { alerts, openRoute, openRoutes, pass } from "@/navigation/testing/openRoute";
import { useGameCommentCountQuery } from "./gameCommentQueries";

const me = { userId: 1, displayName: "Ada", avatar: [7] };
/**
 * By default the author is user 2, not the app user. Tests that need a comment of the app user
 * pass `me` as the profile.
 */
const comment = (id: number, text: string, fields = {}) => ({
  id,
  text,
  originalText: text,
  likeCount: 0,
  isLiked: false,
  isGameDevComment: false,
  userProfileEditable: { userId: 2, displayName: "Bo", avatar: [7] },
  ...fields,
});

let server: ReturnType<typeof startTestServer>;
/**
 * Changes what the server lists, not what the cache holds: the screen sees it after its next
 * request. The count of the game is a separate field and stays as it is.
 */
const setComments = (...nodes: object[]) => {
  server.fields.currentUserOrderedGameComments = { nodes, totalCount: nodes.length };
};

beforeEach(async () => {
  jest.useFakeTimers();
  server = startTestServer({
    currentUser: { id: 1, userProfileEditable: me },
    gameById: { id: 7, title: "Ludo", commentCount: 1 },
  });
  setComments(comment(20, "Nice"));
  // The client is shared by all tests here, so the comments and counts of the previous test have
  // to be dropped.
  await client.clearStore();
});

const open = async () => {
  // The game and the user are loaded before the screen opens. Without a current user, posting
  // returns early and does nothing.
  await client.query({ query: GameDocument, variables: { id: 7 } });
  await client.query({ query: CurrentUserDocument });
  return openRoute("COMMENTS", { params: { gameId: 7 }, state: { appUser: { id: 1 } } });
};
const field = () => screen.getByPlaceholderText("Aa");
const type = (text: string) => fireEvent.changeText(field(), text);
/**
 * Reads the count from the cache, outside any component, so it also shows the changes made before
 * the server has answered.
 */
const countComments = () => useGameCommentCountQuery.read({ gameId: 7 }).commentCount;

/** Holds back the server's answer to a new comment. */
const holdAnswer = () => {
  let resolve = (_answer: object) => {};
  let reject = (_err: Error) => {};
  // A promise runs its executor at once, so both placeholders are replaced by the real settlers
  // before `answer` or `refuse` can be called.
  const answered = new Promise<object>((...settlers) => ([resolve, reject] = settlers));
  server.fields.currentUserCreateGameComment = () => answered;
  // Settles inside `act` and then lets the follow-up work run, so that the cache edits and the
  // state changes are done when the test goes on.
  const settle = async (happens: () => void) => {
    await act(async () => happens());
    await pass();
  };
  return {
    answer: (gameComment: object) => settle(() => resolve({ gameComment })),
    refuse: () => settle(() => reject(new Error("[halvo][SERVER_BUSY]"))),
  };
};

// Real ids are whole numbers that fit in 32 bits with a sign. The limits are tested on both sides:
// 2147483647 is real, 2147483648 is provisional.
test.each([
  [0.5, true],
  [2 ** 31, true],
  [2 ** 32 + 5, true],
  ["7", true],
  [123, false],
  [-7, false],
  [2 ** 31 - 1, false],
  [-(2 ** 31), false],
])("%p is a provisional id: %p", (id, isProvisional) => expect(isOptimisticId(id)).toBe(isProvisional));

test("a new comment shows at once, and not twice when a refresh brings it before the answer", async () => {
  const { press } = await open();
  type("   ");
  // A text of spaces alone offers no Send button.
  expect(screen.queryByRole("button", { name: "Send" })).toBeNull();
  type("  Hello  ");
  const { answer } = holdAnswer();
  await press("Send");
  screen.getByText("Hello");
  // The answer is still held back here, yet the field is empty and the count has gone from 1 to 2.
  expect([field().props.value, countComments()]).toEqual(["", 2]);
  // Pressing a comment that has only a provisional id must not open another route.
  fireEvent.press(screen.getByText("Hello"));
  expect(openRoutes().at(-1)).toBe("COMMENTS");

  // The refresh brings comment 21 and drops the provisional one. When the answer then brings 21
  // again, the older entry with that id is removed, so "Hello" stays single. The count was raised
  // once, at the start, and stays 2.
  const posted = comment(21, "Hello", { userProfileEditable: me });
  setComments(posted, comment(20, "Nice"));
  await act(() => client.refetchQueries({ include: ["OrderedGameComments"] }));
  await answer(posted);
  expect(screen.getAllByText("Hello")).toHaveLength(1);
  expect(countComments()).toBe(2);
});

test("a comment stays in the text field until the list of comments is loaded", async () => {
  // A promise that never settles keeps the list unknown, so there is no place to show the
  // provisional comment.
  server.fields.currentUserOrderedGameComments = () => new Promise(() => {});
  const { press } = await open();
  type("Hello");
  const { answer } = holdAnswer();
  await press("Send");
  expect(field().props.value).toBe("Hello");
  await answer(comment(21, "Hello", { userProfileEditable: me }));
  expect(field().props.value).toBe("");
});

const failure = "Your comment could not be posted. Please try again!";

// Each row holds a name, the way to make the server fail, the alert to expect and the time to let
// pass before checking.
test.each([
  ["a lost connection", () => (server.answer = () => Response.error()), failure, 5000],
  ["an answer without a comment", () => (server.fields.currentUserCreateGameComment = null), failure, 0],
  [
    "a refusal",
    () =>
      (server.fields.currentUserCreateGameComment = () => {
        throw new Error("[halvo][GAME_COMMENT_MAX_LENGTH]");
      }),
    "Your comment is too long 😅",
    0,
  ],
])("after %s the text is back in the field", async (_what, fail, alert, patience) => {
  const { press } = await open();
  type("Hello");
  // Comes after the screen is open, so that the failure hits the posting and not the first
  // queries.
  fail();
  await press("Send");
  await pass(patience);
  expect(field().props.value).toBe("Hello");
  expect(screen.queryByText("Hello")).toBeNull();
  // One alert, and a count that went from 1 to 2 and back to 1.
  expect([alerts(), countComments()]).toEqual([[["ERR", alert]], 1]);
});

test("a comment of which only the answer was lost is not posted twice", async () => {
  const { press } = await open();
  type("Nice");
  // Resets itself first, so only one request loses its answer. By then the list on the server
  // already holds comment 21, as if the posting itself had worked.
  server.answer = () => {
    server.answer = null;
    setComments(comment(21, "Nice", { userProfileEditable: me }), comment(20, "Nice"));
    return Response.error();
  };
  await press("Send");
  expect([alerts(), field().props.value, countComments()]).toEqual([[], "", 2]);
  // The other user's "Nice" has the same text but another author and an id that was known before,
  // so it must not be taken for the new one. Both have to be in the list.
  expect(screen.getAllByText("Nice")).toHaveLength(2);
});

test("a text that was typed after a failed comment is not replaced by it", async () => {
  const { press } = await open();
  type("Hello");
  const { refuse } = holdAnswer();
  await press("Send");
  // The field was emptied when "Hello" was shown, so this is a new text, and the refusal that
  // comes later must leave it alone.
  type("Something else");
  await refuse();
  expect(field().props.value).toBe("Something else");
});

test("a comment can be read in its original language, and reported", async () => {
  // The list shows the translated text "Nice". The original "Kiva" must appear only after the
  // button is pressed.
  setComments(comment(20, "Nice", { originalText: "Kiva" }));
  server.fields.gameCommentById = comment(20, "Nice", { originalText: "Kiva" });
  const { press } = await open();
  fireEvent.press(screen.getByText("Nice"));
  await pass();
  await press("Show Original Text");
  screen.getByText("Kiva");

  await press("Report Comment");
  await press("Spam");
  const report = server.requests.find(({ operationName }) => operationName === "ReportGameComment");
  expect(report?.variables).toEqual({ commentId: 20, reason: "SPAM" });
  // Once the report is sent, the user is back on the comments, with a word of thanks.
  expect([openRoutes().at(-1), alerts()]).toEqual([
    "COMMENTS",
    [["SUCCESS", "Thanks for reporting the comment!"]],
  ]);
});
