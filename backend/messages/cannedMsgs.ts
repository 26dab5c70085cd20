/** Messages that people send with one tap: phrases, and packs of stickers, which belong to a game or to no game. */
type CannedMsg = {
  id: number;
  type: "GIF" | "STICKER" | "TEXT";
  subtype: "GREETING" | "PLANNING" | "RESPONSE" | null;
  subtypeSortOrder: number;
  text: string;
  contentSlug: string | null;
  appId: number | null;
  canBeSent: boolean;
};

/** An id must always mean the same phrase, because sent messages store only the id. */
const phrases = {
  GREETING: {
    101: "Hi! 👋",
    102: "Hey, how are you?",
    103: "Good morning ☀️",
    104: "What's up?",
    105: "Long time no see!",
    106: "Nice to meet you 😊",
    107: "Good night 🌙",
  },
  PLANNING: {
    111: "Wanna play?",
    112: "🎧 in 5 minutes?",
    113: "🎧 in 15 minutes?",
    114: "🎧 in 1 hour?",
    115: "Can I join your room? 🎮",
    116: "What should we play?",
    117: "One more round?",
    118: "Let's play tomorrow!",
  },
  RESPONSE: {
    131: "Yes!",
    132: "On my way 🏃",
    133: "Give me a minute ⏳",
    134: "Not now, sorry 🙈",
    135: "Maybe later",
    136: "Haha 😂",
    137: "Good game! 🏆",
    138: "Thank you 💜",
    139: "No problem 👍",
  },
} as const;

const phrase = (id: string, subtype: keyof typeof phrases, text: string, place: number): CannedMsg => ({
  id: Number(id),
  type: "TEXT",
  subtype,
  subtypeSortOrder: place,
  text,
  contentSlug: null,
  appId: null,
  canBeSent: true,
});

const BUBBLES = 901;
const SNAIL_DERBY = 5;

/**
 * The names of the pictures, which are files of the media host: `scripts/art/stickers.ts` draws them. The emoji describe
 * them to screen readers, which read emoji out in the user's language.
 */
const packs = [
  {
    appId: BUBBLES,
    firstId: 200,
    gifs: { waving: "👋", dancing: "🎶", party: "🎉", thinking: "🤔" },
    stickers: {
      hi: "🙋",
      love: "😍",
      great: "👍",
      won: "🏆",
      music: "🎧",
      sorry: "😢",
      wow: "😮",
      tired: "😴",
    },
  },
  {
    appId: SNAIL_DERBY,
    firstId: 300,
    gifs: { racing: "🐌💨", celebrating: "🐌🎉" },
    stickers: { ready: "🐌🏁", first: "🐌👑", slow: "🐌⏳", snack: "🐌🍒" },
  },
];

const picture = (
  { appId, firstId }: (typeof packs)[number],
  type: "GIF" | "STICKER",
  [name, emoji]: [string, string],
  place: number,
): CannedMsg => ({
  id: firstId + place + (type === "GIF" ? 50 : 0),
  type,
  subtype: null,
  subtypeSortOrder: place,
  text: emoji,
  contentSlug: `${name}.${type === "GIF" ? "gif" : "png"}`,
  appId,
  canBeSent: true,
});

export const cannedMsgs: CannedMsg[] = [
  ...Object.entries(phrases).flatMap(([subtype, texts]) =>
    Object.entries(texts).map(([id, text], place) =>
      phrase(id, subtype as keyof typeof phrases, text, place),
    ),
  ),
  ...packs.flatMap((pack) => [
    ...Object.entries(pack.gifs).map((gif, place) => picture(pack, "GIF", gif, place)),
    ...Object.entries(pack.stickers).map((sticker, place) => picture(pack, "STICKER", sticker, place)),
  ]),
];

/** Packs of stickers that belong to no game. */
export const stickerApps = [
  { id: BUBBLES, title: "Bubbles", friendActive: false, imageFolderSlug: "bubbles" },
];

export const findCannedMsg = (id: number | null) => cannedMsgs.find((msg) => msg.id === id);
