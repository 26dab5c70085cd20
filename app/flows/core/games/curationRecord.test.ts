/*
 * Checks `mapCuration` against a catalogue of four small games: which games each display type
 * offers, what happens to ids that are not in the catalogue, and how the titles are built. The
 * live store is replaced by one with a mocked `dispatch`, through which the log entries are read.
 */
import type { CurationFragment } from "@/graphql/documents.generated";
import { initialState } from "@/store/initialState";
import { setLiveStore } from "@/store/liveStore";
import { mapCuration } from "./curationRecord";
import type { GameRecord } from "./gameRecord";

const dispatch = jest.fn();
setLiveStore({ dispatch, getState: () => initialState, subscribe: () => () => {} });
// Keeps the calls of one test out of the next, since the logging test expects an exact list.
beforeEach(() => dispatch.mockClear());

const game = (gameId: number, multiplayerMinPlayers: number, multiplayerMaxPlayers: number) =>
  ({ gameId, latestVersion: { multiplayerMinPlayers, multiplayerMaxPlayers } }) as GameRecord;
/**
 * Game 3 allows 1 to 2 players and game 9 allows 2 to 4, so two can play them. Game 7 needs at
 * least 3, and game 11 has no version, so its maximum counts as 0.
 */
const games = [
  game(3, 1, 2),
  game(7, 3, 8),
  game(9, 2, 4),
  { gameId: 11, latestVersion: null } as GameRecord,
];
const gamesMap = new Map(games.map((each) => [each.gameId, each]));

const map = (fields: Partial<CurationFragment>) => {
  const localized = { __typename: "CurationLocalized", id: 1, title: "New", titleTranslated: "Neu" } as const;
  const curation = {
    id: 5,
    localized,
    visibility: "PUBLIC",
    gameIds: [7, 9],
    homeGameMaxToDisplay: 1,
    ...fields,
  };
  return mapCuration(curation as CurationFragment, games, gamesMap);
};
const ids = (list: GameRecord[]) => list.map(({ gameId }) => gameId);

test.each([
  ["ALL_GAMES", [3, 7, 9, 11]],
  ["FIND_TEAMMATE", [3, 9]],
  ["SIMPLE_LIST", [7, 9]],
] as const)("a %s curation has the games %j, and on the home tab its own", (displayType, offered) => {
  const { games: all, homeGames } = map({ displayType });
  expect([ids(all), ids(homeGames)]).toEqual([offered, [7]]);
});

test("games that no longer exist are left out and logged", () => {
  // The limit of 10 is above the number of games found, so only the missing ids shorten the list.
  expect(ids(map({ gameIds: [3, 4, null], homeGameMaxToDisplay: 10 }).homeGames)).toEqual([3]);
  expect(dispatch.mock.calls.map(([{ logPayload }]) => logPayload.info)).toEqual([
    { curationId: 5, missingGameIds: [4, null] },
  ]);
});

test("a hidden curation has a mark in its title, but not in the English title for user journeys", () => {
  expect(map({}).title).toBe("Neu");
  expect(map({ visibility: "HIDDEN" })).toMatchObject({ title: "Neu (🔒NOT PUBLIC)", englishTitle: "New" });
});
