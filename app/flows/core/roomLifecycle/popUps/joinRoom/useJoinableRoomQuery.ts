/*
 * Asks the server about a room by link, friend or room id, and hands on the answer for
 * describeJoining to explain.
 */
import { createQueryHook } from "@/graphql/createQueryHook";
import { JoinableRoomDocument, type JoinableRoomQuery } from "@/graphql/documents.generated";
import type { JoinTarget } from "@/store/slices";

export type JoinableRoomAnswer = NonNullable<JoinableRoomQuery["currentUserJoinableRoom"]>;

/** Whether the user may join a room, and who is in it. */
export const useJoinableRoomQuery = createQueryHook(JoinableRoomDocument, {
  // One identifier is enough; without any there is nothing to ask, so the query is skipped.
  variables: ({ linkKey, friendId, roomId }: Partial<JoinTarget>) =>
    linkKey || friendId || roomId ? { linkKey, friendId, roomId } : "SKIP",
  data: (answer) => ({ joinableRoom: answer?.currentUserJoinableRoom ?? undefined }),
});
