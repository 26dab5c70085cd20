/** Comments on games. People who do not read a comment's language get its English translation, if there is one. */
import { MOST_CHARACTERS } from "../../app/referenceData/textRules";
import { firstValues } from "../state/firstValues";
import type { GameComment } from "../state/model";
import { Refusal } from "../server/refusal";
import type * as Api from "../schema/types.generated";
import { t } from "../speech/tr";
import { query, mutation, field, type Context, type Resolvers } from "./context";
import { connect, type Page } from "./connections";
import { isBlocked } from "./friendships";
import { findGame } from "./gameLists";
import { findUser } from "./users";

const countLikes = ({ likedByUserIds }: GameComment) => likedByUserIds.length;

/**
 * Notes of several kinds may share one list, so the kind is compared as well as the user and the
 * comment. Other people's reports do not matter here.
 */
const isReported = ({ parts, me }: Context, commentId: number) =>
  parts.store.state.notes.some(
    ({ kind, userId, content }) =>
      kind === "REPORT" && userId === me.id && content.pGameCommentId === commentId,
  );

/** Leaves out comments that the user has reported, and those of blocked people. */
const getComments = (context: Context, gameId: number) =>
  context.parts.store.state.gameComments.filter(
    (comment) =>
      comment.gameId === gameId && !isReported(context, comment.id) && !isBlocked(context, comment.userId),
  );

/**
 * Counts what this user would see in the list, so two people can get different numbers for the
 * same game.
 */
export const countComments = (context: Context, gameId: number) => getComments(context, gameId).length;

/** The user's own comments first, then the most liked ones. */
const listComments = (context: Context, gameId: number) => {
  // As a number, true is 1 and false is 0, so the subtraction below puts the user's own comments
  // first.
  const isMine = ({ userId }: GameComment) => Number(userId === context.me.id);
  // The first difference that is not 0 decides. An own comment without likes comes before a
  // stranger's with 5, and of two strangers' comments with 5 likes, id 12 comes before id 9.
  return getComments(context, gameId).toSorted(
    (a, b) => isMine(b) - isMine(a) || countLikes(b) - countLikes(a) || b.id - a.id,
  );
};

/**
 * Looks through all stored comments, including those that the user's own list leaves out.
 */
const needComment = ({ parts }: Context, commentId: number) => {
  const comment = parts.store.state.gameComments.find(({ id }) => id === commentId);
  if (!comment) throw new Refusal("GAME_COMMENT_NOT_FOUND");
  return comment;
};

const isReadAsWritten = ({ parts, deviceId }: Context, { language }: GameComment) => {
  // Compares the first two letters of the phone's language, so "de-AT" counts as "de". An unknown
  // device or one without a language is taken to read English.
  const device = parts.store.state.devices.find((each) => each.deviceId === deviceId);
  return language === (device?.languageCode ?? "en").slice(0, 2);
};

const createComment = (
  { gameId, text }: Api.CurrentUserCreateGameCommentInput,
  context: Context,
): { gameComment: GameComment } => {
  const { parts, me } = context;
  // Trimmed before the checks, so spaces around the text neither count towards the length nor make
  // an empty comment pass.
  const said = text.trim();
  if (!findGame(context, gameId)) throw new Refusal("GAME_NOT_FOUND");
  if (!said) throw new Refusal("INVALID_REQUEST", { text: "There is nothing in it" });
  // The length is in UTF-16 units, so many emojis count as two or more.
  if (said.length > MOST_CHARACTERS.gameComment) throw new Refusal("GAME_COMMENT_MAX_LENGTH");
  // The first values are spread first, so that the fields below replace them.
  const gameComment: GameComment = {
    ...firstValues.gameComments(),
    id: parts.store.newId(),
    gameId,
    userId: me.id,
    createdAt: new Date().toISOString(),
    text: said,
  };
  parts.store.state.gameComments.push(gameComment);
  return { gameComment };
};

const like = ({ pGameCommentId, pActive }: Api.CurrentUserLikeGameCommentInput, context: Context) => {
  const comment = needComment(context, pGameCommentId);
  const { me, parts } = context;
  // The user is taken out before being added again, so liking twice leaves one entry and taking
  // back a like that was never given changes nothing.
  const others = comment.likedByUserIds.filter((id) => id !== me.id);
  // Must be worked out before likedByUserIds is replaced below, as it asks whether the like was
  // there already. A repeated like is not announced, nor is one for the user's own comment.
  const isNews = comment.userId !== me.id && !comment.likedByUserIds.includes(me.id);
  // Between blocked people the like is still stored, but the writer gets no push about it.
  if (pActive && isNews && !isBlocked(context, comment.userId))
    parts.pushes.announce(
      comment.userId,
      {
        setting: "notificationCommentLike",
        title: me.displayName ?? "",
        body: t("likes your comment: {text}", { text: comment.text }),
        from: me,
      },
      [{ pushActionName: "PUSH_GAME_COMMENT_LIKE", payload: { gameId: comment.gameId } }],
    );
  comment.likedByUserIds = pActive ? [...others, me.id] : others;
};

const report = ({ pGameCommentId, pReason }: Api.CurrentUserReportGameCommentInput, context: Context) => {
  const { parts, me } = context;
  // Called for its refusal alone: without it a report could be kept for a comment that does not
  // exist.
  needComment(context, pGameCommentId);
  if (isReported(context, pGameCommentId)) throw new Refusal("USER_REPORT_GAME_COMMENT_DUPLICATE_REPORT");
  // This note is all that a report changes. isReported finds it from now on, which hides the
  // comment from this user and refuses a second report, while the comment itself stays as it was.
  parts.store.state.notes.push({
    id: parts.store.newId(),
    userId: me.id,
    kind: "REPORT",
    createdAt: new Date().toISOString(),
    content: { pGameCommentId, pReason },
  });
};

/**
 * The text of a comment depends on who reads it: as written if the language matches the phone,
 * otherwise in English, and as written again if there is no translation. originalText skips that
 * choice.
 */
export const gameCommentResolvers: Resolvers = {
  Query: {
    gameCommentById: query(({ id }: Api.QueryGameCommentByIdArgs, { parts }) =>
      parts.store.state.gameComments.find((comment) => comment.id === id),
    ),
    currentUserOrderedGameComments: query(
      ({ pGameId, ...page }: Api.QueryCurrentUserOrderedGameCommentsArgs & Page, context) =>
        connect(listComments(context, pGameId), page),
    ),
  },

  GameComment: {
    text: field<GameComment>((comment, context) =>
      isReadAsWritten(context, comment) ? comment.text : (comment.english ?? comment.text),
    ),
    originalText: field<GameComment>(({ text }) => text),
    likeCount: field<GameComment>(countLikes),
    isLiked: field<GameComment>(({ likedByUserIds }, { me }) => likedByUserIds.includes(me.id)),
    isGameDevComment: field<GameComment>(
      ({ gameId, userId }, context) => findGame(context, gameId)?.developerUserId === userId,
    ),
    userProfileEditable: field<GameComment>(({ userId }, context) => findUser(context, userId)),
  },

  Mutation: {
    currentUserCreateGameComment: mutation(createComment),
    currentUserLikeGameComment: mutation(like),
    currentUserReportGameComment: mutation(report),
  },
};
