import { at, blurred, clipped, linear, radial, rounded } from "./svg";

/** Friends are the little speech bubbles with faces in the app's pictures. */
type Mood =
  | "happy"
  | "cheering"
  | "talking"
  | "sad"
  | "crying"
  | "asleep"
  | "surprised"
  | "winking"
  | "calm"
  | "dizzy"
  | "speechless";

type Coat = { light: string; body: string; deep: string; rim: string };

const coats = {
  violet: { light: "#C78BFF", body: "#9A4DFF", deep: "#5A14E0", rim: "#FF7BE5" },
  cyan: { light: "#9BFBFF", body: "#27D5F2", deep: "#0A7BE8", rim: "#B4FFF0" },
  pink: { light: "#FFB0D9", body: "#FF6BB3", deep: "#C92A9B", rim: "#FFC39B" },
  gold: { light: "#FFE98A", body: "#FFC61F", deep: "#F0801C", rim: "#FFF3B0" },
  green: { light: "#C4FF9A", body: "#63D84E", deep: "#129A63", rim: "#E9FFB0" },
} satisfies Record<string, Coat>;

type CoatName = keyof typeof coats;

/** 100 × 100, with the tail at the lower left. */
export const bubblePath =
  "M50 6C76.500 6 96 23.500 96 46.500S76.500 87 50 87C44.800 87 39.800 86.300 35.200 85.100C29 90.800 20.500 94.200 11.600 94.300C9.900 94.300 9.100 92.400 10.200 91.200C13.800 87.200 15.900 82.400 16.600 77C8.900 69.200 4 58.500 4 46.500C4 23.500 23.500 6 50 6Z";

const ink = "#2A0A52";

const eye = (x: number, y: number, height: number): string =>
  `<ellipse cx="${x}" cy="${y}" rx="5.400" ry="${height}" fill="${ink}"/>` +
  `<circle cx="${x - 1.7}" cy="${y - height * 0.42}" r="1.900" fill="#fff"/>` +
  `<circle cx="${x + 1.9}" cy="${y + height * 0.4}" r="1" fill="#fff" fill-opacity="0.600"/>`;

const stroke = (path: string, width = 3.6): string =>
  `<path d="${path}" fill="none" stroke="${ink}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"/>`;

const openMouth = (path: string, tongueY: number): string =>
  `<path d="${path}" fill="#4A0B4E"/>` +
  clipped(`<path d="${path}"/>`, `<ellipse cx="50" cy="${tongueY}" rx="9" ry="6.500" fill="#FF5C8A"/>`);

const eyes = (height = 7): string => eye(34, 42, height) + eye(66, 42, height);

const smilingEyes =
  stroke("M27.500 43.500Q34 35.500 40.500 43.500") + stroke("M59.500 43.500Q66 35.500 72.500 43.500");

const faces: Record<Mood, string> = {
  happy:
    eyes() +
    openMouth(
      "M39 54.500H61C62.500 54.500 63.300 55.600 63 57C61.600 63.500 56.500 67.500 50 67.500S38.400 63.500 37 57C36.700 55.600 37.500 54.500 39 54.500Z",
      68,
    ),
  cheering:
    smilingEyes +
    openMouth(
      "M36.500 52.500H63.500C65 52.500 65.900 53.700 65.600 55.200C64 64 58 70 50 70S36 64 34.400 55.200C34.100 53.700 35 52.500 36.500 52.500Z",
      70,
    ),
  talking:
    eyes() +
    openMouth(
      "M50 52.500C56 52.500 59.500 56 59.500 60.500S55.500 69 50 69S40.500 65 40.500 60.500S44 52.500 50 52.500Z",
      68.5,
    ),
  sad:
    stroke("M27 33.500Q32 32.500 37 29.500", 3) +
    stroke("M73 33.500Q68 32.500 63 29.500", 3) +
    eyes(6.4) +
    stroke("M41 63.500Q50 55.500 59 63.500"),
  crying:
    stroke("M27 33.500Q32 32.500 37 29.500", 3) +
    stroke("M73 33.500Q68 32.500 63 29.500", 3) +
    eyes(6.4) +
    openMouth(
      "M50 55.500C57 55.500 61.500 60.500 61.500 65.500C61.500 67 60 67.600 58.800 66.900C56 65.400 53 64.700 50 64.700S44 65.400 41.200 66.900C40 67.600 38.500 67 38.500 65.500C38.500 60.500 43 55.500 50 55.500Z",
      68,
    ) +
    `<path d="M72 50C75.500 54.500 77.500 57.800 77.500 60.600A5.500 5.500 0 0 1 66.500 60.600C66.500 57.800 68.500 54.500 72 50Z" fill="#D6F8FF"/>`,
  asleep:
    stroke("M27.500 42Q34 48.500 40.500 42") +
    stroke("M59.500 42Q66 48.500 72.500 42") +
    openMouth("M50 56.500A4.500 5 0 1 1 49.990 56.500Z", 70),
  surprised: eyes(7.8) + openMouth("M50 54.500A6.500 7.500 0 1 1 49.990 54.500Z", 71),
  winking:
    eye(34, 42, 7) +
    stroke("M59.500 43.500Q66 35.500 72.500 43.500") +
    openMouth(
      "M39 54.500H61C62.500 54.500 63.300 55.600 63 57C61.600 63.500 56.500 67.500 50 67.500S38.400 63.500 37 57C36.700 55.600 37.500 54.500 39 54.500Z",
      68,
    ),
  calm: eyes() + stroke("M41.500 57.500Q50 64.500 58.500 57.500"),
  dizzy:
    stroke("M28 36L40 48M40 36L28 48", 4.4) +
    stroke("M60 36L72 48M72 36L60 48", 4.4) +
    stroke("M37 62Q41.500 56 45.800 61T54.400 61T63 60", 3.8),
  speechless: stroke("M27 30Q32.500 26.500 38 28", 3) + stroke("M73 30Q67.500 26.500 62 28", 3) + eyes(8.4),
};

const blush = (color: string): string =>
  blurred(
    1.6,
    `<ellipse cx="23.500" cy="54" rx="6.500" ry="4" fill="${color}" fill-opacity="0.550"/><ellipse cx="76.500" cy="54" rx="6.500" ry="4" fill="${color}" fill-opacity="0.550"/>`,
  );

/** Is drawn over the bubble. */
const headset = (): string => {
  const band = linear([
    [0, "#FFFFFF"],
    [1, "#B9A4E6"],
  ]);
  const cup = linear(
    [
      [0, "#FFFFFF"],
      [1, "#A78FE0"],
    ],
    [0, 0, 1, 1],
  );
  const pad = linear([
    [0, "#6A3BD1"],
    [1, "#34107F"],
  ]);
  const shade = [{ dx: -1, dy: -2, blur: 1.2, color: "#5B2BB8", opacity: 0.5 }];
  return (
    band.defs +
    cup.defs +
    pad.defs +
    `<path d="M4 42C5.500 19.500 25.500 3.500 50 3.500S94.500 19.500 96 42" fill="none" stroke="${band.fill}" stroke-width="6.500" stroke-linecap="round"/>` +
    `<rect x="2" y="36" width="9" height="25" rx="4.500" fill="${pad.fill}"/><rect x="89" y="36" width="9" height="25" rx="4.500" fill="${pad.fill}"/>` +
    rounded(
      shade,
      `<rect x="-5" y="34.500" width="12.500" height="28" rx="6.200" fill="${cup.fill}"/><rect x="92.500" y="34.500" width="12.500" height="28" rx="6.200" fill="${cup.fill}"/>`,
    )
  );
};

const microphoneArm = (): string =>
  `<path d="M1.500 60C2 73 13 78.500 27 76.500" fill="none" stroke="#D9CCF5" stroke-width="3" stroke-linecap="round"/>` +
  `<rect x="24" y="72.200" width="12" height="7.600" rx="3.800" fill="#3A1388"/>`;

type Friend = {
  coat: CoatName;
  mood: Mood;
  tail?: "left" | "right";
  wears?: "headset" | "headphones";
  /** Moves the face from the middle, so that the friend looks in this direction. */
  looks?: [x: number, y: number];
};

/** 100 × 100, with headphones 5 more on each side. */
export const friend = ({ coat, mood, tail = "left", wears, looks = [0, 0] }: Friend): string => {
  const { light, body, deep, rim } = coats[coat];
  const turned = tail === "right";
  const paint = radial(
    [
      [0, light],
      [0.45, body],
      [1, deep],
    ],
    [turned ? 0.64 : 0.36, 0.22, 0.85],
  );
  const skin = rounded(
    [
      { dx: -2.5, dy: -4, blur: 4, color: rim, opacity: 0.55 },
      { dx: 2, dy: 3, blur: 2.5, color: "#FFFFFF", opacity: 0.55 },
    ],
    `<path d="${bubblePath}" fill="${paint.fill}"${turned ? ' transform="translate(100 0) scale(-1 1)"' : ""}/>`,
  );
  const shine = blurred(
    1.1,
    `<path d="M16 33C19 22 28 14.500 39 12.500C42 12 42.500 15 40 16C30.500 19.500 24 26 20.500 34.500C19 38 15 36.500 16 33Z" fill="#fff" fill-opacity="0.700"/>`,
  );
  return (
    paint.defs +
    skin +
    shine +
    at(...looks, blush(deep) + faces[mood]) +
    (wears ? headset() : "") +
    (wears === "headset" ? microphoneArm() : "")
  );
};

const mitten =
  "M-9 11C-13 5 -13.500 -4 -10.500 -10C-7.500 -16.500 5 -16.500 8.500 -9.500C10 -6.500 10.500 -3.500 10.500 -1C12.500 -5 17 -6 18.500 -3C20 1 15.500 8 11 11.500C6.500 15 -5.500 16 -9 11Z";

type Hand = { turn?: number; thumb?: "left" | "right"; size?: number };

/** A friend's hand, which floats beside the bubble. It is about 30 high, with its middle at (x, y). */
export const hand = (
  coat: CoatName,
  x: number,
  y: number,
  { turn = 0, thumb = "right", size = 1 }: Hand = {},
): string => {
  const { light, body, deep, rim } = coats[coat];
  const paint = radial(
    [
      [0, light],
      [0.6, body],
      [1, deep],
    ],
    [0.36, 0.2, 1],
  );
  const skin = rounded(
    [
      { dx: -1, dy: -1.6, blur: 1.6, color: rim, opacity: 0.6 },
      { dx: 0.8, dy: 1.2, blur: 1, color: "#FFFFFF", opacity: 0.6 },
    ],
    `<path d="${mitten}" fill="${paint.fill}"${thumb === "left" ? ' transform="scale(-1 1)"' : ""}/>`,
  );
  const shade = blurred(
    1.4,
    `<path d="${mitten}" fill="${ink}" fill-opacity="0.350" transform="translate(0 1.600)"/>`,
  );
  return at(x, y, paint.defs + shade + skin, { scale: size, turn });
};
