import type { Game } from "./model";

type Given = Pick<
  Game,
  | "title"
  | "description"
  | "folder"
  | "emoji"
  | "colors"
  | "badge"
  | "multiplayerMinPlayers"
  | "multiplayerMaxPlayers"
  | "landscape"
>;

/** The games of the catalogue, newest last; each is played from the folder of its name below `games/`. */
export const seedGames: Given[] = [
  {
    title: "Four in a Row",
    description: "Drop your discs, block your friend and be the first to line up four.",
    folder: "four-in-a-row",
    emoji: "1F3C6",
    colors: ["#3b1d8f", "#ff8a3d"],
    badge: "POPULAR",
    multiplayerMinPlayers: 2,
    multiplayerMaxPlayers: 2,
    landscape: false,
  },
  {
    title: "Memory Party",
    description: "Turn two cards, remember what everybody else saw, and keep the pairs.",
    folder: "memory-party",
    emoji: "1F9E0",
    colors: ["#7a2fd0", "#ff6fa8"],
    badge: null,
    multiplayerMinPlayers: 1,
    multiplayerMaxPlayers: 4,
    landscape: false,
  },
  {
    title: "Doodle Guess",
    description: "One draws, all others shout. Fast fingers and bad drawings win.",
    folder: "doodle-guess",
    emoji: "1F3A8",
    colors: ["#0f6f8c", "#4fe0b5"],
    badge: "TRENDING",
    multiplayerMinPlayers: 2,
    multiplayerMaxPlayers: 8,
    landscape: false,
  },
  {
    title: "Dots & Boxes",
    description: "Draw a line, close a box, go again. Quiet at first, ruthless at the end.",
    folder: "dots-and-boxes",
    emoji: "1F4E6",
    colors: ["#8a3b12", "#ffc24a"],
    badge: null,
    multiplayerMinPlayers: 2,
    multiplayerMaxPlayers: 4,
    landscape: false,
  },
  {
    title: "Snail Derby",
    description: "Tap your snail to the finish line. It is faster than it looks.",
    folder: "snail-derby",
    emoji: "1F40C",
    colors: ["#1d7a3c", "#c9f25c"],
    badge: "NEW",
    multiplayerMinPlayers: 1,
    multiplayerMaxPlayers: 6,
    landscape: true,
  },
  {
    title: "Treasure Tides",
    description: "Hide your ships, call your shots and find the other treasure first.",
    folder: "treasure-tides",
    emoji: "1F3DD-FE0F",
    colors: ["#123d8c", "#38c6f4"],
    badge: "NEW",
    multiplayerMinPlayers: 2,
    multiplayerMaxPlayers: 2,
    landscape: false,
  },
];
