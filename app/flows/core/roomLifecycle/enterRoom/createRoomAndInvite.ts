/*
 * Asks the server for a new room, optionally with invited users, groups and a first game, and
 * enters it. Before the request is sent, the user's journey is saved and the entering is started;
 * the answer then goes to the handling that is shared with the other ways into a room. The invited
 * people are not treated as being called.
 */
import { gqlSagaAction } from "@/ducks/gql/gqlSagaAction";
import { gameInfo } from "@/flows/core/games/gameRecord";
import { useGamesQuery } from "@/flows/core/games/useGamesQuery";
import {
  CreateRoomAndInviteDocument,
  type CreateRoomAndInviteMutationVariables,
} from "@/graphql/documents.generated";
import type { CompletedAction, Saga } from "@/store/duck";
import { msg } from "@/translation/tr";
import { saveUserJourney } from "../userJourneyBeforeRoomAtom";
import { createRoomReducer, handleCreateRoomResult, startEntering, wayInOptions } from "./wayIn";

const actionRootName = "room/createRoomAndInvite";

/** Creates a room, for the user alone or with others, who are invited but not called. */
export const createRoomAndInvite = gqlSagaAction({
  actionRootName,
  gqlQuery: CreateRoomAndInviteDocument,
  *constructApiPayload(entry): Saga<CreateRoomAndInviteMutationVariables> {
    const { userJourney, source, inviteUserIds, inviteGroupIds, initialGameId } = entry;
    const initialGame = initialGameId ? useGamesQuery.read({}).gamesMap.get(initialGameId) : null;
    // Missing and empty lists count alike: without invited users and groups `solo` is true, and
    // one group alone makes it false.
    saveUserJourney(userJourney, {
      type: "startRoom",
      initialGame: gameInfo(initialGame),
      solo: !inviteUserIds?.length && !inviteGroupIds?.length,
    });
    // Passes "room/createRoom" and not this action's own name.
    yield* startEntering(entry, "room/createRoom");
    return { source, inviteUserIds, inviteGroupIds, initialGameId };
  },
  *normalizeResponse({ data }, _variables, entry): Saga<CompletedAction> {
    const query = data.currentUserCreateRoomAndInvite?.query;
    // Without a query there is no room to enter, so the request fails and the user sees the error
    // alert.
    if (!query) throw { msg: "query should be defined" };
    yield* handleCreateRoomResult({ query, entry, isOutgoingCall: false });
    return { type: actionRootName, status: "COMPLETED" };
  },
  reducer: createRoomReducer,
  options: { ...wayInOptions, errorAlert: msg("Unable to start voice chat.") },
});
