/**
 * What one part of the app asks of another. `request("room/joinRoom", {…})` makes the action that the duck of
 * that name serves; `change("keyboard/setKeyboardState", {…})` one that only changes the central state. A name
 * that nobody serves does not compile, nor a field that nobody reads.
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
type Args<Given> = [Given] extends [null]
  ? []
  : Record<never, never> extends Given
    ? [fields?: Given]
    : [fields: Given];

export type ActionName = keyof Requests | keyof Changes;

/** What an action of this name carries. */
export type Fields<Name extends ActionName> = Name extends ActionName
  ? [(Requests & Changes)[Name]] extends [null]
    ? unknown
    : (Requests & Changes)[Name]
  : never;

export type RequestAction<Name extends keyof Requests = keyof Requests> = {
  [Each in Name]: { type: Each; status: "RUN" } & Fields<Each>;
}[Name];

export type ChangeAction<Name extends keyof Changes = keyof Changes> = {
  [Each in Name]: { type: Each } & Fields<Each>;
}[Name];

export const request = <Name extends keyof Requests>(type: Name, ...[fields]: Args<Requests[Name]>) =>
  ({ ...(fields as object | undefined), type, status: "RUN" }) as RequestAction<Name>;

export const change = <Name extends keyof Changes>(type: Name, ...[fields]: Args<Changes[Name]>) =>
  ({ ...(fields as object | undefined), type }) as ChangeAction<Name>;

export const dispatch = (action: RequestAction | ChangeAction) => dispatchPlain(action);
