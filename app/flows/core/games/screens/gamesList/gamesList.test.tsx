/*
 * Opens the real route against a test server and checks the list as a user sees it: when the
 * search field appears, what it finds, and which params a pressed card passes on. Fake timers let
 * the tests step over the delay between typing and searching. The Apollo cache is shared by the
 * tests, so it has to be cleared before another catalogue is served.
 */
import { act, fireEvent, screen } from "@testing-library/react-native";
import { client } from "@/graphql/client";
import { startTestServer } from "@/graphql/testing/testServer";
import { currentParams, openRoute, pass } from "@/navigation/testing/openRoute";

/**
 * Game 5, at index 4, alone has a description, so a search for words of that text has exactly one
 * match.
 */
const makeGames = (count: number) =>
  Array.from({ length: count }, (_, index) => ({
    id: index + 1,
    title: `Game ${index + 1}`,
    description: index === 4 ? "Café with snails" : null,
    gameMetricAlltime: { gameId: index + 1, plays: 50 },
    gameDevs: { nodes: [] },
  }));
const userJourney = [{ view: "Games", action: { type: "tapOpenCurationList" } }];

/**
 * The curation lists the same ids as the catalogue. Its two titles differ so that the tests can
 * tell them apart: the screen shows "Alle", the user journey carries "All".
 */
const open = (count: number) => {
  const nodes = makeGames(count);
  const curation = {
    id: 3,
    displayType: "SIMPLE_LIST",
    visibility: "PUBLIC",
    gameIds: nodes.map(({ id }) => id),
    localized: { id: 3, title: "All", titleTranslated: "Alle" },
  };
  startTestServer({ currentUserAllGames: { nodes }, currentUserCurations: { nodes: [curation] } });
  return openRoute("GAMES_LIST", { params: { userJourney, curationId: 3 } });
};

beforeEach(async () => {
  jest.useFakeTimers();
  // The screen reads cache-first, so games left by the previous test would be shown in place of
  // the new ones.
  await client.clearStore();
});

test("a list of more than fifteen games can be searched, whatever the accents and the case", async () => {
  // Fifteen is the last count without a field, because the limit must be exceeded.
  await open(15);
  screen.getByText("Alle");
  expect(screen.queryByPlaceholderText("Search")).toBeNull();
  screen.unmount();

  // Without this, the cached fifteen games would answer for the sixteen served next.
  await client.clearStore();
  await open(16);
  const search = async (text: string) => {
    fireEvent.changeText(screen.getByPlaceholderText("Search"), text);
    // The search follows the typed text with a delay, so results are checked after it has run out.
    await pass(400);
  };
  // Finds "Café with snails" despite the missing accent, the capitals and the unfinished second
  // word.
  await search("CAFE sn");
  expect(screen.getAllByText(/^Game/)).toHaveLength(1);
  fireEvent.press(screen.getByRole("button", { name: "Game 5" }));
  await pass();
  // The index is 0 because it counts within the results; in the full list this game stands at
  // index 4.
  expect(currentParams()).toEqual({
    gameId: 5,
    userJourney: [
      ...userJourney,
      {
        view: "GamesList",
        state: { curation: { id: 3, title: "All" }, search: "results" },
        action: { type: "tapOpenGameDetails", game: { id: 5, title: "Game 5", index: 0 } },
      },
    ],
  });
});

test("a search without a result says so; blanks search for nothing", async () => {
  await open(16);
  const field = screen.getByPlaceholderText("Search");
  fireEvent.changeText(field, "xyz");
  await pass(400);
  screen.getByText("Sorry, no results. Please try again.");
  fireEvent.changeText(field, "   ");
  await pass(400);
  expect(screen.getAllByText(/^Game/).length).toBeGreaterThan(10);
});

test("the search can be typed before the games are loaded", async () => {
  // Does nothing until the request arrives and puts its resolver here, which lets the test choose
  // when the games are loaded.
  let answer = (_games: object) => {};
  startTestServer({ currentUserAllGames: () => new Promise((resolve) => (answer = resolve)) });
  await openRoute("GAMES_LIST", { params: { userJourney, searchAll: true, autoFocusSearch: true } });
  fireEvent.changeText(screen.getByPlaceholderText("Search"), "snails");
  await pass(400);
  await act(async () => answer({ nodes: makeGames(16) }));
  await pass(400);
  expect(screen.getAllByText(/^Game/)).toHaveLength(1);
});

test("with only a few games there is a title in place of the search", async () => {
  const { fields } = startTestServer({ currentUserAllGames: { nodes: makeGames(3) } });
  await openRoute("GAMES_LIST", { params: { userJourney, searchAll: true, autoFocusSearch: true } });
  const expectAll = () => {
    screen.getByText("All Games");
    expect(screen.queryByPlaceholderText("Search")).toBeNull();
  };
  expectAll();

  // The same while the games are fetched again.
  fields.currentUserAllGames = () => new Promise(() => {});
  // The promise above never settles, so awaiting this refetch would hang the test.
  void client.refetchQueries({ include: ["Games"] });
  await pass();
  // Loading hands the grid null, so the cards go. The games still count as known, so
  // autoFocusSearch does not bring the field back.
  expect(screen.queryByText("Game 1")).toBeNull();
  expectAll();
});
