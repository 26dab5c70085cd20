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
/** Texts beside those of the screens: a browser that plays a phone, the server, and games. */
const others = [PHONE, "backend", "games"];

const findTexts = (folder: string) =>
  listSources(folder)
    .filter((file) => folder === PHONE || !file.startsWith(PHONE))
    .map((file) => findMarkedTexts(readFileSync(join(project, file), "utf8"), file));

/** These are shown on screens too, but their table may not import the markers, which are on a higher floor. */
const labels = Object.values(notificationChoices).map(({ label }) => label);

const sortTexts = (texts: readonly string[]) => [...new Set(texts)].sort();

/**
 * `ids` are all texts to be translated, `marked` those of the screens alone, `faults` the calls that cannot be read.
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
