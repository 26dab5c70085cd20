/*
 * Runs the profile's request handlers against a test server and checks the resulting store state,
 * alerts, navigation and cached profile. Each test builds a fresh store and server with start,
 * dispatches a request through run and reads the state that run returns. The server's answer can
 * be swapped between two runs, which is how a refusal after a success is tested.
 */
import { runDucks } from "@/ducks/testing/runDucks";
import { client } from "@/graphql/client";
import { PrivateProfileDocument } from "@/graphql/documents.generated";
import { startTestServer } from "@/graphql/testing/testServer";
import { request, type RequestAction } from "@/requests/request";
import { navigate } from "@/routes/navigationService";
import { store as atoms } from "@/atoms/atomStore";
import { alertsAtom } from "@/alerts/alertsAtom";
import { createUserRating } from "./createUserRating";
import { updateLanguagePreferences } from "./languages/updateLanguagePreferences";
import { updateAboutMe } from "./updateAboutMe";
import { usePrivateProfileQuery } from "./usePrivateProfileQuery";

// Pop-ups opened by the handlers are read from the calls of this mock.
jest.mock("@/routes/navigationService", () => ({ navigate: jest.fn() }));

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  // The atom store is shared by the tests, so alerts of an earlier one would otherwise still be
  // listed.
  atoms.set(alertsAtom, []);
});

/**
 * Starts from a logged-in user with known old values, the text "before" and primary language 3, so
 * that a failed save can be told from a successful one.
 */
const start = (answer: object) => {
  const server = startTestServer({ updateUserProfileEditableByUserId: answer });
  const phone = runDucks([createUserRating, updateAboutMe, updateLanguagePreferences], (state) => {
    Object.assign(state.appUser, { id: 7, loginStatus: "LOGGED_IN" });
    state.appUser.aboutMe.text = "before";
    Object.assign(state.persistedAcrossUpdates, { userToken: "token", chosenPrimaryLanguage: 3 });
  });
  // Advancing the fake clock by 0 ms lets the pending promises and zero-delay timers finish, so
  // the returned state is the one after the server's answer.
  const run = async (action: RequestAction) => {
    phone.store.dispatch(action);
    await jest.advanceTimersByTimeAsync(0);
    return phone.store.getState();
  };
  return { run, server };
};
/**
 * Callbacks travel in requests as objects with a current field, like React refs.
 */
const holder = () => ({ current: jest.fn() });
const saved = (userProfileEditable: object) => ({ user: { userProfileEditable } });
/**
 * Gives a resolver that throws when the field is asked for. The code in the second pair of
 * brackets is what decides between a pop-up and the general alert.
 */
const refuse = (code: string) => () => {
  throw new Error(`[halvo][${code}]`);
};
const alerts = () => atoms.get(alertsAtom).map(({ payload }) => payload.body);

describe("about me", () => {
  // The typed text and the server's text differ on purpose: the store must take the latter.
  it("stores the text as the server has saved it, and then tells the editor", async () => {
    const onSuccess = holder();
    const { run } = start(saved({ aboutMe: "as the server keeps it" }));
    const { appUser } = await run(request("appUser/updateAboutMe", { aboutMe: " typed ", onSuccess }));
    expect(appUser.aboutMe).toEqual({ text: "as the server keeps it", isSaving: false });
    expect(onSuccess.current).toHaveBeenCalledTimes(1);
  });

  // The two codes for blocked text each open their own pop-up without an alert; an unknown code
  // gives the alert without a pop-up. In all three cases the old text stays and onSuccess is not
  // called.
  it.each([
    ["CHECK_ABOUT_ME_BLOCKED_COMMUNITY_STANDARD", [["BLOCKED_COMMUNITY_STANDARD_POP_UP"]], []],
    ["CHECK_ABOUT_ME_BLOCKED_PERSONAL_INFO", [["BLOCKED_PERSONAL_INFO_POP_UP"]], []],
    ["SOMETHING_ELSE", [], ["Error saving About Me. Please try again!"]],
  ])("leaves the editor open after %s", async (code, popUps, messages) => {
    const onSuccess = holder();
    const { run, server } = start({});
    server.fields.updateUserProfileEditableByUserId = refuse(code);
    const { appUser } = await run(request("appUser/updateAboutMe", { aboutMe: "typed", onSuccess }));
    expect(appUser.aboutMe).toEqual({ text: "before", isSaving: false });
    expect(onSuccess.current).not.toHaveBeenCalled();
    expect([jest.mocked(navigate).mock.calls, alerts()]).toEqual([popUps, messages]);
  });
});

it("stores the languages of the server's answer, and keeps the old ones after a refusal", async () => {
  // The answer has 0 as the second language although 3 is requested. The expected null shows both
  // that the answer wins over the request and that 0 is stored as no language.
  const { run, server } = start(saved({ primaryLanguageId: 17, secondaryLanguageId: 0 }));
  const save = async () => {
    const { appUser, persistedAcrossUpdates } = await run(
      request("UPDATE_LANGUAGE_PREFERENCES", { primaryLanguageId: 17, secondaryLanguageId: 3 }),
    );
    const { chosenPrimaryLanguage, chosenSecondaryLanguage } = persistedAcrossUpdates;
    return [chosenPrimaryLanguage, chosenSecondaryLanguage, appUser.isSavingLanguages];
  };
  expect(await save()).toEqual([17, null, false]);
  server.fields.updateUserProfileEditableByUserId = refuse("NO");
  // Same values as after the first save, and the saving flag is down again despite the error.
  expect(await save()).toEqual([17, null, false]);
  expect(alerts()).toEqual(["Error while saving. Please try again!"]);
});

it("shows saved changes on the profile without fetching it again", async () => {
  const { run, server } = start(saved({ aboutMe: "Hi", primaryLanguageId: 17, secondaryLanguageId: 3 }));
  const profile = { userId: 7, aboutMe: null, primaryLanguageId: 3, secondaryLanguageId: null, avatar: [1] };
  // The server keeps giving out this old profile, so a second fetch would bring back the null text
  // and fail the test. The new values can reach the cache from the answers to the two saves alone.
  server.fields.userProfileEditableByUserId = profile;
  usePrivateProfileQuery.refetch({ userId: 7 });
  await jest.advanceTimersByTimeAsync(0);
  await run(request("appUser/updateAboutMe", { aboutMe: "Hi" }));
  await run(request("UPDATE_LANGUAGE_PREFERENCES", { primaryLanguageId: 17, secondaryLanguageId: 3 }));
  expect(client.readQuery({ query: PrivateProfileDocument, variables: { userId: 7 } })).toMatchObject({
    userProfileEditableByUserId: {
      ...profile,
      aboutMe: "Hi",
      primaryLanguageId: 17,
      secondaryLanguageId: 3,
    },
  });
});

it("reports the outcome of a rating to the caller, without an alert", async () => {
  const { run, server } = start({});
  const [onSuccess, onError] = [holder(), holder()];
  const rate = () =>
    run(request("CREATE_USER_RATING", { experience: "BAD", source: "ROOM", onSuccess, onError }));
  await rate();
  expect([onSuccess.current.mock.calls.length, onError.current.mock.calls.length]).toEqual([1, 0]);
  server.fields.createUserRating = refuse("NO");
  await rate();
  // The counts add up over both runs: the success gave [1, 0], and the refusal raises just the
  // second number.
  expect([onSuccess.current.mock.calls.length, onError.current.mock.calls.length]).toEqual([1, 1]);
  expect(alerts()).toEqual([]);
});
