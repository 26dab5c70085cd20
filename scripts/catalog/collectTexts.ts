import { readdirSync, readFileSync } from "node:fs";
import { join } from "node:path";
import { findMarkedTexts } from "./markedTexts";
import { referenceTexts } from "./referenceTexts";

const project = join(__dirname, "../..");

/** The local backend marks the phrases that it hands out. */
const listSources = (): string[] =>
  ["app", "backend"].flatMap((folder) =>
    readdirSync(join(project, folder), { recursive: true, encoding: "utf8" })
      .filter((file) => /\.tsx?$/.test(file) && !/\.(test|generated)\.tsx?$/.test(file))
      .map((file) => join(folder, file)),
  );

const sortTexts = (texts: readonly string[]) => [...new Set(texts)].sort();

/** Every text that is to be translated, those of the screens also by themselves, and what is wrong with the others. */
export const collectTexts = () => {
  const found = listSources().map((file) => findMarkedTexts(readFileSync(join(project, file), "utf8"), file));
  const marked = sortTexts(found.flatMap(({ ids }) => ids));
  return {
    marked,
    ids: sortTexts([...marked, ...referenceTexts]),
    faults: found.flatMap(({ faults }) => faults),
  };
};
