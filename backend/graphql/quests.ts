/** A handful of things to try; the state says by itself when one is done. */
import { earn } from "../people/purse";
import type * as Api from "../schema/types.generated";
import { Refusal } from "../server/refusal";
import type { QuestUser } from "../state/model";
import { connect, type Page } from "./connections";
import { ask, change, field, type Context, type Resolvers } from "./context";
import { quests, type Quest } from "./questList";

const HOUR = 60 * 60_000;

const describeQuest = ({ id, picture, ground, cta, ...quest }: Quest) => ({
  id,
  imagePath: `quests/${picture}.png`,
  backgroundImagePath: `quests/ground_${ground}.jpg`,
  titleTranslated: quest.title,
  subtitleTranslated: quest.subtitle,
  completedTitleTranslated: quest.completedTitle,
  completedSubtitleTranslated: null,
  gemRewardAmount: quest.gems,
  cta: { gameId: null, ...cta, questId: id },
});

const tellOfReward = (
  { parts, me }: Context,
  { id, updatedAt, status, expiredAt }: QuestUser,
  quest: Quest,
) =>
  parts.pushes.announce(
    me.id,
    {
      setting: "notificationQuest",
      title: quest.completedTitle,
      body: `${quest.gems} gems are waiting for you 💎`,
    },
    [
      {
        pushActionName: "PUSH_QUEST_STATUS_UPDATE",
        payload: { updatedQuests: [{ id, updatedAt, status, expiredAt, quest: describeQuest(quest) }] },
      },
    ],
  );

/** Gems that are still to be collected do not run out. */
const isOver = ({ status, expiredAt }: QuestUser) =>
  status !== "READY_TO_CLAIM" && !!expiredAt && Date.parse(expiredAt) <= Date.now();

const begin = ({ parts, me }: Context, { id: questId, hours }: Quest, updatedAt: string): QuestUser => ({
  id: parts.store.newId(),
  userId: me.id,
  questId,
  status: "ACTIVE",
  updatedAt,
  expiredAt: hours ? new Date(Date.now() + hours * HOUR).toISOString() : null,
});

/** The user's quests as they stand now: new ones begin, and what is done waits for its reward. */
export const getQuests = (context: Context): QuestUser[] => {
  const { parts, me } = context;
  const { questUsers } = parts.store.state;
  // Those that begin together keep their order on the phone.
  const now = new Date().toISOString();
  return quests.map((quest) => {
    let row = questUsers.find(({ userId, questId }) => userId === me.id && questId === quest.id);
    if (!row) {
      row = begin(context, quest, now);
      questUsers.push(row);
      parts.store.changed();
    } else if (isOver(row)) {
      Object.assign(row, begin(context, quest, now));
      parts.store.changed();
    }
    if (row.status === "ACTIVE" && quest.isDone(context, row.updatedAt)) {
      Object.assign(row, { status: "READY_TO_CLAIM", updatedAt: now });
      parts.store.changed();
      tellOfReward(context, row, quest);
    }
    return row;
  });
};

/** Each reward is given once; a claim of several brings what is still to be had. */
const claimRewards = ({ pQuestUserIds }: Api.CurrentUserClaimQuestRewardInput, context: Context) => {
  const wanted = getQuests(context).filter(({ id }) => pQuestUserIds.includes(id));
  const ready = wanted.filter(({ status }) => status === "READY_TO_CLAIM");
  if (!ready.length)
    throw new Refusal(
      wanted.some(({ status }) => status === "CLAIMED")
        ? "USER_CLAIM_REWARD_QUEST_ALREADY_CLAIMED"
        : "USER_CLAIM_REWARD_QUEST_NOT_READY",
    );
  for (const row of ready) {
    Object.assign(row, { status: "CLAIMED", updatedAt: new Date().toISOString() });
    earn(context.me, quests.find(({ id }) => id === row.questId)?.gems ?? 0);
  }
};

export const questResolvers: Resolvers = {
  Query: {
    currentUserQuests: ask((page: Page, context) => connect(getQuests(context), page)),
  },
  QuestUser: {
    quest: field<QuestUser>(({ questId }) => {
      const quest = quests.find(({ id }) => id === questId);
      return quest && describeQuest(quest);
    }),
  },
  Mutation: { currentUserClaimQuestReward: change(claimRewards) },
};
