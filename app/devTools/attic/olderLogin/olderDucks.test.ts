/*
 * These tests run the real login ducks through `runDucks`, with `fetch`, navigation and the device
 * id replaced. `start` builds a signed-in state that a test can adjust, and its `run` dispatches
 * an action and lets the sagas go on until they wait for something. Requests are recorded in
 * `sent`, and the current `answer` decides what comes back. The assertions then look at the login
 * state, the alerts in the atom store, and the steps or logs of the run.
 */
import { alertsAtom } from "@/alerts/alertsAtom";
import { runDucks } from "@/ducks/testing/runDucks";
import { navigate } from "@/routes/navigationService";
import { store as atoms } from "@/atoms/atomStore";
import type { State } from "@/store/initialState";
import { getConservativeBirthDate, saveConservativeAge } from "@/flows/login/conservativeAge";
import { loginDucks } from "@/start/store/loginDuckList";

jest.mock("@/routes/navigationService", () => ({
  navigate: jest.fn(),
  navigationRef: { addListener: () => undefined },
}));
jest.mock("@/platform/getDeviceId", () => ({ getDeviceId: () => "PLIO-ANDROID-1" }));

type Sent = { method: string; path: string; body: Record<string, unknown> };

/**
 * Shared by all tests and captured by the fetch mock, so it is emptied in place instead of being
 * replaced.
 */
const sent: Sent[] = [];
/**
 * The fetch mock calls this at the time of each request, so a new value applies to later requests
 * within the same test too.
 */
let answer = (): Response => Response.json({ token: "new" });
/**
 * Even with 0 ms this awaits pending promises and runs timers that are due, which the sagas need
 * to proceed under fake timers.
 */
const pass = (ms = 0) => jest.advanceTimersByTimeAsync(ms);
/**
 * Makes later requests fail. `refuse("NO")` answers with status 400 and the text `[halvo][NO]`;
 * the same number is put in the HTTP status and in the body.
 */
const refuse = (code: string, status = 400) => {
  answer = () => Response.json({ err: { code: status, err: `[halvo][${code}]` } }, { status });
};

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  atoms.set(alertsAtom, []);
  sent.length = 0;
  answer = () => Response.json({ token: "new" });
  // Only the path is recorded, without host or query. A request without a body is recorded as
  // null, because the text "null" is what gets parsed.
  jest.spyOn(globalThis, "fetch").mockImplementation(async (address, init) => {
    const { pathname } = new URL(String(address));
    sent.push({ method: init?.method ?? "", path: pathname, body: JSON.parse(String(init?.body ?? "null")) });
    return answer();
  });
});

/**
 * The push token is filled in because `getDeviceFields` waits for it before a request can be sent.
 * `prepare` runs last, so a test can override any of these defaults.
 */
const start = (prepare?: (state: State) => void) => {
  const running = runDucks(loginDucks, (state) => {
    Object.assign(state.persistedAcrossUpdates, {
      deviceToken: "device",
      userToken: "user",
      pushToken: "push",
    });
    state.appUser.loginStatus = "LOGGED_IN";
    prepare?.(state);
  });
  // Returns the login state after zero milliseconds. A saga that waits on a longer delay is still
  // running then, and the test has to advance the clock itself.
  const run = async (type: string, fields: object = {}) => {
    running.store.dispatch({ type, status: "RUN", ...fields });
    await pass();
    return running.store.getState().login;
  };
  return { ...running, run };
};

const getAlerts = () => atoms.get(alertsAtom).map(({ payload }) => payload.body);

it.each([
  [
    "login/requestPhoneCode",
    "/v1/public-client/verify-phone",
    { phone: "555", extension: "49" },
    "SMS code sent!",
  ],
  ["login/requestEmail", "/v1/public-client/verify-email", { email: "a@b.c" }, "Email with the code sent!"],
  ["login/linkRequestEmail", "/v1/client/link-email", { email: "a@b.c" }, "Email with the code sent!"],
])("%s requests a code", async (type, path, body, alert) => {
  // All three rows share this state, so the expected body shows which fields each action picks
  // from it.
  const { run } = start(({ login }) => {
    Object.assign(login, { phoneNumber: "555", extension: "49", email: "a@b.c" });
  });
  expect(await run(type)).toMatchObject({ isRequestingCode: false, verifyCodePending: true });
  expect(sent).toMatchObject([{ method: "POST", path, body }]);
  expect(getAlerts()).toEqual([alert]);
  // The second attempt is refused: the counts stay at one navigation and one alert, so success is
  // not announced again.
  refuse("NO");
  await run(type);
  expect(navigate).toHaveBeenCalledTimes(1);
  expect(getAlerts()).toEqual([alert]);
});

it("a code signs the user in, and an empty code fails", async () => {
  const { run, steps, store } = start(({ login }) => {
    login.verificationCode = "1234";
  });
  expect(await run("login/verifyEmail")).toMatchObject({ isVerifyingCode: false, verificationCode: null });
  expect(sent).toMatchObject([{ method: "PUT", body: { code: "1234", appStage: "LIVE" } }]);
  expect(steps()).toEqual(
    expect.arrayContaining([
      "appUser/checkUserToken",
      "appLoading/initializeApp RUN",
      "transition/createTransition RUN",
    ]),
  );
  // The first verification has reset the code to null, so this second attempt has nothing to send.
  // The request count stays at 1 and the only alert is the one about the wrong code.
  store.dispatch({ type: "login/chooseLoginMethod", method: "EMAIL" });
  await run("login/verifyEmail");
  expect([sent.length, getAlerts()]).toEqual([1, ["Wrong verification code! Please try again?"]]);
});

describe("the guest of the device", () => {
  it("waits for a device token, then for a captcha, and continues when tokens arrive", async () => {
    // With an age stored, the guest flow does not stop at the age question once the device token
    // is there.
    await saveConservativeAge("2000-01-01");
    const { run, store } = start(({ persistedAcrossUpdates }) => {
      Object.assign(persistedAcrossUpdates, { deviceToken: null, userToken: null });
    });
    await run("login/continueAsGuest");
    // This second request arrives while the first is still waiting for the device token.
    await run("login/continueAsGuest");
    // Matches the longest wait of `continueAsGuest`; after it, the missing device token leads to
    // the captcha.
    await pass(3000);
    expect(store.getState().login).toMatchObject({
      isCaptchaVisible: true,
      guestStatus: "REQUESTING_GUEST_LOGIN",
    });
    // The null user token sends the resumed flow to `verify-guest` instead of signing in with a
    // stored token. The same answer also serves that second request.
    answer = () => Response.json({ deviceToken: "late", userToken: null });
    // The captcha request waits while these parameters are null. The value false means that the
    // wait is over and there is no link, hence the null `initialLinkUrl` below.
    store.dispatch({ type: "login/setAuthInitialLinkParams", authInitialLinkParams: false });
    await run("login/verifyCaptcha", { captchaToken: "x" });
    expect(sent[0]?.body).toMatchObject({ captchaToken: "x", initialLinkUrl: null, pushToken: "push" });
    // One captcha answer leads through `setAuthTokens`, `resumeAuth` and `continueAsGuest` to this
    // second request.
    expect(sent[1]?.path).toBe("/v1/public-client/verify-guest");
    expect(store.getState().persistedAcrossUpdates.deviceToken).toBe("late");
  });

  it("returns to the choice of methods if the device may not have a guest", async () => {
    refuse("VERIFY_GUEST_DEVICE_NOT_ELIGIBLE");
    const { run } = start();
    // The special status has to survive the error reducer, which resets the guest status for other
    // errors.
    expect(await run("login/verifyGuest")).toMatchObject({
      guestStatus: "VERIFY_GUEST_DEVICE_NOT_ELIGIBLE",
      isChooseLoginMethodVisible: true,
    });
    expect(getAlerts()).toEqual([]);
  });

  it("must enter an age first", async () => {
    await saveConservativeAge("");
    const { run, steps } = start(({ persistedAcrossUpdates }) => {
      // Without a user token, the flow has to request a new guest after the age is confirmed,
      // which the last assertion checks.
      persistedAcrossUpdates.userToken = null;
    });
    expect(await run("login/continueAsGuest")).toMatchObject({ confirmAgeFlowStatus: "YEAR_SELECT" });
    expect(await run("login/finishConfirmAgeFlow", { conservativeBirthDate: "2000-01-01" })).toMatchObject({
      confirmAgeFlowStatus: null,
      conservativeBirthDateLoaded: true,
    });
    expect(steps()).toContain("login/verifyGuest RUN");
  });
});

it("refused tokens are deleted, and a former browser player counts as old enough", async () => {
  const { run, store } = start(({ persistedAcrossUpdates }) => {
    persistedAcrossUpdates.userTokenFromPush = "pushed";
  });
  // A 401 with this code clears both the device token and the user token, but leaves
  // `userTokenFromPush` for a later sign-in.
  refuse("DEVICE_TOKEN_INVALID", 401);
  await run("login/fetchDeviceInfo");
  const { persistedAcrossUpdates } = store.getState();
  expect(persistedAcrossUpdates).toMatchObject({
    deviceToken: null,
    userToken: null,
    userTokenFromPush: "pushed",
  });
  // A successful web transition stores a birth date that is far above the minimum age, so the user
  // is not asked for it.
  store.dispatch({ type: "login/setAuthTokens", deviceToken: "d", webTransitionSuccess: true });
  expect(getConservativeBirthDate()).toBe("1899-01-01");
  expect(store.getState().webTransitionSuccess).toBe(true);
});

it("fails to resume without a chosen method", async () => {
  const { run, logs } = start();
  await run("login/resumeAuth");
  expect(logs()).toMatchObject([{ msg: "CAPTCHA_COMPLETED_BUT_NO_LOGIN_METHOD_SELECTED" }]);
});

it("an account with only a phone number goes back to the sign-in to add an e-mail address", async () => {
  const { run, store } = start();
  expect(await run("appUser/verifyAccount")).toMatchObject({ chosenLoginMethod: "LINK_EMAIL" });
  expect(navigate).toHaveBeenCalledWith("CORE");
  // Read through a function because the status is checked before and after the dispatch.
  const getStatus = () => store.getState().appUser.loginStatus;
  expect(getStatus()).toBe("VERIFYING_ACCOUNT_WHILE_LOGGED_IN");
  store.dispatch({ type: "appUser/abandonAccountVerificationWhileLoggedIn" });
  expect(getStatus()).toBe("LOGGED_IN");
});
