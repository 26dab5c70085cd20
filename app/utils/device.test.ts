/*
 * Checks how the device id is put together and remembered, which image file suits a screen
 * density, and that sizes do not depend on how the phone is held at the start. The first test
 * relies on the order of its calls, because the id is kept between them.
 */
import type * as ReactNative from "react-native";
import { getUniqueId } from "@/platform/deviceFacts";
import { platform } from "@/platform/platform";
import { getDeviceId } from "@/platform/getDeviceId";
import { getNerroUrl } from "@/config/mediaUrls";
import type * as ScreenPercentages from "./screenPercentages";

jest.mock("@/platform/deviceFacts", () => ({ getUniqueId: jest.fn() }));

test("the device id names the platform and is read again only while it is empty", () => {
  // If an id that is filled were read again, the third call would end in "changed".
  jest.mocked(getUniqueId).mockReturnValueOnce("").mockReturnValueOnce("abc").mockReturnValue("changed");
  expect([getDeviceId(), getDeviceId(), getDeviceId()]).toEqual([
    "PLIO-ANDROID-",
    "PLIO-ANDROID-abc",
    "PLIO-ANDROID-abc",
  ]);
  // The remembered part stays "abc" while the platform is looked up on each call.
  platform.OS = "ios";
  expect(getDeviceId()).toBe("PLIO-IOS-abc");
  platform.OS = "android";
});

// A density between two sizes takes the larger file, and 3x is the largest; svg and gif files keep
// their name.
test.each([
  ["img/a.b.png", 1, "img/a.b.png"],
  ["img/a.b.png", 1.5, "img/a.b.2x.png"],
  ["img/a.b.png", 2, "img/a.b.2x.png"],
  ["img/a.b.png", 2.625, "img/a.b.3x.png"],
  ["img/a.b.png", 4, "img/a.b.3x.png"],
  ["img/a.svg", 3, "img/a.svg"],
  ["img/a.gif", 3, "img/a.gif"],
])("%s on a screen of density %p is %s", (slug, density, file) =>
  expect(getNerroUrl(slug, density, "launchpad")).toMatch(new RegExp(`^https://[^/]+/${file}$`)),
);

test.each([[{ height: 800, width: 400 }], [{ height: 400, width: 800 }]])(
  "sizes follow the upright screen when the app starts with %p",
  (window) => {
    // The window is measured while the module loads, so each case loads it afresh, after the mock
    // is set on the equally fresh React Native.
    jest.resetModules();
    const { Dimensions } = require("react-native") as typeof ReactNative;
    jest.spyOn(Dimensions, "get").mockReturnValue(window as ReactNative.ScaledSize);
    const { hp, wp } = require("./screenPercentages") as typeof ScreenPercentages;
    expect([hp(50), wp(50)]).toEqual([400, 200]);
  },
);
