/*
 * Asks the server for a new room in which one friend is called, and enters it. The journey is
 * saved and the entering started before the request goes out, and the answer is handled by the
 * code shared with the other ways into a room, marked as an outgoing call. Most of what is
 * particular here concerns refusals, which explain to the user why the friend cannot be called.
 */
import { call } from "redux-saga/effects";
import { alertErr } from "@/alerts/createAlert";
import { gqlSagaAction } from "@/ducks/gql/gqlSagaAction";
import { useFriendStatusQuery } from "@/flows/core/messaging/useFriendStatusQuery";
import { useProfileQuery } from "@/flows/core/messaging/useProfileQuery";
import {
  CreateRoomAndRingDocument,
  type CreateRoomAndRingMutationVariables,
} from "@/graphql/documents.generated";
import type { RoomRequests } from "@/requests/roomRequests";
import type { CompletedAction, Saga } from "@/store/duck";
import { msg, noTr, staticTr, t } from "@/translation/tr";
import { saveUserJourney } from "../userJourneyBeforeRoomAtom";
import { createRoomReducer, handleCreateRoomResult, startEntering, wayInOptions } from "./wayIn";

const actionRootName = "room/createRoomAndRing";
type Request = RoomRequests[typeof actionRootName];

/** The friend's status in the list of friends is out of date. */
const refreshStatus = ({ friendId }: Request) => call(useFriendStatusQuery.refetch, { id: friendId });

/** Creates a room and calls a friend into it. */
export const createRoomAndRing = gqlSagaAction({
  actionRootName,
  gqlQuery: CreateRoomAndRingDocument,
  *constructApiPayload(entry): Saga<CreateRoomAndRingMutationVariables> {
    const { userJourney, friendId, groupId, source } = entry;
    saveUserJourney(userJourney, { type: "ring" });
    // Runs before the variables are returned, so if it throws, no request for a room is sent.
    yield* startEntering(entry, actionRootName);
    return { friendId, groupId, source };
  },
  *normalizeResponse({ data }, _variables, entry): Saga<CompletedAction> {
    const query = data.currentUserCreateRoomAndRing?.query;
    if (!query) throw { msg: "query should be defined" };
    // The flag marks the friend as being called, in contrast to createRoomAndInvite, which passes
    // false.
    yield* handleCreateRoomResult({ query, entry, isOutgoingCall: true });
    return { type: actionRootName, status: "COMPLETED" };
  },
  reducer: createRoomReducer,
  options: {
    ...wayInOptions,
    errorAlert: msg("Unable to start voice chat."),
    customErrorCallback: {
      ...wayInOptions.customErrorCallback,
      // No alert: the friend is calling too, and that call is about to ring here.
      USER_CREATE_ROOM_BOTH_USERS_STARTED_SAME_TIME: () => {},
      // These handlers follow the spread of the shared ones, so they win if both know the same
      // code.
      USER_CREATE_ROOM_INVALID_RECEIVER_VERSION: () =>
        alertErr(staticTr(t("Friend has to update {0} to use voice chat!", { 0: noTr.ZINT }))),
      // The status is loaded again before the alert, so that the list no longer shows the friend
      // as available when the user returns to it.
      *USER_CREATE_ROOM_INVALID_RECEIVER_STATUS(_text, entry) {
        yield refreshStatus(entry);
        alertErr(staticTr(t("Friend is not available right now")));
      },
      // Waits for the refreshed status in the same way, and differs only in the text.
      *USER_CREATE_ROOM_RECEIVER_OFFLINE(_text, entry) {
        yield refreshStatus(entry);
        alertErr(staticTr(t("Friend is offline")));
      },
      // The name comes from the profile query and not from the error. If it is unknown, the
      // refusal passes without an alert.
      USER_CREATE_ROOM_NO_MIC_PERMISSION: (_text, { friendId }) => {
        const displayName = useProfileQuery.read({ id: friendId }).profile?.displayName;
        if (!displayName) return;
        const text = t(
          "Voice chat with {displayName} failed ⚠ Their mic is disabled. We've told them to fix it!",
          { displayName },
        );
        alertErr(staticTr(text));
      },
    },
  },
});
