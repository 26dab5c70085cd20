import { initialState, type State } from "@/store/initialState";
import { setLiveStore } from "@/store/liveStore";
import { rememberUser } from "./userLeft";

const tokenOf = (userId: number, issue = 1) =>
  `head.${btoa(JSON.stringify({ user_id: userId, issue }))}.sign`;

it.each<[string, string | null, number, boolean]>([
  ["a newer token", tokenOf(7, 2), 0, false],
  ["another user", tokenOf(8), 0, true],
  ["nobody", null, 0, true],
  ["somebody who has signed out and in again", tokenOf(7), 1, true],
])("%s: has the user left?", (_, userToken, signOutCount, hasLeft) => {
  let state = initialState;
  const become = (token: string | null, login: Partial<State["login"]>) => {
    state = {
      ...state,
      persistedAcrossUpdates: { ...state.persistedAcrossUpdates, userToken: token },
      login: { ...state.login, ...login },
    };
  };
  setLiveStore({ getState: () => state } as never);
  become(tokenOf(7), {});
  const hasUserLeft = rememberUser();
  expect(hasUserLeft()).toBe(false);
  become(userToken, { signOutCount });
  expect(hasUserLeft()).toBe(hasLeft);
});
