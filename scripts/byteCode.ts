/** Compiles the exported bundles as the phones' builds do. The compiler fails at syntax that phones cannot read. */
import { execFile } from "node:child_process";
import { readdirSync } from "node:fs";
import { join } from "node:path";
import { promisify } from "node:util";

/**
 * On a platform without an entry the compiler's path ends at the folder, which cannot be run, so
 * the script fails.
 */
const compilers: Partial<Record<NodeJS.Platform, string>> = {
  darwin: "osx-bin/hermesc",
  linux: "linux64-bin/hermesc",
  win32: "win64-bin/hermesc.exe",
};

const main = async () => {
  const bundles = join(process.argv[2] ?? "dist", "_expo/static/js");
  const compiler = join("node_modules/hermes-compiler/hermesc", compilers[process.platform] ?? "");
  const compile = async (platform: string) => {
    const folder = join(bundles, platform);
    const name = readdirSync(folder).find((file) => file.endsWith(".js")) ?? "";
    // The result is written beside the bundle. Its ending is not `.js`, so a later run does not
    // take it for the input.
    const options = ["-emit-binary", "-O", "-w", "-out", join(folder, "main.hbc")];
    await promisify(execFile)(compiler, [...options, join(folder, name)]);
  };
  await Promise.all(["android", "ios"].map(compile));
};

// A failed compilation rejects the promise, and exit code 1 passes the failure on to the calling
// command.
main().catch((err) => {
  console.error(err instanceof Error ? err.message : err);
  process.exit(1);
});
