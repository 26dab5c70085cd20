/** Which backend and which kind of release this build is, fixed when it was made. */
import { buildConfig } from "@/platform/buildConfig";
import { version } from "../../package.json";

const APP_STAGES = ["ALPHA", "BETA", "LIVE"] as const;
const API_STAGES = ["launchpad", "production"] as const;

type AppStage = (typeof APP_STAGES)[number];
export type ApiStage = (typeof API_STAGES)[number];

export const WENDLE_CONFIG: Readonly<{ APP_STAGE: AppStage; API_STAGE: ApiStage }> = Object.freeze({
  APP_STAGE: APP_STAGES.find((stage) => stage === buildConfig.APP_STAGE) ?? "LIVE",
  API_STAGE: API_STAGES.find((stage) => stage === buildConfig.API_STAGE) ?? "production",
});

/** Comes from package.json; BUILDING.md says when to raise it. */
export { version };
export const wendleVersion = version;

/** For requests that send or expect JSON. */
export const jsonHeaders = {
  Accept: "application/json",
  "Content-Type": "application/json",
  "X-Client-Version": wendleVersion,
};

/** An update over the air is for all builds whose versions differ only in the last number. */
export const getRuntimeVersion = () => version.replace(/\d+$/, "x");

export type ServiceName =
  "api" | "functions" | "media" | "assets" | "app" | "games" | "rooms" | "socket" | "updates";

/**
 * Hosts are settings, one for each service and stage. A setting may carry a scheme and a port; one that is
 * missing becomes a name that never resolves, so that its requests fail like any lost connection.
 */
export const getHost = (service: ServiceName, apiStage: ApiStage = WENDLE_CONFIG.API_STAGE): string =>
  buildConfig.hosts?.[apiStage]?.[service] ?? `${service}.plio.invalid`;

/** Serves quest pictures, composite avatars and emoji. */
export const zobleHost = getHost("assets");

const withScheme = (host: string, scheme: "https" | "wss") =>
  /^\w+:\/\//.test(host) ? host : `${scheme}://${host}`;

/** `httpAddress(getHost("api"), "/graphql")`; the path begins with a slash. */
export const httpAddress = (host: string, path = "") => withScheme(host, "https") + path;

export const socketAddress = (host: string, path = "") =>
  withScheme(host, "wss").replace(/^http/, "ws") + path;
