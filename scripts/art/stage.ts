/** Backgrounds, shadows and light for the objects in the app's pictures. Light always comes from the upper left. */
import { at, clipped, faded, linear, radial } from "./svg";

type Light = { near: string; middle: string; far: string };

export const lights = {
  violet: { near: "#A56BFF", middle: "#6A25E0", far: "#2A0A66" },
  magenta: { near: "#F07BFF", middle: "#A326C9", far: "#3E0A63" },
  blue: { near: "#7CB4FF", middle: "#4744DC", far: "#1F0A5C" },
  ember: { near: "#FF9DB0", middle: "#B52A86", far: "#3B0952" },
  gold: { near: "#FFC48C", middle: "#BC469F", far: "#3B0C6B" },
} satisfies Record<string, Light>;

export type LightName = keyof typeof lights;

const sparkPath =
  "M0 -10C1.200 -2.800 2.800 -1.200 10 0C2.800 1.200 1.200 2.800 0 10C-1.200 2.800 -2.800 1.200 -10 0C-2.800 -1.200 -1.200 -2.800 0 -10Z";

export const spark = (x: number, y: number, size: number, color = "#fff", opacity = 1): string =>
  at(x, y, `<path d="${sparkPath}" fill="${color}" fill-opacity="${opacity}"/>`, { scale: size / 20 });

/** The strength of a glow from its centre to its edge, like that of real light. */
const bell: [offset: number, share: number][] = [
  [0, 1],
  [0.15, 0.92],
  [0.3, 0.71],
  [0.45, 0.46],
  [0.6, 0.25],
  [0.75, 0.1],
  [0.88, 0.03],
  [1, 0],
];

export const glow = (x: number, y: number, radius: number, color: string, opacity = 1): string => {
  const light = radial(bell.map(([offset, share]) => [offset, color, opacity * share]));
  return `${light.defs}<circle cx="${x}" cy="${y}" r="${radius}" fill="${light.fill}"/>`;
};

/** Needs 0.17 of its width above and below `y`. With less space, the picture would cut it off. */
export const softShadow = (x: number, y: number, width: number, opacity = 0.5): string => {
  const disc = glow(0, 0, width * 0.6, "#12042F", opacity * 1.3);
  return `<g transform="translate(${x} ${y}) scale(1 0.280)">${disc}</g>`;
};

export const confetti = (pieces: [x: number, y: number, turn: number, color: string][], size = 7): string =>
  pieces
    .map(([x, y, turn, color], index) =>
      at(
        x,
        y,
        index % 3 === 0
          ? `<circle r="${size * 0.42}" fill="${color}"/>`
          : `<rect x="${-size / 2}" y="${-size / 4}" width="${size}" height="${size / 2}" rx="${size / 5}" fill="${color}"/>`,
        { turn },
      ),
    )
    .join("");

/** Rings around a point, like sound waves. */
export const voiceRings = (x: number, y: number, radii: number[], opacity = 0.09): string =>
  radii
    .map(
      (radius) =>
        `<circle cx="${x}" cy="${y}" r="${radius}" fill="#fff" fill-opacity="${opacity / 2}" stroke="#fff" stroke-opacity="${opacity}" stroke-width="1"/>`,
    )
    .join("");

const MEDAL = 240;

/** A disc that fills its square from edge to edge. Cards cut pictures to exactly this circle. */
export const medal = (light: LightName, body: string): { width: number; height: number; body: string } => {
  const { near, middle, far } = lights[light];
  const half = MEDAL / 2;
  const ground = radial(
    [
      [0, near],
      [0.42, middle],
      [1, far],
    ],
    [0.36, 0.22, 0.9],
  );
  const rim = linear([
    [0, "#fff", 0.55],
    [0.45, "#fff", 0.08],
    [1, "#fff", 0.16],
  ]);
  const floor = linear([
    [0, far, 0],
    [0.5, far, 0.35],
    [1, far, 0.8],
  ]);
  const disc = `<circle cx="${half}" cy="${half}" r="${half}"/>`;
  return {
    width: MEDAL,
    height: MEDAL,
    body:
      ground.defs +
      rim.defs +
      floor.defs +
      clipped(
        disc,
        `<rect width="${MEDAL}" height="${MEDAL}" fill="${ground.fill}"/>` +
          voiceRings(half, half - 4, [70, 96, 124]) +
          `<rect y="130" width="${MEDAL}" height="110" fill="${floor.fill}"/>` +
          faded(0.7, spark(40, 78, 11) + spark(196, 62, 15) + spark(206, 150, 9) + spark(70, 30, 7)) +
          body,
      ) +
      `<circle cx="${half}" cy="${half}" r="${half - 1.5}" fill="none" stroke="${rim.fill}" stroke-width="3"/>`,
  };
};

/** Evenly spread places that look random: with these two factors, each new place is in one of the largest gaps. */
export const scattered = (index: number): { x: number; y: number; chance: number } => ({
  x: (0.5 + index * 0.7548776662) % 1,
  y: (0.5 + index * 0.569840291) % 1,
  chance: (index * 0.618034) % 1,
});
