/**
 * `npm test` runs all checks that a change must pass. Each one runs even if an earlier one has failed. The output of
 * failed checks is shown, and the last line has the totals.
 */
import { spawn } from "node:child_process";
import { mkdirSync, readFileSync, rmSync } from "node:fs";
import { dirname, join } from "node:path";
import { findChromium } from "./chromium";

const project = dirname(__dirname);
const builds = join(project, ".cache/test");
const bin = (name: string) => join(project, "node_modules/.bin", name);
const tsx = (file: string, ...rest: string[]) => [process.execPath, "--import", "tsx", file, ...rest];

type Outcome = { passed: number; failed: number };

/**
 * Resolves even if the program fails or cannot be started, so that one failed check does not stop
 * the later ones. After an `error`, a later `close` changes nothing, as a promise settles only
 * once. A program ended by a signal has no exit code and counts as failed.
 */
const run = (command: string[], env: Record<string, string> = {}): Promise<{ ok: boolean; output: string }> =>
  new Promise((resolve) => {
    const [file = "", ...rest] = command;
    const child = spawn(file, rest, {
      cwd: project,
      stdio: ["ignore", "pipe", "pipe"],
      env: { ...process.env, NO_COLOR: "1", ...env },
    });
    let output = "";
    child.stdout.on("data", (chunk) => (output += chunk));
    child.stderr.on("data", (chunk) => (output += chunk));
    child.on("error", (err) => resolve({ ok: false, output: String(err) }));
    child.on("close", (code) => resolve({ ok: code === 0, output }));
  });

const check = async (
  name: string,
  command: string[],
  { env, count }: { env?: Record<string, string>; count?: (output: string) => Outcome | null } = {},
): Promise<Outcome> => {
  const start = Date.now();
  const { ok, output } = await run(command, env);
  // Without a counter, or if it returns null, the whole check counts as one, judged by its exit
  // code. If a program ends with code 1 but its count is 40 passed and 0 failed, the outcome
  // becomes 40 passed and 1 failed.
  const counted = count?.(output) ?? { passed: ok ? 1 : 0, failed: ok ? 0 : 1 };
  // A check with an error code counts as failed even if it names no failed test.
  const outcome = ok || counted.failed > 0 ? counted : { ...counted, failed: 1 };
  const seconds = ((Date.now() - start) / 1000).toFixed(1);
  console.log(`${outcome.failed ? "✗" : "✓"} ${name} (${seconds} s)`);
  if (outcome.failed) console.log(output.trimEnd() + "\n");
  return outcome;
};

const jestReport = join(builds, "jest.json");
const countJest = (): Outcome | null => {
  try {
    const report = JSON.parse(readFileSync(jestReport, "utf8"));
    // A suite that crashes before its tests run has no failed tests, so such suites are added: 2
    // failed tests and 1 crashed suite give 3.
    return {
      passed: report.numPassedTests,
      failed: report.numFailedTests + report.numRuntimeErrorTestSuites,
    };
  } catch {
    // With no readable report, the exit code of Jest decides.
    return null;
  }
};

/** Each road prints a line "✓ …" or "✗ …". */
const countRoads = (output: string): Outcome | null => {
  const lines = output.split("\n");
  const passed = lines.filter((line) => line.startsWith("✓ ")).length;
  const failed = lines.filter((line) => line.startsWith("✗ ")).length;
  // Null rather than two zeros, so that a run that ended before its first road still counts as one
  // check.
  return passed + failed ? { passed, failed } : null;
};

const main = async () => {
  // Comes first, because the user may have to install Chromium.
  const chromium = findChromium();
  // Also removes the last run's Jest report, which would otherwise be counted if Jest ended
  // without writing a new one.
  rmSync(builds, { recursive: true, force: true });
  mkdirSync(builds, { recursive: true });

  const outcomes = await Promise.all([
    check("types", [bin("tsc"), "--noEmit"]),
    check("lint", [bin("oxlint")]),
    check("format", [bin("prettier"), "--check", "--log-level=warn", "."]),
  ]);

  outcomes.push(
    await check("tests", [bin("jest"), "--silent", "--json", `--outputFile=${jestReport}`], {
      count: countJest,
    }),
  );

  // The platforms name the folder: `android` and `ios` go to `.cache/test/android-ios`. The later
  // checks read the builds from there, so they must wait for the export and use the same name.
  const bundle = (platforms: string[], ...rest: string[]) => [
    bin("expo"),
    "export",
    "--output-dir",
    join(builds, platforms.join("-")),
    ...platforms.flatMap((platform) => ["--platform", platform]),
    ...rest,
  ];
  outcomes.push(await check("app for the browser", bundle(["web"])));
  // With readable code and source maps, errors on a phone name their places.
  const readable = ["--no-bytecode", "--no-minify", "--source-maps"];
  outcomes.push(await check("app for Android and iOS", bundle(["android", "ios"], ...readable)));
  const phones = join(builds, "android-ios");
  outcomes.push(
    ...(await Promise.all([
      check("byte code for both", tsx("scripts/byteCode.ts", phones)),
      check("an Android phone and an iPhone", tsx("e2e/runOnPhones.ts", phones), { count: countRoads }),
    ])),
  );
  outcomes.push(await check("native projects", tsx("scripts/nativeProjects.ts", join(builds, "native"))));

  outcomes.push(
    await check("two phones in a browser", tsx("e2e/run.ts", join(builds, "web")), {
      env: { CHROMIUM: chromium },
      count: countRoads,
    }),
  );
  outcomes.push(
    await check("phones in a room hear each other", tsx("e2e/roomEngine.ts", "--short"), {
      env: { CHROMIUM: chromium },
      count: countRoads,
    }),
  );

  const sum = (field: keyof Outcome) => outcomes.reduce((total, outcome) => total + outcome[field], 0);
  console.log(`\n${sum("passed")} passed, ${sum("failed")} failed`);
  // The exit code follows the totals, so a single failure in any check makes the whole command
  // fail.
  process.exit(sum("failed") ? 1 : 0);
};

main().catch((err) => {
  console.error(err instanceof Error ? err.message : err);
  // Keeps the promise that the last line has the totals, even if the run breaks off, for example
  // because `findChromium` throws.
  console.log("0 passed, 1 failed");
  process.exit(1);
});
