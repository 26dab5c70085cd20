/*
 * Writes a small TypeScript program that assigns each browser module to the type of its phone
 * counterpart, and lets the compiler judge it. The program lives in a temporary folder, which is
 * removed whatever the result.
 */
import { spawnSync } from "node:child_process";
import { mkdtempSync, readdirSync, rmSync, writeFileSync } from "node:fs";
import { tmpdir } from "node:os";
import { join, resolve } from "node:path";

const project = resolve(__dirname, "../..");

/** Features are checked against the phones' files alone, so nothing else would notice a browser file that differs. */
test("each service gives the browser all that it gives the phones", () => {
  const files = readdirSync(__dirname);
  // A browser file without a phone file of the same name is left out.
  const services = files
    .filter((name) => name.endsWith(".web.ts"))
    .map((name) => name.replace(".web.ts", ""))
    .filter((name) => files.includes(`${name}.ts`));
  // For "orientation", the last line assigns orientationWeb to typeof orientationPhone. A missing
  // or incompatible export is an error there; an additional one is not.
  const lines = services.flatMap((name) => [
    `import * as ${name}Phone from ${JSON.stringify(join(__dirname, name))};`,
    `import * as ${name}Web from ${JSON.stringify(join(__dirname, `${name}.web`))};`,
    `export const ${name}: typeof ${name}Phone = ${name}Web;`,
  ]);

  const folder = mkdtempSync(join(tmpdir(), "pairs-"));
  try {
    writeFileSync(join(folder, "pairs.ts"), lines.join("\n"));
    // The path is absolute because the config lies outside the project.
    const compilerOptions = { types: [], paths: { "@/*": [join(project, "app/*")] } };
    writeFileSync(
      join(folder, "tsconfig.json"),
      JSON.stringify({ extends: join(project, "tsconfig.json"), compilerOptions, include: ["pairs.ts"] }),
    );
    const tsc = join(project, "node_modules/typescript/bin/tsc");
    const { stdout, stderr } = spawnSync(process.execPath, [tsc, "--noEmit", "-p", folder], {
      encoding: "utf8",
    });
    // Errors that the compiler reports in other files do not count here.
    expect(stdout.split("\n").filter((line) => line.includes("pairs.ts"))).toEqual([]);
    expect(stderr).toBe("");
    // Without this, a search that found no pairs would pass.
    expect(services.length).toBeGreaterThan(20);
  } finally {
    rmSync(folder, { recursive: true });
  }
});
