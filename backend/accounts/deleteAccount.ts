import type { Parts } from "../parts";
import type { User } from "../state/model";

/** Removes the account and everything that was only about it. Its messages stay, without a name. */
export const deleteAccount = ({ store, rooms }: Parts, { id }: User) => {
  const { state } = store;
  // Also where the user was only invited: a roommate without a profile would keep others from entering the room.
  for (const { roomId, userId } of state.roomUserStatuses) if (userId === id) rooms.leave(roomId, id);

  const isOthers = ({ userId, aboutUserId }: { userId: number; aboutUserId?: number }) =>
    userId !== id && aboutUserId !== id;
  state.users = state.users.filter((user) => user.id !== id);
  state.friendships = state.friendships.filter(isOthers);
  state.deviceUserInfos = state.deviceUserInfos.filter(isOthers);
  state.groupUsers = state.groupUsers.filter(isOthers);
  state.matchSearches = state.matchSearches.filter(isOthers);
  state.gameUsers = state.gameUsers.filter(isOthers);
  state.userRewards = state.userRewards.filter(isOthers);
  state.questUsers = state.questUsers.filter(isOthers);
  state.userPurchases = state.userPurchases.filter(isOthers);
  state.notes = state.notes.filter(isOthers);
  state.suggestionMarks = state.suggestionMarks.filter(isOthers);
  store.changed();
};
