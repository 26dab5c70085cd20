/*
 * Drives the refetch logic through the atoms it listens to, for the tab, the app state and the
 * room, and checks two traces: the attempts it logs and the requests that reach the test server.
 * An attempt is logged even when it is skipped, so the tests can also see why nothing was fetched.
 * The clock is moved by hand to cross the limits of a minute and a week.
 */
import { ApolloProvider } from "@apollo/client/react";
import { act, renderHook } from "@testing-library/react-native";
import { Provider as AtomProvider } from "jotai";
import type { PropsWithChildren } from "react";
import { store } from "@/atoms/atomStore";
import { client } from "@/graphql/client";
import { startTestServer } from "@/graphql/testing/testServer";
import { keyValueStorage } from "@/platform/keyValueStorage";
import { setIsInRoom } from "@/roomEngine/testing/setIsInRoom";
import { appStateAtom } from "@/atoms/appStateAtom";
import { currentTabAtom } from "@/routes/currentTabAtom";
import { initialState } from "@/store/initialState";
import { setLiveStore } from "@/store/liveStore";
import { updateRefetchedLastTime } from "./refetchGames";
import { useGamesQuery } from "./useGamesQuery";
import { useGamesRefetchLogic } from "./useGamesRefetchLogic";

const MINUTE = 60_000;
const DAY = 24 * 60 * MINUTE;

const attempts: string[] = [];
/**
 * Stands in for the store's dispatch and keeps the log entries of the refetch logic, as "reason
 * type" strings.
 */
const dispatch = (action: { logPayload?: { action: string; info: Record<string, string> } }) => {
  const { logPayload } = action;
  if (logPayload?.action === "gamesQueryRefetchLogic")
    attempts.push(`${logPayload.info.reason} ${logPayload.info.refetchType}`);
  return action;
};
/**
 * Empties the array while returning its content, so a later check sees just the attempts made
 * since.
 */
const takeAttempts = () => attempts.splice(0);

const wrapper = ({ children }: PropsWithChildren) => (
  <AtomProvider store={store}>
    <ApolloProvider client={client}>{children}</ApolloProvider>
  </AtomProvider>
);
const pass = (ms = 50) => act(() => jest.advanceTimersByTimeAsync(ms));
const showTabs = async () => {
  const tabs = renderHook(useGamesRefetchLogic, { wrapper });
  await pass();
  return tabs;
};

let server: ReturnType<typeof startTestServer>;
beforeEach(async () => {
  jest.useFakeTimers();
  setLiveStore({ dispatch, getState: () => initialState, subscribe: () => () => {} } as never);
  server = startTestServer();
  await client.clearStore();
  // The tab and app state live in a store shared by the tests, so both are put back before the
  // hook is mounted.
  await store.set(currentTabAtom, "GAMES_TAB");
  store.set(appStateAtom, "active");
  // Comes last, to drop whatever the resets above may have logged.
  takeAttempts();
});

const asked = () => server.requests.map(({ operationName }) => operationName);

test("at the first start, the catalogue is fetched here only if the home tab is not open", async () => {
  // Unmounting lets the next call mount the hook afresh, which it treats as another cold start.
  (await showTabs()).unmount();
  expect([takeAttempts(), asked()]).toEqual([["COLD_BOOT_IF_STALE SKIPPED_NOT_STALE"], []]);

  await store.set(currentTabAtom, "FRIENDS_TAB");
  (await showTabs()).unmount();
  // Away from the home tab, two attempts are logged: the check for stale games, which skips, and
  // then the one that fetches.
  expect(takeAttempts()).toEqual([
    "COLD_BOOT_IF_STALE SKIPPED_NOT_STALE",
    "COLD_BOOT_NOT_GAMES_TAB DIRECT_QUERY",
  ]);
  expect(asked()).toEqual(["Games"]);
  // A precision of -3 accepts a difference of less than 500 ms.
  expect(Number(await keyValueStorage.getItem("gamesRefetchedLastTime"))).toBeCloseTo(Date.now(), -3);
});

test("leaving the tab or the app refreshes the games at most once a minute, coming back only after a week", async () => {
  const tabs = await showTabs();
  // Drops the attempts of the cold start, which the test above covers.
  takeAttempts();
  // Leaves the tab and returns at once. The expected list has one attempt per call, for the
  // leaving; the return logs nothing.
  const leaveTab = async () => {
    await act(async () => store.set(currentTabAtom, "FRIENDS_TAB"));
    await act(async () => store.set(currentTabAtom, "GAMES_TAB"));
    await pass();
  };
  const setAppState = async (state: "active" | "inactive" | "background") => {
    act(() => store.set(appStateAtom, state));
    await pass();
  };

  // Moves past the limit of one minute, so the first leave fetches and the second, right after it,
  // is too frequent.
  jest.setSystemTime(Date.now() + 2 * MINUTE);
  await leaveTab();
  await leaveTab();
  // Going through inactive to background counts as one departure, with a single attempt.
  await setAppState("inactive");
  await setAppState("background");
  // Six days since the last fetch is under a week, so coming back skips.
  jest.setSystemTime(Date.now() + 6 * DAY);
  await setAppState("active");
  // Now eight days have passed since the last fetch, so going to the background may fetch, which
  // starts the week anew.
  jest.setSystemTime(Date.now() + 2 * DAY);
  await setAppState("background");
  // Eight more days make the games stale again, and this time the return fetches them.
  jest.setSystemTime(Date.now() + 8 * DAY);
  await setAppState("active");
  tabs.unmount();
  expect(takeAttempts()).toEqual([
    "LEFT_GAMES_TAB DIRECT_QUERY",
    "LEFT_GAMES_TAB SKIPPED_TOO_FREQUENT",
    "APP_WENT_TO_BACKGROUND SKIPPED_TOO_FREQUENT",
    "APP_WENT_TO_FOREGROUND_IF_STALE SKIPPED_NOT_STALE",
    "APP_WENT_TO_BACKGROUND DIRECT_QUERY",
    "APP_WENT_TO_FOREGROUND_IF_STALE DIRECT_QUERY",
  ]);
});

test("screens that show the games are updated, and leaving a room fetches only the games to play again", async () => {
  // Keeps a reader of the catalogue mounted. With it, leaving the tab refetches the observed
  // query, where the tests above saw a direct one.
  const screen = renderHook(() => useGamesQuery({ fetchPolicy: "cache-first" }), { wrapper });
  const tabs = await showTabs();
  // Sets the time of the last fetch to now, so the two minutes that follow are surely beyond the
  // limit.
  updateRefetchedLastTime();
  jest.setSystemTime(Date.now() + 2 * MINUTE);
  takeAttempts();
  // Forgets the requests made while mounting, so the list below holds just those caused by the
  // steps.
  server.requests.length = 0;

  await act(async () => store.set(currentTabAtom, "FRIENDS_TAB"));
  await pass();
  act(() => setIsInRoom(true));
  await pass();
  act(() => setIsInRoom(false));
  await pass();
  // Leaving the room fetches although the games were refetched moments before, so the limit of one
  // minute does not hold it back. Entering the room logs nothing.
  expect(takeAttempts()).toEqual(["LEFT_GAMES_TAB REFETCH_OBSERVABLE", "LEFT_ROOM REFETCH_BY_KEY"]);
  expect(server.requests.map(({ operationName, variables }) => [operationName, variables])).toEqual([
    ["Games", {}],
    ["Curation", { key: "PLAY_AGAIN" }],
  ]);
  // Unmounted by hand so that neither hook goes on reacting to the shared store.
  tabs.unmount();
  screen.unmount();
});
