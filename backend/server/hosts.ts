/**
 * Every service has a host name of its own, as in production, but all share one port. Browsers resolve names that end
 * in "localhost" by themselves.
 */
const DOMAIN = "phones.localhost";

const phoneNames = ["a", "b"] as const;

const serviceNames = [
  "api",
  "functions",
  "media",
  "assets",
  "app",
  "games",
  "rooms",
  "socket",
  "updates",
] as const;

export type HostName = "page" | (typeof phoneNames)[number] | (typeof serviceNames)[number];

const hostNames: readonly HostName[] = ["page", ...phoneNames, ...serviceNames];

const domainOf = (name: HostName) => (name === "page" ? DOMAIN : `${name}.${DOMAIN}`);

/** Which service the value of a "Host" header names; null for any other host. */
export const findHost = (header: string | undefined): HostName | null => {
  const domain = header?.toLowerCase().replace(/:\d+$/, "");
  return hostNames.find((name) => domainOf(name) === domain) ?? null;
};

export type Addresses = {
  /** `http("media")` gives "http://media.phones.localhost:8080". */
  http: (name: HostName) => string;
  ws: (name: HostName) => string;
  /** Whether pages of this origin may call the services: only the two phones and the page around them may. */
  isPhoneOrigin: (origin: string) => boolean;
};

export const createAddresses = (port: number): Addresses => {
  const http = (name: HostName) => `http://${domainOf(name)}:${port}`;
  const phoneOrigins = [http("page"), ...phoneNames.map(http)];
  return {
    http,
    ws: (name) => http(name).replace("http", "ws"),
    isPhoneOrigin: (origin) => phoneOrigins.includes(origin),
  };
};
