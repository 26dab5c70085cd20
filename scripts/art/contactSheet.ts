/** Shows all pictures of the app on a few sheets in `.cache/art`: `npx tsx scripts/art/contactSheet.ts`. */
import { mkdirSync, readdirSync, readFileSync } from "node:fs";
import { basename, join } from "node:path";
import sharp from "sharp";
import { loadAvatarPictures } from "../../backend/media/avatarPictures";
import type { CatalogueItem } from "../../backend/media/avatars";
import { scattered } from "./stage";

const project = join(__dirname, "../..");
const assets = join(project, "assets");
const target = join(project, ".cache/art");
const NIGHT = "#1B0036";

type Tile = { name: string; picture: string | Buffer };

const writeSheet = async (name: string, tiles: Tile[], size: number, columns: number, background = NIGHT) => {
  const step = size + 20;
  const rows = Math.ceil(tiles.length / columns);
  const places = tiles.map(
    (_, index) => [(index % columns) * step, Math.floor(index / columns) * step] as const,
  );
  const pictures = await Promise.all(
    tiles.map(async ({ picture }, index) => {
      const [left = 0, top = 0] = places[index] ?? [];
      const fitted = sharp(picture).resize(size, size, { fit: "contain", background: "#00000000" });
      return { input: await fitted.png().toBuffer(), left, top };
    }),
  );
  const labels = tiles.map(({ name: label }, index) => {
    const [left = 0, top = 0] = places[index] ?? [];
    return `<text x="${left + 2}" y="${top + size + 13}">${label}</text>`;
  });
  const [width, height] = [columns * step, rows * step];
  const text = `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" font-size="10" font-family="sans-serif" fill="#DA9AFF">${labels.join("")}</svg>`;
  await sharp({ create: { width, height, channels: 4, background } })
    .composite([...pictures, { input: Buffer.from(text), left: 0, top: 0 }])
    .png()
    .toFile(join(target, `${name}.png`));
};

const filesIn = (folder: string, wanted = /./): Tile[] =>
  readdirSync(join(assets, folder), { recursive: true })
    .map(String)
    .filter((file) => /\.(png|jpg)$/.test(file) && wanted.test(basename(file)))
    .sort()
    .map((file) => ({
      name: basename(file).replace(/^(art|icon_core|icon)_|\.\w+$/g, ""),
      picture: join(assets, folder, file),
    }));

/** Avatars of random items. */
const strangers = async (count: number): Promise<Tile[]> => {
  const folder = join(assets, "avatars");
  const { items } = JSON.parse(readFileSync(join(folder, "catalogue.json"), "utf8")) as {
    items: CatalogueItem[];
  };
  const categories = [...new Set(items.map(({ category }) => category))];
  const shelves = categories.map((category) => items.filter((item) => item.category === category));
  const { flat } = loadAvatarPictures(folder);
  return Promise.all(
    Array.from({ length: count }, async (_, person) => {
      const ids = shelves.flatMap((shelf, index) => {
        const { x, y } = scattered(person * 16 + index + 1);
        const isOptional = /FACIAL_HAIR_SHAPE|ACCESSORIES|BLUSH/.test(shelf[0]?.category ?? "");
        return isOptional && y > 0.4 ? [] : [shelf[Math.floor(x * shelf.length)]?.id ?? 0];
      });
      return { name: String(person + 1), picture: await flat(ids, "png") };
    }),
  );
};

const main = async () => {
  mkdirSync(target, { recursive: true });
  await writeSheet("icons", filesIn("packaged", /^icon_core_/), 72, 14);
  await writeSheet("small-icons", filesIn("packaged", /^icon_core_/), 16, 30);
  await writeSheet("other-icons", filesIn("packaged", /^icon_(?!core_)/), 88, 13, "#5B3A86");
  await writeSheet("art", filesIn("packaged", /^(art|fixture)_/), 170, 10);
  await writeSheet(
    "other-art",
    [...filesIn("img"), ...filesIn("media"), ...filesIn("appIcon"), ...filesIn("notification")],
    260,
    5,
  );
  await writeSheet("people", await strangers(20), 220, 5);
};

void main();
