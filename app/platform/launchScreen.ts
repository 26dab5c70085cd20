import * as SplashScreen from "expo-splash-screen";

export { launchScreenManifest } from "./launchScreenManifest";

/** Keeps the launch screen until `hideLaunchScreen`. Call it before the app draws anything. */
export const keepLaunchScreen = (): void => {
  SplashScreen.preventAutoHideAsync().catch(() => undefined);
};

/** Hides it without a fade. Hiding it again does nothing. */
export const hideLaunchScreen = async (): Promise<void> => {
  await SplashScreen.hideAsync();
};
