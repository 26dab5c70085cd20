/** One port for all services. The host name of a call decides which service answers. */
import { createServer, type IncomingMessage, type ServerResponse } from "node:http";
import type { AddressInfo } from "node:net";
import type { Duplex } from "node:stream";
import { describeFailure, notFound, sendFailure } from "./answers";
import { createAddresses, findHost, type Addresses, type HostName } from "./hosts";
import { Refusal } from "./refusal";
import type { Service } from "./service";

type Services = Record<HostName, Service>;

const pathOf = ({ url }: IncomingMessage, addresses: Addresses, host: HostName) => {
  // Some clients send the whole address; only its path counts.
  const path = /^https?:\/\/[^/]*(.*)$/i.exec(url ?? "")?.[1] ?? url;
  return new URL(addresses.http(host) + (path?.startsWith("/") ? path : "/"));
};

/** Refuses calls from pages of other origins. Callers that are no pages send no origin. */
const checkOrigin = ({ headers: { origin } }: IncomingMessage, addresses: Addresses, host: HostName) => {
  if (origin && origin !== addresses.http(host) && !addresses.isPhoneOrigin(origin))
    throw new Refusal("ORIGIN_NOT_ALLOWED", { status: 403 });
};

const allowOrigin = ({ headers }: IncomingMessage, response: ServerResponse) => {
  response.setHeader("vary", "Origin");
  if (!headers.origin) return;
  response.setHeader("access-control-allow-origin", headers.origin);
  response.setHeader("access-control-expose-headers", "*");
};

const answerPreflight = ({ headers }: IncomingMessage, response: ServerResponse) => {
  response.writeHead(204, {
    "access-control-allow-methods": "GET, HEAD, POST, PUT, DELETE",
    "access-control-allow-headers": headers["access-control-request-headers"] ?? "",
    "access-control-max-age": "600",
  });
  response.end();
};

const refuseSocket = (socket: Duplex, err: unknown) => {
  const { status, body } = describeFailure(err);
  const text = JSON.stringify(body);
  const headers = `content-type: application/json\r\ncontent-length: ${Buffer.byteLength(text)}`;
  socket.end(`HTTP/1.1 ${status} Refused\r\nconnection: close\r\n${headers}\r\n\r\n${text}`);
};

/** `createServices` gets addresses with the actual port, which the system chooses if `port` is 0. */
export const startServer = async (port: number, createServices: (addresses: Addresses) => Services) => {
  const server = createServer();
  await new Promise<void>((resolve, reject) => {
    server.once("error", reject);
    // Only this machine can connect.
    server.listen(port, "127.0.0.1", resolve);
  });
  const taken = (server.address() as AddressInfo).port;
  const addresses = createAddresses(taken);
  let services: Services;
  try {
    services = createServices(addresses);
  } catch (err) {
    server.close();
    throw err;
  }

  const answer = async (request: IncomingMessage, response: ServerResponse) => {
    const host = findHost(request.headers.host);
    if (!host) {
      response.writeHead(302, { location: addresses.http("page") });
      response.end();
      return;
    }
    const url = pathOf(request, addresses, host);
    checkOrigin(request, addresses, host);
    allowOrigin(request, response);
    if (request.method === "OPTIONS") return answerPreflight(request, response);
    const service = services[host];
    if (!service.request) throw notFound(url.pathname);
    await service.request(request, response, url);
  };
  server.on("request", (request: IncomingMessage, response: ServerResponse) => {
    answer(request, response).catch((err: unknown) => sendFailure(response, err));
  });

  const upgraded = new Set<Duplex>();
  const upgrade = async (request: IncomingMessage, socket: Duplex, head: Buffer) => {
    const host = findHost(request.headers.host);
    const service = host ? services[host] : undefined;
    if (!host || !service?.upgrade) throw notFound(request.url ?? "/");
    checkOrigin(request, addresses, host);
    await service.upgrade(request, socket, head, pathOf(request, addresses, host));
  };
  server.on("upgrade", (request: IncomingMessage, socket: Duplex, head: Buffer) => {
    upgraded.add(socket);
    socket.once("close", () => upgraded.delete(socket));
    socket.on("error", () => socket.destroy());
    upgrade(request, socket, head).catch((err: unknown) => refuseSocket(socket, err));
  });

  return {
    port: taken,
    close: async () => {
      const ended = new Promise((resolve) => server.close(resolve));
      await Promise.all(Object.values(services).map((service) => service.close?.()));
      for (const socket of upgraded) socket.destroy();
      server.closeAllConnections();
      await ended;
    },
  };
};
