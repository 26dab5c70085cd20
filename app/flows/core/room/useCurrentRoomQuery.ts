import { createQueryHook } from "@/graphql/createQueryHook";
import { CurrentRoomDocument } from "@/graphql/documents.generated";

/** Who is in the room or invited to it, as the server says. */
export const useCurrentRoomQuery = createQueryHook(CurrentRoomDocument, {
  data: (answer) => ({
    roomUserStatuses: answer?.currentUserRoom?.users.nodes ?? [],
    invitedGroups: answer?.currentUserRoom?.groups.nodes ?? [],
  }),
});
