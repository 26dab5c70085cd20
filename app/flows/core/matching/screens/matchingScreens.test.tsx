/*
 * Opens the matching screens against a fake server and checks what the user sees, which routes
 * stay open and what is selected. The selection atom, the engine and the GraphQL cache are shared
 * by the tests, so the hooks and the tests themselves reset what they depend on. Answers can be
 * held back with a promise, and the clock is fake, so the loading states and the queue's timer can
 * be checked at exact moments.
 */
import { act, fireEvent, screen } from "@testing-library/react-native";
import { store as atoms } from "@/atoms/atomStore";
import { client } from "@/graphql/client";
import { startTestServer } from "@/graphql/testing/testServer";
import { useGamesQuery } from "@/flows/core/games/useGamesQuery";
import { openRoute, openRoutes, pass } from "@/navigation/testing/openRoute";
import { getPeerConnectionManager } from "@/roomEngine/facade/getPeerConnectionManager";
import { giveFakePhone } from "@/roomEngine/testing/setIsInRoom";
import { navigate, screenEventEmitter } from "@/routes/navigationService";
import { closeQueue } from "../closeQueue";
import { selectedMatchingGamesAtom, selectMatchingGames } from "../selectedMatchingGames";

const engine = getPeerConnectionManager();
const userJourney = [{ view: "Games", action: { type: "tapOpenMatchingChoseGames" } }];

const makeGame = (id: number, title: string, multiplayerMinPlayers = 2) => ({
  id,
  title,
  gameDevs: { nodes: [] },
  latestVersion: { gameId: id, gameVersionId: 1, multiplayerMinPlayers, multiplayerMaxPlayers: 4 },
});
/**
 * Choir needs four players, so two strangers cannot play it, yet the curation names it among its
 * games. That is the case in which a tile can be ticked but not searched for.
 */
const catalogue = {
  currentUserAllGames: { nodes: [makeGame(1, "Ludo"), makeGame(2, "Chess"), makeGame(3, "Choir", 4)] },
  currentUserCurations: {
    nodes: [
      {
        id: 5,
        key: "FIND_TEAMMATE",
        displayType: "FIND_TEAMMATE",
        gameIds: [3, 1],
        homeGameMaxToDisplay: 2,
        localized: { id: 5, title: "Find a Teammate", titleTranslated: "Find a Teammate" },
      },
    ],
  },
};
const chooseGames = () =>
  openRoute("MATCHING_CHOOSE_GAMES", { params: { userJourney, curationKey: "FIND_TEAMMATE" } });
const getSelected = () => atoms.get(selectedMatchingGamesAtom);

/**
 * Game 99 is not in the catalogue, so the queue has to cope with an unknown id. The engine starts
 * matching before the route opens, because the queue closes when it finds no search in progress.
 */
const openQueue = (matchingDurationEstimates = [120, 240]) => {
  engine.requestMatching();
  return openRoute("IN_QUEUE", {
    state: {
      quickMatch: { matchingStartTime: new Date(), matchingDurationEstimates },
      persistedAcrossUpdates: { quickMatchGameIds: [1, 2, 99] },
    },
  });
};

beforeAll(giveFakePhone);
beforeEach(async () => {
  jest.useFakeTimers();
  startTestServer(catalogue);
  // Otherwise a screen could show the answers cached by an earlier test.
  await client.clearStore();
});
afterEach(() => {
  // The engine outlives each test, and so would a search left running in it.
  engine.cancelMatching();
});

test("when all games are popular, each is listed once", async () => {
  // Both games that two can play are now popular, so nothing is left over for a second list.
  const [curation] = catalogue.currentUserCurations.nodes;
  startTestServer({ ...catalogue, currentUserCurations: { nodes: [{ ...curation, gameIds: [1, 2] }] } });
  await chooseGames();
  expect(screen.getAllByRole("checkbox")).toHaveLength(2);
  // An empty second list would show this text below the popular games.
  expect(screen.queryByText("Sorry, no results. Please try again.")).toBeNull();
});

test("a game that two strangers cannot play never starts a search, even if it is selected", async () => {
  // Clears what an earlier test may have left in the shared atom.
  selectMatchingGames([]);
  const { actions, press } = await chooseGames();
  const tick = async (title: string) => {
    fireEvent.press(screen.getByRole("checkbox", { name: title }));
    await pass(50);
  };
  await tick("Choir");
  // The count includes Choir although the button below ignores it.
  screen.getByText("Selected Games (1)");
  expect(screen.getByRole("button", { name: "Find Teammate" })).toBeDisabled();

  await tick("Chess");
  // Puts the engine into matching beforehand, so that the queue stays open once it is reached.
  engine.requestMatching();
  await press("Find Teammate");
  const step = { view: "MatchingChooseGames", action: { type: "tapStartMatching" } };
  // Both Choir and Chess are ticked by now, but only id 2 is sent. The last step of the journey is
  // added by the screen.
  expect(actions).toEqual([
    {
      type: "quickMatch/request",
      status: "RUN",
      gameIds: [2],
      purchaseType: null,
      userJourney: [...userJourney, step],
    },
  ]);
  // The queue has taken the place of the choice of games, so going back does not lead there.
  expect(openRoutes()).toEqual(["CORE", "IN_QUEUE"]);
});

test("an earlier selection is kept until the games are known, and then loses only those that no longer exist", async () => {
  selectMatchingGames([1, 77]);
  // With no games in the answer the selection must not be touched, even the unknown id 77.
  startTestServer({ currentUserAllGames: { nodes: [] }, currentUserCurations: { nodes: [] } });
  await chooseGames();
  expect(getSelected()).toEqual([1, 77]);
  screen.unmount();

  // The empty answer is cached by now; without this the second opening could show it again.
  await client.clearStore();
  startTestServer(catalogue);
  await chooseGames();
  expect(getSelected()).toEqual([1]);
});

test("a game from the link to this screen is selected once, not again when the games are refetched", async () => {
  await openRoute("MATCHING_CHOOSE_GAMES", {
    params: { userJourney, withGameId: 1, curationKey: "FIND_TEAMMATE" },
  });
  expect(getSelected()).toEqual([1]);
  fireEvent.press(screen.getByRole("checkbox", { name: "Chess" }));
  // The changed title proves below that the refetched games really reached the screen.
  const [ludo, ...others] = catalogue.currentUserAllGames.nodes;
  startTestServer({
    ...catalogue,
    currentUserAllGames: { nodes: [{ ...ludo, title: "Ludo 2" }, ...others] },
  });
  useGamesQuery.refetch({});
  await pass();
  screen.getByText("Ludo 2");
  // If the link were applied again whenever the games change, Chess would be lost and only [1]
  // would remain.
  expect(getSelected()).toEqual([1, 2]);
});

test("the screen does not say that there are no games before they have loaded", async () => {
  let arrive = () => {};
  // The promise runs its function at once, so `arrive` is the real resolver before the server is
  // set up.
  const waiting = new Promise<void>((resolve) => (arrive = resolve));
  // The games are answered at once and only the curations are late, so the screen has to wait for
  // both.
  startTestServer({ ...catalogue, currentUserCurations: () => waiting.then(() => ({ nodes: [] })) });
  await chooseGames();
  const findRefusal = () => screen.queryByText("Sorry, no results. Please try again.");
  expect(findRefusal()).toBeNull();
  arrive();
  await pass();
  expect(findRefusal()).not.toBeNull();
});

test("any game can be chosen once there are games", async () => {
  let arrive = () => {};
  const waiting = new Promise<void>((resolve) => (arrive = resolve));
  startTestServer({
    ...catalogue,
    // Here it is the games that are late, while the curations are there from the start.
    currentUserAllGames: () => waiting.then(() => catalogue.currentUserAllGames),
  });
  await openRoute("MATCHING_OPTIONS", { params: { userJourney, curationKey: "FIND_TEAMMATE" } });
  expect(screen.getByRole("button", { name: "Any Game" })).toBeDisabled();
  arrive();
  await pass();
  expect(screen.getByRole("button", { name: "Any Game" })).toBeEnabled();
});

test("when an estimate has passed, the next one is shown, and the last one stays", async () => {
  await openQueue();
  // Of the ids 1, 2 and 99 only two are known: Ludo is named and Chess is the one more.
  screen.getByText("Ludo + 1 more");
  const start = Date.now();
  const showAfter = async (seconds: number) => {
    jest.setSystemTime(start + 1000 * seconds);
    await pass(1000);
  };
  // The clock jumps to 118 seconds and `pass` adds one more, which gives 119, or 01:59, still
  // within the first estimate of 120.
  await showAfter(118);
  screen.getByText("01:59 / 02:00");
  // 121 + 1 = 122 seconds is past the first estimate, so the second one of 240 seconds, 04:00,
  // takes over.
  await showAfter(121);
  screen.getByText("02:02 / 04:00");
  // At 301 seconds both estimates have passed; the time runs on beside the last one.
  await showAfter(300);
  screen.getByText("05:01 / 04:00");
});

test("a user can leave the queue before the server has answered", async () => {
  const { press } = await openQueue();
  await press("Cancel");
  // The engine must be back in the lobby as well: closing the screen alone would leave the search
  // running.
  expect([engine.getUserRoomState(), openRoutes()]).toEqual(["LOBBY", ["CORE"]]);
});

describe("below a pop-up", () => {
  const explain = async () => {
    await openQueue();
    await act(async () => navigate("QUICK_MATCH_EXPLANATION_POP_UP", {}));
  };

  // Each row holds a name, the way the search ends, and the routes expected between the core
  // screen and the pop-up. The pop-up itself has to survive in each case, since the queue is
  // removed from beneath it.
  test.each([
    ["a match takes the queue away", () => screenEventEmitter.emit("IN_QUEUE", { action: "DISMISS" }), []],
    ["so does a failure", closeQueue, []],
    [
      "a search in vain leads back to the choice",
      () => screenEventEmitter.emit("IN_QUEUE", { action: "CHOOSE_MATCHING_GAMES", userJourney }),
      ["MATCHING_CHOOSE_GAMES"],
    ],
  ])("%s", async (_, end, left) => {
    await explain();
    await act(async () => end());
    expect(openRoutes()).toEqual(["CORE", ...left, "QUICK_MATCH_EXPLANATION_POP_UP"]);
  });

  test("the queue closes when it is shown again after the search has ended unnoticed", async () => {
    await explain();
    // Ends the search in the engine alone, with no event to the queue below the pop-up. The queue
    // can notice this only when it is shown again.
    act(engine.cancelMatching);
    fireEvent.press(screen.getByText("Close"));
    // Leaves time for the pop-up to go and for the queue to close after it.
    await pass(1000);
    expect(openRoutes()).toEqual(["CORE"]);
  });
});
