/** The fields that identify a record of each type. For types that are missing here it is the `id`. */
import type { TypePolicies } from "@apollo/client/cache";

export const typePolicies: TypePolicies = {
  Device: { keyFields: ["deviceId"] },
  Emoji: { keyFields: ["unified"] },
  GameDev: { keyFields: ["userId", "gameId"] },
  GameMetricAlltime: { keyFields: ["gameId"] },
  GameUser: { keyFields: ["userId", "gameId"] },
  GameVersion: { keyFields: ["gameId", "gameVersionId"] },
  GroupMsg: { keyFields: ["groupId", "groupMsgOrder"] },
  GroupUser: { keyFields: ["groupId", "userId"] },
  QuestCta: { keyFields: ["questId"] },
  UserDev: { keyFields: ["userId"] },
  UserPrivateEditable: { keyFields: ["userId"] },
  UserPrivateReadonly: { keyFields: ["userId"] },
  UserProfileEditable: { keyFields: ["userId"] },
  UserProfileReadonly: { keyFields: ["userId"] },
};
