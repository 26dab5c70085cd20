import { eased } from "../colors";
import { pictogram, object, placedPictogram } from "../sources";
import { glow, scattered, spark } from "../stage";
import { faded, linear, type Stop } from "../svg";

/** Draws a background: a square one for avatars, and a wide one for the banner of a profile. */
type Scene = (width: number, height: number) => string;

const sky =
  (stops: Stop[], above: Scene = () => ""): Scene =>
  (width, height) => {
    const paint = linear(eased(stops), [0.1, 0, 0.3, 1]);
    return `${paint.defs}<rect width="${width}" height="${height}" fill="${paint.fill}"/>${glow(width * 0.3, height * 0.2, height * 0.8, "#FFFFFF", 0.22)}${above(width, height)}`;
  };

const strewn =
  (count: number, draw: (x: number, y: number, chance: number) => string): Scene =>
  (width, height) =>
    Array.from({ length: Math.round((count * width) / height) }, (_, index) => {
      const { x, y, chance } = scattered(index);
      return draw(x * width, y * height, chance);
    }).join("");

const dots = strewn(
  26,
  (x, y, chance) =>
    `<circle cx="${x}" cy="${y}" r="${10 + chance * 26}" fill="#fff" fill-opacity="${0.06 + chance * 0.1}"/>`,
);
const sparks = strewn(34, (x, y, chance) => spark(x, y, 12 + chance ** 2 * 44, "#fff", 0.25 + chance * 0.5));
const signs = strewn(30, (x, y, chance) =>
  placedPictogram(
    pictogram(
      ["game-controller", "dice-five", "puzzle-piece", "heart", "music-notes"][Math.floor(chance * 5)] ??
        "heart",
      "bold",
    ),
    x,
    y,
    64,
    "rgba(255,255,255,0.16)",
    chance * 50 - 25,
  ),
);
const waves: Scene = (width, height) =>
  [0.55, 0.68, 0.81]
    .map((level, index) => {
      const y = level * height;
      const crests = Array.from({ length: Math.ceil(width / 150) + 1 }, () => `q37.500 -34 75 0t75 0`).join(
        "",
      );
      return `<path d="M${-40 - index * 36} ${y}${crests}V${height}H-120Z" fill="#fff" fill-opacity="0.100"/>`;
    })
    .join("");
const confetti = strewn(60, (x, y, chance) => {
  const color = ["#FFD94F", "#35F3FA", "#FF74B8", "#86FF00", "#FFFFFF"][Math.floor(chance * 5)];
  return `<rect x="${x}" y="${y}" width="22" height="11" rx="4" fill="${color}" fill-opacity="0.800" transform="rotate(${chance * 180} ${x} ${y})"/>`;
});

export const backdrops = {
  violet: sky(
    [
      [0, "#A774FF"],
      [1, "#5A1BD6"],
    ],
    dots,
  ),
  ocean: sky(
    [
      [0, "#6FE3FF"],
      [1, "#1E6BEA"],
    ],
    waves,
  ),
  sunset: sky([
    [0, "#FFC66B"],
    [0.55, "#FF6F91"],
    [1, "#8E2BD0"],
  ]),
  mint: sky(
    [
      [0, "#A6F5D3"],
      [1, "#1FA39A"],
    ],
    dots,
  ),
  candy: sky(
    [
      [0, "#FFC1E3"],
      [1, "#F0559C"],
    ],
    sparks,
  ),
  lemon: sky(
    [
      [0, "#FFF0A0"],
      [1, "#FFA72E"],
    ],
    dots,
  ),
  night: sky(
    [
      [0, "#3A1B8C"],
      [1, "#12042F"],
    ],
    sparks,
  ),
  arcade: sky(
    [
      [0, "#7B4BFF"],
      [1, "#2B0A6E"],
    ],
    signs,
  ),
  party: sky(
    [
      [0, "#FF8AC4"],
      [1, "#7B2BE8"],
    ],
    confetti,
  ),
  beach: sky(
    [
      [0, "#8CE6FF"],
      [0.62, "#D6F7FF"],
      [0.68, "#FFE2A6"],
      [1, "#F5B665"],
    ],
    (width, height) =>
      object("sun", width - 130, 120, 150) +
      object("palm-tree", 110, height - 210, 330) +
      (width > height ? object("beach-with-umbrella", width - 240, height - 190, 260) : ""),
  ),
  space: sky(
    [
      [0, "#2A0F6B"],
      [1, "#0C0326"],
    ],
    (width, height) =>
      sparks(width, height) +
      object("ringed-planet", width - 120, 130, 190) +
      object("rocket", 100, height - 270, 150) +
      (width > height ? object("comet", width / 2, 130, 140) : ""),
  ),
  forest: sky(
    [
      [0, "#BFF08A"],
      [1, "#2E8F57"],
    ],
    (width, height) =>
      faded(
        0.95,
        Array.from({ length: Math.round(width / 150) + 1 }, (_, index) =>
          object(
            index % 2 ? "evergreen-tree" : "deciduous-tree",
            index * 150,
            height - 150 - (index % 3) * 22,
            260,
          ),
        ).join(""),
      ),
  ),
} satisfies Record<string, Scene>;
