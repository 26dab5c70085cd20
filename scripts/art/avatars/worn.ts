/** What is put on: the parts of the bought style, recoloured and lit, and a few things of our own. */
import { dirname, join } from "node:path";
import { pathToFileURL } from "node:url";
import { object } from "../sources";
import { at, linear, rounded, without } from "../svg";

type Draw = (components: Record<string, unknown>, colors: Record<string, string>) => string;
type Bought = Record<
  "top" | "clothing" | "clothingGraphic" | "accessories" | "facialHair" | "mouth" | "eyebrows",
  Record<string, Draw>
>;

/** The package offers whole avatars only; its parts lie beside its entry. */
const loadBought = async (): Promise<Bought> => {
  const entry = require.resolve("@dicebear/avataaars");
  return (await import(pathToFileURL(join(dirname(entry), "components/index.js")).href)) as Bought;
};

const lit = (body: string, strength = 1) =>
  rounded(
    [
      { dx: -4 * strength, dy: -6 * strength, blur: 5 * strength, color: "#1B0036", opacity: 0.34 },
      { dx: 3 * strength, dy: 4 * strength, blur: 3.5 * strength, color: "#FFFFFF", opacity: 0.3 },
    ],
    body,
  );

const colors = {
  hair: "{main}",
  facialHair: "{main}",
  clothes: "{main}",
  accessories: "{main}",
  hat: "{fabric}",
};

const BEARD = { x: 49, y: 72 };
/** How much room a mouth needs in a beard. */
const mouthRooms = { calm: [19, 9], smile: [25, 15], wide: [29, 18] } as const;

export const mouthRoomNames = Object.keys(mouthRooms) as (keyof typeof mouthRooms)[];

const headset = (withMicrophone: boolean): string => {
  const band = linear([
    [0, "{light}"],
    [1, "{main}"],
  ]);
  const cup = linear(
    [
      [0, "{light}"],
      [0.4, "{main}"],
      [1, "{dark}"],
    ],
    [0, 0, 1, 1],
  );
  return (
    band.defs +
    cup.defs +
    lit(
      `<path d="M66 110C60 58 90 20 132 20S204 58 198 110" fill="none" stroke="{main}" stroke-width="10" stroke-linecap="round"/>`,
      0.5,
    ) +
    `<path d="M74 78C82 48 104 30 132 29" fill="none" stroke="#fff" stroke-opacity="0.400" stroke-width="2.400" stroke-linecap="round"/>` +
    `<rect x="64" y="96" width="14" height="42" rx="7" fill="#1D0A28"/><rect x="186" y="96" width="14" height="42" rx="7" fill="#1D0A28"/>` +
    lit(
      `<rect x="51" y="92" width="20" height="50" rx="10" fill="${cup.fill}"/><rect x="193" y="92" width="20" height="50" rx="10" fill="${cup.fill}"/>`,
      0.6,
    ) +
    (withMicrophone
      ? `<path d="M61 140C62 162 82 171 104 169" fill="none" stroke="{dark}" stroke-width="4.500" stroke-linecap="round"/><rect x="99" y="163" width="18" height="11" rx="5.500" fill="#1D0A28"/>`
      : "")
  );
};

export const loadWorn = async () => {
  const bought = await loadBought();
  const part = (kind: keyof Bought, name: string, components = {}) => {
    const draw = bought[kind][name];
    if (!draw) throw new Error(`no ${kind} ${name}`);
    return draw(components, colors);
  };
  return {
    /** A little fuller than bought, or the ground shows between hair and jaw. */
    hair: (name: string) =>
      at(
        -1,
        0,
        lit(
          part("top", name).replace(
            'fill="{main}"',
            'fill="{main}" stroke="{main}" stroke-width="5" stroke-linejoin="round"',
          ),
        ),
      ),
    eyebrows: (name: string) =>
      at(
        76,
        80,
        part("eyebrows", name).replaceAll(/fill="#000" fill-opacity="\.6"|fill="#DADADA"/g, 'fill="{dark}"'),
      ),
    mouth: (name: string) =>
      at(
        78,
        134,
        part("mouth", name).replace(
          /fill="#000" fill-opacity="\.[67]"/,
          'fill="#5A1030" stroke="{lip}" stroke-width="2.600" stroke-linejoin="round" paint-order="stroke"',
        ),
      ),
    beard: (name: string, room?: keyof typeof mouthRooms) => {
      const shape = part("facialHair", name);
      if (!room) return at(BEARD.x, BEARD.y, lit(shape, 0.5));
      const [width, height] = mouthRooms[room];
      const gap = `<ellipse cx="83" cy="${82 + height * 0.2}" rx="${width}" ry="${height}" fill="#000"/>`;
      return at(BEARD.x, BEARD.y, lit(without(gap, shape, 260), 0.6));
    },
    outfit: (name: string, print?: string) => {
      const graphic = print && { name: print, value: () => part("clothingGraphic", print) };
      return at(0, 170, lit(part("clothing", name, { clothingGraphic: graphic })));
    },
    glasses: (name: string) => at(62, 42, lit(part("accessories", name), 0.35)),
    headset,
    /** Something to put on the head. */
    onHead: (name: string, size: number, y: number, turn = 0) => object(name, 132, y, size, turn),
  };
};
