import { createQueryHook } from "@/graphql/createQueryHook";
import { RoomHistoryListDocument } from "@/graphql/documents.generated";

/** The rooms that the user was in or was invited to. */
export const useRoomHistoryListQuery = createQueryHook(RoomHistoryListDocument, {
  data: (answer) => ({ rooms: answer?.currentUserRoomHistory?.nodes ?? [] }),
});
