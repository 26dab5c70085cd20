/** A game as the app's screens know it. */
import type { GameFragment } from "@/graphql/documents.generated";

export const mapGame = ({ id, title, type, previewImgUrl, latestVersion }: GameFragment) => ({
  gameId: id,
  title,
  type,
  previewImgUrl,
  latestVersion: latestVersion && {
    id: latestVersion.gameVersionId,
    multiplayerMinPlayers: latestVersion.multiplayerMinPlayers,
    multiplayerMaxPlayers: latestVersion.multiplayerMaxPlayers,
  },
});

type GameRecord = ReturnType<typeof mapGame>;

/** Whether two strangers can play it together. */
export const isMatchingAllowed = ({ latestVersion }: GameRecord) =>
  (latestVersion?.multiplayerMinPlayers ?? 0) <= 2 && (latestVersion?.multiplayerMaxPlayers ?? 0) >= 2;

/** The game as a step of a user's journey names it. */
export const gameInfo = (game: GameRecord | null | undefined) =>
  game ? { id: game.gameId, title: game.title } : null;
