import { createServer } from "node:net";

const listenOnce = (port: number, host?: string): Promise<number | null> =>
  new Promise((resolve) => {
    const server = createServer();
    server.once("error", () => resolve(null));
    server.listen(port, host, () => {
      const address = server.address();
      server.close(() => resolve(typeof address === "object" && address ? address.port : null));
    });
  });

/** Tries both, because on some systems a port can be free on one address and taken on another. */
export const isPortFree = async (port: number) =>
  (await listenOnce(port)) !== null && (await listenOnce(port, "127.0.0.1")) !== null;

export const findFreePort = async () => {
  const port = await listenOnce(0);
  if (port === null) throw new Error("No free port was found on this machine.");
  return port;
};
