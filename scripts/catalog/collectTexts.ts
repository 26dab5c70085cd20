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
/** Where others speak than the screens, and only in languages that people can choose: a phone, a server, games. */
const others = [PHONE, "backend", "games"];

const findTexts = (folder: string) =>
  listSources(folder)
    .filter((file) => folder === PHONE || !file.startsWith(PHONE))
    .map((file) => findMarkedTexts(readFileSync(join(project, file), "utf8"), file));

/** Of the screens as well, from a table that stands too low in the house for a marker. */
const labels = Object.values(notificationChoices).map(({ label }) => label);

const sortTexts = (texts: readonly string[]) => [...new Set(texts)].sort();

/** Every text that is to be translated, those of the screens also by themselves, and what is wrong with the others. */
export const collectTexts = () => {
  const [screens, beside] = [findTexts("app"), others.flatMap(findTexts)];
  const marked = sortTexts([...screens.flatMap(({ ids }) => ids), ...labels]);
  return {
    marked,
    ids: sortTexts([...marked, ...beside.flatMap(({ ids }) => ids), ...referenceTexts]),
    faults: [...screens, ...beside].flatMap(({ faults }) => faults),
  };
};
