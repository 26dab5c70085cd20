/*
 * Loads one room's details; a missing or zero id gives "SKIP" in place of variables, and no answer
 * gives an undefined room.
 */
import { createQueryHook } from "@/graphql/createQueryHook";
import { RoomHistoryDetailsDocument } from "@/graphql/documents.generated";

export const useRoomHistoryDetailsQuery = createQueryHook(RoomHistoryDetailsDocument, {
  variables: ({ roomId }: { roomId: number | null | undefined }) => (roomId ? { roomId } : "SKIP"),
  data: (answer) => ({ room: answer?.currentUserRoomDetails ?? undefined }),
});
