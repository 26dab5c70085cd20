/**
 * `npm run catalog` writes the English catalog from the texts that are marked in the code and those of the reference
 * data, and the others from their translations. New texts are added to each `messages.po`, without a translation.
 */
import { mkdirSync, writeFileSync } from "node:fs";
import { join } from "node:path";
import { format } from "prettier";
import { compileMessage } from "@/translation/messages";
import type { Messages } from "@/translation/messages";
import { collectTexts } from "./catalog/collectTexts";
import { writePo } from "./catalog/po";
import type { PoEntries } from "./catalog/po";
import {
  compileTranslations,
  getIdsToWrite,
  localeFolder,
  readTranslations,
  translatedLanguages,
} from "./catalog/translations";

/**
 * Replaces both files of one language in full. The folder is created first, so a language without
 * a catalog can be written too. `entries` keeps texts that still wait for a translation, while
 * `messages` has just what the app can show.
 */
const write = async (code: string, entries: PoEntries, messages: Messages) => {
  const folder = join(localeFolder, code);
  mkdirSync(folder, { recursive: true });
  const json = await format(JSON.stringify({ messages }), { parser: "json", printWidth: 110 });
  writeFileSync(join(folder, "messages.json"), json);
  writeFileSync(join(folder, "messages.po"), writePo(code, entries));
};

const main = async () => {
  const { ids, marked, faults } = collectTexts();
  const english = Object.fromEntries(ids.map((id) => [id, compileMessage(id)]));
  // An English text is its own id, so each entry repeats the id as its text.
  await write("en", new Map(ids.map((id) => [id, { text: id }])), english);
  console.log(`${ids.length} texts are in the catalog.`);

  for (const language of translatedLanguages) {
    const code = language.iso6391code;
    const written = readTranslations(code);
    // Looks up the old translation of each id to write and carries it over with its "as in
    // English" mark. An id that is new gets an empty text, which `compileTranslations` leaves out
    // of `messages.json`. A translation whose id is no longer wanted drops out of `messages.po`
    // here.
    const entries: PoEntries = new Map(
      getIdsToWrite(language, { marked, all: ids }).map((id) => [id, written.get(id) ?? { text: "" }]),
    );
    await write(code, entries, compileTranslations(code, entries));
    const missing = [...entries.values()].filter(({ text }) => !text).length;
    const when = language.active ? "needed now, as the app offers this language" : "may wait";
    if (missing > 0)
      console.log(`${code}: ${missing} of ${entries.size} texts are not translated (${when}).`);
  }

  // Faults come last and set just the exit code, so the catalogs are written even if some calls
  // cannot be read.
  for (const fault of faults) console.error(fault);
  if (faults.length > 0) process.exitCode = 1;
};

void main();
