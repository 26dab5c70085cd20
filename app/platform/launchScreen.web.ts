import { Asset } from "expo-asset";
import { Image } from "react-native";

export { launchScreenManifest } from "./launchScreenManifest";

/**
 * The page around the phone paints it behind the app, where it shows until the app draws something. That is its copy,
 * whose logo has to be there by then.
 */
export const keepLaunchScreen = (): void => {
  const logo = Asset.fromModule(require("../../assets/img/launchScreen/logo.png"));
  Image.prefetch(logo.uri).catch(() => undefined);
};

export const hideLaunchScreen = async (): Promise<void> => undefined;
