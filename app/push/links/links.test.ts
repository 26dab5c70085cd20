/*
 * Runs the link ducks in a store of their own and checks what the app does with each link. The
 * server, the phone's link functions, the navigation and the friend and group mutations are
 * mocked, while reading links, waiting and persisting run for real. A test makes a phone with
 * start(), sends it links through open() or launch(), moves the fake clock and then compares
 * done(), alerts(), reports() or getKept() with what it expects. Mocks, atoms and the key-value
 * storage are shared by all phones of a test, so a second start() behaves like a restart of the
 * app on the same device.
 */
import type { Atom, WritableAtom } from "jotai/vanilla";
import { alertsAtom } from "@/alerts/alertsAtom";
import { restApi } from "@/api/restApi";
import { store as atoms } from "@/atoms/atomStore";
import { runDucks } from "@/ducks/testing/runDucks";
import { addFriendMutation } from "@/flows/core/friends/addFriendMutation";
import { joinGroupMutation } from "@/flows/core/messaging/joinGroupMutation";
import { loggedInAndOnboardedAtom } from "@/flows/login/signedInAtoms";
import { keyValueStorage } from "@/platform/keyValueStorage";
import { getInitialUrl } from "@/platform/links";
import { request } from "@/requests/request";
import { navigate } from "@/routes/navigationService";
import type { PersistedAcrossUpdates } from "@/store/slices";
import { deepLinkDucks } from "./deepLinkDucks";

// Jest runs this factory before the imports above are ready, so it loads what it needs with
// requireActual. Both exports use the same atom: setting it to true also releases the sagas that
// are already waiting.
jest.mock("@/flows/login/signedInAtoms", () => {
  const { atom } = jest.requireActual("jotai/vanilla");
  const { watchAtom } = jest.requireActual("@/atoms/atomStore");
  const { waitUntil } = jest.requireActual("@/utils/waitUntil");
  const canUseApp: Atom<boolean> = atom(false);
  return {
    loggedInAndOnboardedAtom: canUseApp,
    waitForLoggedInAndOnboarded: () => waitUntil(watchAtom(canUseApp), Boolean),
  };
});
jest.mock("@/api/restApi", () => ({ restApi: jest.fn() }));
jest.mock("@/flows/core/friends/addFriendMutation", () => ({ addFriendMutation: jest.fn() }));
jest.mock("@/flows/core/messaging/joinGroupMutation", () => ({ joinGroupMutation: jest.fn() }));
// The port belongs here because readLink compares the entry with URL.host, which includes a port
// that is not the default of its scheme.
jest.mock("@/platform/buildConfig", () => ({ buildConfig: { roomShareHosts: ["rooms.plio.test:8080"] } }));
jest.mock("@/platform/getDeviceId", () => ({ getDeviceId: () => "PLIO-ANDROID-1" }));
jest.mock("@/platform/links", () => ({ getInitialUrl: jest.fn(), getInstallReferrer: async () => "store" }));
jest.mock("@/routes/navigationService", () => ({ navigate: jest.fn() }));

/**
 * The async variant also lets pending promises continue, so pass() without a time still moves the
 * sagas on.
 */
const pass = (ms = 0) => jest.advanceTimersByTimeAsync(ms);
/**
 * The import keeps its declared type although the mock is a plain writable atom, hence the cast.
 */
const setCanUseApp = (canUseApp: boolean) =>
  atoms.set(loggedInAndOnboardedAtom as unknown as WritableAtom<boolean, [boolean], void>, canUseApp);
const alerts = () => atoms.get(alertsAtom).map(({ payload }) => payload.body);
/**
 * The body is the fourth argument of restApi.
 */
const reports = () => jest.mocked(restApi).mock.calls.map(([, , , body]) => body);

// clearAllMocks forgets the calls but keeps the implementations, so an answer set by one test
// would reach the next if the defaults were not set again here.
beforeEach(async () => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  jest.mocked(restApi).mockResolvedValue({ link: null });
  jest.mocked(getInitialUrl).mockResolvedValue(null);
  // With this mark readLaunch takes the start for an ordinary one. Without it each test would
  // begin by reporting an installation.
  await keyValueStorage.setItem("firstCoreRouterMountCompleted", "true");
  atoms.set(alertsAtom, []);
  setCanUseApp(true);
});

type Kept = Partial<PersistedAcrossUpdates>;

const start = (kept: Kept = {}) => {
  const phone = runDucks(deepLinkDucks, (state) => {
    state.appLoading.status = "READY";
    Object.assign(state.persistedAcrossUpdates, kept);
  });
  // An installation is shown as a pair, because its url may be null and would then look like
  // nothing kept.
  const getKept = () => {
    const { initialLinkUrl, initialLinkInstall } = phone.store.getState().persistedAcrossUpdates;
    return initialLinkInstall ? [initialLinkUrl, "install"] : initialLinkUrl;
  };
  // These links lack isLaunchLink, so they leave the kept link alone. The 500 ms are the settling
  // time after which openTarget opens a room or a game.
  const open = async (url: string) => {
    phone.store.dispatch(request("deepLink/handleLinkOpen", { url, installReferrer: null }));
    await pass(500);
  };
  const launch = async () => {
    phone.store.dispatch(request("deepLink/getInitialLink"));
    await pass(500);
  };
  /** What the app has done since the start. */
  const done = () => [
    ...jest.mocked(addFriendMutation).mock.calls.flat(),
    ...jest.mocked(joinGroupMutation).mock.calls.flat(),
    ...jest.mocked(navigate).mock.calls.map(([, params]) => params),
    ...phone.actions.flatMap(({ type, linkKey, source }) =>
      type === "room/handleJoinRoom" ? [{ linkKey, source }] : [],
    ),
  ];
  // done() lists results by kind and not by time: friends, groups, screens, then rooms. The first
  // three come from mocks that all phones of a test share, the rooms from the actions of this
  // phone.
  return { ...phone, getKept, open, launch, done };
};

const game = { userJourney: [{ view: null, action: { type: "openLink", linkType: "GAME_SHARE" } }] };
/**
 * The key "old" must not turn up in any result, since a deprecated link takes its target from
 * queryParams.
 */
const older = (type: string, queryParams: object) => ({ type, key: "old", deprecated: true, queryParams });

// Each row holds the link, the server's answer and the expected results. In k3-2s the part after
// the hyphen is base 36: 2 × 36 + 28 = 100. The id 99999999999 exceeds the largest 32-bit integer,
// so that link opens nothing. The host of a room wins over the path, which makes /friend/r5 a room
// there. An older link without its parameter has no target, and neither has OPEN_APP.
it.each<[string, object | null, object[]]>([
  ["https://any.host/friend/k1", null, [{ linkKey: "k1" }]],
  ["https://any.host/group/g7/", null, [{ linkKey: "g7" }]],
  ["https://any.host/game/k3-2s", null, [{ ...game, gameId: 100 }]],
  [
    "https://any.host/playtest/k3-7",
    null,
    [{ ...game, gameId: 7, shouldRequestPlaytestAccess: { linkKey: "k3" } }],
  ],
  ["http://rooms.plio.test:8080/friend/r5?qr=1", null, [{ linkKey: "r5", source: "PLAY_QR_LINK_OPEN" }]],
  ["http://rooms.plio.test:8080/r5", null, [{ linkKey: "r5", source: "PLAY_LINK_OPEN" }]],
  // The app cannot read these links, but the server can.
  ["https://any.host/game/k2", { type: "GAME_SHARE", key: "k2", gameId: 4 }, [{ ...game, gameId: 4 }]],
  ["https://any.host/game/k3-99999999999", null, []],
  ["no address", older("FRIEND_INVITE", { tag: "BBO2908B" }), [{ aboutUserTag: "BBO2908B" }]],
  ["https://any.host/x", older("FRIEND_INVITE", {}), []],
  ["https://any.host/x", older("JOIN_INVITED_GROUP", { tag: "T" }), [{ tag: "T" }]],
  ["https://any.host/x", older("ROOM_SHARE", { k: "r9" }), [{ linkKey: "r9", source: "PLAY_LINK_OPEN" }]],
  ["https://any.host/x", older("GAME_SHARE", { g: "7" }), [{ ...game, gameId: 7 }]],
  ["https://any.host/x", { type: "OPEN_APP", key: "k" }, []],
])("%s, %j for the server", async (url, link, expected) => {
  // The answer counts only if readLink returns null. The report is sent in both cases, because
  // openLink is called before the link is read.
  jest.mocked(restApi).mockResolvedValue({ link });
  const { done, open } = start();
  await open(url);
  expect(done()).toEqual(expected);
  expect(reports()).toEqual([{ url, install: false, deviceId: "PLIO-ANDROID-1", betterLinks: true }]);
});

it("follows the links that it can read when the server fails, and logs the failure without the link", async () => {
  jest.mocked(restApi).mockRejectedValue(new TypeError("Failed to fetch"));
  const { done, logs, open } = start();
  await open("https://any.host/friend/k1");
  await open("https://any.host/what/k2");
  expect([done(), alerts()]).toEqual([[{ linkKey: "k1" }], []]);
  expect(logs()).toMatchObject([
    { msg: "Failed to execute openLink" },
    { msg: "Failed to execute openLink" },
  ]);
  // Both the description of the request and the info of the failure have to leave the link out for
  // this to hold.
  expect(JSON.stringify(logs())).not.toMatch(/k1|k2/);
});

it("keeps links until the user can use the app, each only once even if it was tapped again", async () => {
  setCanUseApp(false);
  const { done, open } = start();
  // The second friend/k1 finds its name in the waiting set and stops there, so only the first one
  // goes on after the sign-in.
  for (const path of ["friend/k1", "friend/k1", "group/g1"]) await open(`https://any.host/${path}`);
  expect([done(), alerts()[0]]).toEqual([[], "Your friend will be added once you have logged in!"]);
  setCanUseApp(true);
  // No time has to pass, since friends and groups are added without the settling delay that games
  // and rooms have.
  await pass();
  expect(done()).toEqual([{ linkKey: "k1" }, { linkKey: "g1" }]);
});

it("distinguishes links with the same key but different games", async () => {
  setCanUseApp(false);
  const { done, open } = start();
  // The names in the waiting set are "GAME_SHARE k1 7 false" and "GAME_SHARE k1 8 false", so only
  // the third link is a duplicate.
  for (const path of ["game/k1-7", "game/k1-8", "game/k1-8"]) await open(`https://any.host/${path}`);
  setCanUseApp(true);
  await pass(500);
  expect(done()).toEqual([
    { ...game, gameId: 7 },
    { ...game, gameId: 8 },
  ]);
});

describe("the link that started the app", () => {
  const link = "https://any.host/friend/k1";

  it("is followed once, but again at the next start if the user could not use the app yet", async () => {
    setCanUseApp(false);
    jest.mocked(getInitialUrl).mockResolvedValueOnce(link);
    const first = start();
    await first.launch();
    // The screens are drawn anew.
    await first.launch();
    await first.open("https://any.host/what");
    // Two reports: the launch link and the one just opened. The repeated launch adds none, as the
    // status is no longer UNKNOWN.
    expect([reports().length, first.getKept()]).toEqual([2, link]);

    // The next start has another link.
    jest.mocked(getInitialUrl).mockResolvedValue("https://any.host/group/g1");
    // The kept link goes first, and the phone's new link follows as a request of its own.
    const second = start({ initialLinkUrl: link });
    await second.launch();
    jest.mocked(addFriendMutation).mockImplementationOnce(() => {
      throw new Error("broken");
    });
    setCanUseApp(true);
    await pass();
    // The friend call that threw is recorded too, so the list is only searched for the group.
    expect(second.done()).toContainEqual({ linkKey: "g1" });
    // The link is forgotten even though following it has failed.
    expect(second.getKept()).toBe(null);
  });

  it("is also followed if Android had closed the app but its scripts went on, as they do in a room", async () => {
    const { done, getKept, launch } = start();
    await launch();
    jest.mocked(getInitialUrl).mockResolvedValueOnce(link);
    // The first launch has set the status to NONE, so this link is opened as an ordinary one and
    // is never kept.
    await launch();
    expect([done(), getKept()]).toEqual([[{ linkKey: "k1" }], null]);
  });

  it("reports a new installation with the store's referrer, even on a full phone", async () => {
    await keyValueStorage.removeItem("firstCoreRouterMountCompleted");
    const full = new Error("database or disk is full");
    // One rejection for each of the next two starts. Neither can store the mark, so the user token
    // decides: without it the start counts as an installation, with it as an ordinary start that
    // reports nothing.
    jest.spyOn(keyValueStorage, "setItem").mockRejectedValueOnce(full).mockRejectedValueOnce(full);
    await start().launch();
    await start({ userToken: "token" }).launch();
    expect(reports()).toMatchObject([{ install: true }]);
    jest.clearAllMocks();
    jest.mocked(restApi).mockResolvedValue({ link: { type: "FRIEND_INVITE", key: "k8", deprecated: false } });
    const { done, launch } = start();
    await launch();
    // There is no url here because openLink sends undefined for a missing one, which toEqual
    // ignores.
    const install = {
      install: true,
      installReferrer: "store",
      deviceId: "PLIO-ANDROID-1",
      betterLinks: true,
    };
    expect([reports(), done()]).toEqual([[install], [{ linkKey: "k8" }]]);

    // The start before this one could store the mark, so no second installation is reported.
    const next = start();
    await next.launch();
    expect([reports().length, next.store.getState().initialLinkStatus]).toEqual([1, "NONE"]);
  });
});
