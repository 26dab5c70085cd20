import { readdirSync, readFileSync } from "node:fs";
import { join } from "node:path";
import { notificationChoices } from "@/referenceData/notificationChoices";
import { findMarkedTexts } from "./markedTexts";
import { referenceTexts } from "./referenceTexts";

const project = join(__dirname, "../..");

const listSources = (folder: string): string[] =>
  readdirSync(join(project, folder), { recursive: true, encoding: "utf8" })
    .filter((file) => /\.tsx?$/.test(file) && !/\.(test|generated)\.tsx?$/.test(file))
    .map((file) => join(folder, file));

const PHONE = join("app", "platform");
/** Texts that are not of screens: those of a browser that plays a phone, of the server, and of games. */
const others = [PHONE, "backend", "games"];

const findTexts = (folder: string) =>
  listSources(folder)
    .filter((file) => folder === PHONE || !file.startsWith(PHONE))
    .map((file) => findMarkedTexts(readFileSync(join(project, file), "utf8"), file));

/** Screens show these too, but their table cannot mark them: it may not import `t`, which is on a higher floor. */
const labels = Object.values(notificationChoices).map(({ label }) => label);

const sortTexts = (texts: readonly string[]) => [...new Set(texts)].sort();

/**
 * `ids` are all texts to translate, `marked` only those of screens. `faults` are the calls whose text cannot be read.
 */
export const collectTexts = () => {
  const [screens, beside] = [findTexts("app"), others.flatMap(findTexts)];
  const marked = sortTexts([...screens.flatMap(({ ids }) => ids), ...labels]);
  return {
    marked,
    ids: sortTexts([...marked, ...beside.flatMap(({ ids }) => ids), ...referenceTexts]),
    faults: [...screens, ...beside].flatMap(({ faults }) => faults),
  };
};
