/*
 * Plays the sign-in by e-mailed code against imitated server answers and checks the screens, the
 * alerts and the state of the machines. The tests start from `welcome`, send the events that the
 * screens would send, and call `pass` so that answers can arrive. To make the server fail or slow
 * down, a test replaces an entry of `answers` while the app runs. Putting the original entry back
 * then shows that the user can carry on in the same session.
 */
import { makeMemoryStorage } from "@/platform/memoryStorage";
import { CHECK_CODE, makeAnswers, refusal, SEND_CODE } from "../testing/answers";
import { startSignIn } from "../testing/startSignIn";

// `startSignIn` advances the clock through Jest, so the fake timers must be on before it is
// called.
beforeEach(() => jest.useFakeTimers());

const welcome = async () => {
  const plain = makeMemoryStorage({ confirmedAge: "30" });
  const phone = await startSignIn({ answers: makeAnswers(), plain });
  phone.login.sendOnLoginFlowStarted();
  await phone.pass();
  return phone;
};

// Each row holds the refusal, the last screen and the last alert. In the first row two codes come
// together, and the first one decides. LOGIN_V2 means that the user was not moved. With null the
// answer is deleted, so the request fails as it does without a network.
it.each([
  ["[VERIFY_ATTEMPTED_TOO_MANY_TIMES][VERIFY_BANNED]", "TOO_MANY_ATTEMPTS", undefined],
  ["[VERIFY_BANNED]", "BANNED_USER", undefined],
  ["[VERIFY_BANNED_DEVICE]", "BANNED_USER", undefined],
  ["[VERIFY_BLOCKED_EMAIL]", "BANNED_USER", undefined],
  ["[UNKNOWN_ERR]", "LOGIN_V2", "An unknown error was encountered."],
  ["[SOMETHING_NEW]", "NO_WIFI", undefined],
  [null, "NO_WIFI", undefined],
])("a code refused for %s is explained by %s", async (code, screen, alert) => {
  const { answers, getAlert, login, navigator, pass, readLogin } = await welcome();
  const sendCode = answers[SEND_CODE]!;
  if (code)
    answers[SEND_CODE] = () => {
      throw refusal(`[halvo]${code}`);
    };
  else delete answers[SEND_CODE];
  login.sendOnStartVerificationWithCode("a@b.c");
  await pass();
  expect([navigator.getRoutes().at(-1), getAlert()]).toEqual([screen, alert]);
  // The address survives the refusal, so the user need not type it again.
  expect(readLogin().context.enteredEmail).toBe("a@b.c");

  // The user can try again.
  answers[SEND_CODE] = sendCode;
  login.sendOnCodeRequested("a@b.c");
  await pass();
  expect([navigator.getRoutes().at(-1), getAlert()]).toEqual([
    "ENTER_CODE",
    "A code was sent to your email!",
  ]);
});

it.each([
  ["no answer comes", new TypeError("Failed to fetch")],
  ["the server is under maintenance", refusal("[halvo][HALVO_SERVER_UNDER_MAINTENANCE]", 503)],
])("if %s, the code is not called wrong, and can be sent again", async (_, failure) => {
  const { answers, getAlert, login, navigator, pass, read } = await welcome();
  login.sendOnStartVerificationWithCode("a@b.c");
  await pass();
  const checkCode = answers[CHECK_CODE]!;
  answers[CHECK_CODE] = () => {
    throw failure;
  };
  login.sendOnCodeEntered("1234");
  await pass();
  // The last alert is still the one about sending, which shows that nothing was said about a wrong
  // code.
  expect([navigator.getRoutes().at(-1), getAlert()]).toEqual(["NO_WIFI", "A code was sent to your email!"]);

  answers[CHECK_CODE] = checkCode;
  // With the real check back, a wrong code is reported as wrong, and the right one still signs the
  // user in.
  login.sendOnCodeEntered("4321");
  await pass();
  expect(getAlert()).toBe("This isn’t a valid code. Try again?");
  login.sendOnCodeEntered("1234");
  await pass();
  expect(read().matches("SIGNED_IN")).toBe(true);
});

it.each([
  [1, "SIGNED_IN", "ENTER_CODE"],
  [2, "READY_FOR_VERIFY", "NO_WIFI"],
] as const)(
  "a device token that is refused %s times does not make the code wrong",
  async (times, state, screen) => {
    const { answers, getAlert, login, navigator, pass, read } = await welcome();
    login.sendOnStartVerificationWithCode("a@b.c");
    await pass();
    const checkCode = answers[CHECK_CODE]!;
    let refusals = 0;
    // With `times` at 1, the first check is refused and the second passes, so one entered code is
    // enough to sign in: the request is repeated unseen. With 2, the repeat is refused as well and
    // the user lands on NO_WIFI, but the next entry passes.
    answers[CHECK_CODE] = (call) => {
      if (refusals++ < times) throw refusal("[halvo][DEVICE_TOKEN_INVALID]", 401);
      return checkCode(call);
    };
    login.sendOnCodeEntered("1234");
    await pass(100);
    expect([read().matches(state), navigator.getRoutes().at(-1)]).toEqual([true, screen]);
    expect(getAlert()).not.toBe("This isn’t a valid code. Try again?");
    // In the first row the user is already signed in by now, and this extra code must not change
    // that.
    login.sendOnCodeEntered("1234");
    await pass(100);
    expect(read().matches("SIGNED_IN")).toBe(true);
  },
);

it("after too many wrong codes, the user is told to get a new one", async () => {
  const { answers, getAlert, login, pass } = await welcome();
  login.sendOnStartVerificationWithCode("a@b.c");
  await pass();
  answers[CHECK_CODE] = () => {
    throw refusal("[halvo][VERIFY_ATTEMPTED_TOO_MANY_TIMES]");
  };
  login.sendOnCodeEntered("1234");
  await pass();
  expect(getAlert()).toBe("This code no longer works. Get a new one!");
});

it("the help screen leads to another address or another code", async () => {
  const { calls, login, navigator, pass, readLogin } = await welcome();
  login.sendOnStartEnterEmail();
  login.sendOnEnteredEmail("ada@b.c");
  await pass();
  login.sendOnHelpOpened();
  expect(navigator.getRoutes()).toEqual(["LOGIN_V2", "ENTER_EMAIL", "ENTER_CODE", "ENTER_CODE_HELP"]);
  login.sendOnSetCodeNextAvailableAt(1234);
  // Closes two screens, the help and the code screen, and keeps both the address and the time set
  // just before.
  login.sendOnStartChangeEmail();
  expect(navigator.getRoutes()).toEqual(["LOGIN_V2", "ENTER_EMAIL"]);
  expect(readLogin().context).toMatchObject({ enteredEmail: "ada@b.c", nextCodeAvailableAtTimestamp: 1234 });
  login.sendOnEnteredEmail("bob@b.c");
  await pass();
  expect(calls.slice(-2).map(({ body }) => body.email)).toEqual(["ada@b.c", "bob@b.c"]);
});

it("a late answer does not move a user who has gone back, and who can then start again", async () => {
  const { answers, getAlert, login, navigator, pass, readLogin } = await welcome();
  // Delays an answer by 20 seconds and returns a function that puts the quick one back.
  const makeSlow = (call: string) => {
    const answer = answers[call]!;
    answers[call] = (sent) => new Promise((resolve) => setTimeout(() => resolve(answer(sent)), 20_000));
    return () => (answers[call] = answer);
  };
  const isBusy = () => readLogin().children.verificationWithCode?.getSnapshot().hasTag("loading");
  // There is no `pass` between going back and the second check: the machine must stop being busy
  // at once, not when the answer comes.
  const goBack = async () => {
    expect(isBusy()).toBe(true);
    navigator.service.navigationRef.goBack();
    expect(isBusy()).toBe(false);
  };

  login.sendOnStartEnterEmail();
  const speedUpSending = makeSlow(SEND_CODE);
  login.sendOnEnteredEmail("a@b.c");
  await pass(5000);
  await goBack();
  // Together with the 5 seconds before, this goes well past the 20 seconds of the slow answer, so
  // a late effect would show by now.
  await pass(60_000);
  expect([navigator.getRoutes(), getAlert()]).toEqual([["LOGIN_V2"], undefined]);

  speedUpSending();
  login.sendOnStartEnterEmail();
  login.sendOnEnteredEmail("a@b.c");
  await pass();
  const speedUpChecking = makeSlow(CHECK_CODE);
  login.sendOnCodeEntered("1234");
  await goBack();
  await pass(60_000);
  // The late check neither reopens the code screen nor moves the user on.
  expect(navigator.getRoutes()).toEqual(["LOGIN_V2", "ENTER_EMAIL"]);

  speedUpChecking();
  login.sendOnEnteredEmail("a@b.c");
  await pass();
  login.sendOnCodeEntered("1111");
  await pass();
  expect(getAlert()).toBe("This isn’t a valid code. Try again?");
  login.sendOnCodeEntered("1234");
  await pass();
  // The right code also removes the alert about the wrong one.
  expect([readLogin().value, getAlert()]).toEqual([{ ONBOARDING: "CHECKING" }, undefined]);
});
