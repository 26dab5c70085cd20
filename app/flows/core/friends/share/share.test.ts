/*
 * Tests where a link or a picture can be sent on each platform, what a press does, and how a
 * link's key is read. The platform's modules are mocked, so each test decides what the phone can
 * do, while the hooks themselves run. The store's dispatch is a mock too, through which log
 * entries are counted.
 */
import { act, renderHook } from "@testing-library/react-native";
import { canOpenUrl, openUrl } from "@/platform/links";
import { platform } from "@/platform/platform";
import { openShareSheet } from "@/platform/share";
import { isSmsAvailable } from "@/platform/sms";
import { initialState } from "@/store/initialState";
import { setLiveStore } from "@/store/liveStore";
import { getLinkKey } from "./getLinkKey";
import type { ImgShareInfo, MsgShareInfo } from "./shareInfo";
import { trackLinkShareMutation } from "./trackLinkShareMutation";
import { useShareAppsImg } from "./useShareAppsImg";
import { useShareAppsMsg } from "./useShareAppsMsg";

jest.mock("@/platform/links", () => ({ canOpenUrl: jest.fn(), openUrl: jest.fn(async () => {}) }));
jest.mock("@/platform/share", () => ({ openShareSheet: jest.fn(), shareIntoApp: jest.fn() }));
jest.mock("@/platform/sms", () => ({ isSmsAvailable: jest.fn(), composeSms: jest.fn() }));
jest.mock("./trackLinkShareMutation", () => ({ trackLinkShareMutation: jest.fn() }));

const dispatch = jest.fn();
/**
 * The timer fires after the promise callbacks that are already queued, so pending checks can
 * finish first.
 */
const settle = () => new Promise((resolve) => setTimeout(resolve, 0));
const common = {
  shareAppBadgeIcon: "invite",
  logPrefix: "ADD_FRIEND",
  shareSource: "S",
  shareOpenUuid: null,
} as const;
const link = "https://plio.test/friend/k7q";
/**
 * The text holds an ampersand and spaces, so a missing URL encoding would show.
 */
const msgInfo: MsgShareInfo = {
  ...common,
  type: "MSG",
  msg: `Join & play ${link}`,
  title: "Share",
  previewTitle: "Join & play",
  previewImage: { type: "groupEmoji", emoji: "🐰" },
  link,
  linkKey: "k7q",
};
const imgInfo: ImgShareInfo = { ...common, type: "IMG", linkKey: "k7q", img: "data:image/png;base64,AA" };

beforeEach(() => {
  // Forgets the calls but keeps the implementations. An answer changed by one test would reach the
  // next, so the last two lines here set both back to true.
  jest.clearAllMocks();
  setLiveStore({ dispatch, getState: () => initialState, subscribe: () => () => {} });
  jest.mocked(isSmsAvailable).mockResolvedValue(true);
  jest.mocked(canOpenUrl).mockResolvedValue(true);
});
// The platform object is shared by all tests, so a test that sets ios must not leave it so.
afterEach(() => {
  platform.OS = "android";
});

/**
 * Waits inside act until the hook's asynchronous checks have updated its state, then returns the
 * targets of the latest render.
 */
const targetsOf = async (use: () => { apps: { id: string; onPress: () => void }[] }) => {
  const { result } = renderHook(use);
  await act(settle);
  return result.current.apps;
};
const idsOf = async (use: Parameters<typeof targetsOf>[0]) => (await targetsOf(use)).map(({ id }) => id);
const copyable = { includeCopyLinkApp: true };

// The order counts as well, since toEqual compares arrays place by place. On ios, FB_MESSENGER and
// SNAPCHAT are absent.
it.each([
  ["android", "COPY_LINK WHATSAPP FB_MESSENGER TELEGRAM TWITTER INSTAGRAM SNAPCHAT SMS MORE"],
  ["ios", "COPY_LINK WHATSAPP TELEGRAM TWITTER INSTAGRAM SMS MORE"],
] as const)("a link on %s can go to %s", async (os, ids) => {
  platform.OS = os;
  expect(await idsOf(() => useShareAppsMsg(msgInfo, copyable))).toEqual(ids.split(" "));
});

// The two targets on ios are fewer than the three from which ShareGrid draws a grid, so a picture
// gets the single button there.
it.each([
  ["android", "WHATSAPP FB_MESSENGER TELEGRAM TWITTER INSTAGRAM SNAPCHAT MORE"],
  ["ios", "TWITTER MORE"],
] as const)("a picture on %s can go to %s", async (os, ids) => {
  platform.OS = os;
  expect(await idsOf(() => useShareAppsImg(imgInfo))).toEqual(ids.split(" "));
});

it("offers only what the phone can do, and nothing without a link", async () => {
  // A failing SMS check must count as no SMS. With no other app to open either, just copying and
  // the system's sheet remain.
  jest.mocked(isSmsAvailable).mockRejectedValue(new Error());
  jest.mocked(canOpenUrl).mockResolvedValue(false);
  expect(await idsOf(() => useShareAppsMsg(msgInfo, copyable))).toEqual(["COPY_LINK", "MORE"]);
  const withoutLink = { ...msgInfo, link: undefined, linkKey: undefined };
  expect(await idsOf(() => useShareAppsMsg(withoutLink, copyable))).toEqual([]);
});

it("hands the whole text to the other app, and counts the press", async () => {
  const apps = await targetsOf(() => useShareAppsMsg(msgInfo));
  apps.find(({ id }) => id === "WHATSAPP")!.onPress();
  // Encoded, the ampersand becomes %26; left as it is, it would end the text parameter after "Join
  // ".
  expect(openUrl).toHaveBeenCalledWith(`whatsapp://send?text=${encodeURIComponent(msgInfo.msg)}`);
  const share = { linkKey: "k7q", source: "S", action: "WHATSAPP", openUuid: null };
  // Comparing the whole list of calls also proves that one press is counted once.
  expect(jest.mocked(trackLinkShareMutation).mock.calls).toEqual([[share]]);
});

it("opens one sheet for two quick presses, and another one later", async () => {
  let close: (isShared: boolean) => void = () => {};
  // The executor runs at once and stores resolve in close, so the test decides when the sheet
  // closes.
  jest.mocked(openShareSheet).mockReturnValue(new Promise((resolve) => (close = resolve)));
  const more = (await targetsOf(() => useShareAppsMsg(msgInfo))).at(-1)!;
  more.onPress();
  // Comes while the first sheet's promise is still pending, so it must not open another.
  more.onPress();
  expect(openShareSheet).toHaveBeenCalledTimes(1);
  close(false);
  // Lets the code that waits for the sheet run on before the third press.
  await settle();
  more.onPress();
  expect(openShareSheet).toHaveBeenCalledTimes(2);
});

it("reads the key of a link, and does not fail without one", () => {
  expect(getLinkKey(link)).toBe("k7q");
  // The first is a valid URL without a key, the second no URL at all. Each is logged once, hence
  // the two dispatches below.
  expect([getLinkKey("https://plio.test/"), getLinkKey("no link")]).toEqual(
    Array(2).fill("UNKNOWN_LINK_KEY"),
  );
  expect(dispatch).toHaveBeenCalledTimes(2);
});
