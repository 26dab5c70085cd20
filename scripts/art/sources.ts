/** Vector drawings from packages: coloured objects (Fluent Emoji) and one-colour pictograms (Phosphor). */
import { readFileSync } from "node:fs";
import { at } from "./svg";

type IconSet = { icons: Record<string, { body: string } | undefined> };

const OBJECT_SIZE = 32;
const PICTOGRAM_SIZE = 256;

let objects: IconSet["icons"] | undefined;

// Not imported, because the compiler would then check the types of a hundred megabytes of vectors.
const loadObjects = () =>
  (objects ??= (
    JSON.parse(readFileSync(require.resolve("@iconify-json/fluent-emoji/icons.json"), "utf8")) as IconSet
  ).icons);

/** An object with this width and its centre at (x, y). */
export const object = (name: string, x: number, y: number, size: number, turn = 0): string => {
  const found = loadObjects()[name];
  if (!found) throw new Error(`no object ${name}`);
  const half = OBJECT_SIZE / 2;
  return at(x, y, `<g transform="translate(${-half} ${-half})">${found.body}</g>`, {
    scale: size / OBJECT_SIZE,
    turn,
  });
};

/** 256 × 256, in the colour of the element around it. "fill" is solid, "bold" is drawn with thick lines. */
export const pictogram = (name: string, style: "fill" | "bold" = "fill"): string => {
  const svg = readFileSync(
    require.resolve(`@phosphor-icons/core/assets/${style}/${name}-${style}.svg`),
    "utf8",
  );
  return svg.slice(svg.indexOf(">") + 1, svg.lastIndexOf("</svg>"));
};

/** A pictogram with this width and its centre at (x, y). */
export const placedPictogram = (
  body: string,
  x: number,
  y: number,
  size: number,
  color: string,
  turn = 0,
): string =>
  at(
    x,
    y,
    `<g fill="${color}" transform="translate(${-PICTOGRAM_SIZE / 2} ${-PICTOGRAM_SIZE / 2})">${body}</g>`,
    {
      scale: size / PICTOGRAM_SIZE,
      turn,
    },
  );
