import { makeMemoryStorage } from "@/platform/memoryStorage";
import {
  CHECK_CODE,
  DEVICE_TOKEN,
  GUEST,
  makeAnswers,
  refusal,
  SEND_CODE,
  userToken,
} from "../testing/answers";
import { startSignIn } from "../testing/startSignIn";

beforeEach(() => jest.useFakeTimers());

type Phone = Awaited<ReturnType<typeof startSignIn>>;

const prepare = async (answers = makeAnswers()) => {
  const phone = await startSignIn({ answers });
  phone.auth.sendOnStartPrepareForAuth();
  await phone.pass();
  return phone;
};

it("a first start sends no request until the user begins to sign in", async () => {
  const { auth, calls, read, pass } = await startSignIn({ answers: makeAnswers() });
  await pass(10_000);
  expect([read().value, calls]).toEqual(["READY", []]);

  auth.sendOnStartPrepareForAuth();
  await pass();
  expect(read().value).toBe("READY_FOR_VERIFY");
  expect(calls).toEqual([
    {
      method: "POST",
      path: "/public/request-auth-token-with-app-check",
      token: null,
      body: {
        appCheckToken: "attestation-secret",
        deviceId: "PLIO-ANDROID-1",
        pushToken: "push-secret",
        appStage: "LIVE",
        deviceCountry: "US",
        deviceLanguageCode: "en",
      },
    },
  ]);
});

describe("a device token that does not come with the answer", () => {
  const wait = () => prepare({ [DEVICE_TOKEN]: () => ({}) });

  it("may come by push", async () => {
    const { auth, read, pass } = await wait();
    await pass(3000);
    expect(read().value).toEqual({ REQUESTING_AUTH_TOKEN: "WAITING_FOR_PUSH" });
    auth.sendOnPushTokenReceived({ deviceToken: "pushed", userToken: null });
    expect([read().value, read().context.deviceToken]).toEqual(["READY_FOR_VERIFY", "pushed"]);
  });

  it("is requested again when it is needed", async () => {
    const { answers, read, pass, tasks } = await wait();
    const failed = expect(tasks.sendOnRequestAuthPromise()).rejects.toThrow(
      'Requesting device token failed - "REQUESTING_AUTH_TOKEN_FAILED"',
    );
    await pass(5000);
    await failed;
    answers[DEVICE_TOKEN] = () => ({ deviceToken: "late" });
    const done = tasks.sendOnRequestAuthPromise();
    await pass();
    await done;
    expect(read().value).toBe("READY_FOR_VERIFY");
  });
});

it("a lost connection gives the same error on every phone", async () => {
  const { read } = await prepare({});
  expect([read().value, read().context.requestAuthError]).toEqual([
    "REQUESTING_AUTH_TOKEN_FAILED",
    "TypeError: Network request failed",
  ]);
});

it("the right code signs the user in, also after a wrong one, and updates the store", async () => {
  const { calls, getRequests, pass, read, store, tasks } = await prepare();
  const request = tasks.requestCodePromise({ email: "ada@example.org" });
  await pass();
  await request;
  const wrong = expect(tasks.submitCodePromise({ code: "0000" })).rejects.toThrow(
    "Submitting code failed - SUBMITTING_CODE_FAILED",
  );
  await pass();
  await wrong;
  const right = tasks.submitCodePromise({ code: "1234" });
  await pass();
  await right;

  expect(read().context).toMatchObject({ userId: 7, email: "ada@example.org" });
  expect(store.getState().appUser).toMatchObject({ id: 7, loginStatus: "LOGGED_IN" });
  expect(getRequests()).toEqual([{ type: "appLoading/initializeApp", status: "RUN" }]);
  expect(calls.at(-1)).toMatchObject({
    token: "device-secret",
    body: { code: "1234", useNewOnboarding: true },
  });
});

describe("a device token that the server refuses", () => {
  const prepareRefusal = async (path: string, isRefused: (token: string | null) => boolean) => {
    const answers = makeAnswers();
    const answer = answers[path]!;
    let tokens = 0;
    answers[DEVICE_TOKEN] = () => ({ deviceToken: `device-${++tokens}` });
    answers[path] = (call) => {
      if (isRefused(call.token)) throw refusal("[halvo][DEVICE_TOKEN_INVALID]", 401);
      return answer(call);
    };
    return prepare(answers);
  };

  it.each<[string, (tasks: Phone["tasks"]) => Promise<void>, unknown]>([
    [SEND_CODE, ({ requestCodePromise }) => requestCodePromise({ email: "a@b.c" }), "AWAITING_CODE"],
    [GUEST, ({ sendVerifyGuestPromise }) => sendVerifyGuestPromise(), { SIGNED_IN: "WAITING" }],
  ])("is replaced, and %s is sent again", async (path, request, state) => {
    const { pass, read, tasks } = await prepareRefusal(path, (token) => token === "device-1");
    const done = request(tasks);
    await pass();
    await done;
    expect([read().value, read().context.deviceToken]).toEqual([state, "device-2"]);
  });

  it("is replaced only once for each code", async () => {
    const { pass, read, tasks } = await prepareRefusal(CHECK_CODE, () => true);
    const sent = tasks.requestCodePromise({ email: "a@b.c" });
    await pass();
    await sent;
    const submitted = expect(tasks.submitCodePromise({ code: "1234" })).rejects.toMatchObject({
      reason: "NO_ANSWER",
    });
    await pass();
    await submitted;
    expect([read().value, read().context.deviceToken]).toEqual(["READY_FOR_VERIFY", "device-3"]);
  });
});

it("a refused guest sign-in is not repeated", async () => {
  const refuse = () => {
    throw refusal("[halvo][VERIFY_ATTEMPTED_TOO_MANY_TIMES]", 429);
  };
  const { calls, pass, read, tasks } = await prepare({ ...makeAnswers(), [GUEST]: refuse });
  const refused = expect(tasks.sendVerifyGuestPromise()).rejects.toThrow("Unable to verify guest");
  await pass();
  await refused;
  expect([read().value, calls.length]).toEqual(["READY_FOR_VERIFY", 2]);
});

it("a guest sign-in forgets an address entered before, and sends the link that opened the app first", async () => {
  const { calls, pass, read, store, tasks } = await prepare();
  const request = tasks.requestCodePromise({ email: "ada@example.org" });
  await pass();
  await request;
  Object.assign(store.getState().persistedAcrossUpdates, { initialLinkUrl: "https://x.y/z" });
  const done = tasks.sendVerifyGuestPromise();
  await pass();
  await done;
  expect([read().value, read().context.email]).toEqual([{ SIGNED_IN: "WAITING" }, ""]);
  expect(calls.at(-1)?.body).toEqual({
    deviceId: "PLIO-ANDROID-1",
    deviceCountry: "US",
    deviceLanguageCode: "en",
    pushToken: "push-secret",
    appStage: "LIVE",
    initialLinkUrl: "https://x.y/z",
    initialLinkInstallReferrer: null,
    initialLinkInstall: false,
    useNewOnboarding: true,
  });
});

const signIn = async (phone: Phone) => {
  phone.auth.sendOnVerifyGuest();
  await phone.pass();
  expect(phone.read().value).toEqual({ SIGNED_IN: "WAITING" });
};

it("a sign-in waits while the device token is being renewed", async () => {
  const phone = await prepare();
  await signIn(phone);
  phone.atoms.set(phone.machines.auth, { type: "onSignedOut" });
  phone.auth.sendOnStartPrepareForAuth();
  expect(phone.read().matches("PREPARE_FOR_AUTH")).toBe(true);
  const done = phone.tasks.sendVerifyGuestPromise();
  await phone.pass();
  await done;
  expect(phone.read().value).toEqual({ SIGNED_IN: "WAITING" });
});

it("without a device token, every request fails at once", async () => {
  const { tasks } = await prepare({ [DEVICE_TOKEN]: () => new Promise(() => {}) });
  const state = '{"REQUESTING_AUTH_TOKEN":"REQUEST_AUTH_WITH_APP_CHECK"}';
  const refusals = {
    [`Error: Cannot request code from state - ${state}`]: tasks.requestCodePromise({ email: "a@b.c" }),
    [`Error: Cannot submit code from state - ${state}`]: tasks.submitCodePromise({ code: "1234" }),
    [`Error: Cannot verify guest from state - ${state}}`]: tasks.sendVerifyGuestPromise(),
    [`Error: Cannot request link email code from state - ${state}`]: tasks.requestLinkEmailCodePromise({
      email: "a@b.c",
    }),
    [`Error: Cannot submit link email code from state - ${state}`]: tasks.submitLinkEmailCodePromise({
      code: "1234",
    }),
    [`Error: Cannot activate device from state - ${state}`]: tasks.activateDevicePromise(),
    [`Error: Unexpected sign out from state ${state}`]: tasks.sendOnSignOutPromise(),
  };
  const outcomes = await Promise.allSettled(Object.values(refusals));
  expect(outcomes.map((outcome) => outcome.status === "rejected" && String(outcome.reason))).toEqual(
    Object.keys(refusals),
  );
});

describe("a device whose account is now used on another one", () => {
  const displace = async () => {
    const phone = await prepare();
    await signIn(phone);
    phone.store.dispatch({ type: "appUser/deactivateDevice" });
    phone.atoms.set(phone.machines.auth, { type: "onDeviceDeactivated" });
    return phone;
  };

  it("takes the account back if the server allows it", async () => {
    const { answers, pass, read, store, tasks } = await displace();
    const activate = answers["POST /client/update-active-device"]!;
    delete answers["POST /client/update-active-device"];
    const failed = expect(tasks.activateDevicePromise()).rejects.toThrow("Activating device failed");
    await pass();
    await failed;
    expect(read().value).toBe("DEVICE_DEACTIVATED");
    answers["POST /client/update-active-device"] = activate;
    const done = tasks.activateDevicePromise();
    await pass();
    await done;
    expect(store.getState().appUser.loginStatus).toBe("LOGGED_IN");
  });

  it("can sign out again after a failure", async () => {
    const { clearStore, pass, read, store, tasks } = await displace();
    clearStore.mockRejectedValueOnce(new Error("full"));
    const failed = expect(tasks.sendOnSignOutPromise()).rejects.toThrow(
      'Unexpected state reached while signing out "DEVICE_DEACTIVATED"',
    );
    await pass();
    await failed;
    expect(store.getState().persistedAcrossUpdates.userToken).toBe(userToken);

    const done = tasks.sendOnSignOutPromise();
    await pass();
    await done;
    expect([read().value, read().context.userToken, read().context.deviceToken]).toEqual([
      "READY",
      "",
      "device-secret",
    ]);
    expect(store.getState().persistedAcrossUpdates.userToken).toBeNull();
  });
});

it("a deleted account is signed out, and all its data is removed from the phone", async () => {
  const plain = makeMemoryStorage();
  const phone = await startSignIn({ answers: makeAnswers(), plain });
  phone.auth.sendOnStartPrepareForAuth();
  await phone.pass();
  await signIn(phone);
  phone.accounts.sendOnSetCurrentUser({ userId: 8, displayName: "Bob" });
  phone.accounts.sendOnSetCurrentUser({ userId: 7, displayName: "Ada" });
  phone.store.dispatch({ type: "appUser/updateDisplayName", displayName: "Ada" });
  phone.auth.sendOnRequestLinkEmailCode("ada@example.org");
  phone.auth.sendOnAccountDeleted();
  await phone.pass();
  expect([phone.read().value, phone.store.getState().appUser.loginStatus]).toEqual(["READY", "LOGGED_OUT"]);
  const { localUsers } = phone.atoms.get(phone.accounts.localUserServiceMachineAtom).context;
  expect(localUsers.map(({ displayName }) => displayName)).toEqual(["Bob"]);
  const { persistedAcrossUpdates } = phone.store.getState();
  const stored = await Promise.all(["authService", "localUserService"].map(plain.getItem));
  expect(JSON.stringify([persistedAcrossUpdates, stored])).not.toMatch(/ada|"userId\W+7/i);
});

it("a failed log-out ends, and can be tried again", async () => {
  const phone = await prepare();
  await signIn(phone);
  phone.clearStore.mockRejectedValueOnce(new Error("full"));
  const states = [];
  for (const _try of ["first", "second"]) {
    phone.auth.sendOnAccountDeleted();
    await phone.pass();
    states.push(phone.read().value);
  }
  expect(states).toEqual([{ SIGNED_IN: "WAITING" }, "READY"]);
});

describe("the stored sign-in", () => {
  it("signs the user in without a request, and keeps tokens in secure storage only", async () => {
    const [plain, secure] = [makeMemoryStorage(), makeMemoryStorage()];
    const first = await startSignIn({ answers: makeAnswers(), plain, secure });
    first.auth.sendOnStartPrepareForAuth();
    await first.pass();
    const code = first.tasks.requestCodePromise({ email: "a@b.c" });
    await first.pass();
    await code;
    first.auth.sendSubmitCode("1234");
    await first.pass();
    const record = await plain.getItem("authService");
    expect(JSON.parse(record!)).toMatchObject({ email: "a@b.c", userId: 7, _loadingState: "initial" });
    expect(record).not.toMatch(/secret|1234/);

    const second = await startSignIn({ plain, secure });
    expect([second.read().value, second.calls]).toEqual([{ SIGNED_IN: "WAITING" }, []]);
    expect(second.read().context).toMatchObject({ userToken, deviceToken: "device-secret" });
    // Otherwise the settings would show the user as a guest while there is no connection.
    expect(second.store.getState().appUser.email).toBe("a@b.c");
  });

  it("keeps the user's own token if a push brings one of another user", async () => {
    const [plain, secure] = [makeMemoryStorage(), makeMemoryStorage()];
    const first = await startSignIn({ answers: makeAnswers(), plain, secure });
    await signIn(first);
    const somebodyElse = `user.${btoa(JSON.stringify({ user_id: 8 }))}.secret`;
    first.auth.sendOnPushTokenReceived({ deviceToken: "pushed", userToken: somebodyElse });
    await first.pass();
    const { read } = await startSignIn({ plain, secure });
    expect(read().context).toMatchObject({ userId: 7, deviceToken: "pushed" });
  });

  it.each([
    ["an earlier version", {}],
    ["an earlier version on another phone", { deviceId: "another" }],
  ])("can be read from %s, whose tokens then move to secure storage", async (_, changes) => {
    const record = {
      userToken,
      userId: 7,
      deviceToken: "old-secret",
      deviceId: "PLIO-ANDROID-1",
      email: "a@b.c",
    };
    const plain = makeMemoryStorage({ authService: JSON.stringify({ ...record, ...changes }) });
    const secure = makeMemoryStorage();
    const { pass, read } = await startSignIn({ plain, secure });
    expect(read().context).toMatchObject({ deviceId: "PLIO-ANDROID-1", email: "a@b.c", userId: 7 });
    await pass();
    expect(await plain.getItem("authService")).not.toContain("secret");
    expect(await secure.getItem("authService.deviceToken")).toBe("old-secret");
  });

  it("is read first, even if the store knows the user earlier", async () => {
    const plain = makeMemoryStorage({ authService: JSON.stringify({ userToken, email: "a@b.c" }) });
    const { getItem } = plain;
    let answer = () => {};
    const reading = new Promise<void>((resolve) => (answer = resolve));
    plain.getItem = (key) => reading.then(() => getItem(key));
    const { atoms, pass, read, signedIn, store } = await startSignIn({ plain });
    store.dispatch({ type: "appUser/checkUserToken", newUserToken: userToken });
    signedIn.sendOnSignedIn();
    const seen: boolean[] = [];
    atoms.sub(signedIn.isSignedInAtom, () => seen.push(atoms.get(signedIn.isSignedInAtom)));
    answer();
    await pass();
    expect([seen, read().context.email]).toEqual([[true], "a@b.c"]);
  });

  it("can come from the store, whose empty fields do not replace those of the machine", async () => {
    const secure = makeMemoryStorage({
      "authService.deviceToken": "own-secret",
      "authService.firebaseMessagingToken": "own-push",
    });
    const { read } = await startSignIn({
      secure,
      prepare: ({ persistedAcrossUpdates }) => {
        persistedAcrossUpdates.userToken = userToken;
      },
    });
    expect(read().context).toMatchObject({
      userToken,
      userId: 7,
      deviceToken: "own-secret",
      firebaseMessagingToken: "own-push",
    });
  });
});

it("the logs contain all steps, but no tokens or codes", async () => {
  const phone = await prepare();
  const request = phone.tasks.requestCodePromise({ email: "a@b.c" });
  await phone.pass();
  await request;
  phone.auth.sendSubmitCode("ab12");
  await phone.pass();
  phone.auth.sendSubmitCode("1234");
  await phone.pass();
  const records = phone.logs() as { msg: string; action: string; err?: unknown }[];
  expect(records.map(({ msg }) => msg)).toEqual(
    expect.arrayContaining([
      "auth.onPrepareForAuth",
      "auth.onPrepareForAuth.snapshot",
      "auth.submitCode",
      "auth.logError",
    ]),
  );
  expect(records.at(-1)).toMatchObject({ info: { computedValue: '{"SIGNED_IN":"WAITING"}' } });
  expect(records.filter(({ err }) => err).map(({ msg }) => msg)).toEqual([
    expect.stringMatching(/^auth\.xstate\.error\.actor/),
    expect.stringMatching(/^auth\.xstate\.error\.actor/),
  ]);
  expect(JSON.stringify(records)).not.toMatch(/secret|ab12|1234/);
});
