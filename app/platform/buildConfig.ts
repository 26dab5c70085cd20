import Constants from "expo-constants";
import type { BuildConfig } from "./buildConfig.types";

export type { BuildConfig };

const extra: BuildConfig = Constants.expoConfig?.extra ?? {};

/** The environment variables of the build win over the `extra` part of the app's manifest. */
export const buildConfig: Readonly<BuildConfig> = {
  APP_STAGE: process.env.EXPO_PUBLIC_APP_STAGE ?? extra.APP_STAGE,
  API_STAGE: process.env.EXPO_PUBLIC_API_STAGE ?? extra.API_STAGE,
  BUNDLER_IP_ADDRESS: process.env.EXPO_PUBLIC_BUNDLER_IP_ADDRESS ?? extra.BUNDLER_IP_ADDRESS,
  hosts: extra.hosts,
  maker: extra.maker,
  roomShareHosts: extra.roomShareHosts,
};
