import { createQueryHook } from "../createQueryHook";
import { FriendDocument } from "../documents.generated";
import { mapFriend } from "./mapFriend";

/** One friend, by their user id or by the id of the conversation with them. */
export const useFriendQuery = createQueryHook(FriendDocument, {
  variables: ({ id, groupId }: { id?: number | null; groupId?: number | null }) => {
    if (id && groupId) throw new Error("id and groupId cannot both be set");
    if (id) return { id };
    return groupId ? { groupId } : "SKIP";
  },
  data: (answer) => {
    const [friendship] = answer?.userUserFriends?.nodes ?? [];
    return { friend: friendship && mapFriend(friendship) };
  },
});
