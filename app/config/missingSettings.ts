import { buildConfig } from "@/platform/buildConfig";
import { WENDLE_CONFIG, type ServiceName } from "./stage";

/** Whom every release asks by itself. Where rooms and games are, the server says. */
const services: ServiceName[] = ["api", "functions", "media", "assets", "app", "socket"];

/** What the app's manifest leaves out and the app can't do without, by its place there. */
export const getMissingSettings = (): string[] => {
  const { hosts, roomShareHosts } = buildConfig;
  const { API_STAGE } = WENDLE_CONFIG;
  return [
    ...services.filter((name) => !hosts?.[API_STAGE]?.[name]).map((name) => `hosts.${API_STAGE}.${name}`),
    ...(roomShareHosts?.length ? [] : ["roomShareHosts"]),
  ];
};
