/** Conversations and groups. */
export type MessagingRequests = {
  "friends/rejectFriendRequest": { aboutUserId: number };
  "groups/sendGroupInvites": { aboutUserIds: number[]; text: string };
  /** Opens the conversation of a group or with a friend. That with a friend may have no group yet. */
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
