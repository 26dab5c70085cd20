/*
 * Checks which addresses can be opened, and that a link reaches the app once by whichever way the
 * phone reports it. The helper `follow` plays a whole start: it loads a fresh copy of the links
 * module, sends links before and after the initial one is known, and collects what comes out of
 * both `getInitialUrl` and `onUrl`. The mocked cold boot and app state are set before it runs, and
 * some tests then go on with the module that it leaves loaded.
 */
import { Linking } from "react-native";
import type * as ReactNative from "react-native";
import { canOpenUrl } from "./links";
import type * as LinksModule from "./links";

/**
 * Jest lifts the `jest.mock` calls above the imports, and lets their factories use outer variables
 * only if the names begin with "mock".
 */
let mockIsColdBoot: boolean;
let mockAppState: string;
beforeEach(() => {
  mockIsColdBoot = true;
  mockAppState = "active";
});
jest.mock("./appState", () => ({ getAppState: () => mockAppState }));
jest.mock("./plioUtils", () => ({ PlioUtils: { upsertIsNativeColdBoot: async () => mockIsColdBoot } }));

it("no app opens an empty address, for which the phone itself would throw", async () => {
  const ask = jest.spyOn(Linking, "canOpenURL").mockImplementation((url) => {
    if (!url) throw new Error("Invalid URL: cannot be empty");
    return Promise.resolve(true);
  });
  expect([await canOpenUrl(""), await canOpenUrl("tg://")]).toEqual([false, true]);
  ask.mockRestore();
});

describe("a link is followed once", () => {
  /** Gives the links that the app follows. The phone names `initial`; the others open before and after its answer. */
  const follow = async (initial: string | null, { early = "", late = "" }) => {
    // The links module keeps its waiting and passed-on links in module variables, so each run
    // needs a new copy. React Native is required anew as well, because spies on the old copy would
    // not be seen.
    jest.resetModules();
    const { Linking: phone }: typeof ReactNative = require("react-native");
    jest.spyOn(phone, "getInitialURL").mockResolvedValue(initial);
    const listen = jest.spyOn(phone, "addEventListener");
    const { getInitialUrl, onUrl }: typeof LinksModule = require("./links");
    // The first recorded call is the listener that the links module adds while it loads. An empty
    // address, the default, sends nothing.
    const open = (url: string) => url && listen.mock.calls[0]?.[1]({ url });

    const followed: (string | null)[] = [];
    // Nobody listens yet, so this link has to wait until `onUrl` is called below.
    open(early);
    const starting = getInitialUrl();
    const stop = onUrl((url) => followed.push(url));
    followed.push(await starting);
    open(late);
    stop();
    // It comes while there is no listener, because the screens are drawn anew.
    open("later");
    onUrl((url) => followed.push(url));
    // Drops the null that `getInitialUrl` gives when its link was already passed on or is old.
    return followed.filter(Boolean);
  };

  it.each([
    ["when it started the app", "a", {}, ["a"]],
    ["when it came while the scripts were loading", null, { early: "a" }, ["a"]],
    ["when Android also names it afterwards", "a", { early: "a" }, ["a"]],
    ["when another one comes later", "a", { late: "b" }, ["a", "b"]],
  ])("%s", async (_, initial, opened, expected) => {
    expect(await follow(initial, opened)).toEqual([...expected, "later"]);
  });

  it("after an update the old link is ignored, and the next one is followed", async () => {
    mockIsColdBoot = false;
    expect(await follow("a", {})).toEqual(["later"]);
    const { Linking: phone }: typeof ReactNative = require("react-native");
    const { getInitialUrl }: typeof LinksModule = require("./links");
    // Android has closed the app and opened it by another link, and the scripts have gone on.
    jest.mocked(phone.getInitialURL).mockResolvedValue("b");
    // Only the first question after the scripts start can meet an old link, so "b" is given
    // although the boot is still not cold. Asking again gives null, because "b" now counts as
    // passed on.
    expect([await getInitialUrl(), await getInitialUrl()]).toEqual(["b", null]);
  });

  it("the same link is followed again once Android has closed the app", async () => {
    mockAppState = "background";
    expect(await follow("a", {})).toEqual(["a", "later"]);
    const { getInitialUrl }: typeof LinksModule = require("./links");
    // Stopping the listener in the background made the module forget "a", so it is given once
    // more, and then no more.
    expect([await getInitialUrl(), await getInitialUrl()]).toEqual(["a", null]);
  });
});
