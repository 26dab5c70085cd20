/*
 * Drives the linking of an email address from a guest's sign-in to the confetti, with faked server
 * answers and real navigation events. `signInAsGuest` gives each test a signed-in phone; the test
 * then sends an address and a code, and reads the machine, the open screen, the alert and the
 * recorded calls. The later cases cover lost answers, refusals, an invalid device token and a
 * change of user on the same phone.
 */
import { DEVICE_TOKEN, makeAnswers, refusal, userToken } from "../testing/answers";
import { startSignIn } from "../testing/startSignIn";

beforeEach(() => jest.useFakeTimers());

/**
 * POST asks for a code to be sent; PUT on the same path hands the code in.
 */
const REQUEST = "POST /client/link-email-to-account";

const signInAsGuest = async () => {
  const phone = await startSignIn({ answers: makeAnswers() });
  const readLink = () => phone.atoms.get(phone.machines.link);
  // An atom is computed when it is first read, so this puts the link machine in place before the
  // user signs in.
  readLink();
  // Returned as well, so that a test can sign in a second time after a sign-out.
  const enter = async () => {
    phone.auth.sendOnStartPrepareForAuth();
    // Events give no promise to await, so time must pass before the guest can be verified.
    await phone.pass();
    phone.auth.sendOnVerifyGuest();
    await phone.pass();
  };
  await enter();
  return { ...phone, readLink, enter };
};

it("adds an address to the account, and shows confetti when the user is back in the app", async () => {
  const phone = await signInAsGuest();
  const { accounts, atoms, calls, getRequests, link, navigator, pass, readLink, signedIn } = phone;
  // Has no address yet; the expectation below shows that linking adds it to the locally kept user.
  accounts.sendOnSetCurrentUser({ userId: 7, displayName: "Ada" });
  navigator.open("ENTER_EMAIL");
  await pass();
  // Sets the calls of the sign-in apart, so that exactly one request is compared.
  const before = calls.length;
  link.sendOnEnteredEmail("ada@b.c");
  await pass();
  expect(calls.slice(before)).toMatchObject([
    { body: { email: "ada@b.c", deviceToken: "device-secret", deviceLanguageCode: "en" } },
  ]);
  link.sendOnCodeEntered("1234");
  await pass();
  expect([readLink().hasTag("done"), atoms.get(signedIn.authorizedUserEmailAtom)]).toEqual([true, "ada@b.c"]);
  // At once, because the user may log out before the account is loaded again.
  expect(phone.store.getState().appUser.email).toBe("ada@b.c");
  expect(atoms.get(accounts.localUserServiceMachineAtom).context.localUsers).toEqual([
    { userId: 7, email: "ada@b.c", displayName: "Ada" },
  ]);

  const transition = { type: "transition/createTransition", transition: "LOGIN_SUCCESS", duration: 2500 };
  // This screen is not part of the normal app, so the confetti must keep waiting.
  navigator.open("NO_WIFI");
  expect(getRequests()).not.toContainEqual(expect.objectContaining(transition));
  navigator.open("SETTINGS_TAB");
  // A second tab must not show it again: the list below has a single entry.
  navigator.open("FRIENDS_TAB");
  expect(getRequests().filter(({ type }) => type === transition.type)).toEqual([
    { ...transition, status: "RUN" },
  ]);
});

it("a code is not called wrong if the server does not answer", async () => {
  const { answers, getAlert, link, navigator, pass } = await signInAsGuest();
  navigator.open("ENTER_EMAIL");
  link.sendOnEnteredEmail("ada@b.c");
  await pass();
  // Without an entry the server gives no answer to the code.
  delete answers["PUT /client/link-email-to-account"];
  link.sendOnCodeEntered("1234");
  await pass();
  // The alert is still the one from sending the code, so nothing was said about a wrong one.
  expect([navigator.getRoutes().at(-1), getAlert()]).toEqual(["NO_WIFI", "A code was sent to your email!"]);
});

it("if the answer to a successful code is lost, the next try succeeds", async () => {
  const { answers, atoms, link, navigator, pass, readLink, signedIn } = await signInAsGuest();
  navigator.open("ENTER_EMAIL");
  link.sendOnEnteredEmail("ada@b.c");
  await pass();
  delete answers["PUT /client/link-email-to-account"];
  link.sendOnCodeEntered("1234");
  await pass();
  // The lost try had in fact linked the address, so the server now refuses a second linking. In
  // answer to a code this counts as success, whereas in answer to an address it is an error.
  answers["PUT /client/link-email-to-account"] = () => {
    throw refusal("[halvo][LINKING_EMAIL_EMAIL_ALREADY_LINKED]");
  };
  link.sendOnCodeEntered("1234");
  await pass();
  expect([readLink().hasTag("done"), atoms.get(signedIn.authorizedUserEmailAtom)]).toEqual([true, "ada@b.c"]);
});

it("the confetti is shown even if the user returns to the app before the answer", async () => {
  const { getRequests, link, navigator, pass, readLink } = await signInAsGuest();
  navigator.open("ENTER_EMAIL");
  link.sendOnEnteredEmail("ada@b.c");
  await pass();
  link.sendOnCodeEntered("1234");
  // No time passes between the code and this screen, so the answer is still outstanding.
  navigator.open("SETTINGS_TAB");
  await pass();
  expect(getRequests()).toContainEqual(expect.objectContaining({ transition: "LOGIN_SUCCESS" }));
  // The machine has started over and forgotten the address, although the confetti came afterwards.
  expect([readLink().value, readLink().context.enteredEmail]).toEqual(["INITIAL", ""]);
});

it("the confetti is shown even if the screens close as soon as the account has the address", async () => {
  const { atoms, getRequests, link, navigator, pass, readLink, signedIn } = await signInAsGuest();
  // Lies below the form, and is where the loop that closes the screens stops.
  navigator.open("SETTINGS");
  navigator.open("ENTER_EMAIL");
  link.sendOnEnteredEmail("ada@b.c");
  await pass();
  // Runs inside the very change that gives the account its address, so the screens are gone before
  // the machine's other reactions to the success.
  atoms.sub(signedIn.authorizedUserEmailAtom, () => {
    while (navigator.getRoutes().at(-1) !== "SETTINGS") navigator.service.navigationRef.goBack();
  });
  link.sendOnCodeEntered("1234");
  await pass();
  expect(getRequests()).toContainEqual(expect.objectContaining({ transition: "LOGIN_SUCCESS" }));
  expect(readLink().value).toBe("INITIAL");
});

// Each row has the server's code, the screen the user ends on and the alert. The ban has no alert,
// only the screen.
it.each([
  ["[LINKING_EMAIL_EMAIL_ALREADY_LINKED]", "ENTER_EMAIL", "Your account already has an email linked."],
  [
    "[LINKING_EMAIL_EMAIL_ALREADY_USED]",
    "ENTER_EMAIL",
    "This email is already linked to another Plio account. Enter a different email.",
  ],
  ["[VERIFY_BANNED]", "NO_WIFI", undefined],
])("an address refused for %s can be changed", async (code, screen, alert) => {
  const { answers, getAlert, link, navigator, pass, readLink } = await signInAsGuest();
  answers[REQUEST] = () => {
    throw refusal(`[halvo]${code}`);
  };
  navigator.open("ENTER_EMAIL");
  link.sendOnEnteredEmail("ada@b.c");
  await pass();
  expect([navigator.getRoutes().at(-1), getAlert()]).toEqual([screen, alert]);
  // The error stays in the context until the reset, which clears it together with the address.
  expect(readLink().context.requestLinkEmailCodeError).toContain(code);
  link.sendOnResetEmail();
  expect(readLink().context).toMatchObject({ enteredEmail: "", requestLinkEmailCodeError: "" });
});

it("a refused device token is replaced for the next try", async () => {
  const { answers, link, navigator, pass } = await signInAsGuest();
  // The answer also brings a user token, which must not replace the one of the signed-in guest.
  answers[DEVICE_TOKEN] = () => ({ deviceToken: "fresh", userToken: "somebody else's" });
  answers[REQUEST] = ({ body, token }) => {
    // Passes only with the new device token and the guest's own user token.
    if (body.deviceToken !== "fresh" || token !== userToken)
      throw refusal("[halvo][DEVICE_TOKEN_INVALID]", 401);
    return {};
  };
  navigator.open("ENTER_EMAIL");
  link.sendOnEnteredEmail("ada@b.c");
  await pass();
  expect(navigator.getRoutes().at(-1)).toBe("NO_WIFI");
  // The first try is not repeated by itself: the user has to send the address again.
  link.sendOnEnteredEmail("ada@b.c");
  await pass();
  expect(navigator.getRoutes().at(-1)).toBe("ENTER_CODE");
});

it("the next user starts with an empty form, and no code is sent to the previous user's address", async () => {
  const { calls, enter, link, navigator, pass, readLink, signedIn } = await signInAsGuest();
  const getLinkCalls = () => calls.filter(({ path }) => path === "/client/link-email-to-account").length;
  const linkAnother = async () => {
    navigator.open("ENTER_EMAIL");
    await pass();
    // Opening the form must neither show an old address nor send anything.
    expect([readLink().context.enteredEmail, getLinkCalls()]).toEqual(["", 0]);
    link.sendOnEnteredEmail("ada@b.c");
    await pass();
    expect(getLinkCalls()).toBe(1);
    // Empties the shared list, so that the next round can expect 0 again.
    calls.length = 0;
  };
  await linkAnother();
  link.sendOnCodeEntered("1234");
  await pass();
  navigator.open("SETTINGS_TAB");
  signedIn.sendOnSignedOut();
  await enter();
  // The code went to the same path, and would otherwise be counted in the next round.
  calls.length = 0;
  await linkAnother();

  // This user signs out before entering the code.
  signedIn.sendOnSignedOut();
  // The calls are not emptied this time, so a request sent during the sign-out or the new sign-in
  // would fail the round below.
  await enter();
  await linkAnother();
});
