/** The state at the first start: the games, and some residents, who accept every friend request. */
import { createLinkKey, makeUser } from "../accounts/makeUser";
import { countryData } from "../../app/referenceData/countries/countryData";
import type { Friendship, Game, GameUser, World, User } from "./model";
import { firstValues } from "./firstValues";
import { createComments } from "./gameComments";
import { seedGames } from "./games";

const DAY = 24 * 60 * 60_000;
const daysAgo = (days: number) => new Date(Date.now() - days * DAY).toISOString();

/** `face` is the place of their avatar among those that newcomers choose from. */
const residents = [
  {
    displayName: "Mara",
    face: 0,
    aboutMe: "I make small games and lose at most of them.",
    country: "IE",
    languageId: 3,
  },
  { displayName: "Theo", face: 7, aboutMe: "Always up for one more round.", country: "KE", languageId: 3 },
  {
    displayName: "Yuki",
    face: 4,
    aboutMe: "Quiet on the mic, loud on the board.",
    country: "JP",
    languageId: 23,
  },
  {
    displayName: "Bruna",
    face: 5,
    aboutMe: "Draws better with her left hand.",
    country: "BR",
    languageId: 19,
  },
  {
    displayName: "Sefa",
    face: 2,
    aboutMe: "One game before bed. Then four more.",
    country: "NZ",
    languageId: 3,
  },
  { displayName: "Lena", face: 1, aboutMe: "Keeps score. Always.", country: "DE", languageId: 3 },
  { displayName: "Tariq", face: 6, aboutMe: "Here for the snails.", country: "MA", languageId: 3 },
  { displayName: "Inês", face: 9, aboutMe: "Laughs before the joke is over.", country: "PT", languageId: 19 },
  {
    displayName: "Kofi",
    face: 3,
    aboutMe: "Undefeated, if you do not ask my sister.",
    country: "GH",
    languageId: 3,
  },
  { displayName: "Noor", face: 8, aboutMe: "Reads the rules to the end.", country: "NL", languageId: 3 },
  {
    displayName: "Mateo",
    face: 0,
    aboutMe: "Plays with the sound off, sings instead.",
    country: "AR",
    languageId: 3,
  },
  { displayName: "Sanna", face: 4, aboutMe: "Away a lot. Back with snacks.", country: "FI", languageId: 3 },
];

const RESIDENT_IDS = 101;
/** Rows that are created later get higher ids than the ones in here. */
const FIRST_NEW_ID = 1000;

const createResident = (
  { face, country, languageId, ...resident }: (typeof residents)[number],
  index: number,
  avatars: number[][],
): User =>
  makeUser({
    ...resident,
    id: RESIDENT_IDS + index,
    avatar: avatars[face % avatars.length] ?? [],
    createdAt: daysAgo(200 - index * 14),
    isResident: true,
    countryId: Object.values(countryData).find(({ cca2 }) => cca2 === country)?.id ?? null,
    primaryLanguageId: languageId,
    interestIds: INTERESTS.filter((interestId) => (interestId + index) % 3 !== 0),
    isLanguageOnboardingCompleted: true,
    useNewOnboarding: false,
  });

const createGame = ({ daysSinceRelease, ...game }: (typeof seedGames)[number]): Game => ({
  ...game,
  releasedAt: daysSinceRelease === null ? null : daysAgo(daysSinceRelease),
  developerUserId: RESIDENT_IDS,
  gameVersionId: 1,
  linkKey: createLinkKey(),
  shareCount: 0,
});

/** Descriptions of games come from this version of the backend. Their saved links and share counts stay. */
export const createGames = (saved: Game[] = []): Game[] =>
  seedGames.map((given) => {
    const game = createGame(given);
    const { linkKey, shareCount } = saved.find(({ id }) => id === game.id) ?? game;
    return { ...game, linkKey, shareCount };
  });

/** All residents are friends, so that the app can suggest friends of friends. */
const createFriendships = (users: User[]): Friendship[] =>
  users
    .flatMap((user) => users.filter((other) => other !== user).map((other) => [user.id, other.id] as const))
    .map(([userId, aboutUserId], index) => ({
      ...firstValues.friendships(),
      id: 201 + index,
      userId,
      aboutUserId,
      status: "FRIEND",
      becameFriendsAt: daysAgo(60),
      latestInteractionAt: daysAgo(3),
    }));

const INTERESTS = [1, 16, 58, 149];

/** Games that residents have played, which their profiles show. */
const createPlays = (users: User[], games: Game[]): GameUser[] =>
  users.flatMap(({ id: userId }) =>
    games
      .filter(({ id, releasedAt }) => releasedAt && (id + userId) % 3 > 0)
      .map(({ id: gameId }, index) => ({
        gameId,
        userId,
        plays: 1 + ((gameId * userId) % 11),
        lastPlayedAt: daysAgo(index + (userId % 3)),
        favoritedAt: null,
      })),
  );

/** Adds residents who are not in the saved state yet, with their friendships and games. */
export const moveIn = (state: World, { users, friendships, gameUsers }: World) => {
  const isNew = (id: number) => !state.users.some((user) => user.id === id);
  const arrived = users.filter(({ id }) => isNew(id));
  const acquaintances = friendships.filter(({ userId, aboutUserId }) => isNew(userId) || isNew(aboutUserId));
  const plays = gameUsers.filter(({ userId }) => isNew(userId));
  state.users.push(...arrived);
  state.friendships.push(...acquaintances);
  state.gameUsers.push(...plays);
};

/** `avatars` are the ones that newcomers choose from. */
export const createWorld = (avatars: number[][] = []): World => {
  const users = residents.map((resident, index) => createResident(resident, index, avatars));
  const games = createGames();
  return {
    masterTablesUpdatedAt: new Date().toISOString(),
    lastId: FIRST_NEW_ID,
    users,
    devices: [],
    deviceUserInfos: [],
    friendships: createFriendships(users),
    groups: [],
    groupUsers: [],
    groupMsgs: [],
    rooms: [],
    roomUserStatuses: [],
    matchSearches: [],
    games,
    gameUsers: createPlays(users, games),
    gameComments: createComments(),
    userRewards: [],
    questUsers: [],
    userPurchases: [],
    notes: [],
    suggestionMarks: [],
  };
};
