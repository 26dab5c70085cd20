/** Draws pictures from vectors on request, and keeps them. */
import { existsSync, mkdirSync, readFileSync, renameSync, writeFileSync } from "node:fs";
import { dirname, join } from "node:path";
import { Resvg } from "@resvg/resvg-js";

const vectors = join(dirname(require.resolve("@twemoji/svg/package.json")));

/** The vector of an emoji, named by its code points ("1F1EE-1F1F8"), or null if there is none. */
export const readEmojiVector = (code: string): string | null => {
  if (!/^[0-9A-F]{4,6}(-[0-9A-F]{4,6}){0,9}$/i.test(code)) return null;
  const points = code
    .toLowerCase()
    .split("-")
    .map((point) => point.replace(/^0+/, ""));
  const plain = points.filter((point) => point !== "fe0f");
  // File names contain the variation selector in most joined sequences, and nowhere else.
  const names = points.includes("200d") ? [points, plain] : [plain];
  const file = names.map((name) => join(vectors, `${name.join("-")}.svg`)).find((name) => existsSync(name));
  return file ? readFileSync(file, "utf8") : null;
};

export const drawPng = (vector: string, width: number): Buffer =>
  new Resvg(vector, { fitTo: { mode: "width", value: width } }).render().asPng();

export type Gallery = { get: (name: string, draw: () => Buffer | Promise<Buffer>) => Promise<Buffer> };

export const createGallery = (folder: string): Gallery => ({
  get: async (name, draw) => {
    const file = join(folder, name);
    const known = existsSync(file) ? readFileSync(file) : undefined;
    // A full disk leaves empty files behind.
    if (known?.length) return known;
    const picture = await draw();
    mkdirSync(dirname(file), { recursive: true });
    writeFileSync(`${file}.new`, picture);
    renameSync(`${file}.new`, file);
    return picture;
  },
});
