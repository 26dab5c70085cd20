/*
 * Tests which lock applies to a tab and when an earlier answer is reused. `withLocks` builds a
 * state with a known unlock time, and the table pairs each state and tab with the expected lock
 * type and screen name. The last test compares by identity, since reuse shows only there.
 */
import { initialState, type State } from "@/store/initialState";
import type { TabName } from "@/routes/routes";
import { lockSelector } from "./lockSelector";

/**
 * The time of 2:30 comes before the given locks, so a case could override it.
 */
const withLocks = (
  locks: Partial<State["locks"]>,
  loginStatus: State["appUser"]["loginStatus"] = "LOGGED_IN",
): State => ({
  ...initialState,
  locks: { ...initialState.locks, nonMatchingUnlock: { hours: 2, minutes: 30 }, ...locks },
  appUser: { ...initialState.appUser, loginStatus },
});

/**
 * A different letter for each lock reveals which one was picked.
 */
const everything = { friends: "A", games: "B", settings: "C", login: "D", quickMatch: "E" };

it.each<[string, State, TabName | null, (string | null)[]]>([
  ["friends", withLocks(everything), "FRIENDS_TAB", ["A", "Friends"]],
  ["games", withLocks(everything), "GAMES_TAB", ["B", "Games"]],
  ["settings", withLocks(everything), "SETTINGS_TAB", ["C", "Settings"]],
  ["a tab without a lock of its own", withLocks(everything), "ROOMS_TAB", [null, null]],
  ["no tab", withLocks(everything), null, [null, null]],
  ["the sign-in", withLocks(everything, "LOGGED_OUT"), "GAMES_TAB", ["D", "Login"]],
  ["everything", withLocks({ ...everything, isGlobalMaintenance: true }), "GAMES_TAB", ["MAINTENANCE", null]],
])("finds the lock of %s", (_, state, tab, [lockType, screenName]) => {
  // Without a lock, the time must be null even though the state holds 2:30.
  const time = lockType ? { hours: 2, minutes: 30 } : { hours: null, minutes: null };
  expect(lockSelector(state, tab)).toEqual({ lockType, screenName, ...time });
});

it("gives the same answer until something changes, also when several tabs ask in turn", () => {
  const state = withLocks(everything);
  // Two tabs ask in turn, so a memory of just one answer would be overwritten each time.
  const ask = (current: State) => [lockSelector(current, "GAMES_TAB"), lockSelector(current, "FRIENDS_TAB")];
  const [games, friends] = ask(state);
  // The state is a new object but its `locks` object is the same, so both answers must be reused.
  const later = ask({ ...state, appState: "active" });
  expect([later[0] === games, later[1] === friends]).toEqual([true, true]);
  expect(ask(withLocks({}))[0]).not.toBe(games);
});
