import { createQueryHook } from "@/graphql/createQueryHook";
import { CurrentRoomDocument } from "@/graphql/documents.generated";

/** The people who are in the current room or invited to it. */
export const useCurrentRoomQuery = createQueryHook(CurrentRoomDocument, {
  data: (answer) => ({
    roomUserStatuses: answer?.currentUserRoom?.users.nodes ?? [],
    invitedGroups: answer?.currentUserRoom?.groups.nodes ?? [],
  }),
});
