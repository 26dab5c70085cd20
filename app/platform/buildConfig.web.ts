import type { BuildConfig } from "./buildConfig.types";

const SERVICES = ["api", "functions", "media", "assets", "app", "games", "rooms", "socket", "updates"];

/** For the phone a.phones.localhost, the service "api" is at api.phones.localhost, on the same port. */
const neighbour = (service: string) => {
  const domain = window.location.host.replace(/^[^.]*\.(?=phones\.)/, "");
  return `${window.location.protocol}//${service}.${domain}`;
};

const hosts = Object.fromEntries(SERVICES.map((service) => [service, neighbour(service)]));

export const buildConfig: Readonly<BuildConfig> = {
  APP_STAGE: process.env.EXPO_PUBLIC_APP_STAGE,
  API_STAGE: process.env.EXPO_PUBLIC_API_STAGE,
  BUNDLER_IP_ADDRESS: process.env.EXPO_PUBLIC_BUNDLER_IP_ADDRESS,
  hosts: { launchpad: hosts, production: hosts },
  roomShareHosts: [new URL(neighbour("rooms")).host],
};
