import { readdirSync, readFileSync } from "node:fs";
import { join } from "node:path";
import { findMarkedTexts } from "./markedTexts";
import { referenceTexts } from "./referenceTexts";

const project = join(__dirname, "../..");

const listSources = (folder: string): string[] =>
  readdirSync(join(project, folder), { recursive: true, encoding: "utf8" })
    .filter((file) => /\.tsx?$/.test(file) && !/\.(test|generated)\.tsx?$/.test(file))
    .map((file) => join(folder, file));

const findTexts = (folder: string) =>
  listSources(folder).map((file) => findMarkedTexts(readFileSync(join(project, file), "utf8"), file));

const sortTexts = (texts: readonly string[]) => [...new Set(texts)].sort();

/**
 * Every text that is to be translated, those of the screens also by themselves, and what is wrong with the others.
 * The local backend speaks, too: it says what a server would.
 */
export const collectTexts = () => {
  const [screens, backend] = [findTexts("app"), findTexts("backend")];
  const marked = sortTexts(screens.flatMap(({ ids }) => ids));
  return {
    marked,
    ids: sortTexts([...marked, ...backend.flatMap(({ ids }) => ids), ...referenceTexts]),
    faults: [...screens, ...backend].flatMap(({ faults }) => faults),
  };
};
