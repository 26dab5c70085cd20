import { spawnSync } from "node:child_process";
import { mkdtempSync, readdirSync, rmSync, writeFileSync } from "node:fs";
import { tmpdir } from "node:os";
import { join, resolve } from "node:path";

const project = resolve(__dirname, "..");
const app = join(project, "app");

/** A service gives the same in a browser. Of what draws and moves, a browser takes the same and may give its own. */
const helpers = `
type Own<Phone> = {
  [Name in keyof Phone]: Phone[Name] extends (...taken: infer Taken) => unknown ? (...taken: Taken) => unknown : unknown;
};`;

/** Features are checked against the phones' files alone, so nothing else would notice a browser file that differs. */
test("each file for the browser has all that its sibling has for the phones", () => {
  const files = readdirSync(app, { recursive: true, encoding: "utf8" }).map((file) =>
    file.replaceAll("\\", "/"),
  );
  const pairs = files.flatMap((file) => {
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
    expect(stdout.split("\n").filter((line) => line.includes("pairs.ts"))).toEqual([]);
    expect(stderr).toBe("");
    expect(pairs.length).toBeGreaterThan(50);
  } finally {
    rmSync(folder, { recursive: true });
  }
});
