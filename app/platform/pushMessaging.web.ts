/*
 * Receives pushes over a web socket while the page runs, and from the phone's frame when that has
 * started the app. Both ways end in `receive`, which picks the foreground listeners or the
 * background handler by the app state. The first listener or handler to be set opens the
 * connection, and later ones share it.
 */
import { createEmitter } from "@/utils/createEmitter";
import { getAppState } from "./appState.web";
import { buildConfig } from "./buildConfig.web";
import { onFrameMessage, tellFrame } from "./phoneFrame.web";
import type { PushMessage } from "./pushMessaging.types";
import { getRandomId } from "./randomValues";
import { secureStorage } from "./secureStorage.web";

const TOKEN_KEY = "pushServiceToken";
const RECONNECT_AFTER = 3000;

const inForeground = createEmitter<[message: PushMessage]>();
let backgroundHandler: ((message: PushMessage) => Promise<void>) | undefined;

/**
 * A message that comes in the background before a handler is set is dropped.
 */
const receive = (message: PushMessage) => {
  if (getAppState() === "active") inForeground.emit(message);
  else void backgroundHandler?.(message);
};

const findOrDrawToken = async () => {
  const token = (await secureStorage.getItem(TOKEN_KEY)) ?? getRandomId();
  await secureStorage.setItem(TOKEN_KEY, token);
  return token;
};

/**
 * Keeps the promise, not the token: callers that ask at the same time would otherwise each find
 * the storage empty and draw different tokens.
 */
let found: Promise<string> | undefined;

/** The local backend plays the push service. It reaches the phone by this random token. */
export const getPushToken = (): Promise<string> => (found ??= findOrDrawToken());

const connect = (token: string) => {
  // Turns "http" into "ws" and so "https" into "wss".
  const host = buildConfig.hosts?.production?.socket?.replace(/^http/, "ws");
  const address = `${host}/push?token=${encodeURIComponent(token)}`;
  const socket = new WebSocket(address);
  // The frame gets the same address, token included, so that it can listen once the app is closed.
  socket.onopen = () => tellFrame({ type: "pushServiceJoined", address });
  socket.onmessage = ({ data }) => receive({ data: JSON.parse(String(data)) });
  // A failed attempt also ends in a close, so this tries again every three seconds with the same
  // token.
  socket.onclose = () => setTimeout(connect, RECONNECT_AFTER, token);
};

onFrameMessage("pushCame", ({ push }) => receive({ data: JSON.parse(push) }));

let connected: Promise<void> | undefined;
const stayConnected = () => void (connected ??= getPushToken().then(connect));

/** Never called: the token stays the same until the phone is reset. */
export const onPushTokenRefresh =
  (_listener: (token: string) => void): (() => void) =>
  () =>
    undefined;

export const onPushMessage = (listener: (message: PushMessage) => void): (() => void) => {
  stayConnected();
  return inForeground.listen(listener);
};

export const setBackgroundPushHandler = async (
  handler: (message: PushMessage) => Promise<void>,
): Promise<void> => {
  // Set before connecting, so that the first push already finds it.
  backgroundHandler = handler;
  stayConnected();
};

/** Never called: here the push service shows no notifications of its own. */
export const onPushNotificationOpened =
  (_listener: (message: PushMessage) => void): (() => void) =>
  () =>
    undefined;

export const getInitialPushNotification = async (): Promise<PushMessage | null> => null;
