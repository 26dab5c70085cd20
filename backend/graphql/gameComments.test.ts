/*
 * Checks comments on a game as two people see them: writing, liking, reporting, and the effect of
 * a block. What matters is who reads, since the same game can show Ada and Bo different comments,
 * so several checks read the list once for each of them.
 */
import { ask, signIn, type Phone } from "../testing/people";

let ada: Phone;
let bo: Phone;

beforeEach(async () => {
  [ada, bo] = [await signIn(), await signIn()];
});

/**
 * JSON.stringify adds the quotes and escapes line breaks, so that even " \n " arrives as a valid
 * string in the query.
 */
const post = (phone: Phone, text: string) =>
  ask(
    phone,
    `mutation { currentUserCreateGameComment(input: {gameId: 21, text: ${JSON.stringify(text)}}) {
      gameComment { id text userProfileEditable { userId } } } }`,
  );
const read = async (phone: Phone) => {
  const answer = await ask(
    phone,
    "{ currentUserOrderedGameComments(pGameId: 21, first: 100) { nodes { text likeCount isLiked } } }",
  );
  return answer.currentUserOrderedGameComments.nodes;
};

it("keeps what people say about a game, and refuses what is no comment", async () => {
  const { gameComment } = (await post(ada, "  Well done ")).currentUserCreateGameComment;
  expect(gameComment).toMatchObject({ text: "Well done", userProfileEditable: { userId: ada.userId } });
  expect(await post(ada, " \n ")).toContain("INVALID_REQUEST");
  expect(await post(ada, "x".repeat(641))).toBe("[halvo][GAME_COMMENT_MAX_LENGTH]");
  // Ada's two refused attempts have left nothing behind, or the count would be higher.
  expect(await ask(bo, "{ gameById(id: 21) { commentCount } }")).toEqual({ gameById: { commentCount: 1 } });
});

it("counts one like for each person, and hides a comment from people who have reported it", async () => {
  const { id } = (await post(ada, "Well done")).currentUserCreateGameComment.gameComment;
  const like = (phone: Phone, active: boolean) =>
    ask(
      phone,
      `mutation { currentUserLikeGameComment(input: {pGameCommentId: ${id}, pActive: ${active}}) { query {
        gameCommentById(id: ${id}) { likeCount } } } }`,
    );
  // Bo likes it twice and counts once, and Ada takes her like back, which leaves one.
  for (const [phone, active] of [
    [ada, true],
    [bo, true],
    [bo, true],
    [ada, false],
  ] as const)
    await like(phone, active);
  expect(await read(bo)).toEqual([{ text: "Well done", likeCount: 1, isLiked: true }]);

  const report = () =>
    ask(
      bo,
      `mutation { currentUserReportGameComment(input: {pGameCommentId: ${id}, pReason: "SPAM"}) { clientMutationId } }`,
    );
  expect(await report()).toEqual({ currentUserReportGameComment: { clientMutationId: null } });
  expect(await report()).toBe("[halvo][USER_REPORT_GAME_COMMENT_DUPLICATE_REPORT]");
  // A report hides the comment from Bo, who sent it, and leaves it in place for its writer.
  expect([await read(bo), await read(ada)]).toMatchObject([[], [{ text: "Well done" }]]);
});

it("hides the comments of two people from each other once one has reported the other", async () => {
  await post(ada, "Well done");
  await post(bo, "Too easy");
  const blocked = `{pAboutUserId: ${bo.userId}, pType: "PUBLIC", pReportReason: "INSULT"}`;
  await ask(ada, `mutation { currentUserReportUser(input: ${blocked}) { clientMutationId } }`);
  // Ada alone has reported, yet the comments disappear in both directions.
  expect([await read(ada), await read(bo)]).toMatchObject([[{ text: "Well done" }], [{ text: "Too easy" }]]);
});
