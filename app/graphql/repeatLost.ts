import { ApolloLink } from "@apollo/client";
import { defer, retry, throwError, timer } from "rxjs";
import { getServerText, withServerAnswer } from "./failures";
import { operations } from "./operationNames.generated";

const TIMES = 2;
const PAUSE = 1000;

const { Mutation } = operations;

/** Mutations that may be sent twice: each sets a value or a membership. Gems are taken or given only the first time. */
const repeatable = new Set<string>([
  Mutation.AddUsersToGroup,
  Mutation.ChangeCountry,
  Mutation.ChangeDisplayName,
  Mutation.ClaimQuestRewards,
  Mutation.KickUserFromGroup,
  Mutation.LeaveGroup,
  Mutation.RemoveFriend,
  Mutation.SaveAvatar,
  Mutation.updateAboutMe,
  Mutation.UpdateGroupInfo,
  Mutation.updateLanguagePreferences,
]);

/**
 * Sends these mutations again when no answer came. The server may have carried out the first one, and the user would
 * read that it failed.
 */
export const repeatLostLink = new ApolloLink((operation, forward) => {
  if (!repeatable.has(operation.operationName ?? "")) return forward(operation);
  const delay = (err: unknown) =>
    getServerText(withServerAnswer(err)) === undefined ? timer(PAUSE) : throwError(() => err);
  return defer(() => forward(operation)).pipe(retry({ count: TIMES, delay }));
});
