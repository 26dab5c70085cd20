/** All ducks of the app. Reducers run, and workers start, in the order of these lists. */
import { gqlSagaDucks } from "./gqlSagaDucks";
import type { RootChange } from "@/ducks/rootReducer";
import type { ActionName } from "@/requests/request";
import { leaveRoomAtSignOut } from "@/flows/login/leaveRoomAtSignOut";
import { friendsDucks } from "@/flows/core/messaging/friendsDucks";
import { msgsDucks } from "@/flows/core/messaging/msgsDucks";
import { roomDucks } from "@/flows/core/roomLifecycle/roomDucks";
import { appUserDucks } from "@/flows/login/appUserDucks";
import { loginDucks } from "./loginDuckList";
import { transitionDucks } from "@/flows/login/transitionDucks";
import { deepLinkDucks } from "@/push/links/deepLinkDucks";
import { deviceDucks } from "@/push/device/deviceDucks";
import { listenForHalvoSocket } from "@/push/intake/listenForHalvoSocket";
import { notificationDucks } from "@/push/intake/notificationDucks";
import { permissionsDucks } from "@/push/device/permissionsDucks";
import { pushDucks } from "@/push/intake/pushDucks";
import { appLoadingDucks } from "../appLoadingDucks";
import { appStateDucks } from "../appStateDucks";
import {
  actionSheetDucks,
  devDucks,
  gameDucks,
  keyboardDucks,
  navigationDucks,
  settingsDucks,
} from "./coreDucks";

/**
 * `flat` removes one level, so single ducks and lists can stand side by side. It does not remove
 * duplicates: a duck in two lists would have its reducer run and its worker started twice.
 */
const allDucks = [
  appStateDucks,
  roomDucks,
  transitionDucks,
  deepLinkDucks,
  deviceDucks,
  friendsDucks,
  appUserDucks,
  listenForHalvoSocket,
  pushDucks,
  notificationDucks,
  gqlSagaDucks,
  leaveRoomAtSignOut,
  msgsDucks,
  loginDucks,
  settingsDucks,
  appLoadingDucks,
  gameDucks,
  actionSheetDucks,
  permissionsDucks,
  navigationDucks,
  keyboardDucks,
  devDucks,
].flat();

/**
 * Ducks without an action name add nothing here. The check below relies on literal names: if one
 * duck's name were typed as plain `string`, every request would count as served and the check
 * would pass without testing anything.
 */
type Served = NonNullable<(typeof allDucks)[number]["actionRootName"]> | RootChange;

/** Does not compile if no duck handles some request or change. The error then names it. */
({}) satisfies Record<Exclude<ActionName, Served>, never>;

/**
 * Has one entry for each duck, in the same positions.
 */
export const allReducers = allDucks.map(({ reducer }) => reducer);
/**
 * Ducks without a saga are dropped, so positions here do not match those of the reducers.
 */
export const allWorkers = allDucks.flatMap(({ saga }) => saga ?? []);
