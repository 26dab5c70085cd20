/*
 * Builds a saga action that sends a rating to the server as a GraphQL mutation. The caller gives
 * the rating, and the user's id is added from the store.
 */
import { select } from "redux-saga/effects";
import { gqlSagaAction } from "@/ducks/gql/gqlSagaAction";
import {
  CreateUserRatingDocument,
  type CreateUserRatingMutationVariables,
} from "@/graphql/documents.generated";
import type { CompletedAction, Saga } from "@/store/duck";
import type { State } from "@/store/initialState";

const actionRootName = "CREATE_USER_RATING";

/** Saves whether the user likes the app. Shows no alert: the caller learns the outcome through its callbacks. */
export const createUserRating = gqlSagaAction({
  actionRootName,
  gqlQuery: CreateUserRatingDocument,
  *constructApiPayload({ experience, source, comment }): Saga<CreateUserRatingMutationVariables> {
    const { appUser }: State = yield select();
    // Thrown before there is a payload, since the mutation needs a user id.
    if (appUser.id === null) throw { msg: "Nobody is signed in" };
    return { userId: appUser.id, experience, source, comment };
  },
  normalizeResponse: (): CompletedAction => ({ type: actionRootName, status: "COMPLETED" }),
  options: {
    // The callbacks come in holders like React refs. Reading current only now runs the callback
    // held at the end of the request, and a missing holder is skipped.
    onSuccess: ({ onSuccess }) => onSuccess?.current(),
    onErr: ({ onError }) => onError?.current(),
  },
});
