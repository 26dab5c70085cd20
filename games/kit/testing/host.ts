/** Stands in for the app: does only what the games need, and has a button for everything that can go wrong. */
import { seedGames as games } from "../../../backend/state/games";
import type { GameCommand, GameOverContext } from "../../../app/gameHost/protocol/messages";
import { codecFor } from "../protocol/codecs";

type Message = { type: string; [field: string]: any };

const query = new URLSearchParams(location.search);
const userId = Number(query.get("user") ?? (location.hostname.startsWith("a.") ? 101 : 102));
const clientProtocolVersion = Number(query.get("protocol") ?? 3);
const codec = codecFor(clientProtocolVersion);
const urlOf = (service: string) => `http://${service}.${location.host.slice(location.host.indexOf(".") + 1)}`;

const [nav, main, card] = ["nav", "main", "aside"].map((name) => document.querySelector<HTMLElement>(name)!);

/** What tests read. */
const seen = { state: "LOADING", events: [] as Message[], touches: 0, playerId: null as number | null };
let frame: HTMLIFrameElement | undefined;
let socket: WebSocket | undefined;
let shown = "";
let gameId = 0;
let hasInit = false;
let clipboard: string | null = null;

const sendToPage = (text: string) => frame?.contentWindow?.postMessage(text, "*");
const command = (message: Message) => sendToPage(codec.encodeClientToGame(message as GameCommand));
const sendToServer = (message: object) => {
  if (socket?.readyState === WebSocket.OPEN) socket.send(JSON.stringify(message));
};
const isConnected = () => socket?.readyState === WebSocket.OPEN;

const startSync = () => {
  seen.state = "LOADING";
  if (hasInit) command(isConnected() ? { type: "READY_TO_REQUEST_STATE_SYNC" } : { type: "DISCONNECTED" });
};

const load = () => {
  hasInit = false;
  frame?.remove();
  const { folder } = games.find(({ id }) => id === gameId)!;
  const address = new URL(`${urlOf("games")}/${folder}/`);
  const given = { startMuted: 1, gameId, gameVersionId: 1, supportsGameOverTie: 1, clientProtocolVersion };
  for (const [name, value] of Object.entries(given)) address.searchParams.set(name, String(value));
  frame = document.createElement("iframe");
  frame.allow = "autoplay";
  frame.src = address.href;
  main!.replaceChildren(frame);
};

const showCard = (context?: GameOverContext) => {
  card!.hidden = !context;
  const names = Object.values(context?.players ?? {}).map(({ displayName }) => displayName);
  card!.textContent = `${context?.reason} ${names.join(", ")} ${JSON.stringify(context?.options ?? {})} `;
  card!.append(makeButton("Restart", () => sendToServer({ action: "SELECT_GAME", gameId })));
};

const key = (event: Message) => `games-sdk-${gameId}-${event.key}`;
const handlers: Record<string, (event: Message) => void> = {
  INIT: () => {
    hasInit = true;
    startSync();
  },
  ON_STATE_SYNC: () => {
    if (seen.state === "GAME_OVER") seen.state = "PLAYING";
    showCard();
  },
  ON_CHANGE: () => {
    seen.state = "PLAYING";
    command({ type: "setForceMuteStatus", muted: false });
  },
  GAME_OVER: ({ context }) => {
    seen.state = "GAME_OVER";
    if (!context.options?.delayPopUp) showCard(context);
  },
  SHOW_GAME_OVER_POP_UP: () => showCard(seen.events.findLast(({ type }) => type === "GAME_OVER")?.context),
  STORAGE_READ_REQ: (event) =>
    command({ type: "STORAGE_READ_RES", reqId: event.reqId, value: localStorage.getItem(key(event)) }),
  STORAGE_WRITE_REQ: (event) => {
    localStorage.setItem(key(event), event.value);
    command({ type: "STORAGE_WRITE_RES", reqId: event.reqId, success: true });
  },
  CLIPBOARD_WRITE_REQ: ({ reqId, text }) => {
    clipboard = text;
    command({ type: "CLIPBOARD_WRITE_RES", reqId, success: true });
  },
  CLIPBOARD_READ_REQ: ({ reqId }) => command({ type: "CLIPBOARD_READ_RES", reqId, text: clipboard }),
};

window.addEventListener("message", ({ source, data }) => {
  if (source !== frame?.contentWindow) return;
  if (typeof data !== "string") {
    seen.touches++;
    return;
  }
  const event = codec.decodeGameToClient(data) as Message | undefined;
  if (!event?.type) return sendToServer({ action: "GAME_CLIENT_MESSAGE", data });
  seen.events.push(event);
  handlers[event.type]?.(event);
});

const showGame = (message: Message) => {
  const game = message.gameStatus === "WAITING" ? undefined : games.find(({ id }) => id === message.gameId);
  seen.playerId = message.playerId;
  const lock = game?.landscape ? "landscape" : "portrait";
  window.parent.postMessage({ type: "orientationLocked", lock }, "*");
  const next = game ? String(game.id) : "";
  if (next === shown) return;
  shown = next;
  gameId = game?.id ?? 0;
  showCard();
  card!.hidden = true;
  if (game) load();
  else main!.replaceChildren("Nothing to play, or nobody to play with.");
};

const connect = async () => {
  const answer = await fetch(`${urlOf("rooms")}/hearing/enter`, {
    method: "POST",
    body: JSON.stringify({ userId }),
  });
  const { roomSocketUrl } = await answer.json();
  const line = new WebSocket(`${roomSocketUrl}&isAccepted=1&appState=active`);
  socket = line;
  line.onopen = startSync;
  line.onclose = () => {
    if (socket !== line) return;
    startSync();
    setTimeout(connect, 1500);
  };
  line.onmessage = ({ data }) => {
    const message: Message = JSON.parse(data);
    if (message.type === "KEEP_ALIVE") sendToServer({ action: "HEARTBEAT", tick: message.tick });
    if (message.type === "ROOM_STATE_CHANGED") showGame(message);
    if (message.type === "GAME_SERVER_MSG" && hasInit) sendToPage(message.data);
  };
};

const makeButton = (label: string, press: () => void) => {
  const button = document.createElement("button");
  button.textContent = label;
  button.onclick = press;
  return button;
};
const leave = () => {
  socket!.onclose = null;
  sendToServer({ action: "END", endedMsg: "USER_ENDED" });
};
nav!.append(
  ...games.map(({ id, title }) =>
    makeButton(title, () => sendToServer({ action: "SELECT_GAME", gameId: id })),
  ),
  makeButton("Reload", load),
  makeButton("Cut", () => socket?.close()),
  makeButton("Leave", leave),
  makeButton("Enter", () => void connect()),
);
window.parent.postMessage({ type: "started" }, "*");
Object.assign(window, { seen });
void connect();
