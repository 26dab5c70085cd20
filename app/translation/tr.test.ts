import { noTr, staticTr, t } from "./tr";

const isDevelopment = __DEV__;
afterEach(() => Object.assign(globalThis, { __DEV__: isDevelopment }));

test("a text of two lines is refused while developing and shown to users", () => {
  expect(() => staticTr("one\ntwo")).toThrow(/multi-line strings.*:\n\none\ntwo\n$/);
  Object.assign(globalThis, { __DEV__: false });
  expect(staticTr("one\ntwo")).toBe("one\ntwo");
});

test("texts are readable before any catalog is there", () =>
  expect(staticTr(t("Join me on {0}!", { 0: noTr.PLIO }))).toBe("Join me on Plio!"));
