import { Asset } from "expo-asset";
import { Image } from "react-native";

export { launchScreenManifest } from "./launchScreenManifest";

/**
 * In a browser the page around the phone shows the launch screen, until the app draws its own copy of it. The logo is
 * loaded ahead, so that the copy is complete at once.
 */
export const keepLaunchScreen = (): void => {
  const logo = Asset.fromModule(require("../../assets/img/launchScreen/logo.png"));
  Image.prefetch(logo.uri).catch(() => undefined);
};

export const hideLaunchScreen = async (): Promise<void> => undefined;
