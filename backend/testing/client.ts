/** Talks to a backend as phones do. Node resolves no "*.localhost", so the host goes in a header. */
import { mkdtempSync, rmSync } from "node:fs";
import { request as send } from "node:http";
import { tmpdir } from "node:os";
import { join } from "node:path";
import WebSocket from "ws";
import { startBackend, type BackendOptions } from "../main";
import { createAddresses, type HostName } from "../server/hosts";

/**
 * Carries the body twice: `bytes` exactly as received, so that hashes and signatures can be
 * checked against it, and `body` parsed. A refusal arrives as such an answer too.
 */
type Answer<Body = any> = {
  status: number;
  headers: Record<string, string | string[] | undefined>;
  bytes: Buffer;
  /** The parsed body; undefined for anything but JSON. */
  body: Body;
};

type CallOptions = {
  method?: string;
  body?: unknown;
  token?: string;
  headers?: Record<string, string>;
};

/**
 * Answers without a body, such as a 204, and files that are not JSON make JSON.parse throw. They
 * must not fail the call.
 */
const parse = (text: string) => {
  try {
    return JSON.parse(text);
  } catch {
    return undefined;
  }
};

export const createClient = (port: number) => {
  const { http } = createAddresses(port);
  // `host` drops the scheme but keeps a port that is not the scheme's default.
  const hostOf = (name: HostName) => new URL(http(name)).host;

  const call = (host: HostName, path: string, { method, body, token, headers }: CallOptions = {}) =>
    new Promise<Answer>((resolve, reject) => {
      // A string goes out as it is, so a test can send broken JSON. Without a body and a method
      // the call is a GET, with a body a POST.
      const text = body === undefined || typeof body === "string" ? body : JSON.stringify(body);
      const asked = send(
        {
          // A new connection: after some busy seconds, the server may be closing the last one at this moment.
          agent: false,
          host: "127.0.0.1",
          port,
          path,
          method: method ?? (text === undefined ? "GET" : "POST"),
          headers: {
            host: hostOf(host),
            "content-type": "application/json",
            ...(token && { authorization: `Bearer ${token}` }),
            ...headers,
          },
        },
        (answer) => {
          // The chunks are joined before decoding, because a character of several bytes may be
          // split between two of them.
          const chunks: Buffer[] = [];
          answer.on("data", (chunk) => chunks.push(chunk));
          answer.on("error", reject);
          answer.on("end", () => {
            const bytes = Buffer.concat(chunks);
            resolve({
              status: answer.statusCode ?? 0,
              headers: answer.headers,
              bytes,
              body: parse(bytes.toString("utf8")),
            });
          });
        },
      );
      asked.on("error", reject);
      asked.end(text);
    });

  return {
    http,
    call,
    // "/public/x" becomes "/v1/public/x" here, while `control` adds the slash itself: "mailbox"
    // becomes "/control/mailbox".
    rest: (path: string, options?: CallOptions) => call("api", `/v1${path}`, options),
    control: (path: string, options?: CallOptions) => call("page", `/control/${path}`, options),
    /** The answer's `data`, or its first error message. */
    graphql: async (token: string, query: string, variables?: object, operationName?: string) => {
      const { status, body } = await call("api", "/graphql", {
        token,
        body: { query, variables, operationName },
      });
      // When the body is not JSON, `data` and `error` are both undefined, and only the status
      // tells what happened.
      return { status, data: body?.data, error: body?.errors?.[0]?.message as string | undefined, body };
    },
    socket: (host: HostName, path: string, headers: Record<string, string> = {}) =>
      new WebSocket(`ws://127.0.0.1:${port}${path}`, { headers: { host: hostOf(host), ...headers } }),
  };
};

type Client = ReturnType<typeof createClient>;

/** Starts a backend with empty data on a free port. */
export const startTestBackend = async (options: Partial<BackendOptions> = {}) => {
  // Pass the folder of a stopped backend to start another one with the same data. Port 0 lets the
  // system choose a free port. `dataFolder` is repeated after the options, so that an undefined
  // one there cannot replace it.
  const dataFolder = options.dataFolder ?? mkdtempSync(join(tmpdir(), "plio-backend-"));
  const backend = await startBackend({ port: 0, appSource: { folder: dataFolder }, ...options, dataFolder });
  return {
    ...createClient(backend.port),
    dataFolder,
    /** Stops the backend, but keeps its data for another one. */
    stop: backend.close,
    // The folder goes last, when the backend has stopped using it. A folder that was passed in is
    // removed as well.
    close: async () => {
      await backend.close();
      rmSync(dataFolder, { recursive: true, force: true });
    },
  };
};

/**
 * Gives each phone without a given id a new one: test1, then test2.
 */
let phones = 0;

/** Signs a new phone in, as a guest or with an e-mail address. */
export const signInPhone = async (
  client: Client,
  { email, deviceId = `PLIO-ANDROID-test${++phones}` }: { email?: string; deviceId?: string } = {},
) => {
  const {
    body: { deviceToken },
  } = await client.rest("/public/request-auth-token-with-app-check", { body: { deviceId } });
  // The POST has a code sent, the mailbox shows the letter, and the PUT trades the code for a user
  // token. The code comes from the first letter listed, so sign in by e-mail one phone at a time.
  const withCode = async () => {
    await client.rest("/public-client/verify-email", { token: deviceToken, body: { email, deviceId } });
    const { body: letters } = await client.control("mailbox");
    return client.rest("/public-client/verify-email", {
      method: "PUT",
      token: deviceToken,
      body: { email, deviceId, code: letters[0].code, useNewOnboarding: true },
    });
  };
  const asGuest = () =>
    client.rest("/public-client/verify-guest-user", {
      token: deviceToken,
      body: { deviceId, useNewOnboarding: true },
    });
  const { body } = await (email ? withCode() : asGuest());
  const token: string = body.token;
  // A signed token is header.payload.signature, and the middle part is base64url JSON:
  // {"user_id":7} there gives 7. If the answer held no token, this line throws.
  const userId: number = JSON.parse(Buffer.from(token.split(".")[1] ?? "", "base64url").toString()).user_id;
  return { deviceId, deviceToken: deviceToken as string, token, userId };
};
