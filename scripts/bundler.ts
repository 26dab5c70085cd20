/** The app's bundler as a child process: it rebuilds on every change and tells the phones. */
import { spawn } from "node:child_process";
import { dirname, join } from "node:path";
import { findFreePort } from "./ports";

const project = dirname(__dirname);

/** What the bundler says when all is well. Its own address would send people to the wrong page. */
const chatter = new RegExp(
  [
    "^Starting |^Waiting on |^Logs for your project|Bundled \\d+ms|versions endpoint|React Native DevTools",
    // The phones' own consoles: their errors and warnings stay.
    '^Web +(LOG|DEBUG|INFO) |^ \\{"rootTag|^Development-level warnings|^Performance optimizations',
    "^\\s+at .*node_modules|^\\s*$",
  ].join("|"),
);

export const startBundler = async ({ phonesPort }: { phonesPort: number }) => {
  const port = await findFreePort();
  const address = `http://127.0.0.1:${port}`;
  const child = spawn(
    process.execPath,
    [join(project, "node_modules/expo/bin/cli"), "start", "--port", String(port), "--localhost"],
    {
      cwd: project,
      stdio: ["ignore", "pipe", "pipe"],
      env: { ...process.env, CI: "0", EXPO_PUBLIC_PHONES_PORT: String(phonesPort) },
    },
  );

  let words = "";
  const listen = (chunk: Buffer) => {
    words = (words + chunk.toString()).slice(-4000);
    const news = chunk
      .toString()
      .split("\n")
      .filter((line) => !chatter.test(line));
    if (news.some((line) => line.trim())) console.log(news.join("\n").trimEnd());
  };
  child.stdout.on("data", listen);
  child.stderr.on("data", listen);

  const answers = async () => {
    for (let waited = 0; waited < 60_000; waited += 250) {
      if (child.exitCode !== null) throw new Error(`The app's bundler did not start:\n${words}`);
      const page = await fetch(`${address}/`).catch(() => null);
      if (page?.ok) return page.text();
      await new Promise((resolve) => setTimeout(resolve, 250));
    }
    throw new Error("The app's bundler did not answer within a minute.");
  };

  return {
    address,
    /** The first build is the slow one: done here, so that the phones open at once. */
    warmUp: async () => {
      const script = /<script src="([^"]+)"/.exec(await answers())?.[1];
      if (!script) throw new Error("The app's page holds no script.");
      const bundle = await fetch(address + script.replaceAll("&amp;", "&"));
      if (!bundle.ok) throw new Error(`The app could not be built:\n${(await bundle.text()).slice(0, 2000)}`);
      await bundle.arrayBuffer();
    },
    onExit: (listener: () => void) => child.on("exit", listener),
    close: () => child.kill("SIGTERM"),
  };
};
