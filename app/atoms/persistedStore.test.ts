import { createStore } from "jotai/vanilla";
import { keyValueStorage } from "@/platform/keyValueStorage";
import { storedAtom } from "./persistedStore";

jest.mock("@/platform/keyValueStorage", () => ({
  keyValueStorage: jest.requireActual("@/platform/memoryStorage").makeMemoryStorage({
    currentTab: '"FRIENDS_TAB"',
    broken: "{",
  }),
}));

it("an atom is pending until it has been read, once", async () => {
  const getItem = jest.spyOn(keyValueStorage, "getItem");
  const tabAtom = storedAtom("currentTab", "GAMES_TAB");
  expect(getItem).not.toHaveBeenCalled();
  const store = createStore();
  expect(store.get(tabAtom)).toBeInstanceOf(Promise);
  expect(await store.get(tabAtom)).toBe("FRIENDS_TAB");
  expect(getItem).toHaveBeenCalledTimes(1);
});

it("a written value counts at once, also while the stored one is still being read", async () => {
  const store = createStore();
  const tabAtom = storedAtom("currentTab", "GAMES_TAB");
  const reading = store.get(tabAtom);
  await store.set(tabAtom, "SETTINGS_TAB");
  await reading;
  expect(store.get(tabAtom)).toBe("SETTINGS_TAB");
  expect(await createStore().get(storedAtom("currentTab", ""))).toBe("SETTINGS_TAB");
});

it("the default serves for nothing and for what cannot be read", async () => {
  const values = ["missing", "broken"].map((key) => createStore().get(storedAtom(key, { seen: [] })));
  expect(await Promise.all(values)).toEqual([{ seen: [] }, { seen: [] }]);
});
