/*
 * Sends the join mutation and leads the user from the tap into the room. The payload step first
 * runs startEntering, which may wait or throw, so the variables exist only once the way is clear.
 * The answer then goes to handleCreateRoomResult, and failed requests end in stopEntering. The
 * same entry object has to go through all these steps, because the shared list of waiting requests
 * compares entries by identity.
 */
import { alertErr } from "@/alerts/createAlert";
import { gqlSagaAction } from "@/ducks/gql/gqlSagaAction";
import { JoinRoomDocument, type JoinRoomMutationVariables } from "@/graphql/documents.generated";
import type { CompletedAction, Saga } from "@/store/duck";
import { msg, staticTr, t } from "@/translation/tr";
import { saveUserJourney } from "../userJourneyBeforeRoomAtom";
import {
  createRoomReducer,
  handleCreateRoomResult,
  startEntering,
  stopEntering,
  wayInOptions,
} from "./wayIn";

const actionRootName = "room/joinRoom";

/** Enters a room that somebody else has created. */
export const joinRoom = gqlSagaAction({
  actionRootName,
  gqlQuery: JoinRoomDocument,
  *constructApiPayload(entry): Saga<JoinRoomMutationVariables> {
    const { userJourney, linkKey, friendId, roomId, source } = entry;
    saveUserJourney(userJourney, { type: "joinRoom" });
    yield* startEntering(entry, actionRootName);
    return { linkKey, friendId, roomId, source };
  },
  *normalizeResponse({ data }, _variables, entry): Saga<CompletedAction> {
    const query = data.currentUserJoinRoom?.query;
    // Without a query there is no room id either, so this throws before handleCreateRoomResult,
    // which could not give back a place without one.
    if (!query) throw { msg: "currentUserJoinRoom.query undefined" };
    // People who scan the same code sit next to each other, and would hear an echo.
    const startMuted = entry.source === "PLAY_QR_LINK_OPEN";
    // Nobody is being called here, so isOutgoingCall is false and each roommate ends up with the
    // ring type "NONE".
    yield* handleCreateRoomResult({ query, entry, isOutgoingCall: false, startMuted });
    return { type: actionRootName, status: "COMPLETED" };
  },
  reducer: createRoomReducer,
  options: {
    ...wayInOptions,
    errorAlert: msg("Unable to join voice chat."),
    customErrorCallback: {
      ...wayInOptions.customErrorCallback,
      USER_JOIN_ROOM_ROOM_ENDED: () => alertErr(staticTr(t("Voice chat ended."))),
      USER_JOIN_ROOM_ROOM_IS_FULL: () => alertErr(staticTr(t("Voice chat is full."))),
    },
    // Replaces the onErr spread in from wayInOptions, to add a message. The first argument must
    // stay the original entry: a copy would never match the waiting one, so the entering would not
    // be ended and the entry would stay in the list. The copy serves only as the error.
    onErr: (entry) => stopEntering(entry, { ...entry, msg: "joinRoom mutation failed" }),
    onUnauthorizedErr: (entry) =>
      stopEntering(entry, { ...entry, msg: "joinRoom mutation failed because unauthorized" }),
  },
});
