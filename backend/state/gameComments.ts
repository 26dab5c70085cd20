/** What people who live here have said about the games. */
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
  [1, THEO, 214, "I always see it one move too late 😭"],
  [
    1,
    YUKI,
    96,
    "友だちに五回連続で負けました…もう一回！",
    "ja",
    "Lost to my friend five times in a row… one more!",
  ],
  [1, BRUNA, 41, "O truque é começar pelo meio 🤫", "pt", "The trick is to begin in the middle 🤫"],
  [1, MARA, 12, "Thank you for playing! A larger board is on its way."],
  [
    3,
    BRUNA,
    1530,
    "Desenhei um cavalo. Disseram que era uma mesa.",
    "pt",
    "I drew a horse. They said it was a table.",
  ],
  [3, THEO, 880, "My little brother draws better than all of us"],
  [3, YUKI, 402, "絵が下手なほど楽しい！", "ja", "The worse you draw, the more fun it is!"],
  [5, THEO, 38, "Konokono wangu ni bingwa 🐌👑", "sw", "My snail is a champion 🐌👑"],
  [5, BRUNA, 17, "Who knew that snails could be this mean"],
  [5, YUKI, 9, "端にいると危ない", "ja", "The edge is dangerous"],
  [7, YUKI, 21, "23段！誰か超えてみて 🎂", "ja", "23 layers! Somebody beat that 🎂"],
  [7, THEO, 8, "Now I am hungry"],
  [7, BRUNA, 5, "Minha torre caiu e eu ri demais", "pt", "My tower fell and I laughed so much"],
  [
    8,
    BRUNA,
    640,
    "Gritei tão alto que minha mãe veio ver",
    "pt",
    "I screamed so loud that my mum came to look",
  ],
  [8, THEO, 233, "Play it with the lights off. Trust me."],
  [11, THEO, 310, "WHO PUT THE SHRIMP IN THE DESSERT"],
  [11, YUKI, 122, "ラーメンが食べたくなる", "ja", "It makes you want ramen"],
  [15, THEO, 720, "Swali la volkano lilinishinda 😂", "sw", "The volcano question was too much for me 😂"],
  [15, YUKI, 87, "More questions about the sea, please!"],
  [
    17,
    BRUNA,
    455,
    "Casca de banana na última curva… nunca vou perdoar",
    "pt",
    "A banana peel in the last curve… I will never forgive",
  ],
  [19, YUKI, 64, "友だちの嘘が分からない", "ja", "I cannot tell when my friends lie"],
];

export const createComments = (): GameComment[] =>
  said.map(([gameId, userId, formerLikes, text, language = "en", english = text], index) => ({
    id: index + 1,
    gameId,
    userId,
    createdAt: new Date(Date.now() - (index + 3) * 7 * HOUR).toISOString(),
    text,
    language,
    english,
    likedByUserIds: [],
    formerLikes,
  }));
