import { readdirSync, readFileSync } from "node:fs";
import { join } from "node:path";
import { findMarkedTexts } from "./markedTexts";
import type { MarkedTexts } from "./markedTexts";
import { referenceTexts } from "./referenceTexts";

const project = join(__dirname, "../..");

/** The local backend marks the phrases that it hands out. */
const listSources = (): string[] =>
  ["app", "backend"].flatMap((folder) =>
    readdirSync(join(project, folder), { recursive: true, encoding: "utf8" })
      .filter((file) => /\.tsx?$/.test(file) && !/\.(test|generated)\.tsx?$/.test(file))
      .map((file) => join(folder, file)),
  );

/** Every text that is to be translated, and what is wrong with the others. */
export const collectTexts = (): MarkedTexts => {
  const found = listSources().map((file) => findMarkedTexts(readFileSync(join(project, file), "utf8"), file));
  return {
    ids: [...new Set([...found.flatMap(({ ids }) => ids), ...referenceTexts])].sort(),
    faults: found.flatMap(({ faults }) => faults),
  };
};
