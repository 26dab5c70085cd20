import { mkdirSync, mkdtempSync, rmSync, writeFileSync } from "node:fs";
import { createServer, type Server } from "node:http";
import type { AddressInfo } from "node:net";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { WebSocketServer } from "ws";
import { signInPhone, startTestBackend } from "../testing/client";

const folder = mkdtempSync(join(tmpdir(), "plio-app-"));
let backend: Awaited<ReturnType<typeof startTestBackend>>;

beforeAll(async () => {
  mkdirSync(join(folder, "app/static"), { recursive: true });
  // This lies next to the served folder, not in it, so that the paths that climb out have
  // something to find.
  writeFileSync(join(folder, "secret.txt"), "not for phones");
  writeFileSync(join(folder, "app/index.html"), "the app");
  writeFileSync(join(folder, "app/static/code.js"), "the code");
  backend = await startTestBackend({ appSource: { folder: join(folder, "app") } });
});
afterAll(async () => {
  await backend.close();
  rmSync(folder, { recursive: true });
});

it("gives phones the built app, whatever screen they open, and nothing beside it", async () => {
  const get = async (path: string) => {
    const { status, bytes } = await backend.call("a", path);
    return [status, status === 200 ? bytes.toString() : ""];
  };
  expect(await get("/")).toEqual([200, "the app"]);
  // A path without an extension counts as a screen of the app and gets index.html.
  // "/static/lost.js" below has an extension, so it stays a 404.
  expect(await get("/friend/k7q?x=1")).toEqual([200, "the app"]);
  expect(await get("/static/code.js")).toEqual([200, "the code"]);
  expect(await get("/static/lost.js")).toEqual([404, ""]);
  // URL parsing itself resolves "..", even when its dots are encoded, but leaves "%2f" alone. The
  // last two paths therefore reach findFile, which decodes them: "/static/..%2f..%2fsecret.txt"
  // becomes "secret.txt" beside the app folder and fails the prefix check.
  for (const path of [
    "/../secret.txt",
    "/%2e%2e/secret.txt",
    "/..%2fsecret.txt",
    "/static/..%2f..%2fsecret.txt",
  ])
    expect((await backend.call("a", path)).bytes.toString()).not.toContain("not for phones");
});

it("gives games a page that can neither hear or see the user nor open dialogs", async () => {
  const { status, headers } = await backend.call("games", "/four-in-a-row/?gameId=1");
  expect([status, headers["permissions-policy"]]).toEqual([200, "microphone=(), camera=()"]);
  // The lookahead fails if a forbidden word comes anywhere after "sandbox ": "sandbox
  // allow-scripts" passes, "sandbox allow-scripts allow-popups" does not.
  expect(headers["content-security-policy"]).toMatch(/^sandbox (?!.*(modals|downloads|popups))/);
});

it("answers the phones' own pages and callers that are no pages", async () => {
  const flags = (origin?: string) =>
    backend.rest("/public/feature-flags", { headers: origin ? { origin } : {} });
  // Origins are compared whole, port included, so the port must be that of the running backend.
  const port = new URL(backend.http("api")).port;
  const own = `http://a.phones.localhost:${port}`;
  const answer = await flags(own);
  expect(answer.status).toBe(200);
  expect(answer.headers["access-control-allow-origin"]).toBe(own);
  expect((await flags()).status).toBe(200);
  // Browsers send "null" for a sandboxed page without an origin of its own. The games host is one
  // of the backend's names, yet not a phone origin.
  for (const origin of ["http://evil.example", "null", `http://games.phones.localhost:${port}`])
    expect((await flags(origin)).status).toBe(403);

  // Browsers ask this way before a call with an "authorization" header, and make the call only if
  // the answer allows that header.
  const preflight = await backend.call("api", "/graphql", {
    method: "OPTIONS",
    headers: { origin: own, "access-control-request-headers": "authorization" },
  });
  expect(preflight.status).toBe(204);
  expect(preflight.headers["access-control-allow-headers"]).toBe("authorization");
});

it("answers nonsense with a JSON error", async () => {
  const path = "/public/open-link";
  const refused = async (body: string) => (await backend.rest(path, { body })).body.err.code;
  // "{" fails in JSON.parse, while "[]" parses but is no record; both end in the same refusal.
  expect(await refused("{")).toBe(400);
  expect(await refused("[]")).toBe(400);
  // Two million letters exceed the limit of 1,048,576 bytes.
  expect(await refused(`{"url":"${"x".repeat(2_000_000)}"}`)).toBe(413);
  expect((await backend.rest("/nothing/here")).body.err).toMatchObject({ code: 404 });
  // A plain object has something under this name without anyone having put it there, so a careless
  // lookup would find it.
  expect((await backend.rest("/__proto__")).status).toBe(404);

  // Usual file systems allow no name this long. The error from statSync has to end as a 404, not a
  // 500.
  expect((await backend.call("page", `/${"a".repeat(5000)}`)).status).toBe(404);

  const { token } = await signInPhone(backend);
  const ask = (body: unknown) => backend.call("api", "/graphql", { token, body });
  // Turning this object into a string throws, because its toString is not a function.
  const odd = { query: "{ currentUser { id } }", operationName: { toString: 5 } };
  expect((await ask(odd)).body.errors[0].message).toMatch(/^\[halvo\]\[INVALID_REQUEST\]/);
  // These 100,000 brackets are well below the size limit, so the depth check has to refuse them.
  // It gives up after 100 levels and so does not exhaust the stack itself.
  const deep = `{"variables":{"a":${"[".repeat(50_000)}${"]".repeat(50_000)}}}`;
  expect((await ask(deep)).status).toBe(400);
  const query = "query ($id: Int!) { userById(id: $id) { id } }";
  expect((await backend.graphql(token, query, { id: "x" })).error).toMatch(/^\[halvo\]\[INVALID_REQUEST\] /);
});

describe("with the app's bundler", () => {
  let bundler: Server;
  let phones: Awaited<ReturnType<typeof startTestBackend>>;

  beforeAll(async () => {
    bundler = createServer(({ headers, url }, response) => {
      if (url === "/broken.bundle") response.statusCode = 500;
      response.end(JSON.stringify({ url, host: headers.host, origin: headers.origin }));
    });
    const sockets = new WebSocketServer({ server: bundler });
    sockets.on("connection", (socket) => socket.on("message", (text) => socket.send(`heard ${text}`)));
    // Port 0 lets the system pick a free one, which can be read only once the server listens.
    await new Promise<void>((resolve) => bundler.listen(0, "127.0.0.1", resolve));
    const metro = `http://127.0.0.1:${(bundler.address() as AddressInfo).port}`;
    phones = await startTestBackend({ appSource: { metro } });
  });
  afterAll(async () => {
    await phones.close();
    bundler.close();
  });

  it("passes calls and sockets on under the bundler's own name", async () => {
    const { host } = new URL(`http://127.0.0.1:${(bundler.address() as AddressInfo).port}`);
    const origin = phones.http("b");
    const answer = await phones.call("b", "/index.bundle?dev=true", { headers: { origin } });
    // The phone sent its own origin; the echo shows the bundler's, as headersFor replaced it. Path
    // and query arrive unchanged.
    expect(answer.body).toEqual({ url: "/index.bundle?dev=true", host, origin: `http://${host}` });

    const socket = phones.socket("b", "/hot", { origin });
    // The socket opens only if the handshake passed on by the proxy is valid, and the reply shows
    // that bytes flow both ways.
    const heard = await new Promise((resolve) => {
      socket.on("open", () => socket.send("hello"));
      socket.on("message", (text) => resolve(String(text)));
    });
    socket.terminate();
    expect(heard).toBe("heard hello");
  });

  it("gives a phone something to run while the app cannot be built", async () => {
    const get = (destination: string) =>
      phones.call("a", "/broken.bundle", { headers: { "sec-fetch-dest": destination } });
    const script = await get("script");
    expect([script.status, script.headers["content-type"]]).toEqual([200, "text/javascript"]);
    // The Function constructor parses the script without running it, so no browser document is
    // needed.
    expect(() => new Function(script.bytes.toString())).not.toThrow();
    // The script itself needs the real answer, to notice when the app can be built again.
    expect((await get("empty")).status).toBe(500);
  });
});
