/*
 * Opens pop-ups through the test navigator, presses their buttons by label and checks what
 * follows: the open routes, the dispatched actions, the alerts and the calls to the phone's own
 * features. Those features are mocked, so a test can decide whether and when copying succeeds and
 * can press the buttons of a system dialog itself.
 */
import { screen } from "@testing-library/react-native";
import { startTestServer } from "@/graphql/testing/testServer";
import { setClipboardText } from "@/platform/clipboard";
import { showDialog } from "@/platform/dialogs";
import { platform } from "@/platform/platform";
import { requestStoreReview } from "@/platform/storeReview";
import type { PopUpName } from "@/routes/routes";
import { alerts, currentParams, openRoute, openRoutes, pass } from "@/navigation/testing/openRoute";

jest.mock("@/platform/clipboard", () => ({ setClipboardText: jest.fn() }));
jest.mock("@/platform/dialogs", () => ({ showDialog: jest.fn() }));
jest.mock("@/platform/storeReview", () => ({ requestStoreReview: jest.fn(async () => undefined) }));

beforeEach(() => {
  jest.useFakeTimers();
  // Call counts start at zero in each test, but add up within one.
  jest.clearAllMocks();
  startTestServer();
});
afterEach(() => {
  jest.restoreAllMocks();
});

// The empty list of actions is the proof that no logout was dispatched; the pop-up's route has
// given way to the e-mail screen.
it.each<[PopUpName, string]>([
  ["DEPRECATE_PHONE_AUTH_POP_UP", "Add Email"],
  ["DEPRECATE_PHONE_AUTH_PREVENT_LOGOUT_POP_UP", "Add Email"],
  ["LOGOUT_GUEST_POP_UP", "Register Account"],
])("%s leads to the e-mail address, and signs nobody out", async (name, label) => {
  const { actions, press } = await openRoute(name);
  expect(openRoutes()).toEqual(["CORE", name]);
  await press(label);
  expect([openRoutes(), actions]).toEqual([["CORE", "ENTER_EMAIL"], []]);
});

describe("the privacy ID", () => {
  const open = (privacyId: string | null) =>
    openRoute("PRIVACY_ID_POP_UP", { state: { appUser: { privacyId } } });

  it("shows an alert once it is copied", async () => {
    // Receives the promise's resolve function, so the test can look at the alerts while copying is
    // still under way.
    let take = () => {};
    jest.mocked(setClipboardText).mockReturnValueOnce(new Promise((resolve) => (take = resolve)));
    const { press } = await open("abc-123");
    expect(screen.getByText("abc-123")).toBeTruthy();
    await press("Copy Privacy ID");
    // The text has been handed over but the promise is pending, so there must be no alert yet.
    expect([jest.mocked(setClipboardText).mock.calls, alerts()]).toEqual([[["abc-123"]], []]);
    take();
    await pass(0);
    expect(alerts()).toEqual([["SUCCESS", "Privacy ID copied to clipboard!"]]);
  });

  it("shows no alert when copying fails, and copies nothing without an ID", async () => {
    jest.mocked(setClipboardText).mockRejectedValueOnce(new Error("no"));
    await (await open("abc-123")).press("Copy Privacy ID");
    expect(alerts()).toEqual([]);
    // The first pop-up has to go before the second opens, or its button would still be on the
    // screen.
    screen.unmount();
    await (await open(null)).press("Copy Privacy ID");
    // The one call is the failed copy from before; pressing the button without an ID added none.
    expect([jest.mocked(setClipboardText).mock.calls.length, alerts()]).toEqual([1, []]);
    expect(openRoutes()).toEqual(["CORE", "PRIVACY_ID_POP_UP"]);
  });
});

it("remembers that it asked for the microphone, however it is closed", async () => {
  const { actions, press } = await openRoute("MIC_PROMPT_POP_UP");
  await press("Do it later");
  expect(actions).toEqual([{ type: "permissions/setMicPromptShown" }]);
});

describe("the question whether the user enjoys the app", () => {
  // Answers yes and returns the running totals of dialogs and store reviews. The rating must be
  // sent whatever the dialog type, so that is checked here for each call.
  const rate = async (dialogType: string) => {
    const { actions, press } = await openRoute("ENJOYING_PLIO_POP_UP", {
      params: { dialogType, source: "ROOM" },
    });
    await press("Absolutely");
    expect(actions).toEqual([
      { type: "CREATE_USER_RATING", status: "RUN", experience: "GOOD", source: "ROOM" },
    ]);
    screen.unmount();
    return [jest.mocked(showDialog).mock.calls.length, jest.mocked(requestStoreReview).mock.calls.length];
  };

  it("leads to a rating in the store only for RATE_APP, and on Android after another question", async () => {
    expect(await rate("OTHER")).toEqual([0, 0]);
    // On Android the yes leads to a dialog first, and the store is not asked yet.
    expect(await rate("RATE_APP")).toEqual([1, 0]);
    // The first button declines and must leave the store alone; the second agrees and brings the
    // count of reviews to 1.
    const [notNow, sure] = jest.mocked(showDialog).mock.calls[0]![0].buttons;
    notNow!.onPress?.();
    expect(requestStoreReview).not.toHaveBeenCalled();
    sure!.onPress?.();
    expect(requestStoreReview).toHaveBeenCalledTimes(1);
    // Put back by restoreAllMocks after the test.
    jest.replaceProperty(platform, "OS", "ios");
    // On iOS the dialog is skipped: its total stays at 1, while reviews go from 1 to 2.
    expect(await rate("RATE_APP")).toEqual([1, 2]);
  });

  it("leads to the feedback form after a no", async () => {
    const { press } = await openRoute("ENJOYING_PLIO_POP_UP", {
      params: { dialogType: "RATE_APP", source: "ROOM" },
    });
    await press("Not really");
    expect([openRoutes(), currentParams()]).toEqual([["CORE", "CREATE_RATING"], { source: "ROOM" }]);
  });
});
