/**
 * What one part of the app asks of another. `request("room/joinRoom", {…})` makes the action that the duck of
 * that name serves; `change("keyboard/setKeyboardState", {…})` one that only changes the central state. A name
 * that nobody serves and a field that nobody reads do not compile.
 */
import { dispatchPlain } from "@/store/liveStore";
import type { AccountChanges, AccountRequests } from "./accountRequests";
import type { CoreChanges, CoreRequests } from "./coreRequests";
import type { DeviceChanges, DeviceRequests } from "./deviceRequests";
import type { GameRequests } from "./gameRequests";
import type { LinkChanges, LinkRequests } from "./linkRequests";
import type { MessagingChanges, MessagingRequests } from "./messagingRequests";
import type { ProfileChanges, ProfileRequests } from "./profileRequests";
import type { PushChanges, PushRequests } from "./pushRequests";
import type { RoomRequests } from "./roomRequests";

export type Requests = AccountRequests &
  CoreRequests &
  DeviceRequests &
  GameRequests &
  LinkRequests &
  MessagingRequests &
  ProfileRequests &
  PushRequests &
  RoomRequests;

export type Changes = AccountChanges &
  CoreChanges &
  DeviceChanges &
  LinkChanges &
  MessagingChanges &
  ProfileChanges &
  PushChanges;

/** What is passed after a name: nothing, where the table says null. */
type FieldsOf<Fields> = [Fields] extends [null]
  ? []
  : Record<never, never> extends Fields
    ? [fields?: Fields]
    : [fields: Fields];

type Action<Name, Fields> = { type: Name } & ([Fields] extends [null] ? unknown : Fields);

export type RequestAction<Name extends keyof Requests = keyof Requests> = {
  [Each in Name]: Action<Each, Requests[Each]> & { status: "RUN" };
}[Name];

export type ChangeAction<Name extends keyof Changes = keyof Changes> = {
  [Each in Name]: Action<Each, Changes[Each]>;
}[Name];

export const request = <Name extends keyof Requests>(type: Name, ...[fields]: FieldsOf<Requests[Name]>) =>
  ({ ...(fields as object | undefined), type, status: "RUN" }) as RequestAction<Name>;

export const change = <Name extends keyof Changes>(type: Name, ...[fields]: FieldsOf<Changes[Name]>) =>
  ({ ...(fields as object | undefined), type }) as ChangeAction<Name>;

export const dispatch = (action: RequestAction | ChangeAction) => dispatchPlain(action);
