/*
 * Turns the server's answer into the records that quest cards show. Each node goes through
 * `mapQuest`, which returns null for quests that must not appear; the hook drops those and sorts
 * the rest. Before there is an answer the list is empty.
 */
import { icons, type IconName } from "@/components/icons/icons";
import { httpAddress, zobleHost } from "@/config/stage";
import { createQueryHook } from "@/graphql/createQueryHook";
import { QuestsDocument, type QuestFragment } from "@/graphql/documents.generated";
import type { QuestUserStatus } from "@/referenceData/enums.generated";
import { isNotNull } from "@/utils/isNotNull";

/**
 * Own keys alone count, so a name such as "toString", which objects inherit, gives null and not a
 * function.
 */
const toIcon = (name: string | null): IconName | null =>
  name !== null && Object.hasOwn(icons, name) ? (name as IconName) : null;

/** A quest as its card shows it. Null if it has expired, or lacks what the card shows. */
export const mapQuest = ({ id, updatedAt, status, expiredAt, quest }: QuestFragment) => {
  if (!status || status === "EXPIRED" || !quest?.cta) return null;
  const isActive = status === "ACTIVE";
  // `||` turns an empty subtitle into null as well, while a missing title becomes an empty string
  // and a missing reward 0.
  return {
    id,
    status: status as Exclude<QuestUserStatus, "EXPIRED">,
    updatedAt: new Date(updatedAt),
    expiresAt: expiredAt ? new Date(expiredAt) : null,
    imageUrl: httpAddress(zobleHost, `/${quest.imagePath}`),
    backgroundImageUrl: httpAddress(zobleHost, `/${quest.backgroundImagePath}`),
    title: (isActive ? quest.titleTranslated : quest.completedTitleTranslated) ?? "",
    subtitle: (isActive ? quest.subtitleTranslated : quest.completedSubtitleTranslated) || null,
    gems: quest.gemRewardAmount ?? 0,
    cta: { type: quest.cta.type, icon: toIcon(quest.cta.iconName), gameId: quest.cta.gameId },
  };
};

export type QuestRecord = NonNullable<ReturnType<typeof mapQuest>>;

/** The quest that changed last comes first. */
export const useQuestsQuery = createQueryHook(QuestsDocument, {
  // Sorting in place is harmless to the answer, since `map` and `filter` have already made new
  // arrays.
  data: (answer) => ({
    quests: (answer?.currentUserQuests?.nodes ?? [])
      .map(mapQuest)
      .filter(isNotNull)
      .sort((a, b) => b.updatedAt.getTime() - a.updatedAt.getTime()),
  }),
});
