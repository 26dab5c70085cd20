/**
 * Pushes reach a phone on two roads, as in the real world: the service socket while the user is signed in and
 * the app is open, and the push service, which knows only the phone's registration token. Both carry the same
 * push; the app runs it once.
 */
import { randomUUID } from "node:crypto";
import type { WebSocket } from "ws";
import { findDeviceUserInfo } from "../accounts/accounts";
import type { Store } from "../state/store";

export type PushAction = { pushActionName: string; payload: Record<string, unknown> };

/** Fields of the push besides its actions: all texts, as a push service carries them. */
type PushExtras = { avatarUrl?: string; imageUrl?: string; senderId?: string; threadKey?: string };

export type Pushes = {
  /** Joins the socket to a user or a registration token until it closes. */
  connectUser: (userId: number, socket: WebSocket) => void;
  connectPhone: (pushToken: string, socket: WebSocket) => void;
  toUser: (userId: number, actions: PushAction[], extras?: PushExtras) => void;
  /** For a phone that is signed out. */
  toPhone: (pushToken: string, actions: PushAction[]) => void;
};

export const createPushes = (store: Store): Pushes => {
  const users = new Map<number, Set<WebSocket>>();
  const phones = new Map<string, Set<WebSocket>>();

  const join = <Key>(places: Map<Key, Set<WebSocket>>, key: Key, socket: WebSocket) => {
    const sockets = places.get(key) ?? new Set();
    places.set(key, sockets.add(socket));
    socket.once("close", () => {
      sockets.delete(socket);
      if (!sockets.size && places.get(key) === sockets) places.delete(key);
    });
  };

  const createPush = (actions: PushAction[], extras: PushExtras = {}) => ({
    pushId: randomUUID(),
    plio: JSON.stringify(actions),
    ...extras,
  });
  const send = (sockets: Set<WebSocket> | undefined, message: object) =>
    sockets?.forEach((socket) => socket.send(JSON.stringify(message)));

  return {
    connectUser: (userId, socket) => join(users, userId, socket),
    connectPhone: (pushToken, socket) => join(phones, pushToken, socket),
    toUser: (userId, actions, extras) => {
      const push = createPush(actions, extras);
      send(users.get(userId), { type: "PUSH", ...push });
      const user = store.state.users.find(({ id }) => id === userId);
      const info = user && findDeviceUserInfo({ store }, userId, user.activeDeviceId);
      if (info?.pushToken) send(phones.get(info.pushToken), push);
    },
    toPhone: (pushToken, actions) => send(phones.get(pushToken), createPush(actions)),
  };
};
