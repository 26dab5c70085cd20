/*
 * Wraps the orientation package of Expo in the app's own names. Values from the package pass
 * through one table and reach callers in two forms: how the phone is held, and the narrower
 * orientation of the interface. Locks are announced separately, through an emitter that fires only
 * for calls of lockOrientation.
 */
import * as ScreenOrientation from "expo-screen-orientation";
import { Dimensions } from "react-native";
import { createEmitter } from "@/utils/createEmitter";
import type { DeviceOrientation, Orientation, OrientationLock } from "./orientation.types";

export type { DeviceOrientation, Orientation, OrientationLock };

// "LEFT" says where the top of the phone points; the package says where its bottom points.
const names: Partial<Record<ScreenOrientation.Orientation, DeviceOrientation>> = {
  [ScreenOrientation.Orientation.PORTRAIT_UP]: "PORTRAIT",
  [ScreenOrientation.Orientation.PORTRAIT_DOWN]: "PORTRAIT-UPSIDEDOWN",
  [ScreenOrientation.Orientation.LANDSCAPE_LEFT]: "LANDSCAPE-RIGHT",
  [ScreenOrientation.Orientation.LANDSCAPE_RIGHT]: "LANDSCAPE-LEFT",
};

/**
 * Values without an entry in the table become "UNKNOWN".
 */
const deviceOrientation = (value: ScreenOrientation.Orientation): DeviceOrientation =>
  names[value] ?? "UNKNOWN";

/**
 * The interface knows three orientations, so upside down and unknown both count as "PORTRAIT".
 * LANDSCAPE_LEFT of the package becomes "LANDSCAPE-RIGHT" here.
 */
const interfaceOrientation = (value: ScreenOrientation.Orientation): Orientation => {
  const name = deviceOrientation(value);
  return name === "LANDSCAPE-LEFT" || name === "LANDSCAPE-RIGHT" ? name : "PORTRAIT";
};

const lockChanges = createEmitter<[lock: Orientation]>();

/** Turns the interface. Listeners are called once the phone has done it. */
export const lockOrientation = async (lock: OrientationLock): Promise<void> => {
  const { PORTRAIT_UP, LANDSCAPE } = ScreenOrientation.OrientationLock;
  // Waiting comes first: if the phone refuses the lock, the error goes to the caller and no
  // listener is called. LANDSCAPE allows both sides, but listeners are told "LANDSCAPE-LEFT" for
  // either.
  await ScreenOrientation.lockAsync(lock === "portrait" ? PORTRAIT_UP : LANDSCAPE);
  lockChanges.emit(lock === "portrait" ? "PORTRAIT" : "LANDSCAPE-LEFT");
};

export const onOrientationLockChange = lockChanges.listen;

/**
 * Both kinds of listeners get the same event of the package and differ only in the translation:
 * for PORTRAIT_DOWN one hears "PORTRAIT", the other "PORTRAIT-UPSIDEDOWN". The returned function
 * ends the subscription.
 */
const onTurn = (listener: (value: ScreenOrientation.Orientation) => void) => {
  const subscription = ScreenOrientation.addOrientationChangeListener((event) =>
    listener(event.orientationInfo.orientation),
  );
  return () => subscription.remove();
};

export const onInterfaceOrientationChange = (listener: (orientation: Orientation) => void): (() => void) =>
  onTurn((value) => listener(interfaceOrientation(value)));

export const onDeviceOrientationChange = (listener: (orientation: DeviceOrientation) => void): (() => void) =>
  onTurn((value) => listener(deviceOrientation(value)));

export const getInterfaceOrientation = async (): Promise<Orientation> =>
  interfaceOrientation(await ScreenOrientation.getOrientationAsync());

export const getDeviceOrientation = async (): Promise<DeviceOrientation> =>
  deviceOrientation(await ScreenOrientation.getOrientationAsync());

/** The orientation when the app started. Unlike the functions above, it needs no waiting. */
export const initialOrientation: Orientation =
  Dimensions.get("window").width > Dimensions.get("window").height ? "LANDSCAPE-LEFT" : "PORTRAIT";
