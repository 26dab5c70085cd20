/*
 * Finds each `.web.ts` or `.web.tsx` file below `app` that has a sibling for phones, and writes a
 * temporary module that assigns the browser module to a type taken from that sibling. The
 * project's own compiler then checks this module, so a missing or unfitting export becomes a type
 * error. The temporary folder is removed even if an expectation fails.
 */
import { spawnSync } from "node:child_process";
import { mkdtempSync, readdirSync, rmSync, writeFileSync } from "node:fs";
import { tmpdir } from "node:os";
import { join, resolve } from "node:path";

const project = resolve(__dirname, "..");
const app = join(project, "app");

/** For components and animations: a browser file must take the same arguments, but may return something else. */
const helpers = `
type Own<Phone> = {
  [Name in keyof Phone]: Phone[Name] extends (...taken: infer Taken) => unknown ? (...taken: Taken) => unknown : unknown;
};`;

/** The compiler checks features only with the phones' files, so only this test finds a browser file that differs. */
test("each file for browsers has the same exports as its sibling for phones", () => {
  const files = readdirSync(app, { recursive: true, encoding: "utf8" }).map((file) =>
    file.replaceAll("\\", "/"),
  );
  const pairs = files.flatMap((file) => {
    // `platform/share.web.ts` gives `platform/share` and `.ts`. Other files give two empty
    // strings, which match no file, so they drop out.
    const [, name = "", ending = ""] = /^(.*)\.web(\.tsx?)$/.exec(file) ?? [];
    return files.includes(name + ending)
      ? [{ name, isService: /^platform\/.*\.ts$/.test(name + ending) }]
      : [];
  });
  const lines = pairs.map(({ name, isService }, i) => {
    const phone = `typeof import(${JSON.stringify(join(app, name))})`;
    const web = `import * as web${i} from ${JSON.stringify(join(app, `${name}.web`))};`;
    return `${web} export const pair${i}: ${isService ? phone : `Own<${phone}>`} = web${i};`;
  });

  const folder = mkdtempSync(join(tmpdir(), "pairs-"));
  try {
    writeFileSync(join(folder, "pairs.ts"), lines.join("\n") + helpers);
    const compilerOptions = { types: [], paths: { "@/*": [join(project, "app/*")] } };
    writeFileSync(
      join(folder, "tsconfig.json"),
      JSON.stringify({ extends: join(project, "tsconfig.json"), compilerOptions, include: ["pairs.ts"] }),
    );
    const tsc = join(project, "node_modules/typescript/bin/tsc");
    const { stdout, stderr } = spawnSync(process.execPath, [tsc, "--noEmit", "-p", folder], {
      encoding: "utf8",
    });
    // The compiler also follows the imports into the app, so errors in other files are left out
    // here.
    expect(stdout.split("\n").filter((line) => line.includes("pairs.ts"))).toEqual([]);
    expect(stderr).toBe("");
    // Without pairs the module would compile without errors and the test would prove nothing.
    expect(pairs.length).toBeGreaterThan(50);
  } finally {
    rmSync(folder, { recursive: true });
  }
});
