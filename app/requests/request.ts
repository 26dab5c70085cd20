/**
 * Actions by which one part of the app asks another for something. `request("room/joinRoom", {…})` makes an action for
 * the duck of that name; `change("keyboard/setKeyboardState", {…})` makes one that only changes the central state.
 * Unknown names and fields do not compile.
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

/** The arguments after the name: none if the fields are null. */
type Args<Given> = [Given] extends [null]
  ? []
  : Record<never, never> extends Given
    ? [fields?: Given]
    : [fields: Given];

export type ActionName = keyof Requests | keyof Changes;

/** The fields of an action, without `type` and `status`. */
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
