/*
 * Asks the server to add a user to a room and, once that has worked, adds them to the room engine
 * as somebody who is being called. The answer is first reduced to one roommate, which the success
 * callback uses only if the user is still in the same room. Refusals of the server are translated
 * into alerts of their own, some of them after the list of friends has been loaded again.
 */
import { call } from "redux-saga/effects";
import { alertErr, createAlert } from "@/alerts/createAlert";
import { gqlSagaAction } from "@/ducks/gql/gqlSagaAction";
import { useProfileQuery } from "@/flows/core/messaging/useProfileQuery";
import { AddUserToRoomDocument } from "@/graphql/documents.generated";
import { useFriendsAndGroupsQuery } from "@/graphql/queries/useFriendsAndGroupsQuery";
import { getPeerConnectionManager } from "@/roomEngine/facade/getPeerConnectionManager";
import type { CompletedAction, Saga } from "@/store/duck";
import { msg, noTr, staticTr, t } from "@/translation/tr";
import { isNotNull } from "@/utils/isNotNull";
import { nameRoommate } from "../nameRoommate";

const actionRootName = "room/addUserToRoom";
type Completed = CompletedAction & { roommateId: number; displayName: string; avatar: number[] };

/** For refusals that mean that the list of friends is out of date. */
const refreshThen = (tell: () => unknown) =>
  function* (): Saga {
    // The saga waits here, so the alert appears when the list has already been refreshed.
    yield call(useFriendsAndGroupsQuery.refetch, {});
    tell();
  };

/**
 * The keys are only the ends of the server's codes. TOO_MANY_USERS, for example, becomes
 * USER_ADD_USER_TO_ROOM_TOO_MANY_USERS and USER_ADD_FRIEND_TO_ROOM_TOO_MANY_USERS below, so a
 * reason is written once for both.
 */
const refusals = {
  INVALID_RECEIVER_VERSION: () =>
    alertErr(staticTr(t("Friend has to update {0} to use voice chat!", { 0: noTr.ZINT }))),
  INVALID_RECEIVER_STATUS: refreshThen(() => alertErr(staticTr(t("Friend is not available right now.")))),
  RECEIVER_OFFLINE: refreshThen(() => alertErr(staticTr(t("Friend is offline.")))),
  RECEIVER_ALREADY_ADDED: refreshThen(() =>
    createAlert({ mode: "SUCCESS", body: staticTr(t("Friend has already been added.")) }),
  ),
  TOO_MANY_USERS: () => alertErr(staticTr(t("Room is full."))),
};

/** Calls somebody into the current room. */
export const addUserToRoom = gqlSagaAction({
  actionRootName,
  gqlQuery: AddUserToRoomDocument,
  constructApiPayload: ({ aboutUserId, roomId, groupId }) => ({ aboutUserId, roomId, groupId }),
  normalizeResponse: ({ data }): Completed => {
    const added = data.currentUserAddUserToRoom?.query?.currentUserRoommates?.nodes[0];
    // Counts as a failure of the request, since without an id there is nobody whom the engine
    // could call.
    if (!added) throw { msg: "The added user is missing" };
    // A missing profile is no failure: the name becomes an empty string and the avatar an empty
    // list.
    const { displayName, avatar } = added.userProfileEditable ?? {};
    return {
      type: actionRootName,
      status: "COMPLETED",
      roommateId: added.userId,
      displayName: displayName ?? "",
      avatar: avatar?.filter(isNotNull) ?? [],
    };
  },
  options: {
    updateGqlCache: true,
    errorAlert: msg("Unable to add friend to the room."),
    customErrorCallback: {
      // The server uses two codes for each refusal.
      ...Object.fromEntries(
        Object.entries(refusals).flatMap(([reason, tell]) =>
          ["USER", "FRIEND"].map((who) => [`USER_ADD_${who}_TO_ROOM_${reason}`, tell]),
        ),
      ),
      // Written out because it needs the request's aboutUserId for the name. If no name is known,
      // there is no alert.
      USER_ADD_USER_TO_ROOM_NO_MIC_PERMISSION: (_text, { aboutUserId }) => {
        const displayName = useProfileQuery.read({ id: aboutUserId }).profile?.displayName;
        if (!displayName) return;
        const text = t(
          "Failed to add {displayName} to the room ⚠ Their mic is disabled. We've told them to fix it!",
          { displayName },
        );
        alertErr(staticTr(text));
      },
    },
    onSuccess: ({ roomId }, { roommateId, displayName, avatar }) => {
      const engine = getPeerConnectionManager();
      // The user may have left or changed rooms while the request was under way. The roommate
      // would then land in the wrong room, and the alert would be about a room that is gone.
      if (engine.getRoomInfo().roomId !== roomId) return;
      // The engine gets the name as the server sent it; nameRoommate is applied only to the text
      // of the alert.
      engine.addRoommate({ roomId, roommateId, displayName, avatar, playerId: null }, "OUTGOING");
      const body = staticTr(
        t("Added {displayName} to the voice chat!", { displayName: nameRoommate(displayName) }),
      );
      createAlert({ mode: "SUCCESS", body, avatar });
    },
  },
});
