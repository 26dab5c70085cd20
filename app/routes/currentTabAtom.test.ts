/*
 * Tests how the app chooses its first tab from the stored value, and that it stores a new choice.
 * The atom's module subscribes as soon as it is loaded, so each test needs fresh modules. The
 * imports are therefore types only, and `start` loads the real modules with `require`.
 */
import type * as Storage from "@/platform/keyValueStorage";
import type * as AtomStore from "@/atoms/atomStore";
import type * as CurrentTab from "./currentTabAtom";

/** Starts the app anew, with the stored value of the last run. */
const start = async (stored: string | null) => {
  jest.resetModules();
  const { keyValueStorage }: typeof Storage = require("@/platform/keyValueStorage");
  // Must be written before `currentTabAtom` is loaded, because loading it starts the read.
  if (stored) await keyValueStorage.setItem("currentTab", stored);
  else await keyValueStorage.removeItem("currentTab");
  const { store }: typeof AtomStore = require("@/atoms/atomStore");
  const { currentTabAtom, currentTabLoadedAtom }: typeof CurrentTab = require("./currentTabAtom");
  const read = () => [store.get(currentTabAtom), store.get(currentTabLoadedAtom)];
  // Read before any waiting, so it shows the state in which the stored tab is not known yet.
  const before = read();
  // Gives the read from storage, and the correction of an unsuitable tab, time to finish.
  await new Promise((resolve) => setTimeout(resolve, 10));
  return { before, read, store, currentTabAtom, getStored: () => keyValueStorage.getItem("currentTab") };
};

it.each([
  [null, "GAMES_TAB", null],
  ['"FRIENDS_TAB"', "FRIENDS_TAB", '"FRIENDS_TAB"'],
  // A tab of another version.
  ['"SHOP_TAB"', "GAMES_TAB", '"GAMES_TAB"'],
  // Only a button, not a tab.
  ['"CREATE_ROOM_TAB"', "GAMES_TAB", '"GAMES_TAB"'],
])("after a run that left %s the app opens on %s", async (stored, tab, storedAfterwards) => {
  const { before, read, getStored } = await start(stored);
  expect(before).toEqual([undefined, false]);
  expect(read()).toEqual([tab, true]);
  // With nothing stored, the default tab is shown but not written, so the stored value stays null.
  // A replaced tab is written.
  expect(await getStored()).toBe(storedAfterwards);
});

it("remembers each tab", async () => {
  const { store, currentTabAtom, getStored, read } = await start(null);
  await store.set(currentTabAtom, "ROOMS_TAB");
  expect([read()[0], await getStored()]).toEqual(["ROOMS_TAB", '"ROOMS_TAB"']);
});
