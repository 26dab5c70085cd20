/** A handful of things to try, each once; the state says by itself when one is done. */
import type * as Api from "../schema/types.generated";
import { Refusal } from "../server/refusal";
import type { QuestUser } from "../state/model";
import { connect, type Page } from "./connections";
import { ask, change, field, type Context, type Resolvers } from "./context";
import { getFriends } from "./friendships";
import { countRooms } from "./joinableRooms";

type Quest = {
  id: number;
  title: string;
  subtitle: string;
  completedTitle: string;
  gems: number;
  /** The emoji on its card, and the two colours behind it. */
  emoji: string;
  colors: string;
  cta: { type: string; iconName: string };
  isDone: (context: Context) => boolean;
};

const quests: Quest[] = [
  {
    id: 1,
    title: "Make a friend",
    subtitle: "Add somebody by tag, link or QR code",
    completedTitle: "You made a friend!",
    gems: 50,
    emoji: "1F46F",
    colors: "7a2fd0-ff6fa8",
    cta: { type: "OPEN_ADD_FRIEND", iconName: "invite" },
    isDone: (context) => getFriends(context, context.me.id).length > 0,
  },
  {
    id: 2,
    title: "Play together",
    subtitle: "Meet somebody in a room",
    completedTitle: "You played together!",
    gems: 100,
    emoji: "1F3AE",
    colors: "123d8c-38c6f4",
    cta: { type: "OPEN_HOME", iconName: "game" },
    isDone: (context) => countRooms(context) > 0,
  },
  {
    id: 3,
    title: "Say hello to the world",
    subtitle: "Write a line about yourself",
    completedTitle: "Nice to meet you!",
    gems: 25,
    emoji: "1F44B",
    colors: "8a3b12-ffc24a",
    cta: { type: "OPEN_PRIVATE_PROFILE", iconName: "edit" },
    isDone: ({ me }) => !!me.aboutMe,
  },
  {
    id: 4,
    title: "Keep a favorite",
    subtitle: "Give a game your heart",
    completedTitle: "That one is yours now!",
    gems: 25,
    emoji: "2764-FE0F",
    colors: "0f6f8c-4fe0b5",
    cta: { type: "OPEN_HOME", iconName: "heart" },
    isDone: ({ parts, me }) =>
      parts.store.state.gameUsers.some(({ userId, favoritedAt }) => userId === me.id && favoritedAt),
  },
];

/** The user's quests as they stand now: new ones begin, and what is done waits for its reward. */
const getQuests = (context: Context): QuestUser[] => {
  const { parts, me } = context;
  const { questUsers } = parts.store.state;
  parts.store.changed();
  return quests.map(({ id, isDone }) => {
    let row = questUsers.find(({ userId, questId }) => userId === me.id && questId === id);
    const updatedAt = new Date().toISOString();
    if (!row) {
      row = { id: parts.store.newId(), userId: me.id, questId: id, status: "ACTIVE", updatedAt };
      questUsers.push(row);
    }
    if (row.status === "ACTIVE" && isDone(context))
      Object.assign(row, { status: "READY_TO_CLAIM", updatedAt });
    return row;
  });
};

const describeQuest = ({ id, emoji, colors, cta, ...quest }: Quest) => ({
  id,
  imagePath: `emoji/${emoji}.360.png`,
  backgroundImagePath: `backgrounds/${colors}.png`,
  titleTranslated: quest.title,
  subtitleTranslated: quest.subtitle,
  completedTitleTranslated: quest.completedTitle,
  completedSubtitleTranslated: null,
  gemRewardAmount: quest.gems,
  cta: { ...cta, questId: id, gameId: null },
});

const claimRewards = ({ pQuestUserIds }: Api.CurrentUserClaimQuestRewardInput, context: Context) => {
  const claimed = getQuests(context).filter(({ id }) => pQuestUserIds.includes(id));
  if (claimed.some(({ status }) => status === "CLAIMED"))
    throw new Refusal("USER_CLAIM_REWARD_QUEST_ALREADY_CLAIMED");
  if (!claimed.length || claimed.some(({ status }) => status !== "READY_TO_CLAIM"))
    throw new Refusal("USER_CLAIM_REWARD_QUEST_NOT_READY");
  for (const row of claimed) {
    Object.assign(row, { status: "CLAIMED", updatedAt: new Date().toISOString() });
    context.me.gems += quests.find(({ id }) => id === row.questId)?.gems ?? 0;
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
