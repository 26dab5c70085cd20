import type { IncomingMessage, ServerResponse } from "node:http";
import { isRecord } from "../../app/utils/isRecord";
import { Refusal, errorBody, unknownError } from "./refusal";

export const sendJson = (response: ServerResponse, status: number, body: unknown) => {
  response.writeHead(status, {
    "content-type": "application/json; charset=utf-8",
    "cache-control": "no-store",
  });
  response.end(JSON.stringify(body));
};

/** The answer to a call that failed. Unexpected errors are logged here, and the caller learns no details. */
export const describeFailure = (err: unknown) => {
  if (err instanceof Refusal) return { status: err.status, body: errorBody(err.status, err.message) };
  console.error("The backend failed:", err);
  return { status: 500, body: errorBody(500, unknownError) };
};

export const sendFailure = (response: ServerResponse, err: unknown) => {
  // The caller has hung up, which is no failure of the backend.
  if (response.destroyed) return;
  const { status, body } = describeFailure(err);
  if (response.headersSent) response.destroy();
  else sendJson(response, status, body);
};

export const notFound = (path: string) =>
  new Refusal("NOT_FOUND", { status: 404, text: `Nothing is at ${path}` });

const MEGABYTE = 1024 * 1024;

const readBody = async (request: IncomingMessage, limit = MEGABYTE): Promise<Buffer> => {
  const chunks: Buffer[] = [];
  let size = 0;
  for await (const chunk of request as AsyncIterable<Buffer>) {
    size += chunk.length;
    if (size <= limit) chunks.push(chunk);
  }
  // Refused only after the whole body has come: a caller that is still sending does not read the answer.
  if (size > limit) throw new Refusal("REQUEST_TOO_LARGE", { status: 413 });
  return Buffer.concat(chunks);
};

export type JsonRecord = Record<string, unknown>;

/** More levels than any phone sends, but few enough for recursive functions. */
const DEEPEST = 100;

const isTooDeep = (value: unknown, left = DEEPEST): boolean =>
  typeof value === "object" &&
  value !== null &&
  (left === 0 || Object.values(value).some((inner) => isTooDeep(inner, left - 1)));

/** The body as a record; an absent one counts as empty. */
export const readBodyRecord = async (request: IncomingMessage, limit?: number): Promise<JsonRecord> => {
  const text = (await readBody(request, limit)).toString("utf8");
  if (!text) return {};
  try {
    const body: unknown = JSON.parse(text);
    if (isRecord(body) && !isTooDeep(body)) return body;
  } catch {
    // Refused below.
  }
  throw new Refusal("INVALID_REQUEST", { text: "The body must be a JSON object, and not a deep one" });
};
