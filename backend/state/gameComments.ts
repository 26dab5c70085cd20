/** What residents have said about the games. */
import type { GameComment } from "./model";

const HOUR = 60 * 60_000;

type Said = [
  gameId: number,
  userId: number,
  likes: number,
  text: string,
  language?: string,
  english?: string,
];

const [MARA, THEO, YUKI, BRUNA] = [101, 102, 103, 104] as const;

const said: Said[] = [
  [1, THEO, 9, "I always see it one move too late 😭"],
  [
    1,
    YUKI,
    7,
    "友だちに五回連続で負けました…もう一回！",
    "ja",
    "Lost to my friend five times in a row… one more!",
  ],
  [1, BRUNA, 4, "O truque é começar pelo meio 🤫", "pt", "The trick is to begin in the middle 🤫"],
  [1, MARA, 2, "Thank you for playing! A larger board is on its way."],
  [5, THEO, 8, "Konokono wangu ni bingwa 🐌👑", "sw", "My snail is a champion 🐌👑"],
  [5, BRUNA, 6, "Who knew that snails could be this mean"],
  [5, YUKI, 3, "端にいると危ない", "ja", "The edge is dangerous"],
  [7, YUKI, 9, "23段！誰か超えてみて 🎂", "ja", "23 layers! Somebody beat that 🎂"],
  [7, THEO, 5, "Now I am hungry"],
  [7, BRUNA, 4, "Minha torre caiu e eu ri demais", "pt", "My tower fell and I laughed so much"],
];

export const createComments = (): GameComment[] =>
  said.map(([gameId, userId, likes, text, language = "en", english = text], index) => ({
    id: index + 1,
    gameId,
    userId,
    createdAt: new Date(Date.now() - (index + 3) * 7 * HOUR).toISOString(),
    text,
    language,
    english,
    likedByUserIds: Array.from({ length: likes }, (_, neighbour) => userId + 1 + neighbour),
  }));
