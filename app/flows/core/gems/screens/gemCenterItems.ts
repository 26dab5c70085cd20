/*
 * Turns quests into the flat rows of the gem centre's list and decides the space between them.
 * Rows keep the order of the given quests within their section.
 */
import { rel } from "@/components/tokens/sizes";
import { staticTr, t } from "@/translation/tr";
import type { QuestRecord } from "../quests/useQuestsQuery";

export type GemCenterItem = { key: string } & (
  | { type: "InviteFriendsPromo" }
  | { type: "SectionTitle"; title: string; highlighted: boolean }
  | { type: "QuestCard"; quest: QuestRecord }
  | { type: "QuestCardPlaceholder" }
);

/** Rewards that can be collected come first, then the quests that are still to do. */
export const getGemCenterItems = (quests: QuestRecord[], isKnown: boolean): GemCenterItem[] => {
  const cards = (wanted: QuestRecord["status"]): GemCenterItem[] =>
    quests
      .filter(({ status }) => status === wanted)
      .map((quest) => ({ key: String(quest.id), type: "QuestCard", quest }));
  // Without content a section has no title either.
  const section = (key: string, title: string, content: GemCenterItem[], highlighted = false) =>
    content.length > 0
      ? [{ key, type: "SectionTitle", title, highlighted } satisfies GemCenterItem, ...content]
      : [];

  const active = cards("ACTIVE");
  // The placeholder waits until the quests are known; before that, "no quests" would be a guess
  // and the section is left out.
  const noneActive: GemCenterItem[] = isKnown
    ? [{ key: "sectionGetGems-empty", type: "QuestCardPlaceholder" }]
    : [];
  return [
    { key: "inviteFriendsPromo", type: "InviteFriendsPromo" },
    ...section("sectionCollect", staticTr(t("Collect")), cards("READY_TO_CLAIM"), true),
    ...section("sectionGetGems", staticTr(t("New Quests")), active.length > 0 ? active : noneActive),
    ...section("sectionDone", staticTr(t("Claimed")), cards("CLAIMED")),
  ];
};

/**
 * The prefix also matches QuestCardPlaceholder, which is therefore spaced like a card.
 */
const isCard = ({ type }: GemCenterItem) => type.startsWith("QuestCard");

/**
 * For promo, title, card, card, title the gaps are 0, `rel(16)`, `rel(4)`, `rel(16)` and
 * `rel(32)`.
 */
export const getGapAbove = (item: GemCenterItem, itemAbove: GemCenterItem | undefined): number => {
  if (!itemAbove) return 0;
  if (isCard(item)) return isCard(itemAbove) ? rel(16) : rel(4);
  return isCard(itemAbove) ? rel(32) : rel(16);
};
