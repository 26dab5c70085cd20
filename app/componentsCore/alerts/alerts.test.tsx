/*
 * Tests the alert's text and right-hand content, then the standing banner with its choice of
 * message and its repeated web view check. Links, the web view check and `dispatch` are mocked,
 * while the store state and the navigation events are supplied by hand. Fake timers let the tests
 * step through the waiting between checks.
 */
import { NavigationContext } from "@react-navigation/native";
import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { Provider } from "react-redux";
import { legacy_createStore } from "redux";
import { canOpenUrl, openUrl } from "@/platform/links";
import { platform } from "@/platform/platform";
import { isAndroidSystemWebViewUpgradeRecommended } from "@/platform/webViewVersion";
import { initialState } from "@/store/initialState";
import { dispatch } from "@/requests/request";
import { CoreAlert } from "./CoreAlert";
import { CoreScreensPersistentBanner } from "./CoreScreensPersistentBanner";

jest.mock("react-native-worklets", () => require("react-native-worklets/src/mock"));
// Jest's Babel plugin lifts these `jest.mock` calls above the imports, so the components under
// test already load the mocks.
jest.mock("@/platform/links", () => ({ canOpenUrl: jest.fn(), openUrl: jest.fn(async () => undefined) }));
// `request` stays real and only `dispatch` is replaced, so the test below sees the action as the
// app builds it, including its `status`.
jest.mock("@/requests/request", () => ({
  ...jest.requireActual("@/requests/request"),
  dispatch: jest.fn(),
}));
jest.mock("@/platform/webViewVersion", () => ({
  ANDROID_SYSTEM_WEB_VIEW_PLAY_STORE_URL: "https://store.example/webview",
  isAndroidSystemWebViewUpgradeRecommended: jest.fn(),
}));

const isUpgradeRecommended = jest.mocked(isAndroidSystemWebViewUpgradeRecommended);

// The cases cover a title alone, both parts, and a body alone. `getByText` with the joined string
// would fail if the space were missing.
it.each([
  ["Mia", undefined, "Mia"],
  ["Mia", "wants to play", "Mia wants to play"],
  [undefined, "Saved", "Saved"],
])("shows the title %s and the body %s as one text", (title, body, text) => {
  render(<CoreAlert mode="DEFAULT" title={title} body={body} />);
  expect(screen.getByText(text)).toBeTruthy();
});

it("shows `rightContentOverride` instead of its badge and close icon", () => {
  const rightContentOverride = jest.fn(() => null);
  render(
    <CoreAlert
      mode="REWARD"
      body="50 gems"
      ctaLabel="Collect"
      onDismiss={jest.fn()}
      rightContentOverride={rightContentOverride}
    />,
  );
  expect(screen.queryByText("Collect")).toBeNull();
  // `objectContaining` leaves `iconSize` unchecked, as it depends on the room and on scaling.
  expect(rightContentOverride).toHaveBeenCalledWith(
    expect.objectContaining({ ctaVariant: "reward", contentColor: "goldenPoppy" }),
  );
});

describe("the standing banner", () => {
  // Keeps the latest listener for each event name, so a test can fire `blur` or `focus` itself.
  const listeners: Record<string, () => void> = {};
  const navigation = {
    isFocused: () => true,
    addListener: (name: string, listener: () => void) => {
      listeners[name] = listener;
      return () => undefined;
    },
  };

  // Renders the banner over a store whose reducer returns one fixed state, so nothing dispatched
  // can change the permission during a test.
  const show = async (micPermissionStatus: string, checkMicPermission = true) => {
    const state = { ...initialState, appUser: { ...initialState.appUser, micPermissionStatus } };
    render(
      <Provider store={legacy_createStore(() => state)}>
        <NavigationContext.Provider value={navigation as never}>
          <CoreScreensPersistentBanner checkMicPermission={checkMicPermission} />
        </NavigationContext.Provider>
      </Provider>,
    );
    // Lets the mocked promises settle, so that the first answer about the web view is on screen
    // before a test goes on.
    await act(async () => undefined);
  };

  beforeEach(() => {
    jest.useFakeTimers();
    // The reset also clears the recorded calls, which the exact counts below rely on.
    isUpgradeRecommended.mockReset().mockResolvedValue(true);
    jest.mocked(canOpenUrl).mockResolvedValue(true);
  });

  it("asks for the microphone first", async () => {
    await show("DENIED");
    fireEvent.press(screen.getByText("Enable Mic"));
    expect(dispatch).toHaveBeenCalledWith({
      type: "permissions/triggerMicPermissionInterrupt",
      context: "MicPromptBanner",
      status: "RUN",
    });
  });

  it("leads to a newer web view, and goes once that is there", async () => {
    // The permission is denied here too, but `false` switches that check off, so the web view's
    // banner shows.
    await show("DENIED", false);
    fireEvent.press(screen.getByText("Update"));
    expect(openUrl).toHaveBeenCalledWith("https://store.example/webview");
    isUpgradeRecommended.mockResolvedValue(false);
    // Three seconds are enough for one more check, which now answers that no upgrade is needed.
    await act(() => jest.advanceTimersByTimeAsync(3000));
    expect(screen.queryByText("Update")).toBeNull();
    await act(() => jest.advanceTimersByTimeAsync(60_000));
    // One call on showing and one after the wait. The further minute adds none, so the checking
    // has ended with that answer.
    expect(isUpgradeRecommended).toHaveBeenCalledTimes(2);
  });

  it("stops asking while another screen is in front", async () => {
    await show("AUTHORIZED");
    // Leaving the screen must stop the checks: after a minute in the background the count is still
    // the single call made on showing.
    act(() => listeners.blur!());
    await act(() => jest.advanceTimersByTimeAsync(60_000));
    expect(isUpgradeRecommended).toHaveBeenCalledTimes(1);
    // Coming back asks again at once, with no timer moved forward.
    await act(async () => listeners.focus!());
    expect(isUpgradeRecommended).toHaveBeenCalledTimes(2);
  });

  it("asks nothing about the web view on iOS", async () => {
    platform.OS = "ios";
    await show("AUTHORIZED");
    expect(isUpgradeRecommended).not.toHaveBeenCalled();
    // `platform` is one shared object, so the value is put back for whatever runs next.
    platform.OS = "android";
  });
});
