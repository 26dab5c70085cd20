/**
 * Makes the emoji table and the pictures that ship with the app:
 *
 *   npx tsx scripts/emoji/make.ts
 *
 * The lists come from two versions of one package: the table has the emoji that the phones in use can draw, and there
 * are pictures of newer ones too. The package is large, so it is downloaded here and not installed.
 */
import { execFileSync } from "node:child_process";
import { mkdirSync, mkdtempSync, readFileSync, rmSync, writeFileSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import sharp from "sharp";
import { getEmojiPictureName } from "@/referenceData/emoji/localEmojiAssets";
import { drawPng, readEmojiVector } from "../../backend/media/drawing";
import { fewColors } from "../art/render";

type Emoji = {
  unified: string;
  category: string;
  subcategory: string;
  sort_order: number;
  added_in: string;
  skin_variations?: Record<string, { unified: string; added_in: string }>;
};

const project = join(__dirname, "../..");
const tableFolder = join(project, "app/referenceData/emoji");
const pictureFolder = join(project, "assets/emoji");

const fetchEmojis = (version: string): Emoji[] => {
  const folder = mkdtempSync(join(tmpdir(), "emoji-"));
  try {
    const run = (command: string, ...args: string[]) =>
      execFileSync(command, args, { cwd: folder, encoding: "utf8" });
    const archive = run("npm", "pack", "--silent", `emoji-datasource@${version}`).trim();
    run("tar", "xzf", archive, "package/emoji.json");
    return JSON.parse(readFileSync(join(folder, "package/emoji.json"), "utf8")) as Emoji[];
  } finally {
    rmSync(folder, { recursive: true });
  }
};

const byCode = (a: string, b: string) => (a < b ? -1 : 1);

/** `pictures` are the codes of all pictures. The table also lists those of newer emoji, which it does not contain. */
const makeTable = (emojis: Emoji[], pictures: string[]) => {
  const groups = [...new Set(emojis.map(({ category, subcategory }) => `${category}/${subcategory}`))].sort(
    byCode,
  );
  const rows = emojis
    .flatMap(({ category, subcategory, sort_order, skin_variations = {}, ...base }) =>
      [base, ...Object.values(skin_variations)].map(({ unified, added_in }) => ({
        unified,
        row: [unified, groups.indexOf(`${category}/${subcategory}`), sort_order, Number(added_in)],
      })),
    )
    .sort((a, b) => byCode(a.unified, b.unified))
    .map(({ row }) => `    ${JSON.stringify(row)}`);
  const known = new Set(emojis.map(({ unified }) => unified));
  const newerPictures = pictures
    .filter((code) => !known.has(code))
    .map((code) => `    ${JSON.stringify(code)}`);
  const groupRows = groups.map((group) => `    ${JSON.stringify(group.split("/"))}`);
  writeFileSync(
    join(tableFolder, "emojiRows.generated.json"),
    `{\n  "groups": [\n${groupRows.join(",\n")}\n  ],\n  "newerPictures": [\n${newerPictures.join(",\n")}\n  ],\n  "rows": [\n${rows.join(",\n")}\n  ]\n}\n`,
  );
};

const makePictures = async (codes: string[]) => {
  rmSync(pictureFolder, { recursive: true, force: true });
  mkdirSync(pictureFolder, { recursive: true });
  for (const code of codes) {
    const vector = readEmojiVector(code);
    if (!vector) throw new Error(`There is no drawing of the emoji ${code}`);
    const picture = await sharp(drawPng(vector, 72)).png(fewColors).toBuffer();
    writeFileSync(join(pictureFolder, `${getEmojiPictureName(code)}.png`), picture);
  }
};

const main = async () => {
  const pictures = fetchEmojis("15.0.1")
    .filter(({ category }) => category !== "Component")
    .map(({ unified }) => unified)
    .sort(byCode);
  makeTable(fetchEmojis("7.0.2"), pictures);
  await makePictures(pictures);
  console.log(`${pictures.length} pictures drawn.`);
};

void main();
