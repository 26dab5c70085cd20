/** `npm start` runs the app's bundler and the local backend, and prints the address to open. */
import { startBackend } from "../backend/main";
import { startBundler } from "./bundler";
import { isPortFree } from "./ports";

const port = Number(process.env.PORT ?? 8080);

/** A terminal shows the progress on one line. A log file, which keeps all lines, gets only one for each quarter. */
const createProgress = () => {
  let quarters = 0;
  return (percent: number) => {
    if (process.stdout.isTTY) process.stdout.write(`  ${percent} %\r`);
    else if (percent >= 25 * (quarters + 1)) {
      quarters = Math.floor(percent / 25);
      console.log(`  ${percent} %`);
    }
  };
};

const main = async () => {
  if (!Number.isInteger(port) || port < 1 || port > 65535) {
    console.error(`PORT must be a number from 1 to 65535, not "${process.env.PORT}".`);
    process.exit(1);
  }
  if (!(await isPortFree(port))) {
    console.error(`Port ${port} is in use. Choose another one: PORT=${port + 1} npm start`);
    process.exit(1);
  }

  const bundler = await startBundler({ phonesPort: port });
  let backend: Awaited<ReturnType<typeof startBackend>> | undefined;

  let ending = false;
  const end = async (code: number) => {
    if (ending) return;
    ending = true;
    await backend?.close();
    process.exit(code);
  };
  for (const signal of ["SIGINT", "SIGTERM", "SIGHUP"]) process.on(signal, () => void end(0));
  bundler.onExit(() => {
    if (!ending) console.error("The app's bundler has ended unexpectedly; its last words are above.");
    void end(1);
  });

  console.log("Building the app; the first time can take a few minutes. Then comes an address to open.");
  await bundler.warmUp(createProgress());
  backend = await startBackend({ port, appSource: { metro: bundler.address } });
  console.log(
    `\n  Two phones are waiting at  http://phones.localhost:${port}\n\n  Ctrl-C ends everything.\n`,
  );
};

main().catch((err) => {
  console.error(err instanceof Error ? err.message : err);
  process.exit(1);
});
