/*
 * Loads who played a game recently and maps the answer to one shape without nulls among its users.
 * For released games whose players are not friends, count and users pass through the helpers in
 * fakeStats. The value recentPlayers stays null until there is an answer.
 */
import { createQueryHook } from "@/graphql/createQueryHook";
import { GameRecentPlayersDocument, type GameRecentPlayersQuery } from "@/graphql/documents.generated";
import { isNotNull } from "@/utils/isNotNull";
import { fakeGameRecentPlayersIfLow, fakeUserAvatarListIfLow } from "../../stats/fakeStats";

const mapRecentPlayers = (game: GameRecentPlayersQuery["gameById"]) => {
  const players = game?.recentPlayers;
  const real = {
    totalCount: players?.totalCount ?? 0,
    usersAreFriends: players?.usersAreFriends ?? false,
    users: players?.users?.filter(isNotNull) ?? [],
  };
  if (real.usersAreFriends || !game?.releasedAt) return real;
  const totalCount = fakeGameRecentPlayersIfLow({
    gameId: game.id,
    realPlays: game.gameMetricAlltime?.plays ?? 0,
    realPlayers: real.totalCount,
  });
  // The larger number is passed, so it is never below the users already listed: 3 and 5 give 5.
  const users = fakeUserAvatarListIfLow({
    gameId: game.id,
    realUsers: real.users,
    potentiallyFakeRecentPlayers: Math.max(totalCount, real.users.length),
  });
  return { totalCount, usersAreFriends: false, users };
};

export type RecentPlayers = ReturnType<typeof mapRecentPlayers>;

export const useGameRecentPlayers = createQueryHook(GameRecentPlayersDocument, {
  variables: ({ id }: { id: number }) => ({ id }),
  data: (answer) => ({ recentPlayers: answer ? mapRecentPlayers(answer.gameById) : null }),
});
