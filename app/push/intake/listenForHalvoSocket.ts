/** The server's socket: the fastest way for pushes while the app is open. */
import { store } from "@/atoms/atomStore";
import { lineReturnsAtom } from "@/atoms/lineReturnsAtom";
import { getHost, socketAddress } from "@/config/stage";
import { basicSagaAction } from "@/ducks/basicSagaAction";
import { listenToStateChange } from "@/ducks/effects/listenToStateChange";
import type { PushData } from "@/requests/pushRequests";
import { dispatch, request } from "@/requests/request";
import { getPeerConnectionManager } from "@/roomEngine/facade/getPeerConnectionManager";
import { logSocket } from "@/roomEngine/socket/logSocket";
import { PlioClientWebSocket } from "@/roomEngine/socket/PlioClientWebSocket";
import type { CompletedAction } from "@/store/duck";
import type { State } from "@/store/initialState";
import { getState } from "@/store/liveStore";

const LISTEN = "appUser/listenForHalvoSocket";

/**
 * Takes the values in the order in which `readGrounds` returns them. The search for a teammate is
 * asked about only if the app is not active.
 */
const findUrl = ([userToken, loginStatus, appState]: ReturnType<typeof readGrounds>) => {
  if (loginStatus !== "LOGGED_IN" || !userToken) return null;
  const isWanted = appState === "active" || getPeerConnectionManager().isMatchingInProgress();
  return isWanted ? socketAddress(getHost("socket"), `/?token=${userToken}`) : null;
};

const readGrounds = ({ persistedAcrossUpdates, appUser, appState }: State) =>
  [persistedAcrossUpdates.userToken, appUser.loginStatus, appState] as const;

/**
 * Shared by the watcher, the saga and the reconnect check, so they get the same answer for the
 * same grounds.
 */
let known: { grounds: ReturnType<typeof readGrounds>; url: string | null } | undefined;

/**
 * The address of the socket, or null if there should be none. It is computed again only when a value of `readGrounds`
 * changes, so that the socket stays when a search for a teammate ends in the background.
 */
export const halvoSocketUrlSelector = (state: State): string | null => {
  const grounds = readGrounds(state);
  // Example: the app goes to the background during a search. The app state differs, so an address
  // is computed and kept. When the search ends, no ground differs, and the kept address is
  // returned until the app state, login or token changes.
  if (!known || grounds.some((ground, index) => ground !== known?.grounds[index]))
    known = { grounds, url: findUrl(grounds) };
  return known.url;
};

/**
 * Whether the status before the current one was RECONNECTING.
 */
let wasBroken = false;

const halvoSocket = new PlioClientWebSocket({
  name: "HALVO",
  log: logSocket,
  onConnectionStatusChange: (status) => {
    // Must run before `wasBroken` is overwritten. RECONNECTING followed by CONNECTED adds one to
    // the atom; a first connection adds nothing.
    if (status === "CONNECTED" && wasBroken) store.set(lineReturnsAtom, (count) => count + 1);
    wasBroken = status === "RECONNECTING";
  },
  onMsg: (message, name) => {
    logSocket({ name, msg: "SOCKET_MSG_RECEIVED", level: "INFO", info: message });
    if (message.type !== "PUSH") return;
    const notification = message as PushData;
    dispatch(
      request("HANDLE_PUSH_NOTIFICATION", { notification, appState: "UNKNOWN", channel: "HALVO_SOCKET" }),
    );
  },
  // Asks the same selector as the saga, so a lost socket is not opened again once there should be
  // none.
  checkReconnect: () => halvoSocketUrlSelector(getState()) !== null,
  getUrlSuffix: () => "",
});

export const listenForHalvoSocket = basicSagaAction({
  actionRootName: LISTEN,
  sagaFunction: (): CompletedAction => {
    const url = halvoSocketUrlSelector(getState());
    // Also runs while a socket is up: a new token gives a new address.
    if (url) halvoSocket.connectToUrl(url);
    else halvoSocket.disconnect();
    return { type: LISTEN, status: "COMPLETED" };
  },
  options: { customSagaWatcher: listenToStateChange(halvoSocketUrlSelector) },
});
