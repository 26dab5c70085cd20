/*
 * Tests what the loading view shows for each mix of content, spinner and lock, and what the update
 * button does when the store fails to open. `show` builds a fixed store from the initial state,
 * renders the view and returns the visible texts in order, so that most cases compare plain
 * strings.
 */
import { render, screen, userEvent } from "@testing-library/react-native";
import type { ReactNode } from "react";
import { Text } from "react-native";
import { Provider } from "react-redux";
import { createStore } from "redux";
import { alertErr } from "@/alerts/createAlert";
import { openUrl } from "@/platform/links";
import { navigate } from "@/routes/navigationService";
import { initialState, type State } from "@/store/initialState";
import { setLiveStore } from "@/store/liveStore";
import { PlioLoadingView } from "./PlioLoadingView";

// Opening links, navigation and alerts are replaced, so the tests can make them fail and count
// their calls.
jest.mock("@/platform/links", () => ({ openUrl: jest.fn() }));
jest.mock("@/routes/navigationService", () => ({ navigate: jest.fn() }));
jest.mock("@/alerts/createAlert", () => ({ alertErr: jest.fn() }));
jest.mock("@/components/icons/CoreIcon", () => {
  // Jest moves `jest.mock` above the imports, so the factory has to load `Text` itself. The name
  // begins with "mock" because Jest restricts the outside variables a factory may use.
  const { Text: MockText } = require("react-native");
  // Writes the icon's name as text, so the spinner can be found as "loading".
  return { CoreIcon: ({ icon }: { icon: string }) => <MockText>{icon}</MockText> };
});

type Locks = Partial<State["locks"]>;
const show = (
  view: ReactNode,
  locks: Locks = {},
  loginStatus: State["appUser"]["loginStatus"] = "LOGGED_IN",
) => {
  const state: State = {
    ...initialState,
    locks: { ...initialState.locks, ...locks },
    appUser: { ...initialState.appUser, loginStatus },
  };
  const store = createStore(() => state);
  // The update button's handler reads the login status from the live store and not through the
  // `Provider`, so both must get the same store.
  setLiveStore(store);
  render(<Provider store={store}>{view}</Provider>);
  // The children of a text can be one string or a nested list. They are flattened and joined, and
  // empty parts are dropped.
  return screen.queryAllByText(/./).map(({ props }) => [props.children].flat().filter(Boolean).join(""));
};
const content = <Text>content</Text>;

it("shows its content, a spinner, or both", () => {
  expect(show(<PlioLoadingView>{content}</PlioLoadingView>)).toEqual(["content"]);
  expect(show(<PlioLoadingView loading>{content}</PlioLoadingView>)).toEqual(["loading"]);
  expect(
    show(
      <PlioLoadingView loading isTransparent>
        {content}
      </PlioLoadingView>,
    ),
  ).toEqual(["content", "loading"]);
});

// Zero hours and zero minutes count as no known time, and so does a missing hour with 5 minutes.
it.each<[string, Locks]>([
  ["Plio will be back soon!", { isGlobalMaintenance: true }],
  ["Plio will be back soon!", { isGlobalMaintenance: true, nonMatchingUnlock: { hours: 0, minutes: 0 } }],
  ["Plio will be back in 01:05", { isGlobalMaintenance: true, nonMatchingUnlock: { hours: 1, minutes: 5 } }],
  ["Friends will be back in 02:30", { friends: "MAINTENANCE", nonMatchingUnlock: { hours: 2, minutes: 30 } }],
  ["Friends is closed", { friends: "MAINTENANCE", nonMatchingUnlock: { hours: null, minutes: 5 } }],
  ["Update Available!", { friends: "OUTDATED" }],
  ["Hello 👋", { friends: "ANYTHING" }],
])("says %p in place of a locked screen", (heading, locks) => {
  // `loading` is set as well, to show that a lock takes precedence over the spinner.
  const view = (
    <PlioLoadingView loading currentTab="FRIENDS_TAB">
      {content}
    </PlioLoadingView>
  );
  expect(show(view, locks)[0]).toBe(heading);
});

it("shows a pop-up if the store does not open, or an alert if nobody is signed in", async () => {
  const noStore = new Error("no store");
  // The first two attempts to open the store fail and later ones succeed, so the order of the
  // presses below matters.
  jest.mocked(openUrl).mockRejectedValueOnce(noStore).mockRejectedValueOnce(noStore).mockResolvedValue();
  const locked = <PlioLoadingView currentTab="FRIENDS_TAB" />;
  show(locked, { friends: "OUTDATED" });
  await userEvent.press(screen.getByText("Update Plio"));
  expect(openUrl).toHaveBeenCalledWith("market://details?id=app.plio.android");
  expect(navigate).toHaveBeenCalledWith("AUTO_UPDATE_ERROR_POP_UP", {});

  // The login lock applies here, since a signed-out user is on the login route. From this render
  // on, `screen` refers to the new view.
  show(locked, { login: "OUTDATED" }, "LOGGED_OUT");
  await userEvent.press(screen.getByText("Update Plio"));
  expect(alertErr).toHaveBeenCalledTimes(1);
  // The third attempt succeeds, so neither the alert nor the pop-up may be called again.
  await userEvent.press(screen.getByText("Update Plio"));
  expect(alertErr).toHaveBeenCalledTimes(1);
  expect(navigate).toHaveBeenCalledTimes(1);
});
