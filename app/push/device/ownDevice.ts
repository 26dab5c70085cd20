import { select } from "redux-saga/effects";
import { getDeviceId } from "@/platform/getDeviceId";
import type { Saga } from "@/store/duck";
import type { State } from "@/store/initialState";

/** The key under which the server stores the user's settings for this device. */
export function* getOwnDevice(): Saga<{ userId: number; deviceId: string }> {
  const { appUser }: State = yield select();
  if (appUser.id === null) throw { msg: "Nobody is signed in" };
  return { userId: appUser.id, deviceId: getDeviceId() };
}
