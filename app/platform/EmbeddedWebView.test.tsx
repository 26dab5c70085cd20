import { render } from "@testing-library/react-native";
import type { WebViewProps } from "react-native-webview";
import { EmbeddedWebView } from "./EmbeddedWebView";
import { platform } from "./platform";

let mockProps: WebViewProps;
jest.mock("react-native-webview", () => ({
  __esModule: true,
  default: (props: WebViewProps) => {
    mockProps = props;
    return null;
  },
}));

const url = "https://games.test/ludo/?a=1";
const other = () => {};
const open = () => {
  const callbacks = { onLoadStart: jest.fn(), onLeave: jest.fn() };
  const more = { onMessage: other, onLoad: other, onLoadError: other, onHttpError: other };
  render(<EmbeddedWebView url={url} {...callbacks} {...more} onProcessEnd={other} onTouchActivity={other} />);
  return callbacks;
};
const load = (news: object) => mockProps.onLoadStart!({ nativeEvent: { url, ...news } } as never);

it("keeps a page on its own host, and reports it if the page has left nevertheless", () => {
  const { onLoadStart, onLeave } = open();
  const elsewhere = [
    "https://games.test.elsewhere.test/",
    "https://games.test@elsewhere.test/",
    "http://games.test/",
    "blob:https://games.test/1",
    "about:blank",
    "plio://x/friend/1",
    "tel:1",
    "",
  ];
  const mayLoad = (address: string) => mockProps.onShouldStartLoadWithRequest!({ url: address } as never);
  expect([...elsewhere, url, "https://games.test"].filter(mayLoad)).toEqual([url, "https://games.test"]);
  const inFrame = (address: string) =>
    mockProps.onShouldStartLoadWithRequest!({ url: address, isTopFrame: false } as never);
  expect(["about:srcdoc", "plio://x/friend/1", "https://elsewhere.test/"].filter(inFrame)).toEqual([
    "about:srcdoc",
  ]);
  for (const address of elsewhere) load({ url: address, loading: true });
  expect([onLoadStart.mock.calls.length, onLeave.mock.calls.length]).toEqual([0, elsewhere.length]);
});

it.each([
  ["android", { loading: true }, { url: `${url}#2`, loading: false }, { url: `${url}#2`, loading: true }],
  ["ios", {}, { url: `${url}#2`, navigationType: "other" }, { url: `${url}#2`, navigationType: "reload" }],
] as const)("on %s a page may change its own address", (os, first, change, reload) => {
  const { OS } = platform;
  Object.assign(platform, { OS: os });
  const { onLoadStart } = open();
  const counts = [first, change, reload].map((news) => {
    load(news);
    return onLoadStart.mock.calls.length;
  });
  mockProps.onLoad!({ nativeEvent: { url: "https://games.test/level" } } as never);
  load({ url: "https://games.test/level#3", loading: false, navigationType: "other" });
  counts.push(onLoadStart.mock.calls.length);
  Object.assign(platform, { OS });
  expect(counts).toEqual([1, 1, 2, 2]);
});
