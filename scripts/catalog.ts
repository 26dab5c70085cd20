/**
 * `npm run catalog` writes the English catalog: every text marked in the code, and the names in the reference
 * data. The app reads the compiled catalog; translators start from the PO file.
 */
import { writeFileSync } from "node:fs";
import { join } from "node:path";
import { format } from "prettier";
import { compileMessage } from "@/translation/messages";
import { collectTexts } from "./catalog/collectTexts";

const folder = join(__dirname, "../app/locale/en");

const write = async (ids: string[]) => {
  const messages = Object.fromEntries(ids.map((id) => [id, compileMessage(id)]));
  const json = await format(JSON.stringify({ messages }), { parser: "json", printWidth: 110 });
  writeFileSync(join(folder, "messages.json"), json);

  const heading = 'msgid ""\nmsgstr ""\n"Content-Type: text/plain; charset=utf-8\\n"\n"Language: en\\n"\n';
  const entries = ids.map((id) => `msgid ${JSON.stringify(id)}\nmsgstr ${JSON.stringify(id)}\n`);
  writeFileSync(join(folder, "messages.po"), [heading, ...entries].join("\n"));
};

const main = async () => {
  const { ids, faults } = collectTexts();
  await write(ids);
  console.log(`${ids.length} texts are in the catalog.`);
  for (const fault of faults) console.error(fault);
  if (faults.length > 0) process.exitCode = 1;
};

void main();
