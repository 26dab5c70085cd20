/** Runs the app's bundler as a child process. It rebuilds the app at each change and updates the phones. */
import { spawn } from "node:child_process";
import { dirname, join } from "node:path";
import { setTimeout as wait } from "node:timers/promises";
import { createBundlerNews } from "./bundlerNews";
import { findFreePort } from "./ports";

const project = dirname(__dirname);

export const startBundler = async ({ phonesPort }: { phonesPort: number }) => {
  const port = await findFreePort();
  const address = `http://127.0.0.1:${port}`;
  const child = spawn(
    process.execPath,
    [join(project, "node_modules/expo/bin/cli"), "start", "--port", String(port), "--localhost"],
    {
      cwd: project,
      stdio: ["ignore", "pipe", "pipe"],
      env: {
        ...process.env,
        CI: "0",
        EXPO_PUBLIC_PHONES_PORT: String(phonesPort),
        // Shows the tools for developers, such as the component catalogue in the settings.
        EXPO_PUBLIC_APP_STAGE: process.env.EXPO_PUBLIC_APP_STAGE ?? "ALPHA",
        // Without this each start downloads a debugger of a hundred megabytes, which a browser does not need.
        EXPO_UNSTABLE_HEADLESS: "1",
      },
    },
  );
  // The bundler must not go on when this process ends, for whatever reason.
  process.once("exit", () => child.kill());

  let words = "";
  const findNews = createBundlerNews();
  const listen = (chunk: Buffer) => {
    words = (words + chunk.toString()).slice(-4000);
    for (const message of findNews(chunk.toString())) console.log(message);
  };
  child.stdout.on("data", listen);
  child.stderr.on("data", listen);

  const answers = async () => {
    for (let waited = 0; waited < 60_000; waited += 250) {
      if (child.exitCode !== null) throw new Error(`The app's bundler did not start:\n${words}`);
      const page = await fetch(`${address}/`).catch(() => null);
      if (page?.ok) return page.text();
      await wait(250);
    }
    throw new Error("The app's bundler did not answer within a minute.");
  };

  return {
    address,
    /** Makes the first build, which is the slow one, so that the phones open at once. */
    warmUp: async (onProgress?: (percent: number) => void) => {
      const script = /<script src="([^"]+)"/.exec(await answers())?.[1];
      if (!script) throw new Error("The app's page holds no script.");
      // If the app cannot be built, the bundler prints the reason, and the phones wait until it can.
      const bundle = await fetch(address + script.replaceAll("&amp;", "&"), {
        // Asks for the progress of the build, which then comes before the script.
        headers: { Accept: "multipart/mixed" },
      });
      for await (const part of bundle.body!.pipeThrough(new TextDecoderStream())) {
        const percent = /^\{"done":\d+,"total":\d+,"percent":(\d+)\}/m.exec(part)?.[1];
        if (percent) onProgress?.(Number(percent));
      }
    },
    onExit: (listener: () => void) => child.on("exit", listener),
    close: () => child.kill(),
  };
};
