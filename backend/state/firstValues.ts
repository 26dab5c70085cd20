/**
 * The first values of each new row. Add new fields here: rows that were saved without them get these values when they
 * are read.
 */
import { mapNotificationChoices } from "../../app/referenceData/notificationChoices";
import { makeUser } from "../accounts/makeUser";
import type { DeviceUserInfo, FriendshipStatus, World } from "./model";

type Table = { [Name in keyof World]: World[Name] extends object[] ? Name : never }[keyof World];

export const firstValues = {
  users: () => makeUser({ id: 0, useNewOnboarding: false }),
  devices: () => ({
    pushToken: null,
    country: null,
    languageCode: null,
    facts: null,
    hasBroughtGems: false,
  }),
  deviceUserInfos: (): Omit<DeviceUserInfo, "deviceId" | "id" | "userId"> => ({
    session: null,
    pushToken: null,
    pushVoipToken: null,
    pushProvider: null,
    pushDevicePermission: "UNDETERMINED",
    micPermission: "UNDETERMINED",
    installedApps: [],
    ...mapNotificationChoices(() => true),
  }),
  friendships: ({ status }: { status?: FriendshipStatus } = {}) => ({
    type: "TAG",
    isNewFriend: false,
    becameFriendsAt: null,
    endedAt: null,
    requestedAt: null,
    // In rows that were saved without this field, the status tells it.
    hasRefused: status === "REMOVED" || status === "REQUEST_REJECTED",
    groupId: null,
    requestGroupId: null,
  }),
  groupMsgs: () => ({
    userId: null,
    cannedMsgId: null,
    text: null,
    systemInitiatorUserId: null,
    systemAboutUserIds: null,
    systemInfo: null,
    roomId: null,
  }),
  rooms: () => ({
    type: "FRIEND",
    endedAt: null,
    lockStatus: "UNLOCKED_FRIENDS_GROUPMATES",
    lockStatusUpdatedByUserId: null,
    gameId: null,
    gameVersionId: null,
    gameStatus: "WAITING",
    gameLastUpdatedByUserId: null,
    invitedGroupIds: [],
    awaitsFirstPhone: false,
  }),
  roomUserStatuses: () => ({
    status: "INVITED",
    source: null,
    invitedByUserId: null,
    groupId: null,
    joinedAt: null,
    earlierDuration: 0,
  }),
  gameUsers: () => ({ plays: 0, lastPlayedAt: null, favoritedAt: null }),
  gameComments: () => ({ language: null, english: null, likedByUserIds: [] }),
} satisfies { [Name in Table]?: (row?: object) => Partial<World[Name][number]> };

export const fillGaps = (state: World): World => ({
  ...state,
  ...Object.fromEntries(
    Object.entries<(row: object) => object>(firstValues).map(([name, first]) => [
      name,
      state[name as keyof typeof firstValues].map((row) => ({ ...first(row), ...row })),
    ]),
  ),
});
