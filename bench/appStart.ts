/** How long the app takes to start, beside an empty app on the same parts. See README.md in this folder. */
import { spawnSync } from "node:child_process";
import { cpSync, mkdirSync, mkdtempSync, rmSync, statSync, symlinkSync, writeFileSync } from "node:fs";
import { readdirSync } from "node:fs";
import { tmpdir } from "node:os";
import { dirname, join } from "node:path";
import { chromium } from "playwright-core";
import { startBackend } from "../backend/main";
import { findChromium } from "../scripts/chromium";
import { findFreePort } from "../scripts/ports";

const project = dirname(__dirname);
const rounds = Number(process.argv[2] ?? 15);

const emptyApp = `
import { AppRegistry, Text } from "react-native";
AppRegistry.registerComponent("Empty", () => () => <Text>Empty</Text>);
AppRegistry.runApplication("Empty", { rootTag: document.getElementById("root") });
`;

const build = (folder: string, target: string) => {
  const expo = join(project, "node_modules/expo/bin/cli");
  const { status, stderr } = spawnSync(
    process.execPath,
    [expo, "export", "--platform", "web", "--output-dir", target],
    { cwd: folder, env: { ...process.env, EXPO_OFFLINE: "1", EXPO_NO_TELEMETRY: "1" }, encoding: "utf8" },
  );
  if (status !== 0) throw new Error(`The build in ${folder} failed:\n${stderr}`);
  return target;
};

const makeEmptyApp = (folder: string) => {
  mkdirSync(folder);
  for (const name of ["babel.config.js", "metro.config.js"]) cpSync(join(project, name), join(folder, name));
  symlinkSync(join(project, "node_modules"), join(folder, "node_modules"), "junction");
  writeFileSync(join(folder, "package.json"), JSON.stringify({ name: "empty", main: "index.jsx" }));
  writeFileSync(
    join(folder, "app.json"),
    JSON.stringify({ expo: { name: "Empty", slug: "empty", web: { bundler: "metro", output: "single" } } }),
  );
  writeFileSync(join(folder, "index.jsx"), emptyApp);
  return folder;
};

const scriptSize = (folder: string): number =>
  readdirSync(folder, { recursive: true, withFileTypes: true })
    .filter((entry) => entry.name.endsWith(".js"))
    .reduce((total, entry) => total + statSync(join(entry.parentPath, entry.name)).size, 0);

const median = (values: number[]) => values.toSorted((a, b) => a - b)[Math.floor(values.length / 2)]!;

const main = async () => {
  const work = mkdtempSync(join(tmpdir(), "plio-start-"));
  const apps = {
    "empty app": build(makeEmptyApp(join(work, "empty")), join(work, "empty-build")),
    Plio: build(project, join(work, "plio-build")),
  };
  const browser = await chromium.launch({ executablePath: findChromium() });
  const times: Record<string, number[]> = { "empty app": [], Plio: [] };
  const backends = await Promise.all(
    Object.entries(apps).map(async ([name, folder]) => {
      const port = await findFreePort();
      const dataFolder = join(work, `${port}`);
      return { name, port, backend: await startBackend({ port, appSource: { folder }, dataFolder }) };
    }),
  );

  // In turns, so that whatever else the machine does meets both alike.
  for (let round = 0; round <= rounds; round++)
    for (const { name, port } of backends) {
      const context = await browser.newContext({ viewport: { width: 375, height: 812 } });
      const page = await context.newPage();
      await page.goto(`http://a.phones.localhost:${port}/`);
      const words = name === "Plio" ? page.getByRole("button") : page.getByText("Empty");
      await words.first().waitFor({ state: "visible" });
      const time = await page.evaluate(() => performance.now());
      // The first round warms the machine's caches.
      if (round > 0) times[name]!.push(time);
      await context.close();
    }

  const table = Object.entries(apps).map(([name, folder]) => ({
    app: name,
    "median ms": Math.round(median(times[name]!)),
    "slowest ms": Math.round(Math.max(...times[name]!)),
    "script kB": Math.round(scriptSize(folder) / 1024),
  }));
  console.table(table);

  await browser.close();
  for (const { backend } of backends) await backend.close();
  rmSync(work, { recursive: true, force: true });
  process.exit(0);
};

main().catch((err) => {
  console.error(err);
  process.exit(1);
});
