/*
 * Tests how texts are checked for line breaks, and how they look while no catalog is there.
 */
import { noTr, staticTr, t } from "./tr";

const isDevelopment = __DEV__;
// The first test changes this global, so it is put back.
afterEach(() => Object.assign(globalThis, { __DEV__: isDevelopment }));

test("a text of two lines throws in development builds, and is shown in the released app", () => {
  expect(() => staticTr("one\ntwo")).toThrow(/multi-line strings.*:\n\none\ntwo\n$/);
  Object.assign(globalThis, { __DEV__: false });
  expect(staticTr("one\ntwo")).toBe("one\ntwo");
});

test("texts are shown in English before any catalog has loaded", () =>
  expect(staticTr(t("Join me on {0}!", { 0: noTr.PLIO }))).toBe("Join me on Plio!"));
