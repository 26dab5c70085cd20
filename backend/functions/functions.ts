/** The logging function. Phones may also use it before anybody signs in. */
import { bearerOf } from "../accounts/accounts";
import type { Parts } from "../parts";
import { notFound, readBodyRecord, sendJson } from "../server/answers";
import type { Service } from "../server/service";

/** In bytes. Phones of signed-in users also send dumps of the app's state as log records. */
const LIMIT_FOR_USERS = 16 * 1024 * 1024;

export const createFunctions = ({ tokens, logRecords, controls }: Parts): Service => ({
  request: async (request, response, { pathname }) => {
    if (pathname !== "/functions/wendle-logger" || request.method !== "POST") throw notFound(pathname);
    await controls.pass(pathname);
    const claims = await tokens.read("user", bearerOf(request.headers.authorization));
    const record = await readBodyRecord(request, claims ? LIMIT_FOR_USERS : undefined);
    logRecords.add(record, claims?.user_id ?? null);
    sendJson(response, 200, {});
  },
});
