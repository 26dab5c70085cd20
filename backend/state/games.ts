import { t } from "../speech/tr";
import type { Game } from "./model";

type Given = Omit<Game, "releasedAt" | "developerUserId" | "gameVersionId" | "linkKey" | "shareCount"> & {
  /** Null while it is in playtest. */
  daysSinceRelease: number | null;
};

/** The games of the catalogue. Each stands in a folder below `games/`. */
export const seedGames: Given[] = [
  {
    id: 1,
    title: "Four in a Row",
    description: t("Drop your discs, block your friend and be the first to line up four."),
    type: "MULTIPLAYER",
    folder: "four-in-a-row",
    badge: "COMPETITIVE",
    multiplayerMinPlayers: 2,
    multiplayerMaxPlayers: 2,
    landscape: false,
    daysSinceRelease: 36,
  },
  {
    id: 7,
    title: "Cake Tower",
    description: t("Pile up layers and lose the crumbs. The highest cake wins."),
    type: "MULTIPLAYER",
    folder: "cake-tower",
    badge: null,
    multiplayerMinPlayers: 1,
    multiplayerMaxPlayers: 8,
    landscape: false,
    daysSinceRelease: 24,
  },
  {
    id: 5,
    title: "Snail Derby",
    description: t("Bump the other snails off the lily pad before it gets too small."),
    type: "MULTIPLAYER",
    folder: "snail-derby",
    badge: "NEW",
    multiplayerMinPlayers: 2,
    multiplayerMaxPlayers: 4,
    landscape: true,
    daysSinceRelease: 12,
  },
  {
    id: 21,
    title: "Cake Tower 2",
    description: t("A cake you can keep: beat your best one and show it to everybody."),
    type: "EXTERNAL",
    folder: "cake-tower-2",
    badge: "UPDATED",
    multiplayerMinPlayers: 1,
    multiplayerMaxPlayers: 8,
    landscape: false,
    daysSinceRelease: null,
  },
];
