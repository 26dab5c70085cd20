/** What the app can ask for but nobody has built here: a clear no, never an invented success. */
import { Refusal } from "../server/refusal";
import type { Resolvers } from "./context";

const refuse = (what: string) => () => {
  throw new Refusal("NOT_AVAILABLE", { text: `${what} not available yet` });
};

const teammates = refuse("Finding teammates is");
const messages = refuse("Messages are");
const comments = refuse("Comments are");
const suggestions = refuse("Friend suggestions are");

export const notYetResolvers: Resolvers = {
  Mutation: {
    currentUserQueueLiveMatching: teammates,
    currentUserCancelMatching: teammates,
    currentUserPurchaseMatching: teammates,
    currentUserSendFriendMsg: messages,
    currentUserSendNonFriendGroupMsg: messages,
    currentUserSendGroupInvites: messages,
    currentUserPokeRoommate: refuse("Poking is"),
    currentUserCreateGameComment: comments,
    currentUserLikeGameComment: comments,
    currentUserReportGameComment: comments,
    currentUserGrantGameTesterAccess: refuse("Playtests are"),
    currentUserDismissFriendSuggestion: suggestions,
    currentUserViewedFriendSuggestion: suggestions,
    currentUserViewedFriendSuggestionProfile: suggestions,
  },
};
