/**
 * The pictures on the games' cards. A card's lower half is darkened for its texts, and its button lies in the
 * middle: who plays the leading part stands in the upper third.
 */
import { friend } from "./friends";
import type { Picture } from "./picture";
import { object } from "./sources";
import { confetti, glow, scattered, softShadow, spark } from "./stage";
import { at, faded, linear, radial } from "./svg";

const WIDTH = 300;
const HEIGHT = 400;

type Thing = [name: string, x: number, y: number, size: number, turn?: number];

const things = (...list: Thing[]) => list.map((thing) => object(...thing)).join("");

/** Lit from behind the one who matters. */
const sky = (near: string, far: string) => {
  const light = radial(
    [
      [0, near],
      [1, far],
    ],
    [0.5, 0.3, 0.8],
  );
  return `${light.defs}<rect width="${WIDTH}" height="${HEIGHT}" fill="${light.fill}"/>`;
};

const rays = (color = "#fff", opacity = 0.14, x = 150, y = 118) => {
  const wedges = Array.from({ length: 12 }, (_, index) => {
    const [from, to] = [index * 30 - 7, index * 30 + 7].map((degrees) => (degrees * Math.PI) / 180);
    const point = (angle = 0) =>
      `${(420 * Math.cos(angle)).toFixed(1)} ${(420 * Math.sin(angle)).toFixed(1)}`;
    return `M0 0L${point(from)}L${point(to)}Z`;
  });
  return at(x, y, `<path d="${wedges.join("")}" fill="${color}" fill-opacity="${opacity}"/>`);
};

/** Rolls from one side to the other, its highest points at `y`. */
const hill = (y: number, color: string, height = 26, shift = 0) => {
  const step = WIDTH / 2;
  const start = -step + shift;
  const rolls = [0, 1, 2, 3].map(() => `q${step / 4} ${-height} ${step / 2} 0t${step / 2} 0`).join("");
  return `<path d="M${start} ${y + height / 2}${rolls}V${HEIGHT}H${start}Z" fill="${color}"/>`;
};

const sea = (y: number, ...colors: string[]) =>
  colors.map((color, index) => hill(y + index * 30, color, 18, index * -37)).join("");

const stars = (count = 26, color = "#fff") =>
  Array.from({ length: count }, (_, index) => {
    const { x, y, chance } = scattered(index);
    return chance > 0.82
      ? spark(x * WIDTH, y * 300, 12, color, 0.8)
      : `<circle cx="${x * WIDTH}" cy="${y * 300}" r="${0.8 + chance}" fill="${color}" fill-opacity="0.7"/>`;
  }).join("");

const floor = (y: number, near: string, far: string) => {
  const boards = linear([
    [0, near],
    [1, far],
  ]);
  return `${boards.defs}<rect y="${y}" width="${WIDTH}" height="${HEIGHT - y}" fill="${boards.fill}"/>`;
};

const party = () =>
  confetti(
    Array.from({ length: 22 }, (_, index) => {
      const { x, y, chance } = scattered(index + 3);
      const color = ["#FFE179", "#35F3FA", "#FF76E9", "#86FF00"][index % 4]!;
      return [x * WIDTH, y * 250, chance * 180, color];
    }),
    12,
  );

const hero = (name: string, size = 170, turn = 0) =>
  glow(150, 116, 130, "#fff", 0.35) +
  softShadow(150, 116 + size * 0.47, size * 0.8, 0.4) +
  object(name, 150, 116, size, turn);

/** A board that stands upright, with what has been dropped into it so far. */
const rowBoard = () => {
  const wood = linear([
    [0, "#5B7BFF"],
    [1, "#2A2BC4"],
  ]);
  const disc = (x: number, y: number, color: string, light: string) =>
    `<circle cx="${x}" cy="${y}" r="17" fill="${color}"/><circle cx="${x}" cy="${y}" r="11" fill="none" stroke="${light}" stroke-width="3"/>`;
  const rows = [".....", "..y..", ".yrr.", "yrryr"];
  const holes = rows.flatMap((row, line) =>
    [...row].map((mark, column) => {
      const [x, y] = [62 + column * 44, 66 + line * 44] as const;
      if (mark === "y") return disc(x, y, "#FFC61F", "#FFE98A");
      if (mark === "r") return disc(x, y, "#FF4F6D", "#FF9DB0");
      return `<circle cx="${x}" cy="${y}" r="17" fill="#190A5C"/>`;
    }),
  );
  return (
    wood.defs +
    `<rect x="32" y="42" width="236" height="192" rx="22" fill="#150A52"/>` +
    `<rect x="32" y="36" width="236" height="192" rx="22" fill="${wood.fill}"/>` +
    holes.join("")
  );
};

/** Layers that did not all land where they should. */
const cakeTower = () =>
  [
    [150, 300, 190, "#FF8FC7", "#FFE3F1"],
    [144, 254, 170, "#8A4B24", "#C98A56"],
    [156, 208, 150, "#FFC61F", "#FFF3B0"],
    [146, 162, 130, "#27D5F2", "#D6FBFF"],
    [158, 116, 108, "#FF6BB3", "#FFE3F1"],
  ]
    .map(([x, y, width, body, icing]) => {
      const left = Number(x) - Number(width) / 2;
      const drops = Array.from({ length: 5 }, (_, index) => {
        const step = Number(width) / 5;
        return `<rect x="${left + index * step + step * 0.12}" y="${Number(y) + 4}" width="${step * 0.76}" height="${14 + ((index * 7) % 12)}" rx="${step * 0.36}" fill="${icing}"/>`;
      });
      return `<rect x="${left}" y="${y}" width="${width}" height="46" rx="10" fill="${body}"/><rect x="${left}" y="${y}" width="${width}" height="15" rx="7" fill="${icing}"/>${drops.join("")}`;
    })
    .join("") +
  things(["cherries", 158, 88, 62], ["sparkles", 60, 90, 46], ["fork-and-knife", 252, 190, 58, 16]);

const cardBack = (x: number, y: number, turn: number, face?: string) => {
  const paper = linear([
    [0, face ? "#FFFFFF" : "#B36BFF"],
    [1, face ? "#E6D6FF" : "#5A14E0"],
  ]);
  return at(
    x,
    y,
    `${paper.defs}<rect x="-42" y="-56" width="84" height="112" rx="13" fill="${paper.fill}" stroke="#fff" stroke-width="5"/>${
      face ? object(face, 0, 0, 62) : object("star", 0, 0, 48)
    }`,
    { turn },
  );
};

const dotsAndBoxes = () => {
  const cell = 58;
  const [left, top] = [63, 44];
  const box = (column: number, row: number, color: string) =>
    `<rect x="${left + column * cell}" y="${top + row * cell}" width="${cell}" height="${cell}" fill="${color}"/>`;
  const line = (path: string, color: string) =>
    `<path d="${path}" stroke="${color}" stroke-width="9" stroke-linecap="round" fill="none"/>`;
  const dots = Array.from(
    { length: 20 },
    (_, index) =>
      `<circle cx="${left + (index % 4) * cell}" cy="${top + Math.floor(index / 4) * cell}" r="9" fill="#fff"/>`,
  );
  return (
    box(0, 0, "#FF8A3D") +
    box(1, 0, "#35C9F3") +
    box(1, 1, "#35C9F3") +
    box(2, 2, "#FF8A3D") +
    line(
      `M${left} ${top}h${cell * 2}v${cell * 2}h${-cell}v${-cell * 2}M${left} ${top}v${cell}h${cell * 2}`,
      "#FFE179",
    ) +
    line(`M${left + cell * 2} ${top + cell * 2}h${cell}v${cell}h${-cell}z`, "#FFE179") +
    dots.join("")
  );
};

const scenes = {
  "four-in-a-row": () =>
    sky("#8B5BFF", "#2A0A66") + rays("#FFC48C", 0.16) + softShadow(150, 232, 220) + rowBoard() + party(),
  "cake-tower": () => sky("#FFB0E8", "#7A2FD0") + rays() + cakeTower(),
  "snail-derby": () =>
    sky("#C9F25C", "#0F7A5C") +
    sea(196, "#19B0A0", "#0F8C8C", "#0A6470") +
    `<ellipse cx="150" cy="206" rx="138" ry="40" fill="#1D7A3C"/><ellipse cx="150" cy="198" rx="138" ry="40" fill="#4CC75A"/>` +
    things(
      ["snail", 108, 124, 148],
      ["snail", 226, 170, 78, 12],
      ["lotus", 48, 262, 74],
      ["frog", 246, 282, 66],
    ),
  "memory-party": () =>
    sky("#FF8FD0", "#5A14A0") +
    party() +
    cardBack(80, 106, -16) +
    cardBack(222, 100, 14) +
    cardBack(150, 112, -2, "panda") +
    cardBack(84, 262, 8, "pizza") +
    cardBack(214, 258, -9),
  "doodle-guess": () =>
    sky("#7CF5D0", "#0F6F8C") +
    `<rect x="44" y="30" width="212" height="188" rx="14" fill="#fff" transform="rotate(-4 150 120)"/>` +
    `<path d="M92 150C70 96 128 60 150 100C176 58 232 96 206 148C192 186 110 190 92 150ZM124 126v10M174 126v10M128 156q22 18 44 0M92 84l-14 -24 32 12M204 84l18 -22 -34 8" fill="none" stroke="#4A1BB0" stroke-width="8" stroke-linecap="round" stroke-linejoin="round"/>` +
    things(["pencil", 226, 190, 100], ["crayon", 66, 250, 86, -10]),
  "dots-and-boxes": () => sky("#FF9D5C", "#7A1B5C") + dotsAndBoxes() + object("pencil", 232, 300, 100),
  "treasure-tides": () =>
    sky("#8FE9FF", "#1D5FD0") +
    things(["cloud", 52, 56, 74], ["cloud", 258, 84, 56]) +
    sea(188, "#2C8BEA", "#1D66CC", "#123D8C") +
    things(
      ["pirate-flag", 196, 66, 74, 8],
      ["desert-island", 150, 140, 176],
      ["coin", 70, 282, 52, -14],
      ["gem-stone", 234, 270, 66, 10],
    ),
  "ghost-corridor": () =>
    sky("#7B5BE8", "#12063A") +
    floor(230, "#2A1060", "#0D0422") +
    faded(0.7, things(["door", 48, 160, 132], ["door", 254, 160, 132])) +
    glow(150, 120, 140, "#B4FFF0", 0.5) +
    things(
      ["ghost", 150, 112, 166, -6],
      ["bat", 62, 46, 56, -12],
      ["bat", 244, 38, 42, 14],
      ["candle", 70, 268, 76],
      ["jack-o-lantern", 226, 274, 84],
    ),
  "penguin-curling": () =>
    sky("#E9FBFF", "#3D8BFF") +
    floor(196, "#D6F4FF", "#6FB4F5") +
    `<circle cx="150" cy="300" r="104" fill="#FF5C6D"/><circle cx="150" cy="300" r="72" fill="#fff"/><circle cx="150" cy="300" r="38" fill="#4283CF"/>` +
    things(
      ["snowflake", 52, 58, 44],
      ["snowflake", 254, 40, 34],
      ["penguin", 150, 118, 168, -5],
      ["curling-stone", 228, 232, 84],
      ["curling-stone", 74, 262, 62],
    ),
  "wizard-duel": () =>
    sky("#FF7BE5", "#3B0C6B") +
    stars(20) +
    glow(150, 110, 120, "#35F3FA", 0.7) +
    things(["man-mage", 84, 128, 138], ["woman-mage", 222, 128, 138], ["collision", 152, 88, 66]) +
    hill(180, "#5A14A0", 20) +
    things(["crystal-ball", 150, 274, 104]),
  "noodle-rush": () =>
    sky("#FFE179", "#E0482A") +
    rays("#fff", 0.2) +
    hero("steaming-bowl", 184) +
    things(
      ["fried-shrimp", 54, 236, 76, -20],
      ["fish-cake-with-swirl", 244, 236, 66],
      ["hot-pepper", 150, 290, 70, 20],
    ),
  "moon-golf": () =>
    sky("#5B6BE8", "#0A0733") +
    stars(34) +
    object("ringed-planet", 248, 60, 74, -10) +
    `<circle cx="150" cy="520" r="340" fill="#B9B4D6"/><circle cx="60" cy="276" r="22" fill="#9A94BF"/><circle cx="236" cy="296" r="30" fill="#9A94BF"/>` +
    things(["astronaut", 118, 118, 150, -6], ["flag-in-hole", 232, 182, 86]),
  "cactus-balloons": () =>
    sky("#FFE9A0", "#FF7A4A") +
    hill(206, "#E8A23D", 22) +
    hill(250, "#C9762A", 26, -40) +
    things(
      ["balloon", 62, 88, 88, -10],
      ["balloon", 244, 74, 76, 12],
      ["cactus", 150, 136, 172],
      ["party-popper", 236, 270, 70],
      ["balloon", 74, 262, 52, 18],
    ),
  "frog-orchestra": () =>
    sky("#9BE86A", "#0C5A4A") +
    `<path d="M0 0H74Q60 130 0 210ZM300 0H226Q240 130 300 210Z" fill="#C92A4B"/><path d="M0 0H40Q34 100 0 160ZM300 0H260Q266 100 300 160Z" fill="#8E1238"/>` +
    things(
      ["frog", 150, 110, 158],
      ["musical-notes", 62, 62, 50, -12],
      ["trumpet", 222, 190, 92, -8],
      ["violin", 72, 236, 96, -14],
      ["drum", 224, 292, 78],
    ),
  "quiz-volcano": () =>
    sky("#FFB25C", "#7A0F3C") +
    rays("#FFE179", 0.2) +
    things(
      ["volcano", 150, 138, 196],
      ["red-question-mark", 62, 64, 64, -16],
      ["red-question-mark", 242, 60, 56, 14],
      ["light-bulb", 70, 268, 78, -8],
      ["sauropod", 226, 272, 96],
    ),
  "bolt-factory": () =>
    sky("#8FD3FF", "#2B3A8C") +
    faded(0.5, things(["gear", 44, 70, 118], ["gear", 262, 120, 96])) +
    floor(228, "#4A5AA8", "#1B1F55") +
    hero("robot", 164) +
    things(["wrench", 70, 260, 70], ["nut-and-bolt", 226, 264, 76, 12]),
  "banana-grand-prix": () =>
    sky("#8FF0FF", "#2C8BEA") +
    hill(176, "#4CC75A", 30) +
    `<path d="M128 190H172L290 400H10Z" fill="#4A4668"/><path d="M148 200h4l4 40h-12zM143 262h14l6 60h-26z" fill="#fff"/>` +
    things(
      ["chequered-flag", 52, 72, 84, -10],
      ["monkey-face", 150, 136, 104],
      ["racing-car", 150, 184, 172],
      ["banana", 62, 280, 72, -20],
      ["banana", 246, 256, 54, 30],
    ),
  "whale-post": () =>
    sky("#FFD0F0", "#5A6BE8") +
    things(["cloud", 246, 48, 70]) +
    sea(182, "#4A9BF5", "#2C6FD6", "#1B3F9C") +
    things(
      ["spouting-whale", 140, 124, 186],
      ["love-letter", 238, 170, 70, 14],
      ["envelope", 64, 276, 66, -14],
      ["postbox", 232, 290, 76],
    ),
  "little-lies": () =>
    sky("#FFC48C", "#8A1B7A") +
    rays() +
    at(14, 46, friend({ coat: "cyan", mood: "winking" }), { scale: 1.3 }) +
    at(146, 66, friend({ coat: "pink", mood: "surprised", tail: "right" }), { scale: 1.3 }) +
    things(["lying-face", 76, 268, 86, -8], ["face-with-monocle", 222, 274, 86, 8]),
  "kraken-fishing": () =>
    sky("#3DE0D0", "#0A2A6B") +
    things(["sailboat", 226, 52, 72]) +
    sea(92, "#12A0B8", "#0E6FA0", "#0A4A86") +
    glow(150, 160, 130, "#B4FFF0", 0.35) +
    things(
      ["octopus", 140, 130, 172, -4],
      ["fishing-pole", 248, 170, 96],
      ["tropical-fish", 62, 268, 64],
      ["blowfish", 226, 288, 68],
    ),
} satisfies Record<string, () => string>;

/** By the folder of the game. */
export const gamePreviews = Object.fromEntries(
  Object.entries(scenes).map(([folder, draw]) => [
    folder,
    (): Picture => ({ width: WIDTH, height: HEIGHT, scale: 2.2, body: draw() }),
  ]),
);
