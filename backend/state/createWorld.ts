/** The world of a first start: a few games, and a few people who live here and like new friends. */
import { createLinkKey, makeUser } from "../accounts/makeUser";
import { countryData } from "../../app/referenceData/countries/countryData";
import type { Friendship, Game, State, User } from "./model";
import { seedGames } from "./games";

const DAY = 24 * 60 * 60_000;
const daysAgo = (days: number) => new Date(Date.now() - days * DAY).toISOString();

const residents = [
  {
    displayName: "Mara",
    aboutMe: "I make small games and lose at most of them.",
    country: "IE",
    languageId: 3,
  },
  { displayName: "Theo", aboutMe: "Always up for one more round.", country: "KE", languageId: 3 },
  { displayName: "Yuki", aboutMe: "Quiet on the mic, loud on the board.", country: "JP", languageId: 23 },
  { displayName: "Bruna", aboutMe: "Draws better with her left hand.", country: "BR", languageId: 19 },
];

const RESIDENT_IDS = 101;
const GAME_IDS = 1;
/** Everything that people make gets higher ids than what was here before them. */
const FIRST_NEW_ID = 1000;

const createResident = (
  { country, languageId, ...resident }: (typeof residents)[number],
  index: number,
): User =>
  makeUser({
    ...resident,
    id: RESIDENT_IDS + index,
    createdAt: daysAgo(200 - index * 31),
    isResident: true,
    countryId: Object.values(countryData).find(({ cca2 }) => cca2 === country)?.id ?? null,
    primaryLanguageId: languageId,
    isLanguageOnboardingCompleted: true,
    useNewOnboarding: false,
  });

const createGame = (game: (typeof seedGames)[number], index: number): Game => ({
  ...game,
  id: GAME_IDS + index,
  type: "MULTIPLAYER",
  releasedAt: daysAgo((seedGames.length - index) * 12),
  developerUserId: RESIDENT_IDS,
  gameVersionId: 1,
  linkKey: createLinkKey(),
  shareCount: 0,
});

/** They know each other, so that one new friend leads to the next. */
const createFriendships = (users: User[]): Friendship[] =>
  users
    .flatMap((user) => users.filter((other) => other !== user).map((other) => [user.id, other.id] as const))
    .map(([userId, aboutUserId], index) => ({
      id: 201 + index,
      userId,
      aboutUserId,
      status: "FRIEND",
      type: "TAG",
      isNewFriend: false,
      becameFriendsAt: daysAgo(60),
      latestInteractionAt: daysAgo(3),
      groupId: null,
      requestGroupId: null,
    }));

/** The avatars are given to those who live here, in turn. */
export const createWorld = (avatars: number[][] = []): State => {
  const users = residents.map((resident, index) => ({
    ...createResident(resident, index),
    avatar: avatars[index % avatars.length] ?? [],
  }));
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
    games: seedGames.map(createGame),
    gameUsers: [],
    userRewards: [],
    questUsers: [],
    userPurchases: [],
    notes: [],
  };
};
