export { launchScreenManifest } from "./launchScreenManifest";

/** The page around the phone paints it behind the app, where it shows until the app draws something. */
export const keepLaunchScreen = (): void => undefined;

export const hideLaunchScreen = async (): Promise<void> => undefined;
