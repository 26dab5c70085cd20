/*
 * Turns a game from the GraphQL response into the flat record that the cards and lists use, and
 * offers small helpers on that record. Missing counts become 0 and missing developers an empty
 * list, so readers need no null checks for them, while `latestVersion` can stay null.
 */
import type { GameFragment } from "@/graphql/documents.generated";
import { fakeGamePlaysIfLow } from "./stats/fakeStats";

export const mapGame = (game: GameFragment) => {
  const { latestVersion, gameMetricAlltime, releasedAt } = game;
  const realPlays = gameMetricAlltime?.plays ?? 0;
  // Only a game with a release date has its plays passed through `fakeGamePlaysIfLow`. Otherwise
  // `plays` is the real count, so it should not be taken for a measured number.
  return {
    title: game.title,
    description: game.description,
    gameDevs: game.gameDevs?.nodes ?? [],
    logoUrl: game.logoUrl,
    gameId: game.id,
    latestVersion: latestVersion && {
      id: latestVersion.gameVersionId,
      multiplayerMaxPlayers: latestVersion.multiplayerMaxPlayers,
      multiplayerMinPlayers: latestVersion.multiplayerMinPlayers,
      landscape: latestVersion.landscape,
      status: latestVersion.status,
    },
    appId: game.appId,
    type: game.type,
    commentCount: game.commentCount ?? 0,
    plays: releasedAt ? fakeGamePlaysIfLow({ gameId: game.id, realPlays }) : realPlays,
    favoritedCount: gameMetricAlltime?.favoritedCount ?? 0,
    shareCount: gameMetricAlltime?.shareCount ?? 0,
    previewImgUrl: game.previewImgUrl,
    shareLink: game.shareLink,
    badge: game.badge,
    favoritedAt: game.favoritedAt,
  };
};

/**
 * Derived from `mapGame`, so a field added or removed there changes this type as well.
 */
export type GameRecord = ReturnType<typeof mapGame>;

/** Whether two strangers can play it together. */
export const isMatchingAllowed = ({ latestVersion }: Pick<GameRecord, "latestVersion">) =>
  (latestVersion?.multiplayerMinPlayers ?? 0) <= 2 && (latestVersion?.multiplayerMaxPlayers ?? 0) >= 2;

type Named = Pick<GameRecord, "gameId" | "title">;

/** For user journeys. */
export const gameInfo = (game: Named | null | undefined) =>
  game ? { id: game.gameId, title: game.title } : null;

export const gameWithIndexInfo = (game: Named | null | undefined, index: number) =>
  game ? { id: game.gameId, title: game.title, index } : null;
