import { createQueryHook } from "@/graphql/createQueryHook";
import { RoomHistoryListDocument } from "@/graphql/documents.generated";

/** The rooms in which the user was, or to which somebody invited them. */
export const useRoomHistoryListQuery = createQueryHook(RoomHistoryListDocument, {
  data: (answer) => ({ rooms: answer?.currentUserRoomHistory?.nodes ?? [] }),
});
