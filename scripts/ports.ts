import { createServer } from "node:net";

const listenOnce = (port: number): Promise<number | null> =>
  new Promise((resolve) => {
    const server = createServer();
    server.once("error", () => resolve(null));
    server.listen(port, () => {
      const address = server.address();
      server.close(() => resolve(typeof address === "object" && address ? address.port : null));
    });
  });

export const isPortFree = async (port: number) => (await listenOnce(port)) !== null;

export const findFreePort = async () => {
  const port = await listenOnce(0);
  if (port === null) throw new Error("No free port was found on this machine.");
  return port;
};
