import { wendleVersion } from "@/config/stage";
import type * as PlainDuckModule from "@/ducks/plainDuck";
import { makeMemoryStorage } from "@/platform/memoryStorage";
import type { PhoneStorage } from "@/platform/storage.types";
import type * as OrderedMapModule from "@/utils/OrderedMap";
import type * as CoreDucksModule from "./coreDucks";
import type { State } from "@/store/initialState";
import { getVersionInt } from "./persistedKeys";
import type * as StoreModule from "./store";

let mockPlain: PhoneStorage;
let mockSecure: PhoneStorage;
jest.mock("@/platform/keyValueStorage", () => ({ keyValueStorage: mockPlain }));
jest.mock("@/platform/secureStorage", () => ({ secureStorage: mockSecure }));
// The features' ducks would import the whole app.
jest.mock("./duckLists", () => {
  const { plainDuck } = jest.requireActual("@/ducks/plainDuck") as typeof PlainDuckModule;
  const core = jest.requireActual("./coreDucks") as typeof CoreDucksModule;
  const keepTokens = plainDuck({
    actionRootName: "keepTokens" as never,
    reducer: ({ persistedAcrossUpdates }, { tokens }: { tokens: Tokens }) =>
      void Object.assign(persistedAcrossUpdates, tokens),
  });
  const { setIsStateRehydrated, gameDucks, devDucks, keyboardDucks } = core;
  const ducks = [keepTokens, setIsStateRehydrated, ...gameDucks, ...devDucks, ...keyboardDucks];
  return { allReducers: ducks.map(({ reducer }) => reducer), allWorkers: [] };
});
jest.mock("./developmentLogger", () => ({ developmentLogger: () => (next: unknown) => next }));

type Tokens = Partial<State["persistedAcrossUpdates"]>;

const pass = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms));

/** Loads the store as a new start of the app does. */
const launch = async (beforeRestored?: (store: (typeof StoreModule)["store"]) => unknown) => {
  jest.resetModules();
  const { store, persistor } = require("./store") as typeof StoreModule;
  const { OrderedMap } = require("@/utils/OrderedMap") as typeof OrderedMapModule;
  // Not earlier, because importing the store installs the phones' `fetch`, which never answers in a test.
  global.fetch = jest.fn().mockRejectedValue(new Error("no network"));
  void beforeRestored?.(store);
  while (!store.getState().isStateRehydrated) await pass(1);
  const writeAll = async () => {
    await persistor.flush();
    await pass(0);
  };
  return { store, writeAll, OrderedMap };
};

const readPlain = async () => {
  const record = JSON.parse((await mockPlain.getItem("root")) ?? "{}") as Record<string, string>;
  return Object.fromEntries(Object.entries(record).map(([key, slice]) => [key, JSON.parse(slice)]));
};

const secrets: Tokens = {
  deviceToken: "device-secret",
  userToken: "user-secret",
  userTokenFromPush: "pushed-secret",
};

beforeEach(() => {
  mockPlain = makeMemoryStorage();
  mockSecure = makeMemoryStorage();
});

it("finds after a restart what was there before", async () => {
  const first = await launch();
  expect(first.store.getState().login.extension).toBe("1");
  first.store.dispatch({ type: "keepTokens", tokens: secrets });
  first.store.dispatch({ type: "game/setUserPrefersMuted", userPrefersMuted: true });
  first.store.dispatch({ type: "dev/setCatalogueMode", enabled: true });
  await first.writeAll();

  const { store, writeAll } = await launch();
  const { persistedAcrossUpdates, catalogueMode, entities } = store.getState();
  expect(persistedAcrossUpdates).toMatchObject({ ...secrets, gamesUserPrefersMuted: true });
  expect(catalogueMode).toBe(false);
  expect(entities.reportReasons.find(({ type }) => type === "NOT_TALKING")?.title).toBe("Did not talk");

  const plain = await readPlain();
  expect(Object.keys(plain).sort()).toEqual([
    "_persist",
    "entities",
    "onboarding",
    "permissions",
    "persistedAcrossUpdates",
  ]);
  expect(JSON.stringify(plain)).not.toContain("secret");

  store.dispatch({ type: "keepTokens", tokens: { deviceToken: "new-secret", userToken: null } });
  await writeAll();
  const third = await launch();
  expect(third.store.getState().persistedAcrossUpdates).toMatchObject({
    deviceToken: "new-secret",
    userToken: null,
    userTokenFromPush: "pushed-secret",
  });
});

it("moves the five secrets of an old version from the plain record to secure storage", async () => {
  const stored: Tokens = { ...secrets, pushToken: "push-secret", pushVoipToken: "voip-secret" };
  await mockPlain.setItem("root", JSON.stringify({ persistedAcrossUpdates: JSON.stringify(stored) }));
  const { store, writeAll } = await launch();
  expect(store.getState().persistedAcrossUpdates).toMatchObject(stored);
  await writeAll();
  expect(await mockPlain.getItem("root")).not.toContain("secret");
  expect((await launch()).store.getState().persistedAcrossUpdates).toMatchObject(stored);
});

describe("after an update of the app", () => {
  const current = getVersionInt(wendleVersion);
  const keep = (version: number, slices: Record<string, unknown>) => {
    const all = { ...slices, _persist: { version, rehydrated: true } };
    const texts = Object.entries(all).map(([key, slice]) => [key, JSON.stringify(slice)]);
    return mockPlain.setItem("root", JSON.stringify(Object.fromEntries(texts)));
  };
  const slices = { permissions: { micPromptShown: true }, onboarding: { allowFriendBoost: "ON" } };

  it.each([
    [
      "the values made for it",
      current - 1,
      { ...slices, persistedAcrossUpdates: { quickMatchGameIds: [4] } },
    ],
    ["those of the slice's old name", current - 101, { ...slices, auth: { quickMatchGameIds: [4] } }],
  ])("only %s survive", async (_, version, stored) => {
    await keep(version, stored);
    const { store, writeAll } = await launch();
    const state = store.getState();
    expect(state.persistedAcrossUpdates).toMatchObject({ quickMatchGameIds: [4], initialLinkInstall: false });
    expect([state.permissions.micPromptShown, state.onboarding.allowFriendBoost]).toEqual([
      false,
      "UNDETERMINED",
    ]);
    await writeAll();
    expect((await readPlain())._persist.version).toBe(current);
  });

  it("everything survives a start of the same version", async () => {
    await keep(current, slices);
    expect((await launch()).store.getState()).toMatchObject(slices);
  });
});

it("restores collections, also nested ones", async () => {
  const { writeAll, OrderedMap } = await launch();
  const inner = OrderedMap([[9, { id: 9, title: "inner" }]]);
  const languages = OrderedMap([
    [17, { id: 17, dialects: inner }],
    [3, { id: 3 }],
  ]);
  await writeAll();
  const record = await readPlain();
  record.entities.languages = languages;
  const texts = Object.entries(record).map(([key, slice]) => [key, JSON.stringify(slice)]);
  await mockPlain.setItem("root", JSON.stringify(Object.fromEntries(texts)));

  const revived = (await launch()).store.getState().entities.languages;
  expect(revived.keys()).toEqual([17, 3]);
  expect(revived.getIn([17, "dialects", 9, "title"])).toBe("inner");
});

it("keeps changes made before the stored state was restored", async () => {
  const first = await launch();
  first.store.dispatch({ type: "keyboard/setKeyboardState", softInputHeight: 300 });
  first.store.dispatch({ type: "keepTokens", tokens: { deviceToken: "old" } });
  await first.writeAll();
  const { store } = await launch((starting) =>
    starting.dispatch({ type: "keyboard/setKeyboardState", softInputHeight: 250 }),
  );
  expect(store.getState().persistedAcrossUpdates).toMatchObject({
    deviceKeyboardLastHeight: 250,
    deviceToken: "old",
  });
});

it("starts with the defaults when the record is unreadable, and still signed in", async () => {
  await mockPlain.setItem("root", "{half a rec");
  await mockSecure.setItem("root.userToken", "user-secret");
  const { store } = await launch();
  expect(store.getState().persistedAcrossUpdates).toMatchObject({
    userToken: "user-secret",
    quickMatchGameIds: null,
  });
});

it("loses only the part that is unreadable", async () => {
  const first = await launch();
  first.store.dispatch({ type: "game/setUserPrefersMuted", userPrefersMuted: true });
  await first.writeAll();
  const record = JSON.parse((await mockPlain.getItem("root"))!);
  for (const entities of ["{half a sli", '{"rewards":{"_plioType":"PlioMap"}}', '{"rewards":null}']) {
    await mockPlain.setItem("root", JSON.stringify({ ...record, entities }));
    const state = (await launch()).store.getState();
    expect([state.persistedAcrossUpdates.gamesUserPrefersMuted, state.entities.rewards.isEmpty()]).toEqual([
      true,
      true,
    ]);
  }
});

it("does not delete a token that could not be read", async () => {
  await mockSecure.setItem("root.userToken", "user-secret");
  const { getItem } = mockSecure;
  mockSecure.getItem = () => Promise.reject(new Error("locked"));
  const { store, writeAll } = await launch();
  store.dispatch({ type: "keepTokens", tokens: { deviceToken: "device-secret" } });
  await writeAll();
  mockSecure.getItem = getItem;
  expect((await launch()).store.getState().persistedAcrossUpdates.userToken).toBe("user-secret");
});

it("a new phone with the old one's records asks again whether notifications are allowed", async () => {
  const first = await launch();
  first.store.dispatch({ type: "keepTokens", tokens: { ...secrets, notificationPermissionAsked: true } });
  await first.writeAll();
  const wasAsked = async () =>
    (await launch()).store.getState().persistedAcrossUpdates.notificationPermissionAsked;
  expect(await wasAsked()).toBe(true);
  mockSecure = makeMemoryStorage();
  expect(await wasAsked()).toBe(false);
});

it("does not delete stored secrets while the state is being restored", async () => {
  await mockSecure.setItem("root.userToken", "user-secret");
  const removeItem = jest.spyOn(mockSecure, "removeItem");
  await launch(async (starting) => {
    for (let turn = 0; turn < 100; turn++) {
      starting.dispatch({ type: "keyboard/setKeyboardState", softInputHeight: 250 });
      await Promise.resolve();
    }
  });
  expect(removeItem).not.toHaveBeenCalled();
});
