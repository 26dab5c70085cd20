/** `npm run stories` lists the story files of the component catalogue, because a phone cannot search for files. */
import { writeFileSync } from "node:fs";
import { join } from "node:path";
import { format } from "prettier";
import { findStoryFiles, writeStoryTable } from "./stories/findStoryFiles";

const target = join(__dirname, "../app/devTools/catalogue/storyFiles.generated.ts");

const main = async () => {
  const files = findStoryFiles();
  writeFileSync(target, await format(writeStoryTable(files), { parser: "typescript", printWidth: 110 }));
  console.log(`${files.length} story files are in the catalogue.`);
};

void main();
