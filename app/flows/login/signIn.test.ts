import { startTestBackend } from "../../../backend/testing/client";
import { launchPhone } from "./testing/launchPhone";

type Backend = Awaited<ReturnType<typeof startTestBackend>>;
type Phone = Awaited<ReturnType<typeof launchPhone>>;

const ADDRESS = "ada@example.org";

let backend: Backend;
beforeAll(async () => {
  backend = await startTestBackend();
});
afterAll(() => backend.close());

const newestCode = async () => (await backend.control("mailbox")).body[0].code as string;
const wrongCode = (code: string) => (code === "0000" ? "1111" : "0000");

/** Skips the onboarding, which needs a screen. */
const arrive = async ({ atoms, machines, isLogin }: Phone) => {
  await isLogin("ONBOARDING");
  atoms.set(machines.login, { type: "onOnboardingComplete" });
  await isLogin("INITIAL");
};

const enterAge = async ({ login, isLogin }: Phone) => {
  await isLogin({ START_FIRST_DEVICE_USER: "ENTERING_AGE" });
  login.sendOnAgeEntered(30);
};

type CodeState = "ENTERING_EMAIL" | "REQUESTING_CODE_SUCCEEDED" | "VERIFYING_CODE_FAILED";

const isCode = ({ readLogin, until }: Phone, state: CodeState) =>
  until(state, () => readLogin().children.verificationWithCode?.getSnapshot().matches(state));

const getAccount = ({ store }: Phone) => {
  const { id, email, loginStatus } = store.getState().appUser;
  return { id, email, loginStatus };
};

const RENAME = `mutation ($userId: Int!, $displayName: String!) {
  updateUserProfileEditableByUserId(input: { userId: $userId, patch: { displayName: $displayName } }) {
    clientMutationId } }`;

const giveName = async ({ readAuth, store }: Phone, displayName: string) => {
  const { userId, userToken } = readAuth().context;
  await backend.graphql(userToken, RENAME, { userId, displayName });
  store.dispatch({ type: "appUser/updateDisplayName", displayName });
};

it("a guest saves the account by e-mail, takes it to another phone and brings it back", async () => {
  let a = await launchPhone(backend, "a");
  await a.isAuth("READY");
  a.login.sendOnLoginFlowStarted();
  a.login.sendOnStartNewUser();
  await enterAge(a);
  await arrive(a);
  const guest = getAccount(a);
  expect(guest).toEqual({ id: expect.any(Number), email: null, loginStatus: "LOGGED_IN" });

  // The guest adds an address to the account.
  const linking = () => a.atoms.get(a.machines.link);
  a.link.sendOnLinkFlowStarted();
  a.link.sendOnEnteredEmail(ADDRESS);
  await a.until("The code for the link", () => a.getAlerts().includes("A code was sent to your email!"));
  const linkCode = await newestCode();
  a.link.sendOnCodeEntered(wrongCode(linkCode));
  await a.until("The refusal", () => a.getAlerts().includes("This isn’t a valid code. Try again?"));
  a.link.sendOnCodeEntered(linkCode);
  await a.until("The linked address", () => linking().matches("VERIFIED"));
  expect(a.atoms.get(a.signedIn.authorizedUserEmailAtom)).toBe(ADDRESS);
  await a.until("The address in the store", () => a.store.getState().appUser.email === ADDRESS);

  // The account moves to a second phone.
  const b = await launchPhone(backend, "b");
  await b.isAuth("READY");
  b.login.sendOnLoginFlowStarted();
  b.login.sendOnStartEnterEmail();
  await enterAge(b);
  await isCode(b, "ENTERING_EMAIL");
  b.login.sendOnEnteredEmail(ADDRESS);
  await isCode(b, "REQUESTING_CODE_SUCCEEDED");
  const code = await newestCode();
  b.login.sendOnCodeEntered(wrongCode(code));
  await isCode(b, "VERIFYING_CODE_FAILED");
  b.login.sendOnCodeEntered(code);
  await arrive(b);
  expect(getAccount(b).id).toBe(guest.id);

  // The first phone learns of this by its next request, and takes the account back.
  a.store.dispatch({ type: "FETCH_APPS_AND_USER_DETAILS", status: "RUN" });
  await a.isLogin("DEVICE_DEACTIVATED");
  expect([a.readAuth().value, getAccount(a).loginStatus]).toEqual(["DEVICE_DEACTIVATED", "INACTIVE_DEVICE"]);
  a.login.sendOnActivateDevice();
  await arrive(a);
  expect(getAccount(a)).toEqual({ id: guest.id, email: ADDRESS, loginStatus: "LOGGED_IN" });

  b.store.dispatch({ type: "FETCH_APPS_AND_USER_DETAILS", status: "RUN" });
  await b.isLogin("DEVICE_DEACTIVATED");
  b.login.sendOnSignOut();
  await b.isLogin("INITIAL");
  expect([b.readAuth().value, getAccount(b)]).toEqual([
    "READY",
    { id: null, email: null, loginStatus: "LOGGED_OUT" },
  ]);

  // After a restart, the user is still signed in.
  await giveName(a, "Ada");
  expect(a.getLocalUsers()).toEqual([{ userId: guest.id, email: ADDRESS, displayName: "Ada" }]);
  a = await a.quit().launchAgain();
  await a.isAuth("SIGNED_IN");
  expect(getAccount(a).id).toBe(guest.id);
  await a.until("The own face", () => a.getLocalUsers()[0]?.displayName === "Ada");

  // The user logs out, and signs in again by a tap on the stored account.
  a.store.dispatch({ type: "authentication/serverLogout", status: "RUN" });
  await a.isAuth("READY");
  a.login.sendOnLoginFlowStarted();
  a.login.sendOnStartVerificationWithCode(a.getLocalUsers()[0]!.email!);
  await isCode(a, "REQUESTING_CODE_SUCCEEDED");
  a.login.sendOnCodeEntered(await newestCode());
  await arrive(a);
  expect(getAccount(a).id).toBe(guest.id);
  for (const phone of [a, b]) phone.quit();
});
