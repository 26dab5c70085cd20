import { gqlSagaAction } from "@/ducks/gql/gqlSagaAction";
import { CurrentUserUpdateUserLeaveRoomDocument } from "@/graphql/documents.generated";
import type { CompletedAction } from "@/store/duck";

const actionRootName = "UPDATE_USER_LEAVE_ROOM";

/** Gives the user's place in the room back, also where the room's own line never opened. */
export const updateUserLeaveRoom = gqlSagaAction({
  actionRootName,
  gqlQuery: CurrentUserUpdateUserLeaveRoomDocument,
  constructApiPayload: ({ roomId }: { roomId: number }) => ({ roomId }),
  normalizeResponse: (): CompletedAction => ({ type: actionRootName, status: "COMPLETED" }),
  reducer: {},
});
