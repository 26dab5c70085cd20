/** The REST API: every path under "/v1", every answer a JSON record. */
import { bearerOf } from "../accounts/accounts";
import type { Parts } from "../parts";
import { notFound, readBodyRecord, sendJson } from "../server/answers";
import type { Service } from "../server/service";
import type { Handler } from "./call";
import { createDeviceHandlers } from "./devices";
import { infoHandlers } from "./info";
import { createSignInHandlers } from "./signIn";

export const createRestApi = (parts: Parts): NonNullable<Service["request"]> => {
  const handlers: Record<string, Handler> = {
    ...createDeviceHandlers(parts.attempts),
    ...createSignInHandlers(parts.attempts),
    ...infoHandlers,
  };
  return async (request, response, { pathname }) => {
    const path = pathname.replace(/^\/v1/, "");
    const name = `${request.method} ${path}`;
    const handler = Object.hasOwn(handlers, name) ? handlers[name] : undefined;
    if (!handler) throw notFound(pathname);
    await parts.controls.pass(path);
    const body = await readBodyRecord(request);
    const answer = await handler({ parts, body, token: bearerOf(request.headers.authorization) });
    sendJson(response, 200, answer ?? {});
  };
};
