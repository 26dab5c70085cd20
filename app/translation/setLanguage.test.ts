/*
 * Tests how languages are loaded and switched when catalogs arrive in an order that the test sets.
 * A spy replaces the catalog loaders of the languages in question, and the results are read
 * through the functions that give texts and numbers. Loaded languages stay loaded from one test to
 * the next, so each test picks codes that no earlier one has loaded.
 */
import { setLiveStore } from "@/store/liveStore";
import { getActiveLanguageCode } from "./activeLanguage";
import { languageData } from "./languages";
import type { Messages } from "./messages";
import { localizeNumber } from "./numbers";
import { setLanguage } from "./setLanguage";
import { dynamicTr, t } from "./tr";

const dispatch = jest.fn();

/** Lets the test decide when a catalog arrives or fails. */
const delayCatalog = (id: number) => {
  let arrive: (messages: Messages) => void = () => {};
  let fail: (err: Error) => void = () => {};
  const catalog = jest.spyOn(languageData[id]!, "catalog").mockImplementation(
    () =>
      new Promise((resolve, reject) => {
        arrive = resolve;
        fail = reject;
      }),
  );
  return {
    catalog,
    // Looks up the resolver at the moment of the call, since each new load replaces it. Before the
    // first load it does nothing.
    arrive: (messages: Messages) => arrive(messages),
    fail: () => fail(new Error("offline")),
  };
};

beforeEach(async () => {
  setLiveStore({ dispatch, getState: jest.fn(), subscribe: jest.fn() });
  dispatch.mockClear();
  await setLanguage("en");
});

test("the last chosen language is used, whichever catalog arrives last", async () => {
  const [spanish, russian] = [delayCatalog(17), delayCatalog(22)];
  const changes = [setLanguage("es"), setLanguage("ru"), setLanguage("es"), setLanguage("ru")];
  russian.arrive({ Back: "Назад" });
  await changes[1];
  spanish.arrive({ Back: "Atrás", constructor: "constructor (es)" });
  await Promise.all(changes);
  expect(t("Back")).toBe("Назад");
  // The second request for Spanish joined the load that was still under way.
  expect(spanish.catalog).toHaveBeenCalledTimes(1);

  await setLanguage("es");
  expect(spanish.catalog).toHaveBeenCalledTimes(1);
  // A name that plain objects inherit, such as toString, must not be taken for an entry of the
  // catalog.
  expect(["Back", "constructor", "toString"].map(dynamicTr)).toEqual([
    "Atrás",
    "constructor (es)",
    "toString",
  ]);
  expect(localizeNumber("1234.5 points")).toBe("1.234,5");
  expect(t("{n, plural, one {# gem} other {# gems}} for {name}", { n: 1, name: "Ann" })).toBe(
    "1 gem for Ann",
  );
});

test("if a catalog fails to load, the old language stays, the failure is logged, and the next call tries again", async () => {
  const portuguese = delayCatalog(19);
  const failing = setLanguage("pt");
  portuguese.fail();
  await expect(failing).rejects.toThrow("offline");
  expect(getActiveLanguageCode()).toBe("en");
  expect(dispatch).toHaveBeenCalledWith(expect.objectContaining({ category: "UNEXPECTED_EVENT" }));

  const again = setLanguage("pt");
  // This settles the second load: the failed one was forgotten, so the loader has been called
  // anew.
  portuguese.arrive({});
  await again;
  expect(getActiveLanguageCode()).toBe("pt");
});

test("a code without a catalog changes nothing", async () => {
  await expect(setLanguage("xx")).rejects.toThrow();
  expect(getActiveLanguageCode()).toBe("en");
});
