import { screenInsets } from "./screenInsets";

const plain = {
  os: "android" as const,
  reportsNotch: false,
  modelId: "",
  statusBarHeight: undefined,
  screenHeight: 800,
  windowHeight: 800,
};

it.each([
  ["a plain Android phone", {}, [false, 0, 24]],
  [
    "an Android phone with a notch that reports its bar",
    { reportsNotch: true, statusBarHeight: 36 },
    [true, 36, 36],
  ],
  ["an Android phone with a notch that does not report its bar", { reportsNotch: true }, [true, 24, 24]],
  ["an iPhone with a notch", { os: "ios" as const, reportsNotch: true }, [true, 44, 44]],
  [
    "an iPhone whose notch takes more",
    { os: "ios" as const, reportsNotch: true, statusBarHeight: 59 },
    [true, 44, 59],
  ],
  ["a listed iPhone that reports none", { os: "ios" as const, modelId: "iPhone16,1" }, [true, 54, 54]],
])("%s keeps its upper edge free", (_, facts, expected) => {
  const { hasNotch, llamaZoneTopPadding, fullScreenTopPadding } = screenInsets({ ...plain, ...facts });
  expect([hasNotch, llamaZoneTopPadding, fullScreenTopPadding]).toEqual(expected);
});

it("centres a landscape room by what the bars take, and by nothing without bars", () => {
  const offset = (screenHeight: number) =>
    screenInsets({ ...plain, statusBarHeight: 24, screenHeight }).androidLandscapeCenteringOffsetDifference;
  expect([offset(800), offset(872), offset(824)]).toEqual([0, 24, -24]);
});
