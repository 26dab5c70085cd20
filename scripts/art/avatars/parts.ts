/** The drawings of all avatar parts with colour placeholders, by the first part of their pictures' addresses. */
import { backdrops } from "./backdrops";
import {
  beards,
  browStyles,
  glasses,
  hairStyles,
  headwear,
  mouthStyles,
  moustaches,
  outfitCuts,
} from "./catalogue";
import { palettes, type PaletteName } from "./colors";
import { blushes, eyes, heads } from "./face";
import { loadWorn, mouthRoomNames } from "./worn";

type AvatarPart = { body: string; palette?: PaletteName };

const named = <Value>(group: string, record: Record<string, Value>, draw: (value: Value) => AvatarPart) =>
  Object.entries(record).map(([name, value]): [string, AvatarPart] => [`${group}-${name}`, draw(value)]);

/** One element in each line. */
const inLines = (drawing: string) => drawing.split(/(?<=\/>)(?=<)/);

export const makeAvatarParts = async () => {
  const worn = await loadWorn();
  const layers = Object.fromEntries([
    ...named("base", heads, (body) => ({ body, palette: "skin" })),
    ...named("blush", blushes, (body) => ({ body })),
    ...named("eyebrows", browStyles, (style) => ({ body: worn.eyebrows(style), palette: "hair" })),
    ...named("eyes", eyes, (body) => ({ body, palette: "eyes" })),
    ...named("mouth", mouthStyles, ([style]) => ({ body: worn.mouth(style), palette: "skin" })),
    ...named("outfit", outfitCuts, ([style, print]) => ({
      body: worn.outfit(style, print),
      palette: "cloth",
    })),
    ...mouthRoomNames.flatMap((room) =>
      Object.entries(beards).map(([name, style]): [string, AvatarPart] => [
        `facialhair-${name}-${room}`,
        { body: worn.beard(style, room), palette: "hair" },
      ]),
    ),
    ...Object.entries(moustaches).map(([name, style]): [string, AvatarPart] => [
      `facialhair-${name}-default`,
      { body: worn.beard(style), palette: "hair" },
    ]),
    ...named("hair", hairStyles, (style) => ({ body: worn.hair(style), palette: "hair" })),
    ...named("accessories", glasses, (style) => ({ body: worn.glasses(style), palette: "frames" })),
    ...named("accessories", headwear, (place) => ({ body: worn.onHead(...place) })),
    ["accessories-headphones", { body: worn.headset(false), palette: "frames" }],
    ["accessories-headset", { body: worn.headset(true), palette: "frames" }],
  ]) as Record<string, AvatarPart>;

  const backgrounds = Object.fromEntries(
    Object.entries(backdrops).map(([name, scene]) => [
      name,
      { square: inLines(scene(600, 600)), full: inLines(scene(1200, 600)) },
    ]),
  );
  return { palettes, layers, backgrounds };
};
