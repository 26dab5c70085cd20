/*
 * Takes users through the whole onboarding, with the real machines, store and GraphQL client
 * against a test server. `arrive` prepares a user who has just signed in and renders the overlay;
 * the tests then press buttons and compare the requests sent with the state of the login machine.
 * They change `server.fields` on the way, so that the next answer fits the step just taken. The
 * atoms and the client are shared by the tests, so `arrive` resets what an earlier one left, and
 * time passes only through `pass`.
 */
import "react-native-gesture-handler/jestSetup";
import { ApolloProvider } from "@apollo/client/react";
import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { Provider as AtomProvider } from "jotai";
import { FlatList, TextInput } from "react-native";
import { SafeAreaProvider } from "react-native-safe-area-context";
import { Provider as StoreProvider } from "react-redux";
import { alertsAtom } from "@/alerts/alertsAtom";
import { overrideFlagsAtom } from "@/config/flags/dynamicFlags";
import { runDucks } from "@/ducks/testing/runDucks";
import { client } from "@/graphql/client";
import { OnboardingFlagsDocument } from "@/graphql/documents.generated";
import { startTestServer } from "@/graphql/testing/testServer";
import { requestPermission } from "@/platform/permissions";
import { store as atoms } from "@/atoms/atomStore";
import type { PermissionStatus } from "@/store/slices";
import { appUserDucks } from "../appUserDucks";
import { authServiceMachineAtom } from "../auth/authService";
import { loginFlowMachineAtom } from "../loginFlow/loginFlow";
import { OnboardingOverlay } from "../OnboardingOverlay";
import { showNewLoginSuccessAtom } from "../signedInAtoms";
import { userToken } from "../testing/answers";
import * as permissionDucks from "@/push/device/notificationPermissionDucks";
import { updateNotificationPreferences } from "@/push/device/notificationPreferences";

// The animations' thread, which handles scrolling in the app, does not exist in tests.
jest.mock("react-native-reanimated", () => ({
  __esModule: true,
  ...jest.requireActual("react-native-reanimated"),
  // Calls the handler directly with the native event, which is the shape it gets in the app.
  useAnimatedScrollHandler:
    ({ onScroll }: { onScroll: (event: object) => void }) =>
    ({ nativeEvent }: { nativeEvent: object }) =>
      onScroll(nativeEvent),
}));
// The permission is granted unless a test replaces the next answer.
jest.mock("@/platform/permissions", () => ({ requestPermission: jest.fn(async () => "granted") }));
jest.mock("@/platform/getDeviceId", () => ({ getDeviceId: () => "PLIO-ANDROID-1" }));

const metrics = {
  frame: { x: 0, y: 0, width: 375, height: 812 },
  insets: { top: 0, left: 0, right: 0, bottom: 0 },
};
const USER = 7;
const NOW = "2030-01-01T00:00:00.000Z";
/**
 * An account with no name and no avatar yet, so these steps are still to come. Tests override
 * single fields to skip some of them.
 */
const nobodyYet = {
  userId: USER,
  useNewOnboarding: true,
  displayNameUpdatedAt: null,
  avatarUpdatedAt: null,
  onboardingAvatarSet: false,
};
/**
 * Spread over `nobodyYet`, this leaves at most the notification step.
 */
const all = { displayNameUpdatedAt: NOW, avatarUpdatedAt: NOW };

/**
 * The async variant also lets promises settle between timers, which the requests need. Tests that
 * look at a state in between pass a shorter time.
 */
const pass = (ms = 500) => act(() => jest.advanceTimersByTimeAsync(ms));
/**
 * Used as a field of the server, it makes the answer an error.
 */
const refuse = () => {
  throw new Error("[halvo][UNKNOWN_ERR]");
};

const isDisabled = (label: string) =>
  Boolean(screen.getByRole("button", { name: label }).props.accessibilityState?.disabled);
const isShown = (text: string) => screen.queryByText(text) !== null;
const getAlerts = () => atoms.get(alertsAtom).map(({ payload }) => payload.title ?? payload.body);
/**
 * Also lets 500 ms pass, so a test that checks the moment right after a press uses `fireEvent`
 * itself.
 */
const press = async (label: string) => {
  fireEvent.press(screen.getByText(label));
  await pass();
};
const enterName = async (name: string) => {
  fireEvent.changeText(screen.UNSAFE_getByType(TextInput), name);
  await pass();
};

beforeEach(() => jest.useFakeTimers());
// The flags are in the shared atom store, so without this the rewards would stay on in later
// tests.
afterEach(() => {
  atoms.set(overrideFlagsAtom, {});
});

type Options = {
  isKnown?: boolean;
  permission?: PermissionStatus;
  /** Other answers of the server. */
  fields?: Record<string, unknown>;
};

/** Shows the onboarding of a user who has just signed in. */
const arrive = async (
  account: object,
  { isKnown = false, permission = "UNDETERMINED", fields = {} }: Options = {},
) => {
  const server = startTestServer({
    currentUser: { id: USER, userPrivateReadonly: account },
    currentUserOnboardingAvatars: {
      nodes: [
        { id: 1, avatar: [1, 2] },
        { id: 2, avatar: [3, null, 4] },
      ],
    },
    userRewards: { nodes: [] },
    ...fields,
  });
  // An answer cached by an earlier test would otherwise hide the account of this one.
  await client.clearStore();
  // Puts the flags into the cache, so that they are there at the first render.
  if (isKnown) await client.query({ query: OnboardingFlagsDocument });

  const { store, actions } = runDucks(
    [...appUserDucks, updateNotificationPreferences, ...Object.values(permissionDucks)],
    (state) => {
      Object.assign(state.appUser, {
        id: USER,
        loginStatus: "LOGGED_IN",
        notificationPermissionStatus: permission,
      });
      state.persistedAcrossUpdates.userToken = userToken;
    },
  );
  atoms.set(alertsAtom, []);
  atoms.set(showNewLoginSuccessAtom, false);
  atoms.get(authServiceMachineAtom);
  await pass();
  // The machines get their events before the overlay is rendered, so it starts in the middle of a
  // sign-in.
  atoms.set(authServiceMachineAtom, { type: "onSignedIn", userToken });
  atoms.set(loginFlowMachineAtom, { type: "onOnboardingNotifications" });

  render(
    <AtomProvider store={atoms}>
      <StoreProvider store={store}>
        <ApolloProvider client={client}>
          <SafeAreaProvider initialMetrics={metrics}>
            <OnboardingOverlay />
          </SafeAreaProvider>
        </ApolloProvider>
      </StoreProvider>
    </AtomProvider>,
  );
  await pass();
  // Returns the variables of the requests with this name in the order they were sent, or [] if
  // there were none. Its length therefore also counts them.
  const sent = (name: string) =>
    server.requests.flatMap(({ operationName, variables }) => (operationName === name ? [variables] : []));
  return { server, store, actions, sent };
};

const getStep = () => atoms.get(loginFlowMachineAtom).value;

it("a new user enters a name, picks an avatar and chooses notifications", async () => {
  const { sent, server, store } = await arrive(nobodyYet);
  await enterName("  Mia ");
  // The answer has to be in place before the press, because it is what marks the name as done and
  // leads to the avatar step. The request below shows that the spaces around the name were
  // removed.
  server.fields.updateUserProfileEditableByUserId = {
    user: { id: USER, userPrivateReadonly: { userId: USER, displayNameUpdatedAt: NOW } },
  };
  await press("Next");
  expect([sent("ChangeDisplayName"), getStep()]).toEqual([
    [{ userId: USER, displayName: "Mia" }],
    { ONBOARDING: "AVATAR" },
  ]);

  const list = screen.UNSAFE_getByType(FlatList);
  // 0.4 of an item rounds to the first avatar. Once the items are at most 0.8 as wide, the same
  // offset is half an item or more and rounds to the second.
  const scroll = { nativeEvent: { contentOffset: { x: 0.4 * list.props.getItemLayout(null, 0).length } } };
  fireEvent.scroll(list, scroll);
  // The avatars get smaller, so the same scroll offset now selects the second one.
  fireEvent(list, "layout", { nativeEvent: { layout: { height: 180 } } });
  // The list is looked up again, because the handler of the earlier render still has the old
  // width.
  fireEvent.scroll(screen.UNSAFE_getByType(FlatList), scroll);
  await pass();
  server.fields.userPrivateReadonlyByUserId = { userId: USER, avatarUpdatedAt: NOW };
  await press("Next");
  // The second avatar was selected. The server sent it as [3, null, 4], and it is saved without
  // the null.
  expect([sent("SaveAvatar"), getStep()]).toEqual([
    [{ userId: USER, avatar: [3, 4] }],
    { ONBOARDING: "NOTIFICATIONS" },
  ]);

  await press("Customize");
  // The choices start switched on, so this tap turns the rooms off and leaves the quests on.
  await press("Live rooms");
  await press("Enable Notifications");
  expect(sent("updateNotificationPreferences")).toMatchObject([
    { userId: USER, deviceId: "PLIO-ANDROID-1", notificationRoom: false, notificationQuest: true },
  ]);
  expect(sent("updateNotificationDevicePermission")).toMatchObject([{ permissionStatus: "AUTHORIZED" }]);
  expect(store.getState().appUser).toMatchObject({
    notificationPermissionStatus: "AUTHORIZED",
    serverNotificationPermissionStatus: "AUTHORIZED",
  });
  // The flag for a successful login is set once the last step is done, and the machine is back at
  // its start.
  expect([atoms.get(showNewLoginSuccessAtom), getStep()]).toEqual([true, "INITIAL"]);
});

it.each([
  ["an older account", { ...nobodyYet, useNewOnboarding: false }, false],
  ["an account that is known at once to be complete", { ...nobodyYet, ...all }, true],
])("shows no step to %s", async (_, account, isKnown) => {
  // The permission is already given, so the notification step cannot be what keeps either user
  // here.
  const { actions } = await arrive(account, { isKnown, permission: "AUTHORIZED" });
  expect([atoms.get(showNewLoginSuccessAtom), getStep()]).toEqual([true, "INITIAL"]);
  expect(actions).toContainEqual({ type: "locks/pollServer", status: "RUN" });
});

it("repeats failed queries until it knows the missing steps and the avatars", async () => {
  const { server } = await arrive(nobodyYet, {
    fields: { currentUser: refuse, currentUserOnboardingAvatars: refuse },
  });
  await pass(3000);
  // Without the flags it is unknown which steps are missing, so no text is shown.
  expect(screen.queryAllByText(/./)).toEqual([]);
  // The name counts as done now, so the avatar step opens. Its own query still fails, which keeps
  // the button disabled until the next answer.
  server.fields.currentUser = { id: USER, userPrivateReadonly: { ...nobodyYet, displayNameUpdatedAt: NOW } };
  await pass(3000);
  expect([isShown("Choose an avatar to start with"), isDisabled("Next")]).toEqual([true, true]);
  server.fields.currentUserOnboardingAvatars = { nodes: [{ avatar: [1] }] };
  await pass(3000);
  expect(isDisabled("Next")).toBe(false);
});

it("announces earned gems only after the server has given them, and only once", async () => {
  atoms.set(overrideFlagsAtom, { enableOnboardingRewards: true });
  const { server, sent } = await arrive(nobodyYet);
  // Both the save and the claim fail at first, so no gems may be announced.
  Object.assign(server.fields, {
    updateUserProfileEditableByUserId: refuse,
    currentUserClaimOnboardingReward: refuse,
  });
  await enterName("Mia");
  expect(isShown("+25")).toBe(true);
  await press("Next");
  expect([getAlerts(), isShown("+25")]).toEqual([["Error while saving. Please try again!"], true]);
  expect(sent("GemsAndPurchases")).toEqual([]);

  // From here the claim is no longer refused, and the list of rewards contains the one for the
  // name. Saving the name still fails, so the step stays open for a third press.
  delete server.fields.currentUserClaimOnboardingReward;
  server.fields.userRewards = { nodes: [{ id: 1, type: "ONBOARDING_SAVED_NAME" }] };
  await press("Next");
  expect([getAlerts().includes("You earned 25 gems!"), isShown("+25")]).toEqual([true, false]);
  // The alert updates the balance without a request.
  expect(sent("GemsAndPurchases")).toEqual([]);
  await press("Next");
  // One claim failed and one worked. The third press adds none, because the reward has been given.
  expect(sent("ClaimOnboardingReward").length).toBe(2);
});

// Each row has a name, the expected message and whether the button is disabled. “ab” is refused
// without a message, as the user may still be typing; the space after it brings the message up.
// The row with 16 characters also ends in a special one, but the length is reported first. Letters
// outside the Latin alphabet are accepted.
it.each([
  ["ab", undefined, true],
  ["ab ", "3 characters minimum!", true],
  ["Łukasz  Иван", undefined, false],
  ["sixteen letters!", "15 characters maximum!", true],
  ["Anne-Marie", "Special characters are not allowed", true],
  ["ab1234567", "6 numbers maximum!", true],
])("the name %p", async (name, error, isRefused) => {
  await arrive(nobodyYet);
  await enterName(name);
  const errors = screen.queryAllByText(/minimum!|maximum!|not allowed/).map(({ props }) => props.children);
  // `children` may be a string or an array, so the list is flattened. Without a message its first
  // entry is undefined.
  expect([errors.flat()[0], isDisabled("Next")]).toEqual([error, isRefused]);
});

it("keeps the last step on the screen until the app is behind it", async () => {
  await arrive({ ...nobodyYet, ...all });
  await press("Customize");
  fireEvent.press(screen.getByText("Later"));
  // Short enough to catch the state between the answer and the end, where the machine is complete
  // but the step must not disappear yet.
  await pass(100);
  expect([getStep(), isShown("Notifications")]).toEqual([{ ONBOARDING: "COMPLETE" }, true]);
  await pass();
  expect([getStep(), isShown("Notifications")]).toEqual(["INITIAL", false]);
});

// With the permission already given, the avatar is the last step, and its button is still on the
// screen while the machine is in "COMPLETE".
it("does not save the avatar twice while the app opens", async () => {
  const { sent, server } = await arrive(
    { ...nobodyYet, displayNameUpdatedAt: NOW },
    { permission: "AUTHORIZED" },
  );
  server.fields.userPrivateReadonlyByUserId = { userId: USER, avatarUpdatedAt: NOW };
  fireEvent.press(screen.getByText("Next"));
  await pass(100);
  expect(getStep()).toEqual({ ONBOARDING: "COMPLETE" });
  // The second press falls into that time and must not send another request.
  await press("Next");
  expect([sent("SaveAvatar").length, getStep()]).toEqual([1, "INITIAL"]);
});

it("ends if the user chooses “Later” or refuses the permission", async () => {
  const { sent, store } = await arrive({ ...nobodyYet, ...all }, { permission: "UNDETERMINED" });
  await press("Customize");
  await press("Later");
  expect(sent("updateNotificationDevicePermission")).toMatchObject([{ permissionStatus: "LATER" }]);
  expect([store.getState().appUser.notificationPermissionStatus, getStep()]).toEqual(["LATER", "INITIAL"]);

  // The first overlay has to go before `arrive` renders another, since both would use the same
  // atoms.
  screen.unmount();
  // Holds for one call; after that the permission is granted again.
  jest.mocked(requestPermission).mockResolvedValueOnce("blocked");
  const again = await arrive({ ...nobodyYet, ...all }, { permission: "UNDETERMINED" });
  again.server.fields.updateDeviceUserInfoByUserIdAndDeviceId = refuse;
  await press("Allow Notifications");
  // The failed save is reported once, but it does not keep the user in the onboarding.
  expect([getAlerts(), getStep()]).toEqual([["Error while saving. Please try again!"], "INITIAL"]);
});
