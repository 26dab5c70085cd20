import { gqlSagaAction } from "@/ducks/gql/gqlSagaAction";
import { CurrentUserUpdateUserLeaveRoomDocument } from "@/graphql/documents.generated";
import type { CompletedAction } from "@/store/duck";

const actionRootName = "UPDATE_USER_LEAVE_ROOM";

let unheardRoomId: number | null = null;

/** The room that the user has left without an answer so far: the server may still count them in. */
export const getUnheardRoomId = () => unheardRoomId;

/** Gives the user's place in the room back, also where the room's own line never opened. */
export const updateUserLeaveRoom = gqlSagaAction({
  actionRootName,
  gqlQuery: CurrentUserUpdateUserLeaveRoomDocument,
  constructApiPayload: ({ roomId }) => {
    unheardRoomId = roomId;
    return { roomId };
  },
  normalizeResponse: (_, { roomId }): CompletedAction => {
    if (unheardRoomId === roomId) unheardRoomId = null;
    return { type: actionRootName, status: "COMPLETED" };
  },
});
