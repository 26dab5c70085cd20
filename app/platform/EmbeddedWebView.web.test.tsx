/** @jest-environment jsdom */
import { TextEncoder } from "node:util";
import { act, type ReactNode } from "react";
import type { EmbeddedPage } from "./embeddedWebView.types";
import { EmbeddedWebView } from "./EmbeddedWebView.web";
import { onFrameMessage } from "./phoneFrame.web";

jest.mock("./phoneFrame.web", () => ({ onFrameMessage: jest.fn(() => () => {}) }));
// Browsers have a `TextEncoder`, but the environment of the tests lacks it.
Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: true, TextEncoder });

type Root = { render: (view: ReactNode) => void; unmount: () => void };
const { createRoot } = require("react-dom/client") as { createRoot: (element: Element) => Root };

const happened: string[] = [];
const note =
  (name: string) =>
  (...details: unknown[]) =>
    void happened.push([name, typeof details[0] === "string" && details[0]].filter(Boolean).join(" "));

let root: Root;
const page: { current: EmbeddedPage | null } = { current: null };
const open = async (answer: () => Promise<{ ok: boolean; status: number }>) => {
  Object.assign(globalThis, { fetch: jest.fn(answer) });
  root = createRoot(document.body.appendChild(document.createElement("div")));
  const view = (
    <EmbeddedWebView
      ref={page}
      url="https://games.test/four/?a=1"
      onMessage={note("message")}
      onLoadStart={note("start")}
      onLoad={note("loaded")}
      onLoadError={note("error")}
      onHttpError={note("status")}
      onProcessEnd={note("end")}
      onLeave={note("left")}
      onTouchActivity={note("touch")}
    />
  );
  act(() => root.render(view));
  // Nothing is reported during the drawing, when the parent cannot take it yet.
  expect(happened).toEqual([]);
  await act(async () => {});
};
const frame = () => document.querySelector("iframe");
const say = (source: Window | null, data: unknown, origin = "https://games.test") =>
  window.dispatchEvent(new MessageEvent("message", { source, data, origin }));

afterEach(() => {
  act(() => root.unmount());
  happened.length = 0;
});

it("takes messages only from its own page", async () => {
  await open(async () => ({ ok: true, status: 200 }));
  const { contentWindow } = frame()!;
  for (const source of [window, null, contentWindow]) say(source, "hello");
  for (const source of [window, contentWindow]) say(source, { type: "TOUCH" });
  say(contentWindow, { type: "OTHER" });
  say(contentWindow, "I am the game", "https://elsewhere.test");
  expect(happened).toEqual(["start", "message hello", "touch"]);

  const post = jest.spyOn(contentWindow!, "postMessage").mockImplementation(() => {});
  page.current?.postMessage("secret");
  expect(post).toHaveBeenCalledWith("secret", "https://games.test");
});

it("reports a page that does not load, one that loads with an error status, and a crash", async () => {
  await open(() => Promise.reject(new Error("no line")));
  expect([happened, frame()]).toEqual([["start", "error"], null]);
  act(() => root.unmount());
  happened.length = 0;

  await open(async () => ({ ok: false, status: 404 }));
  expect(happened).toEqual(["start", "status"]);
  const crash = jest.mocked(onFrameMessage).mock.lastCall![1];
  act(() => crash({ type: "webViewCrashed" }));
  expect([happened.at(-1), frame()]).toEqual(["end ANDROID_RENDER_PROCESS_GONE", null]);
});

it("reports when the page reloads itself, and when it tries to leave its host", async () => {
  await open(async () => ({ ok: true, status: 200 }));
  for (const _load of [1, 2]) act(() => void frame()!.dispatchEvent(new Event("load")));
  expect(happened).toEqual(["start", "loaded", "start", "loaded"]);
  for (const effectiveDirective of ["img-src", "frame-src"])
    act(() => {
      document.dispatchEvent(
        Object.assign(new Event("securitypolicyviolation"), {
          effectiveDirective,
          blockedURI: "https://x.test",
        }),
      );
    });
  expect(happened.slice(4)).toEqual(["left"]);
});
