/** Conversations and groups. */
export type MessagingRequests = {
  "friends/rejectFriendRequest": { aboutUserId: number };
  "groups/sendGroupInvites": { aboutUserIds: number[]; text: string };
  /** Selects a conversation and shows it: a group's, or that with a friend, whose group may not exist yet. */
  "msgs/openMessaging": {
    selectedGroupId: number | null;
    friendId?: number | null;
    selectedGroupMsgOrder?: number | null;
  };
};

export type MessagingChanges = {
  "friends/selectMsgsGroup": { groupId: number; friendId?: number | null };
  "msgs/resetSelectedMsg": null;
};
