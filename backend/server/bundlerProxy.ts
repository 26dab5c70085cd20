/** Passes the phones' calls and sockets on to the app's bundler, so that changes of the code show at once. */
import { request as send, type IncomingHttpHeaders } from "node:http";
import type { Duplex } from "node:stream";
import { Refusal } from "./refusal";
import type { Service } from "./service";

/** The bundler only answers calls whose headers name its own address. */
const headersFor = (headers: IncomingHttpHeaders, bundler: URL): IncomingHttpHeaders => ({
  ...headers,
  host: bundler.host,
  ...(headers.origin && { origin: bundler.origin }),
  ...(headers.referer && { referer: `${bundler.origin}/` }),
});

/**
 * Ties two sockets so that neither outlives the other. Node throws an error event that has no
 * listener, so these listeners also keep a broken connection from ending the process. Destroying a
 * destroyed socket does nothing, so the two sides cannot go round in circles.
 */
const closeTogether = (a: Duplex, b: Duplex) => {
  for (const [one, other] of [
    [a, b],
    [b, a],
  ] as const) {
    one.on("error", () => other.destroy());
    one.on("close", () => other.destroy());
  }
};

/** Runs in place of an app that cannot be built: shows what is wrong, and starts the app once it is mended. */
const waitForRepair = String.raw`
const { src } = document.currentScript;
const text = document.body.appendChild(document.createElement("pre"));
text.style = "position: fixed; inset: 0; margin: 0; padding: 60px 16px; overflow: auto; color: white; background: #1b0036; white-space: pre-wrap; overflow-wrap: anywhere";
const tryAgain = async () => {
  const answer = await fetch(src);
  if (answer.ok) return location.reload();
  text.textContent = (await answer.json()).message.replace(/\x1b\[\d+m|\n +at [^]*/g, "");
  setTimeout(tryAgain, 1000);
};
tryAgain();
`;

export const createBundlerProxy = (address: string): Service => {
  const bundler = new URL(address);
  const target = { host: bundler.hostname, port: bundler.port };

  return {
    request: (request, response) =>
      new Promise((resolve, reject) => {
        const { method, url: path } = request;
        const asked = send({ ...target, method, path, headers: headersFor(request.headers, bundler) });
        asked.on("response", (answer) => {
          // Browsers do not run a script that comes with status 500, so the repair script goes out
          // with 200. Its own fetch does not have the destination "script", so it gets the real
          // 500 until the bundler can build again.
          if (answer.statusCode === 500 && request.headers["sec-fetch-dest"] === "script") {
            // An unread body would hold the connection to the bundler, so it is read and dropped.
            answer.resume();
            response.writeHead(200, { "content-type": "text/javascript", "cache-control": "no-store" });
            response.end(waitForRepair, resolve);
            return;
          }
          response.writeHead(answer.statusCode ?? 502, answer.headers);
          answer.pipe(response);
          answer.on("end", resolve);
          answer.on("error", reject);
        });
        asked.on("error", () =>
          reject(
            new Refusal("BUNDLER_UNREACHABLE", { status: 502, text: "The app's bundler does not answer" }),
          ),
        );
        // If the phone hangs up early, this ends the call to the bundler; after a finished answer
        // there is nothing left to stop.
        response.on("close", () => asked.destroy());
        request.pipe(asked);
      }),

    upgrade: ({ method, url: path, headers }, socket, head) => {
      const asked = send({ ...target, method, path, headers: headersFor(headers, bundler) });
      asked.on("upgrade", (answer, bundlerSocket, bundlerHead) => {
        const lines = Object.entries(answer.headers).map(([name, value]) => `${name}: ${String(value)}`);
        // Node has already parsed the bundler's 101 answer, so its head is written anew for the
        // phone. The two empty strings make the blank line that ends it.
        socket.write(["HTTP/1.1 101 Switching Protocols", ...lines, "", ""].join("\r\n"));
        closeTogether(socket, bundlerSocket);
        // Either side may have sent bytes right behind its head. They go out before the pipes
        // start, which would not carry them.
        socket.write(bundlerHead);
        bundlerSocket.write(head);
        bundlerSocket.pipe(socket).pipe(bundlerSocket);
      });
      // An ordinary answer means that the bundler refused the switch.
      asked.on("response", () => socket.destroy());
      asked.on("error", () => socket.destroy());
      socket.on("error", () => asked.destroy());
      asked.end();
    },
  };
};
