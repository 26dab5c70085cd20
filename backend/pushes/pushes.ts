/**
 * Pushes reach a phone in two ways, as in production: through the service socket while the user is signed in and the
 * app is open, and through the push service, which knows only the phone's registration token. Both bring the same
 * push, and the app runs it once.
 */
import { randomUUID } from "node:crypto";
import type { WebSocket } from "ws";
import type { PushAction } from "../../app/push/intake/pushPayloads";
import type { NotificationChoice } from "../../app/referenceData/notificationChoices";
import { findDeviceUserInfo } from "../accounts/accounts";
import { getAvatarAddress } from "../media/avatars";
import type { Addresses } from "../server/hosts";
import { speakTo } from "../speech/speak";
import type { Speech } from "../speech/tr";
import type { User } from "../state/model";
import type { Store } from "../state/store";

/** What a person sees of a push, in the app or as a notification. */
export type Announcement = {
  /** The user's setting that can switch it off. */
  setting: NotificationChoice;
  title: Speech | string;
  body: Speech | string;
} & (
  | {
      /** The person whose picture it shows. */
      from?: User;
      /** An announcement replaces the one before it with the same key. */
      collapseKey?: string;
    }
  | {
      from: User;
      /** Announcements with the same key are shown as one conversation. */
      threadKey: string;
    }
);

/** How the notification of a push looks, and which one it joins or replaces. */
export const pushExtras = ["avatarUrl", "imageUrl", "senderId", "threadKey", "collapseKey"] as const;

/** Fields of a push besides its actions. All are strings, because push services carry nothing else. */
type PushExtras = { [Name in (typeof pushExtras)[number]]?: string };

export type Pushes = {
  /** Sends the pushes for a user's device, or for a registration token, through this socket until it closes. */
  connectUser: (userId: number, deviceId: string, socket: WebSocket) => void;
  connectPhone: (pushToken: string, socket: WebSocket) => void;
  isListening: (userId: number) => boolean;
  /** Updates the phone without an alert. */
  toUser: (userId: number, actions: PushAction[], extras?: PushExtras) => void;
  /** Also shows an alert or a notification. A tap on it opens what the actions are about. */
  announce: (userId: number, announcement: Announcement, actions: PushAction[]) => void;
  /** For a phone that is signed out. */
  toPhone: (pushToken: string, actions: PushAction[]) => void;
};

export const createPushes = (store: Store, addresses: Addresses): Pushes => {
  const devices = new Map<string, Set<WebSocket>>();
  const phones = new Map<string, Set<WebSocket>>();

  const join = (places: Map<string, Set<WebSocket>>, key: string, socket: WebSocket) => {
    const sockets = places.get(key) ?? new Set();
    places.set(key, sockets.add(socket));
    socket.once("close", () => {
      sockets.delete(socket);
      if (!sockets.size && places.get(key) === sockets) places.delete(key);
    });
  };
  const deviceKey = (userId: number, deviceId: string) => `${userId} ${deviceId}`;

  const createPush = (actions: PushAction[], extras: PushExtras = {}) => ({
    pushId: randomUUID(),
    plio: JSON.stringify(actions),
    ...extras,
  });
  const send = (sockets: Set<WebSocket> | undefined, message: object) =>
    sockets?.forEach((socket) => socket.send(JSON.stringify(message)));

  /** The account's active device. No other one gets pushes, because somebody else may use it by now. */
  const findDevice = (userId: number) => {
    const user = store.state.users.find(({ id }) => id === userId);
    return user && findDeviceUserInfo({ store }, userId, user.activeDeviceId);
  };
  const toUser = (userId: number, actions: PushAction[], extras?: PushExtras) => {
    const device = findDevice(userId);
    if (!device || !actions.length) return;
    const push = createPush(actions, extras);
    send(devices.get(deviceKey(userId, device.deviceId)), { type: "PUSH", ...push });
    if (device.pushToken) send(phones.get(device.pushToken), push);
  };

  return {
    connectUser: (userId, deviceId, socket) => join(devices, deviceKey(userId, deviceId), socket),
    connectPhone: (pushToken, socket) => join(phones, pushToken, socket),
    isListening: (userId) => {
      const device = findDevice(userId);
      return (
        !!device && (devices.has(deviceKey(userId, device.deviceId)) || phones.has(device.pushToken ?? ""))
      );
    },
    toUser,
    announce: (userId, { setting, from, ...announcement }, actions) => {
      const user = store.state.users.find(({ id }) => id === userId);
      if (!user || !findDevice(userId)?.[setting]) {
        toUser(userId, actions);
        return;
      }
      const { title: saidTitle, body: saidBody, ...keys } = announcement;
      const [title, body] = [saidTitle, saidBody].map(speakTo(store, user)) as [string, string];
      const visible: PushAction[] = [
        { pushActionName: "PUSH_CREATE_ALERT", payload: { title, body, mode: "DEFAULT" } },
        { pushActionName: "PUSH_CREATE_LOCAL_NOTIFICATION", payload: { title, body } },
      ];
      toUser(userId, [...visible, ...actions], {
        ...keys,
        ...(from && {
          avatarUrl: getAvatarAddress(addresses, from.avatar),
          senderId: String(from.id),
        }),
      });
    },
    toPhone: (pushToken, actions) => send(phones.get(pushToken), createPush(actions)),
  };
};
