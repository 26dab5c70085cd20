import { gameRules } from "../games/gameRules";
import type { Parts } from "../parts";
import type { Game } from "../state/model";
import { getGameUser } from "../rooms/plays";
import { Refusal } from "../server/refusal";
import type * as Api from "../schema/types.generated";
import { ask, field, change, type Context, type Resolvers } from "./context";
import { connect, type Page } from "./connections";
import { curations, describeCuration } from "./curations";
import { countComments } from "./gameComments";
import { findFriendship } from "./friendships";
import { findGame, getOwnGames, getPlays, newestFirst } from "./gameLists";
import { findUser } from "./users";

const getPreviewUrl = ({ addresses }: Parts, { folder }: Game) =>
  `${addresses.http("media")}/games/${folder}/preview.jpg`;

export const isBuilt = ({ folder }: Game) => Object.hasOwn(gameRules, folder);

/** Games that nobody has built yet share a page that says so. */
const getGameUrl = (parts: Parts, game: Game) => {
  const pages = parts.addresses.http("games");
  if (isBuilt(game)) return `${pages}/${game.folder}/`;
  const about = new URLSearchParams({ title: game.title, preview: getPreviewUrl(parts, game) });
  return `${pages}/coming-soon/?${about}`;
};

const describeVersion = ({ parts }: Context, game: Game) => ({
  ...game,
  gameId: game.id,
  status: "ACTIVE",
  gameUrl: getGameUrl(parts, game),
});

/** Every game here is public: the key only has to be the right one. */
const grantAccess = ({ pLinkKey }: Api.CurrentUserGrantGameTesterAccessInput, { parts }: Context) => {
  const game = parts.store.state.games.find(({ linkKey }) => linkKey === pLinkKey);
  if (!game) throw new Refusal("GAME_NOT_FOUND");
  return { game };
};

const setFavorite = ({ pGameId, pIsFavorite }: Api.CurrentUserSetGameFavoritedInput, context: Context) => {
  const { parts, me } = context;
  const game = findGame(context, pGameId);
  if (!game) throw new Refusal("GAME_NOT_FOUND");
  getGameUser(parts.store, game.id, me.id).favoritedAt = pIsFavorite ? new Date().toISOString() : null;
  return { game };
};

export const gameResolvers: Resolvers = {
  Query: {
    currentUserAllGames: ask((page: Page, { parts }) => connect(newestFirst(parts.store.state.games), page)),
    currentUserCurations: ask(
      ({ pIncludeRoomOnly: _all, ...page }: Api.QueryCurrentUserCurationsArgs, context) =>
        connect(
          curations.map((curated) => describeCuration(context, curated)),
          page,
        ),
    ),
    currentUserCurationByKey: ask(({ pKey }: Api.QueryCurrentUserCurationByKeyArgs, context) => {
      const curated = curations.find(({ key }) => key === pKey);
      return curated && describeCuration(context, curated);
    }),
    gameById: ask(({ id }: Api.QueryGameByIdArgs, context) => findGame(context, id)),
    gameVersionByGameIdAndGameVersionId: ask(
      ({ gameId, gameVersionId }: Api.QueryGameVersionByGameIdAndGameVersionIdArgs, context) => {
        const game = findGame(context, gameId);
        return game?.gameVersionId === gameVersionId ? describeVersion(context, game!) : null;
      },
    ),
  },

  Game: {
    logoUrl: field<Game>(({ id }, { parts }) => `${parts.addresses.http("media")}/games/${id}/logo.png`),
    previewImgUrl: field<Game>((game, { parts }) => getPreviewUrl(parts, game)),
    shareLink: field<Game>(
      ({ id, linkKey }, { parts }) => `${parts.addresses.http("app")}/game/${linkKey}-${id.toString(36)}`,
    ),
    favoritedAt: field<Game>(
      ({ id }, context) => getPlays(context, id).find(({ userId }) => userId === context.me.id)?.favoritedAt,
    ),
    commentCount: field<Game>(({ id }, context) => countComments(context, id)),
    latestVersion: field<Game>((game, context) => describeVersion(context, game)),
    gameMetricAlltime: field<Game>((game, context) => {
      const rows = getPlays(context, game.id);
      return {
        gameId: game.id,
        plays: rows.reduce((sum, { plays }) => sum + plays, game.formerPlays),
        favoritedCount: game.formerFavorites + rows.filter(({ favoritedAt }) => favoritedAt).length,
        shareCount: game.shareCount,
      };
    }),
    gameDevs: field<Game>((game, context, page) =>
      connect(
        [
          {
            userId: game.developerUserId,
            gameId: game.id,
            userProfileEditable: findUser(context, game.developerUserId),
          },
        ],
        page,
      ),
    ),
    recentPlayers: field<Game>(({ id }, context) => {
      const players = getPlays(context, id)
        .filter(({ lastPlayedAt, userId }) => lastPlayedAt && userId !== context.me.id)
        .toSorted((a, b) => (b.lastPlayedAt ?? "").localeCompare(a.lastPlayedAt ?? ""))
        .map(({ userId }) => userId);
      const friends = players.filter(
        (userId) => findFriendship(context, context.me.id, userId)?.status === "FRIEND",
      );
      const shown = friends.length ? friends : players;
      return {
        gameId: id,
        totalCount: shown.length,
        usersAreFriends: friends.length > 0,
        users: shown.slice(0, 10).map((userId) => findUser(context, userId)),
      };
    }),
  },

  User: {
    gamesMostPlayed: field<{ id: number }>(({ id }, context, page) =>
      connect(
        getOwnGames(context, id, ({ plays }) => plays),
        page,
      ),
    ),
    gamesRecent: field<{ id: number }>(({ id }, context, page) =>
      connect(
        getOwnGames(context, id, ({ lastPlayedAt }) => lastPlayedAt),
        page,
      ),
    ),
    gamesDeveloped: field<{ id: number }>(({ id }, { parts }, page) =>
      connect(
        parts.store.state.games.filter(({ developerUserId }) => developerUserId === id),
        page,
      ),
    ),
  },

  Mutation: {
    currentUserSetGameFavorited: change(setFavorite),
    currentUserGrantGameTesterAccess: change(grantAccess),
  },
};
