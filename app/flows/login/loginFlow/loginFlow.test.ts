/*
 * Plays whole sign-ins on a simulated phone. The tests start on the welcome screen with chosen
 * stored values and server answers, send what a user would do, and then compare the open routes,
 * the machine's state and the Redux store. The clock is faked, so timers stand still until pass
 * moves them. Answers can be replaced in the middle of a test, which is how a failure is followed
 * by a successful second try.
 */
import { makeMemoryStorage } from "@/platform/memoryStorage";
import type * as RoomModule from "@/roomEngine/testing/setIsInRoom";
import type * as UpdateModule from "../clientNeedsUpdate";
import { DEVICE_TOKEN, GUEST, makeAnswers, refusal, type Answers } from "../testing/answers";
import { startSignIn } from "../testing/startSignIn";

type Phone = Awaited<ReturnType<typeof startSignIn>>;

// Ages and dates below are counted from this day, so changing it changes which birth dates are old
// enough.
beforeEach(() => jest.useFakeTimers({ now: new Date("2026-05-31T12:00:00Z") }));

/** Starts on the welcome screen, for an adult unless `stored` says otherwise. */
const welcome = async (stored: Record<string, string> = { confirmedAge: "30" }, answers = makeAnswers()) => {
  // What is passed as stored replaces the default as a whole. A test that stores something else
  // must repeat confirmedAge if it does not want the age question.
  const phone = await startSignIn({ answers, plain: makeMemoryStorage(stored) });
  phone.login.sendOnLoginFlowStarted();
  await phone.pass();
  return phone;
};

const send = ({ atoms, machines }: Phone, type: "onOnboardingName" | "onOnboardingComplete") =>
  atoms.set(machines.login, { type });

/**
 * Needs a phone on the welcome screen with a confirmed age. It checks the result itself, so tests
 * that call it begin at the first step of the onboarding.
 */
const signIn = async (phone: Phone) => {
  phone.login.sendOnStartNewUser();
  await phone.pass();
  expect(phone.readLogin().value).toEqual({ ONBOARDING: "CHECKING" });
};

describe("the age question", () => {
  it("is asked once, and nobody below 13 can go on", async () => {
    // The empty record removes the default age of 30, so the question comes up.
    const { login, navigator, pass, readLogin } = await welcome({});
    login.sendOnStartNewUser();
    await pass();
    expect(navigator.getRoutes()).toEqual(["LOGIN_V2", "ENTER_AGE"]);
    login.sendOnAgeEntered(12);
    expect(readLogin().value).toEqual({ START_FIRST_DEVICE_USER: "CONFIRMING_YOUNG_AGE" });
    // Cancelling confirms nothing: the user is back at the question and may enter another age.
    login.sendOnCancelAgeConfirmation(12);
    expect(readLogin().value).toEqual({ START_FIRST_DEVICE_USER: "ENTERING_AGE" });
    login.sendOnAgeEntered(12);
    login.sendOnConfirmYoungAge(12);
    // ENTER_AGE is missing from the routes because confirming navigates back before TOO_YOUNG
    // opens.
    expect(navigator.getRoutes()).toEqual(["LOGIN_V2", "TOO_YOUNG"]);

    // Once the young age is confirmed, none of the three ways in may lead past it.
    for (const start of [
      login.sendOnStartNewUser,
      login.sendOnStartEnterEmail,
      () => login.sendOnStartVerificationWithCode("a@b.c"),
    ]) {
      // Going back first makes sure that the TOO_YOUNG found below was opened by the new start.
      navigator.service.navigationRef.goBack();
      start();
      // Nothing is awaited here: the age is already known, so the refusal has to come at once.
      expect(navigator.getRoutes()).toEqual(["LOGIN_V2", "TOO_YOUNG"]);
    }
  });

  it("from 13 years on, leads to the screen that the user had chosen", async () => {
    const { login, navigator, pass, readLogin } = await welcome({});
    // The address screen is chosen before the age is asked, and the choice must survive the
    // question.
    login.sendOnStartEnterEmail();
    await pass();
    login.sendOnAgeEntered(13);
    await pass();
    expect(navigator.getRoutes()).toEqual(["LOGIN_V2", "ENTER_EMAIL"]);
    expect(readLogin().context.confirmedAge).toBe(13);
  });

  // On the faked 31 May 2026, the first date gives an age of 12, one day before the 13th birthday,
  // and the second gives 13.
  it.each([
    ["2013-06-01", "TOO_YOUNG"],
    ["2013-05-01", { ONBOARDING: "CHECKING" }],
  ])("is not asked if the device has stored the birth date %s", async (conservativeBirthDate, state) => {
    const { login, pass, readLogin } = await welcome({ conservativeBirthDate });
    login.sendOnStartNewUser();
    await pass();
    expect(readLogin().value).toEqual(state);
  });
});

describe("a sign-in that does not succeed", () => {
  it.each([
    ["without a connection", undefined, "NO_WIFI"],
    ["when the server refuses the device", "[halvo][VERIFY_ATTEMPTED_TOO_MANY_TIMES]", "TOO_MANY_ATTEMPTS"],
  ])("%s can be tried again", async (_, text, screen) => {
    const answers = makeAnswers();
    // Kept so that the second try can get the normal answer.
    const giveToken = answers[DEVICE_TOKEN]!;
    // With a text, the server answers with a refusal. Without one, the answer is removed
    // altogether, which stands for a lost connection.
    if (text)
      answers[DEVICE_TOKEN] = () => {
        throw refusal(text);
      };
    else delete answers[DEVICE_TOKEN];
    // Passing undefined selects the default storage of an adult.
    const phone = await welcome(undefined, answers);
    phone.login.sendOnStartNewUser();
    await phone.pass();
    expect(phone.navigator.getRoutes()).toEqual(["LOGIN_V2", screen]);
    phone.navigator.service.navigationRef.goBack();
    // Changed after the phone has started: it has to keep using this same object for the second
    // try to succeed.
    answers[DEVICE_TOKEN] = giveToken;
    await signIn(phone);
  });

  it.each<[string, Answers[string] | undefined]>([
    ["without an answer", undefined],
    [
      "while the server is under maintenance",
      () => {
        // Maintenance leads to the same screen as no answer at all.
        throw refusal("[halvo][HALVO_SERVER_UNDER_MAINTENANCE]", 503);
      },
    ],
  ])("as a guest %s can be tried again", async (_, answer) => {
    const answers = makeAnswers();
    const signInGuest = answers[GUEST]!;
    if (answer) answers[GUEST] = answer;
    else delete answers[GUEST];
    const phone = await welcome(undefined, answers);
    phone.login.sendOnStartVerifyGuest();
    await phone.pass();
    expect(phone.navigator.getRoutes()).toEqual(["LOGIN_V2", "NO_WIFI"]);
    phone.navigator.service.navigationRef.goBack();
    answers[GUEST] = signInGuest;
    // The second try is the ordinary start of a new user, which needs the guest answer that was
    // just put back.
    await signIn(phone);
  });

  it("as a guest continues with an e-mail address", async () => {
    const answers = makeAnswers();
    answers[GUEST] = () => {
      // Unlike the failures above, this refusal cannot be solved by trying again, so the flow
      // moves on to the address.
      throw refusal("[halvo][VERIFY_GUEST_DEVICE_NOT_ELIGIBLE]");
    };
    const { login, navigator, pass, readLogin } = await welcome(undefined, answers);
    login.sendOnStartVerifyGuest();
    await pass();
    expect(navigator.getRoutes()).toEqual(["LOGIN_V2", "ENTER_EMAIL"]);
    login.sendOnEnteredEmail("a@b");
    // An address without a dot after the @ is refused, but the text stays in the context until it
    // is reset.
    expect(readLogin().context).toMatchObject({ invalidEmail: true, enteredEmail: "a@b" });
    login.sendOnResetEmail();
    login.sendOnEnteredEmail("a@b.c");
    await pass();
    expect(navigator.getRoutes().at(-1)).toBe("ENTER_CODE");
    login.sendOnCodeEntered("1111");
    await pass();
    // A wrong code leaves the flow open: the error and the code stay readable, and the next code
    // can be sent without asking for a new one.
    expect(readLogin().context).toMatchObject({
      enteredCode: "1111",
      submitCodeError: "Error: Submitting code failed - SUBMITTING_CODE_FAILED",
    });
    login.sendOnCodeEntered("1234");
    await pass();
    expect(readLogin().value).toEqual({ ONBOARDING: "CHECKING" });
  });
});

describe("the first steps of a new user", () => {
  it("end in the app", async () => {
    const phone = await welcome();
    const { atoms, navigator, pass, readLogin, signedIn } = phone;
    await signIn(phone);
    let isUsable = false;
    // Not awaited, because the promise must stay open until the onboarding is over. The flag shows
    // when it resolves.
    void signedIn.waitForLoggedInAndOnboarded().then(() => (isUsable = true));
    send(phone, "onOnboardingName");
    // The name is only one step. The app may be rendered after onOnboardingComplete, and then at
    // once, without a pass.
    expect(atoms.get(signedIn.shouldRenderCoreIfSignedInAtom)).toBe(false);
    send(phone, "onOnboardingComplete");
    expect(atoms.get(signedIn.shouldRenderCoreIfSignedInAtom)).toBe(true);
    // NO_WIFI does not count as a screen of the app, so the machine stays in COMPLETE. FRIENDS_TAB
    // does, and it appears as CORE in the list of routes.
    navigator.open("NO_WIFI");
    expect(readLogin().value).toEqual({ ONBOARDING: "COMPLETE" });
    navigator.open("FRIENDS_TAB");
    expect([navigator.getRoutes().at(-1), readLogin().value]).toEqual(["CORE", "INITIAL"]);
    // The promise's callback runs only after the current code has finished, so the flag is read
    // after a pass.
    await pass();
    expect(isUsable).toBe(true);
  });

  it("end after half a second even if no screen of the app has opened", async () => {
    const phone = await welcome();
    await signIn(phone);
    send(phone, "onOnboardingComplete");
    await phone.pass(300);
    // A second event must not start the waiting time again.
    send(phone, "onOnboardingComplete");
    // 300 and 200 make the full 500 ms since the first event. If the second event had started the
    // time again, the end would come only at 800 ms.
    await phone.pass(200);
    expect(phone.readLogin().value).toBe("INITIAL");
  });

  it("end when the user is signed out in the middle of them", async () => {
    const phone = await welcome();
    await signIn(phone);
    send(phone, "onOnboardingName");
    // Signing out must end the onboarding from any step in progress, or the next user would start
    // in the middle of it.
    phone.signedIn.sendOnSignedOut();
    await phone.pass();
    expect(phone.readLogin().value).toBe("INITIAL");
  });
});

describe("a session that the server has refused", () => {
  // Only the middle part of the token carries data, the user's id in base64. The other two are
  // fillers.
  const userToken = (id: number) => `x.${btoa(JSON.stringify({ user_id: id }))}.x`;

  /** Shows the welcome screen while the state and the cache of user 3 are still there. */
  const refuse = async () => {
    const phone = await welcome();
    // The order matters: the token makes user 3 known, the name gives that user some data, and
    // only then does loading the details fail.
    phone.store.dispatch({ type: "appUser/checkUserToken", newUserToken: userToken(3) });
    phone.store.dispatch({ type: "appUser/updateDisplayName", displayName: "Mia" });
    phone.store.dispatch({ type: "appUser/retrieveUserDetailsFailed" });
    return phone;
  };

  it.each<[string, (phone: Phone) => void]>([
    ["the welcome screen", () => undefined],
    ["the list of accounts", ({ login }) => login.sendOnManageAccounts()],
    ["the screen for the address", ({ login }) => login.sendOnStartEnterEmail()],
    ["the screen for the code", ({ login }) => login.sendOnStartVerificationWithCode("a@b.c")],
    ["a notice", ({ login }) => login.sendOnDeviceDeactivated()],
  ])("continues from %s as soon as the store accepts its token again", async (_, go) => {
    const phone = await refuse();
    go(phone);
    await phone.pass();
    expect(phone.atoms.get(phone.signedIn.loggedInAndOnboardedAtom)).toBe(false);
    // Sent without a new token, so the store checks the one that it already has.
    phone.store.dispatch({ type: "appUser/checkUserToken" });
    phone.signedIn.sendOnSignedIn();
    await phone.pass();
    expect(phone.atoms.get(phone.signedIn.loggedInAndOnboardedAtom)).toBe(true);
  });

  it("leaves no data to another user who signs in", async () => {
    const phone = await refuse();
    const { clearStore, store } = phone;
    // Clearing must happen while the old user's token is still in the state. The mock notes the
    // token at that moment, and the check below expects user 3's token and exactly one clearing.
    let tokenAtClearing: string | null = null;
    clearStore.mockImplementation(async () => {
      tokenAtClearing = store.getState().persistedAcrossUpdates.userToken;
      return [];
    });
    await signIn(phone);
    expect([tokenAtClearing, clearStore.mock.calls.length]).toEqual([userToken(3), 1]);
    expect(store.getState().appUser).toMatchObject({ id: 7, displayName: "", loginStatus: "LOGGED_IN" });
  });

  it("keeps the data if the same user signs in", async () => {
    const phone = await refuse();
    // The server now gives a token for user 3, the same id as before, so nothing is cleared and
    // the name stays.
    phone.answers[GUEST] = () => ({ token: userToken(3) });
    await signIn(phone);
    expect(phone.clearStore).not.toHaveBeenCalled();
    expect(phone.store.getState().appUser.displayName).toBe("Mia");
  });
});

describe("a device whose account is now used on another one", () => {
  const displace = async () => {
    const phone = await welcome();
    await signIn(phone);
    send(phone, "onOnboardingComplete");
    // Completes the half second after which the onboarding ends without a screen of the app.
    await phone.pass(500);
    // The store and the login flow are told separately, the store first.
    phone.store.dispatch({ type: "appUser/deactivateDevice" });
    phone.signedIn.sendOnDeviceDeactivated();
    expect(phone.navigator.getRoutes()).toEqual(["LOGIN_V2", "SIGNED_IN_ELSEWHERE"]);
    return phone;
  };

  it("can take the account back, and reports a failure", async () => {
    const { answers, getAlert, login, navigator, pass, readLogin } = await displace();
    const activate = "POST /client/update-active-device";
    const accept = answers[activate]!;
    // Without an answer the request fails. The notice must stay open, so that the same button can
    // be used again.
    delete answers[activate];
    login.sendOnActivateDevice();
    await pass();
    expect([navigator.getRoutes().at(-1), getAlert()]).toEqual([
      "SIGNED_IN_ELSEWHERE",
      "Internet issues. Check internet and try again? 😄",
    ]);
    answers[activate] = accept;
    login.sendOnActivateDevice();
    await pass();
    // Success closes the notice and goes through the onboarding's check again, not straight into
    // the app.
    expect([navigator.getRoutes(), readLogin().value]).toEqual([["LOGIN_V2"], { ONBOARDING: "CHECKING" }]);
  });

  it("can sign out, also when that failed at first", async () => {
    const { clearStore, login, navigator, pass, readLogin } = await displace();
    // Only the first clearing fails. The user must still see the notice after it, since a sign-out
    // that was not completed has to be repeatable.
    clearStore.mockRejectedValueOnce(new Error("full"));
    login.sendOnSignOut();
    await pass();
    expect(navigator.getRoutes()).toEqual(["LOGIN_V2", "SIGNED_IN_ELSEWHERE"]);
    login.sendOnSignOut();
    await pass();
    expect([navigator.getRoutes(), readLogin().value]).toEqual([["LOGIN_V2"], "INITIAL"]);
  });
});

it("an outdated app asks for an update, but not in a room", async () => {
  const { navigator } = await welcome();
  // Loaded with require after welcome has set up the phone; the imports at the top bring in only
  // their types.
  const { setIsInRoom } = require("@/roomEngine/testing/setIsInRoom") as typeof RoomModule;
  const { sendOnClientNeedsUpdate } = require("../clientNeedsUpdate") as typeof UpdateModule;
  // The same message is sent both times, so the room alone decides whether the update screen
  // opens.
  const tell = () => sendOnClientNeedsUpdate({ outdatedVersionType: "MAJOR", source: "locks/pollServer" });
  setIsInRoom(true);
  tell();
  expect(navigator.getRoutes()).toEqual(["LOGIN_V2"]);
  setIsInRoom(false);
  tell();
  expect(navigator.getRoutes()).toEqual(["LOGIN_V2", "UPDATE_REQUIRED"]);
});

it("the date of the first sign-in on a device does not change", async () => {
  const firstLoginAt = "2025-01-01T00:00:00.000Z";
  // The date is stored as JSON, with quotes around it, while the age is plain text.
  const phone = await welcome({ confirmedAge: "30", firstLoginAt: JSON.stringify(firstLoginAt) });
  await signIn(phone);
  expect(phone.readLogin().context.firstLoginAt?.toISOString()).toBe(firstLoginAt);

  // A second phone with a storage of its own. With no stored date, it takes the day of the faked
  // clock.
  const fresh = await welcome();
  await signIn(fresh);
  expect(fresh.readLogin().context.firstLoginAt?.toISOString()).toMatch(/^2026-05-31/);
});

it("each sign-in logs its states, but not the code", async () => {
  const { login, logs, pass } = await welcome();
  login.sendOnStartVerificationWithCode("a@b.c");
  await pass(1000);
  // A wrong code followed by the right one, which is why VERIFYING_CODE is expected twice below
  // while the code is requested once.
  login.sendOnCodeEntered("ab12");
  await pass();
  login.sendOnCodeEntered("1234");
  await pass();
  type Summary = {
    msg: string;
    info: { monitorId: string; visits: Record<string, number>; duration: number };
  };
  const records = logs() as Summary[];
  const trail = records.filter(({ msg }) => msg === "login.stateMonitorSummary");
  // Several summaries may have been logged; the last one covers the sign-in to its end.
  const { info } = trail.at(-1)!;
  expect(info).toMatchObject({
    monitorId: expect.stringMatching(/^[a-zA-Z]{10}$/),
    isFirstLogin: true,
    visits: {
      START: 1,
      "VERIFICATION_WITH_CODE-REQUESTING_CODE": 1,
      "VERIFICATION_WITH_CODE-VERIFYING_CODE": 2,
      '{"ONBOARDING":"CHECKING"}': 1,
    },
  });
  // Searches all records and not only the summary, so a code that slips into any other log entry
  // is found too.
  expect(JSON.stringify(records)).not.toMatch(/secret|ab12|1234/);
});
