/** What tells two records of a type apart. A type that is missing here has an `id`. */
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
