import { ApolloLink } from "@apollo/client";
import { defer, mergeMap, retry, throwError, timer } from "rxjs";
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

/** The newest mutation of each name. An older one is not sent again, because it could undo the newer one. */
const newest = new Map<string, ApolloLink.Operation>();

/**
 * Sends these mutations again when no answer came. The server may have carried out the first one, and the user would
 * read that it failed.
 */
export const repeatLostLink = new ApolloLink((operation, forward) => {
  const { operationName = "" } = operation;
  if (!repeatable.has(operationName)) return forward(operation);
  newest.set(operationName, operation);

  const delay = (err: unknown) => {
    const fail = throwError(() => err);
    const isLost = getServerText(withServerAnswer(err)) === undefined;
    const sendAgain = () => (newest.get(operationName) === operation ? [true] : fail);
    return isLost ? timer(PAUSE).pipe(mergeMap(sendAgain)) : fail;
  };
  return defer(() => forward(operation)).pipe(retry({ count: TIMES, delay }));
});
