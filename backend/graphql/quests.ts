/** Small tasks that people get gems for. Phones do not report them: the saved state shows when one is done. */
import { earn } from "../people/purse";
import type * as Api from "../schema/types.generated";
import { Refusal } from "../server/refusal";
import type { QuestUser } from "../state/model";
import { speakTo } from "../speech/speak";
import { t } from "../speech/tr";
import { connect, type Page } from "./connections";
import { query, mutation, field, type Context, type Resolvers } from "./context";
import { quests, type Quest } from "./questList";

const HOUR = 60 * 60_000;

const describeQuest = ({ parts, me }: Context, { id, picture, ground, cta, ...quest }: Quest) => {
  const say = speakTo(parts.store, me);
  return {
    id,
    imagePath: `quests/${picture}.png`,
    backgroundImagePath: `quests/ground_${ground}.jpg`,
    titleTranslated: say(quest.title),
    subtitleTranslated: say(quest.subtitle),
    completedTitleTranslated: say(quest.completedTitle),
    completedSubtitleTranslated: null,
    gemRewardAmount: quest.gems,
    cta: { gameId: null, ...cta, questId: id },
  };
};

const findQuest = ({ questId }: QuestUser) => quests.find(({ id }) => id === questId)!;

/** Updates the quests on the phone, without an alert. */
const tellPhone = (context: Context, rows: QuestUser[]) => {
  if (!rows.length) return;
  const updatedQuests = rows.map((row) => {
    const { id, updatedAt, status, expiredAt } = row;
    return { id, updatedAt, status, expiredAt, quest: describeQuest(context, findQuest(row)) };
  });
  const { parts, me } = context;
  parts.pushes.toUser(me.id, [{ pushActionName: "PUSH_QUEST_STATUS_UPDATE", payload: { updatedQuests } }]);
};

/** Updates the phone at once, and announces all waiting gems together when the user is not busy. */
const tellOfRewards = (context: Context, rows: QuestUser[], justDone: QuestUser[]) => {
  const { parts, me } = context;
  const untold = rows.filter(({ status, isTold }) => status === "READY_TO_CLAIM" && !isTold);
  const isQuietMoment =
    parts.pushes.isListening(me.id) &&
    !parts.rooms.getCurrent(me.id) &&
    !parts.presence.isBusy(me.id) &&
    untold.some((row) => !findQuest(row).isToldLater);
  const told = isQuietMoment ? untold : justDone;
  tellPhone(context, told);
  if (!isQuietMoment) return;

  told.forEach((row) => (row.isTold = true));
  parts.store.changed();
  const [greatest] = told.map(findQuest).sort((a, b) => b.gems - a.gems);
  const gems = told.reduce((sum, row) => sum + findQuest(row).gems, 0);
  parts.pushes.announce(
    me.id,
    {
      setting: "notificationQuest",
      title: greatest!.completedTitle,
      body: t("{0} gems are waiting for you 💎", { 0: gems }),
    },
    // The empty list only makes a tap lead to the gems. With quests in it the alert would stay, and cover buttons.
    [{ pushActionName: "PUSH_QUEST_STATUS_UPDATE", payload: { updatedQuests: [] } }],
  );
};

/** A quest does not run out while its gems wait to be collected. */
const isOver = ({ status, expiredAt }: QuestUser) =>
  status !== "READY_TO_CLAIM" && !!expiredAt && Date.parse(expiredAt) <= Date.now();

const begin = ({ parts, me }: Context, { id: questId, hours }: Quest, updatedAt: string): QuestUser => ({
  id: parts.store.newId(),
  userId: me.id,
  questId,
  status: "ACTIVE",
  updatedAt,
  expiredAt: hours ? new Date(Date.now() + hours * HOUR).toISOString() : null,
  isTold: false,
});

/** The user's quests as they stand now: new ones begin, and what is done waits for its reward. */
export const getQuests = (context: Context): QuestUser[] => {
  const { parts, me } = context;
  const { questUsers } = parts.store.state;
  // One time for all, because phones sort the quests by it.
  const now = new Date().toISOString();
  const justDone: QuestUser[] = [];
  const begunAnew: QuestUser[] = [];
  const rows = quests.map((quest) => {
    let row = questUsers.find(({ userId, questId }) => userId === me.id && questId === quest.id);
    if (!row) {
      row = begin(context, quest, now);
      questUsers.push(row);
      parts.store.changed();
    } else if (isOver(row)) {
      Object.assign(row, begin(context, quest, now));
      parts.store.changed();
      begunAnew.push(row);
    }
    if (row.status === "ACTIVE" && quest.isDone(context, row.updatedAt)) {
      Object.assign(row, { status: "READY_TO_CLAIM", updatedAt: now });
      parts.store.changed();
      justDone.push(row);
    }
    return row;
  });
  tellPhone(context, begunAnew);
  tellOfRewards(context, rows, justDone);
  return rows;
};

/** Gives each reward once. If some of the quests were claimed before, the others still count. */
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
    earn(context.me, findQuest(row).gems);
  }
};

export const questResolvers: Resolvers = {
  Query: {
    currentUserQuests: query((page: Page, context) => connect(getQuests(context), page)),
  },
  QuestUser: {
    quest: field<QuestUser>((row, context) => describeQuest(context, findQuest(row))),
  },
  Mutation: { currentUserClaimQuestReward: mutation(claimRewards) },
};
