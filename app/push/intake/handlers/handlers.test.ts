/*
 * Sends pushes through the push saga on a test store and checks what they leave behind: alerts in
 * `alertsAtom`, gems and quests in the Apollo cache, or dispatched actions. `start` builds a
 * signed-in app and returns `push`, which packs payloads into the JSON list of one notification
 * and dispatches it. The tests mostly look at the outcome right after `push`, so these handlers
 * have to finish synchronously. Atoms and the GraphQL client outlive a test, which is why the
 * alerts and flag overrides are emptied after each one and the cache test clears the client
 * itself.
 */
import { alertsAtom } from "@/alerts/alertsAtom";
import { settleAlerts } from "@/alerts/createAlert";
import { store as atoms } from "@/atoms/atomStore";
import { overrideFlagsAtom } from "@/config/flags/dynamicFlags";
import { runDucks } from "@/ducks/testing/runDucks";
import { celebrateFriendship } from "@/flows/core/friends/celebrateFriendship";
import { authService } from "@/flows/login/auth/authService";
import { pendingMatchingPurchaseAtom } from "@/flows/core/matching/pendingMatchingPurchaseAtom";
import { client } from "@/graphql/client";
import { GemsAndPurchasesDocument, QuestsDocument } from "@/graphql/documents.generated";
import { startTestServer } from "@/graphql/testing/testServer";
import type { PushData } from "@/requests/pushRequests";
import type { State } from "@/store/initialState";
import { handlePushNotification, saveProcessedNotificationIds } from "../handlePushNotification";

jest.mock("@/updates/otaUpdate", () => ({ otaUpdateController: {} }));
jest.mock("@/platform/appState", () => ({ getAppState: () => "active", onAppStateChange: () => () => {} }));
// Keeps the module's other exports real and replaces only `authService`, so that the token test
// can inspect what it was given.
jest.mock("@/flows/login/auth/authService", () => ({
  ...jest.requireActual("@/flows/login/auth/authService"),
  authService: { sendOnPushTokenReceived: jest.fn() },
}));
/**
 * The name must begin with "mock": Jest lifts `jest.mock` above this line and rejects factories
 * that use other outside variables. It is read only once `getPeerConnectionManager` is called,
 * when it has its value.
 */
const mockMatchNotFound = jest.fn();
jest.mock("@/roomEngine/facade/getPeerConnectionManager", () => ({
  getPeerConnectionManager: () => ({ matchNotFound: mockMatchNotFound }),
}));

const start = (edit: (state: State) => void = () => undefined) => {
  const app = runDucks([handlePushNotification, saveProcessedNotificationIds], (state) => {
    state.isStateRehydrated = true;
    state.device.isUIRendered = true;
    state.appUser.loginStatus = "LOGGED_IN";
    state.persistedAcrossUpdates.userToken = "token";
    // Runs last, so a test can override the signed-in defaults above.
    edit(state);
  });
  let pushId = 0;
  // Each key becomes one action of the same push, in the order of the keys. `more` adds fields
  // beside the list, such as `threadKey`.
  const push = (actions: Record<string, object>, more?: PushData) => {
    const list = Object.entries(actions).map(([pushActionName, payload]) => ({ pushActionName, payload }));
    // Ids count from 1 for each `start`, so the quest test can tell its first push from its third
    // by "1" and "3".
    const notification = { pushId: String(++pushId), plio: JSON.stringify(list), ...more };
    app.store.dispatch({ type: "HANDLE_PUSH_NOTIFICATION", status: "RUN", notification });
    expect(app.logs()).toEqual([]);
  };
  return { ...app, push };
};

afterEach(() => {
  atoms.set(alertsAtom, []);
  atoms.set(overrideFlagsAtom, {});
});

/**
 * `second` is the last digit of the time, so a higher one makes a newer record: 5 gives 00:00:05.
 * It must stay a single digit, since 10 would give the invalid 00:00:010.
 */
const quest = (id: number, status: string, gemRewardAmount: number, second = 1) => ({
  id,
  status,
  updatedAt: `2030-01-01T00:00:0${second}.000Z`,
  expiredAt: null,
  quest: {
    id,
    imagePath: null,
    backgroundImagePath: null,
    titleTranslated: null,
    subtitleTranslated: null,
    completedTitleTranslated: null,
    completedSubtitleTranslated: null,
    gemRewardAmount,
    cta: null,
  },
});

test("a conversation has one alert until it is read; invitations to a room have their own", () => {
  startTestServer();
  const { push } = start();
  const say = (body: string, threadKey: string) => push({ PUSH_CREATE_ALERT: { body } }, { threadKey });
  const bodies = () => atoms.get(alertsAtom).map(({ payload }) => payload.body);
  say("Hey", "Mia");
  say("Hello", "Theo");
  say("You there?", "Mia");
  const invitation = { type: "SYSTEM_VOICE_CHAT", systemInfo: { state: "INVITED" }, group: { id: 1 } };
  // The invitation shares Mia's `threadKey`, but the room message beside it leaves the alert
  // without a matter. So it does not replace "You there?", and settling "Mia" does not remove it.
  push({ PUSH_CREATE_ALERT: { body: "Join" }, PUSH_NEW_GROUP_MSG: invitation }, { threadKey: "Mia" });
  expect(bodies()).toEqual(["Hello", "You there?", "Join"]);
  settleAlerts("Mia");
  expect(bodies()).toEqual(["Hello", "Join"]);
});

test("two people who have become friends are no longer told that one of them wants to", () => {
  startTestServer();
  const { push } = start();
  // Without a `threadKey`, the `collapseKey` becomes the alert's matter. It names user 5, the one
  // whose friendship is celebrated next.
  push({ PUSH_CREATE_ALERT: { body: "wants to be your friend" } }, { collapseKey: "FRIENDSHIP:userId=5" });
  celebrateFriendship({ aboutUserId: 5, displayName: "Mia" });
  expect(atoms.get(alertsAtom).map(({ payload }) => payload.body)).toEqual(["You became friends with Mia!"]);
});

test("the alert about finished quests is a reward with their gems if quests are switched on", async () => {
  startTestServer();
  const { push } = start();
  // "ODD" is no valid mode, so the plain alerts fall back to "DEFAULT". Quests 1 and 3 are ready
  // to claim, which makes 10 + 15 = 25 gems; quest 2 is still active and does not count.
  const done = {
    PUSH_CREATE_ALERT: { body: "Well done!", mode: "ODD" },
    PUSH_QUEST_STATUS_UPDATE: {
      updatedQuests: [quest(1, "READY_TO_CLAIM", 10), quest(2, "ACTIVE", 5), quest(3, "READY_TO_CLAIM", 15)],
    },
  };
  push(done);
  atoms.set(overrideFlagsAtom, { questsBackend: true });
  push(done);
  // The flag is still on, but no quest in this push is ready to claim, so the alert is a plain one
  // again.
  push({ ...done, PUSH_QUEST_STATUS_UPDATE: { updatedQuests: [quest(2, "ACTIVE", 5)] } });
  expect(atoms.get(alertsAtom).map(({ payload }) => payload)).toMatchObject([
    { mode: "DEFAULT", notificationData: { pushId: "1" } },
    { mode: "REWARD", rewardData: { gems: 25, autoClaim: false, questIds: [1, 3] } },
    { mode: "DEFAULT", notificationData: { pushId: "3" } },
  ]);
});

test("pushes update the gems and quests in the cache", async () => {
  startTestServer({ currentUserQuests: { nodes: [quest(1, "ACTIVE", 10, 5)] } });
  const { push } = start();
  await client.clearStore();
  // Nothing has been fetched yet, and a push must not create a query result of its own, so the
  // read below stays null.
  push({ PUSH_USER_REWARD: { gems: 7 } });
  expect(client.readQuery({ query: GemsAndPurchasesDocument })).toBeNull();

  await client.query({ query: GemsAndPurchasesDocument });
  await client.query({ query: QuestsDocument });
  // Quest 1 has the same time as the cached one, second 5, so its "CLAIMED" is ignored, while the
  // unknown quest 2 is added. Only the later push with second 6 changes quest 1.
  const updatedQuests = [quest(1, "CLAIMED", 10, 5), quest(2, "ACTIVE", 5)];
  push({ PUSH_USER_REWARD: { gems: 7 }, PUSH_QUEST_STATUS_UPDATE: { updatedQuests } });
  expect(client.readQuery({ query: GemsAndPurchasesDocument })?.currentUser?.userPrivateReadonly?.gems).toBe(
    7,
  );
  const statuses = () =>
    client.readQuery({ query: QuestsDocument })?.currentUserQuests?.nodes.map(({ status }) => status);
  expect(statuses()).toEqual(["ACTIVE", "ACTIVE"]);
  push({ PUSH_QUEST_STATUS_UPDATE: { updatedQuests: [quest(1, "CLAIMED", 10, 6)] } });
  expect(statuses()).toEqual(["CLAIMED", "ACTIVE"]);
});

test("tokens that arrive by push sign in a guest who waits at the captcha", () => {
  const tokens = { deviceToken: "d", userToken: "u", webTransitionSuccess: true };
  const requests = (isCaptchaVisible: boolean) => {
    const { push, actions } = start(({ login }) => {
      login.guestStatus = "REQUESTING_GUEST_LOGIN";
      login.isCaptchaVisible = isCaptchaVisible;
    });
    push({ PUSH_AUTH_TOKEN: tokens });
    expect(authService.sendOnPushTokenReceived).toHaveBeenLastCalledWith(tokens);
    expect(actions).toContainEqual(
      expect.objectContaining({ type: "login/setAuthTokens", deviceToken: "d", userTokenFromPush: "u" }),
    );
    // Keeps only login requests that were started. `login/setAuthTokens` is a plain state change
    // and therefore missing from the result, although it is expected above.
    return actions.flatMap(({ type, status }) => (status === "RUN" && type.startsWith("login/") ? type : []));
  };
  expect(requests(false)).toEqual([]);
  // The captcha has to close before the guest login goes on, so the order counts here.
  expect(requests(true)).toEqual(["login/toggleCaptcha", "login/continueAsGuest"]);
});

test("a search that found nobody gives the gems back and says so", () => {
  const { push, actions } = start();
  const notice = (purchase: "ALL_GAMES" | "SPECIFIC_GAMES" | null) => {
    atoms.set(pendingMatchingPurchaseAtom, purchase);
    push({ PUSH_LIVE_MATCHING_ENDED: {} });
    expect(atoms.get(pendingMatchingPurchaseAtom)).toBeNull();
    // `actions` grows over the three pushes, so the last notification is the one for this
    // purchase.
    return actions.findLast(({ type }) => type === "notification/displayLocalNotification")?.body;
  };
  expect([notice("SPECIFIC_GAMES"), notice("ALL_GAMES"), notice(null)]).toEqual([
    "Match was not found 🙁. You got 5 gems back 💎",
    "Match was not found 🙁. You got 1 gem back 💎",
    "Match was not found 🙁",
  ]);
  // The engine is told about every failed search, even the one without a purchase.
  expect(mockMatchNotFound).toHaveBeenCalledTimes(3);
});
