/** The messages between the page and the app that shows it. The page's address says in which protocol. */
import type { GameOverContext } from "../../../app/gameHost/protocol/messages";
import type { PageMessage, ServerMessage } from "../messages";
import { codecFor } from "../protocol/codecs";

type Event =
  | { type: "INIT"; version: string; logInfo: object }
  | { type: "ON_STATE_SYNC" | "ON_CHANGE" | "SHOW_GAME_OVER_POP_UP" | "SHOW_INVITE_SHEET" }
  | { type: "GAME_OVER"; context: GameOverContext }
  /** `img` is the address of a picture, also as a `data:` address. */
  | { type: "SHOW_SHARE_IMAGE"; img: string }
  | { type: "ERR"; msg: string; err: string; stack?: string; errInfo?: object; logInfo: object }
  | { type: "WINDOW_ERR"; err: string; logInfo: object };

type Request =
  { type: "STORAGE_READ_REQ"; key: string } | { type: "STORAGE_WRITE_REQ"; key: string; value: string };

export type Command = { type: string; [field: string]: unknown };

type WebView = { postMessage: (text: string) => void };

const VERSION = "1.0.0";

const query = new URLSearchParams(window.location.search);
export const gameId = Number(query.get("gameId"));
export const startsMuted = query.get("startMuted") === "1";
const codec = codecFor(Number(query.get("clientProtocolVersion")));
const logInfo = { gameVersionId: Number(query.get("gameVersionId")) };

/** On phones, the web view provides this object. In a browser, the app is the page around this one. */
const { ReactNativeWebView: webView } = window as { ReactNativeWebView?: WebView };

const post = (text: string) => {
  if (webView) webView.postMessage(text);
  else window.parent.postMessage(text, "*");
};

export const tellApp = (event: Event) => post(codec.encodeGameToClient({ ...event, gameId }));

const waiting = new Map<unknown, (answer: Command) => void>();
let lastRequest = 0;
/** Only games of the type "EXTERNAL" get an answer. */
export const askApp = (request: Request) =>
  new Promise<Command>((resolve) => {
    const reqId = ++lastRequest;
    waiting.set(reqId, resolve);
    post(codec.encodeGameToClient({ ...request, reqId, gameId }));
  });

export const tellServer = (message: PageMessage) => post(codec.encodeGameToServer(message));

export const reportFailure = (err: unknown) => {
  const { message, stack } = err instanceof Error ? err : new Error(String(err));
  tellApp({ type: "ERR", msg: "The game failed", err: message, stack, logInfo });
};

type Listeners = { command: (command: Command) => void; server: (message: ServerMessage) => void };

/** Tells the app that the page has loaded, and passes on every message that comes from then on. */
export const meetApp = (listeners: Listeners) => {
  const hear = (event: globalThis.Event) => {
    const { data, source } = event as MessageEvent<unknown>;
    // Messages from a phone's web view have no source.
    if (typeof data !== "string" || (source && source !== window.parent)) return;
    const message = codec.decodeServerToGame(data) as ServerMessage | undefined;
    // A message for another game is ignored: the room may have changed the game.
    if (message?.gameId === gameId) listeners.server(message);
    if (message) return;
    const command = codec.decodeClientToGame(data) as Command | undefined;
    const answer = waiting.get(command?.reqId);
    if (command && answer) {
      waiting.delete(command.reqId);
      answer(command);
    } else if (command) listeners.command(command);
  };
  window.addEventListener("message", hear);
  // Android's web view sends its messages to the document.
  document.addEventListener("message", hear);
  window.addEventListener("error", ({ message }) => tellApp({ type: "WINDOW_ERR", err: message, logInfo }));
  window.addEventListener("unhandledrejection", ({ reason }) =>
    tellApp({ type: "WINDOW_ERR", err: String(reason), logInfo }),
  );
  tellApp({ type: "INIT", version: VERSION, logInfo });
};

const TOUCHES_EVERY = 500;
let toldTouchAt = -TOUCHES_EVERY;
const relayTouch = () => {
  const now = performance.now();
  if (webView || now - toldTouchAt < TOUCHES_EVERY) return;
  toldTouchAt = now;
  // An object instead of a text, so that it is not taken for one of the game's messages.
  window.parent.postMessage({ type: "TOUCH" }, "*");
};
// Phones notice touches on their web view; in a browser, the page around this one does not get them.
window.addEventListener("pointerdown", relayTouch, { capture: true });
window.addEventListener("pointermove", ({ buttons }) => buttons && relayTouch(), { capture: true });
