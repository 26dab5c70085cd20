/*
 * Tests the game's page through its route, against a test server whose answers each test can
 * replace. Every test starts with fake timers, a newly started server and an empty client cache,
 * then opens the page and checks the screen, the recorded requests, the routes or the alerts. The
 * order matters: answers are changed before the step that should meet them, and pass lets pending
 * work finish after a tap.
 */
import { act, fireEvent, screen } from "@testing-library/react-native";
import { Image } from "react-native";
import { client } from "@/graphql/client";
import { GameDocument } from "@/graphql/documents.generated";
import { startTestServer } from "@/graphql/testing/testServer";
import { alerts, currentParams, openRoute, openRoutes, pass } from "@/navigation/testing/openRoute";
import { navigate } from "@/routes/navigationService";

/**
 * Kept apart so that the playtest test can reuse it under another gameId. The 1500 shares are
 * expected on screen as 1.5K.
 */
const gameMetricAlltime = { gameId: 7, plays: 1234, favoritedCount: 5, shareCount: 1500 };
const game = {
  id: 7,
  title: "Ludo",
  description: "Home first.",
  shareLink: "https://plio.test/game/k7-7",
  releasedAt: null,
  favoritedAt: null,
  commentCount: 999,
  badge: "SOMETHING_NEW",
  gameMetricAlltime,
  latestVersion: { gameId: 7, gameVersionId: 1, multiplayerMinPlayers: 2, multiplayerMaxPlayers: 4 },
  gameDevs: { nodes: [] },
  recentPlayers: { gameId: 7, totalCount: 0, usersAreFriends: false, users: [] },
};

let server: ReturnType<typeof startTestServer>;
/**
 * Returns the variables of each request with that operation name, so a test can check both how
 * often and with what it was sent.
 */
const asked = (name: string) =>
  server.requests.filter(({ operationName }) => operationName === name).map(({ variables }) => variables);
/**
 * The journey that led here. The first test expects Play to append its own step to it.
 */
const fromHere = [{ view: "Games", action: { type: "tapOpenGameDetails" } }];
const open = (params = {}) =>
  openRoute("GAME_DETAILS", { params: { userJourney: fromHere, gameId: 7, ...params } });
/** The page has some buttons twice. */
const pressFirst = async (label: string) => {
  fireEvent.press(screen.getAllByRole("button", { name: label })[0]!);
  await pass();
};
const pressHeart = async () => {
  fireEvent.press(screen.getByRole("checkbox", { name: "Favorite" }));
  await pass();
};

beforeEach(async () => {
  jest.useFakeTimers();
  server = startTestServer({ gameById: ({ id }: { id: number }) => ({ ...game, id }) });
  // Without this, a game cached by an earlier test would be shown again, because the page reads
  // cache-first.
  await client.clearStore();
});

test("a cached game is shown without a connection, and can be started", async () => {
  // Fills the cache while the server still answers; from the next line on, requests fail.
  await client.query({ query: GameDocument, variables: { id: 7 } });
  server.answer = () => Response.error();
  const { actions } = await open();
  for (const text of ["Ludo", "Home first.", "2-4", "1.5K", "999", "Created by"]) screen.getAllByText(text);
  expect(screen.queryByText("Total Plays")).toBeNull();

  await pressFirst("Play");
  const step = { view: "GameDetails", action: { type: "tapPlayGame", game: { id: 7, title: "Ludo" } } };
  expect(actions).toEqual([
    {
      type: "room/createRoomAndInvite",
      status: "RUN",
      userJourney: [...fromHere, step],
      source: "CREATE_ROOM_GAME_CARD_SOLO",
      initialGameId: 7,
    },
  ]);
});

test("when opened from the row for finding teammates, the large button searches for one, too", async () => {
  await open({ matchingMode: true });
  expect(screen.getAllByText("Find Teammate")).toHaveLength(2);
  await pressFirst("Find Teammate");
  expect([openRoutes().at(-1), currentParams()]).toMatchObject([
    "MATCHING_CHOOSE_GAMES",
    { withGameId: 7, curationKey: "FIND_TEAMMATE" },
  ]);
});

describe("the heart", () => {
  /** Holds back the answers. The returned function lets them all fail. */
  const refuseLater = () => {
    // Each request parks its resolve function here, so the optimistic state can be seen before any
    // answer.
    const waiting: ((answer: Response) => void)[] = [];
    server.answer = () => new Promise((resolve) => waiting.push(resolve));
    return () => waiting.forEach((resolve) => resolve(Response.error()));
  };

  test("fills at once, stays so after an impatient second tap, and empties again after a failure", async () => {
    await open();
    const refuse = refuseLater();
    await pressHeart();
    screen.getAllByText("6");
    expect(screen.getByRole("checkbox", { name: "Favorite" })).toBeChecked();
    // No answer has come yet, so the confirmed game still has no favoritedAt, and the second tap
    // asks for true again rather than false.
    await pressHeart();
    expect(asked("ToggleGameFavorited")).toEqual([
      { gameId: 7, favorited: true },
      { gameId: 7, favorited: true },
    ]);
    // Both requests fail now, which drops the optimistic results: the count goes from 6 back to 5.
    refuse();
    await pass();
    screen.getAllByText("5");
    expect(alerts()).toEqual([]);
  });

  test("ignores taps after the fourth one, until ten seconds have passed", async () => {
    await open();
    const count = () => asked("ToggleGameFavorited").length;
    // Taps five and six are dropped, since the cooldown lets four through.
    for (let tap = 0; tap < 6; tap++) await pressHeart();
    expect(count()).toBe(4);
    await pass(10_000);
    await pressHeart();
    expect(count()).toBe(5);
  });
});

test("somebody who gets no link to the game can still share a picture from it", async () => {
  await open();
  const share = () => screen.queryByRole("button", { name: "Share" });
  expect(share()).not.toBeNull();
  // The page is closed and the cache cleared, or the second open would show the cached game that
  // still has a link.
  screen.unmount();

  await client.clearStore();
  server.fields.gameById = { ...game, shareLink: null };
  await open();
  expect(share()).toBeNull();
  screen.unmount();
  jest.spyOn(Image, "getSize").mockImplementation(() => {});
  const img = "data:image/png;base64,AA";
  await openRoute("GAME_SHARE", { params: { gameId: 7, shareSource: "GAME_SDK", img } });
  screen.getByText("More");
});

test("a game that does not exist closes its page and says so", async () => {
  server.fields.gameById = null;
  await open();
  expect([openRoutes(), alerts()]).toEqual([
    ["CORE"],
    [["ERR", "This game could not be opened. Please try again."]],
  ]);
});

test("a playtest link asks for access before the game is loaded, and shows an alert when it is refused", async () => {
  const secret = {
    ...game,
    id: 8,
    title: "Secret Ludo",
    gameMetricAlltime: { ...gameMetricAlltime, gameId: 8 },
  };
  server.fields.currentUserGrantGameTesterAccess = { game: secret };
  const params = { gameId: 8, shouldRequestPlaytestAccess: { linkKey: "key" } };
  await open(params);
  screen.getByText("Secret Ludo");
  // The granted game comes from the mutation's answer, so no Game request goes out.
  expect([asked("GrantGameTesterAccess"), asked("Game")]).toEqual([[{ linkKey: "key" }], []]);
  expect(asked("Games")).toHaveLength(1);
  // This answer never comes, so 6 can only be the optimistic count. It is 5 + 1, which also shows
  // that the granted game was read from the cache; without it the count would start from 0.
  server.fields.currentUserSetGameFavorited = () => new Promise(() => {});
  await pressHeart();
  screen.getAllByText("6");

  // A link to another game replaces the page.
  act(() => navigate("GAME_DETAILS", { userJourney: fromHere, gameId: 7 }));
  await pass();
  screen.getByText("Ludo");

  screen.unmount();
  // After a refusal the query stays skipped, so the single alert comes from the failed mutation.
  server.fields.currentUserGrantGameTesterAccess = () => {
    throw new Error("[halvo][GAME_NOT_FOUND]");
  };
  await open(params);
  expect(alerts()).toEqual([["ERR", "This game could not be opened. Please try again."]]);
});
