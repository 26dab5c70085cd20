import { buildConfig } from "@/platform/buildConfig";
import { WENDLE_CONFIG, type ServiceName } from "./stage";

/** The services whose addresses each release needs. The server sends those of rooms and games. */
const services: ServiceName[] = ["api", "functions", "media", "assets", "app", "socket"];

/** The settings that the app's manifest lacks and the app can't do without, such as `hosts.production.api`. */
export const getMissingSettings = (): string[] => {
  const { hosts, roomShareHosts } = buildConfig;
  const { API_STAGE } = WENDLE_CONFIG;
  return [
    ...services.filter((name) => !hosts?.[API_STAGE]?.[name]).map((name) => `hosts.${API_STAGE}.${name}`),
    ...(roomShareHosts?.length ? [] : ["roomShareHosts"]),
  ];
};
