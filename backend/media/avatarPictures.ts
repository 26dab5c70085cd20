/** Draws avatars from the vectors in `assets/avatars/`: single layers, and whole people. */
import { readFileSync } from "node:fs";
import { join } from "node:path";
import { renderAsync } from "@resvg/resvg-js";
import sharp from "sharp";
import type { CatalogueItem } from "./avatars";

type Tones = Record<string, string>;
type Layer = { body: string; palette?: string };

type Parts = {
  palettes: Record<string, Record<string, Tones>>;
  layers: Record<string, Layer>;
  backgrounds: Record<string, { square: string[]; full: string[] }>;
};

type Format = "jpg" | "png";

export type AvatarPictures = {
  /** By its name in an address, such as "hair-bob-brown"; null for one that does not exist. */
  layer: (name: string, format: Format) => Promise<Buffer | null>;
  /** The whole person in one picture, as lists show it. */
  flat: (ids: number[], format: Format) => Promise<Buffer>;
};

export const isPictureFormat = (format: string | undefined): format is Format =>
  format === "jpg" || format === "png";

const LAYER_SIZE = 600;
const FLAT_SIZE = 360;
/** Shows in a "jpg" behind a person without a background. */
const BACKDROP = "#3C007A";
/** Figures are drawn 264 wide and 280 high; they stand on the lower edge with room for a hat above. */
const FIGURE_SCALE = 2;
const FIGURE = `transform="translate(${LAYER_SIZE / 2 - 132 * FIGURE_SCALE} ${LAYER_SIZE - 280 * FIGURE_SCALE}) scale(${FIGURE_SCALE})"`;

const own = <Value>(record: Record<string, Value> | undefined, key: string): Value | undefined =>
  record && Object.hasOwn(record, key) ? record[key] : undefined;

export const loadAvatarPictures = (folder: string): AvatarPictures => {
  const read = (file: string) => JSON.parse(readFileSync(join(folder, file), "utf8")) as unknown;
  const { palettes, layers, backgrounds } = read("parts.json") as Parts;
  const { items } = read("catalogue.json") as { items: CatalogueItem[] };
  const itemById = new Map(items.map((item) => [item.id, item]));

  /** "hair-bob-brown" is the bob in the colour brown, "facialhair-full-brown-calm" a beard around a calm mouth. */
  const figure = (name: string): string | null => {
    const [group = "", shape = "", color = "", ...rest] = name.split("-");
    const layer = own(layers, [group, shape, ...rest].join("-"));
    if (!layer) return null;
    if (!layer.palette) return color ? null : layer.body;
    const tones = own(own(palettes, layer.palette), color);
    return tones ? layer.body.replace(/\{(\w+)\}/g, (_, tone: string) => own(tones, tone) ?? "none") : null;
  };

  const background = (name: string): string | null => {
    const [, scene = "", form] = name.split("-");
    const drawings = own(backgrounds, scene);
    return form === "square" || form === "full" ? (drawings?.[form].join("") ?? null) : null;
  };

  const draw = async (body: string, format: Format, width: number, pixels = width) => {
    const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${LAYER_SIZE}">${body}</svg>`;
    const drawn = await renderAsync(svg, {
      fitTo: { mode: "width", value: pixels },
      font: { loadSystemFonts: false },
      background: format === "jpg" ? BACKDROP : undefined,
    });
    if (format === "png") return drawn.asPng();
    const raw = { width: drawn.width, height: drawn.height, channels: 4 } as const;
    return sharp(drawn.pixels, { raw }).jpeg({ quality: 88 }).toBuffer();
  };

  /** The layers of a person, the lowest first. Shapes without a colour are left out, and colours without a shape. */
  const layerNames = (ids: number[]): string[] => {
    const worn = new Map(ids.flatMap((id) => itemById.get(id) ?? []).map((item) => [item.category, item]));
    const route = (category: string) => worn.get(`V2_${category}`)?.assetRoute;
    const colored = (shape: string, color: string): string[][] => {
      const [form, tone] = [route(shape), route(color)?.at(-1)];
      return form && tone ? [[...form.slice(0, -1), tone]] : [];
    };
    const whole = (category: string): string[][] => [route(category)].filter((found) => found !== undefined);
    const beard = (): string[][] => {
      const [form, tone, mouth] = [
        route("FACIAL_HAIR_SHAPE"),
        route("FACIAL_HAIR_COLOR")?.at(-1),
        worn.get("V2_MOUTH"),
      ];
      if (!form || !tone || !mouth) return [];
      const room = form.at(-1) === "default" ? "default" : (mouth.facialHairSet ?? "");
      return [[...form.slice(0, -2), tone, room]];
    };
    return [
      ...colored("BASE_SHAPE", "BASE_COLOR"),
      ...whole("BLUSH"),
      ...colored("EYEBROW_SHAPE", "EYEBROW_COLOR"),
      ...colored("EYE_SHAPE", "EYE_COLOR"),
      ...colored("MOUTH", "BASE_COLOR"),
      ...whole("OUTFIT"),
      ...beard(),
      ...colored("HAIR_SHAPE", "HAIR_COLOR"),
      ...whole("ACCESSORIES"),
    ].map((segments) => segments.join("-"));
  };

  /** Gives the gradients of each layer names of their own: differently coloured layers can use the same ones. */
  const apart = (body: string, index: number) => body.replace(/\bd([0-9a-f]{12})\b/g, `d${index}x$1`);

  return {
    layer: async (name, format) => {
      if (name.startsWith("background-")) {
        const body = background(name);
        return body === null
          ? null
          : draw(body, format, name.endsWith("-full") ? 2 * LAYER_SIZE : LAYER_SIZE);
      }
      const body = figure(name);
      return body === null ? null : draw(`<g ${FIGURE}>${body}</g>`, format, LAYER_SIZE);
    },
    flat: (ids, format) => {
      const scene = ids.map((id) => itemById.get(id)).findLast((item) => item?.category === "V2_BACKGROUND");
      const ground = scene && background([...scene.assetRoute.slice(0, -1), "square"].join("-"));
      const people = layerNames(ids).map((name, index) => apart(figure(name) ?? "", index));
      return draw(`${ground ?? ""}<g ${FIGURE}>${people.join("")}</g>`, format, LAYER_SIZE, FLAT_SIZE);
    },
  };
};
