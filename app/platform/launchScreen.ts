import * as SplashScreen from "expo-splash-screen";

export { launchScreenManifest } from "./launchScreenManifest";

/** Keeps it up after the first drawing, until it is hidden by hand. Call it before anything is drawn. */
export const keepLaunchScreen = (): void => {
  SplashScreen.preventAutoHideAsync().catch(() => undefined);
};

/** Hides it without a fade. Hiding it again does nothing. */
export const hideLaunchScreen = async (): Promise<void> => {
  await SplashScreen.hideAsync();
};
