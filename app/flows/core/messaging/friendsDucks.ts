import { plainDuck } from "@/ducks/plainDuck";
import { OrderedSet } from "@/utils/OrderedSet";

const SELECT = "friends/selectMsgsGroup";

/** With a `friendId`, the group is selected only if the new chat with this friend is open. */
const selectMsgsGroup = plainDuck({
  actionRootName: SELECT,
  reducer: ({ msgs }, { groupId, friendId }) => {
    const isNewChat = msgs.selectedGroupId === null && msgs._newGroupFriendIds.first() === friendId;
    if (friendId != null && !isNewChat) return;
    msgs.selectedGroupId = groupId;
    msgs._newGroupFriendIds = OrderedSet();
  },
});

export const friendsDucks = [selectMsgsGroup];
