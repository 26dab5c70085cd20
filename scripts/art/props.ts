/** What the friends hold in their pictures, pale like their headsets. */
import { clipped, linear, radial, rounded, type Paint } from "./svg";

const pale = (): Paint =>
  linear(
    [
      [0, "#FFFFFF"],
      [1, "#B49AEB"],
    ],
    [0, 0, 0.7, 1],
  );

const edge = [
  { dx: -1, dy: -2, blur: 1.6, color: "#5B2BB8", opacity: 0.55 },
  { dx: 0.8, dy: 1.2, blur: 0.8, color: "#FFFFFF", opacity: 0.9 },
];

/** Around (0, 0): most of a circle, with a head where it ends. */
const arrow = (radius: number, width: number, fromDegrees: number, toDegrees: number): string => {
  const point = (degrees: number, distance = radius) => {
    const angle = (degrees * Math.PI) / 180;
    return [distance * Math.cos(angle), distance * Math.sin(angle)]
      .map((value) => value.toFixed(2))
      .join(" ");
  };
  const isLong = toDegrees - fromDegrees > 180 ? 1 : 0;
  const outer = radius + width / 2;
  const inner = radius - width / 2;
  const tip = toDegrees + ((width * 1.5) / radius) * (180 / Math.PI);
  return (
    `M${point(fromDegrees, inner)}A${width / 2} ${width / 2} 0 0 1 ${point(fromDegrees, outer)}` +
    `A${outer} ${outer} 0 ${isLong} 1 ${point(toDegrees, outer)}` +
    `L${point(toDegrees, radius + width * 1.15)}L${point(tip)}L${point(toDegrees, radius - width * 1.15)}L${point(toDegrees, inner)}` +
    `A${inner} ${inner} 0 ${isLong} 0 ${point(fromDegrees, inner)}Z`
  );
};

/** Arrows that run around (0, 0), each from one angle to another, clockwise from the right. */
export const turningArrows = (radius: number, width: number, spans: [from: number, to: number][]): string => {
  const paint = pale();
  const path = spans.map(([from, to]) => arrow(radius, width, from, to)).join("");
  return (
    paint.defs +
    rounded(
      edge,
      `<path d="${path}" fill="${paint.fill}" stroke="${paint.fill}" stroke-width="${width * 0.3}" stroke-linejoin="round"/>`,
    )
  );
};

/** A phone on its side, 112 by 64, its middle at (0, 0), with a game on it. */
export const phone = (): string => {
  const shell = pale();
  const screen = linear(
    [
      [0, "#35F3FA"],
      [0.5, "#3D8BFF"],
      [1, "#5A1BF2"],
    ],
    [0, 0, 1, 1],
  );
  return (
    shell.defs +
    screen.defs +
    rounded(edge, `<rect x="-56" y="-32" width="112" height="64" rx="13" fill="${shell.fill}"/>`) +
    `<rect x="-48" y="-25" width="96" height="50" rx="7" fill="${screen.fill}"/>` +
    `<path d="M-48 12Q-30 -2 -12 10T26 8T48 12V18A7 7 0 0 1 41 25H-41A7 7 0 0 1 -48 18Z" fill="#2A0A7A" fill-opacity="0.550"/>` +
    `<circle cx="26" cy="-9" r="7" fill="#FFE179"/>` +
    `<path d="M-48 -18A7 7 0 0 1 -41 -25H-6L-30 25H-41A7 7 0 0 1 -48 18Z" fill="#fff" fill-opacity="0.180"/>`
  );
};

/** 84 by 52, its middle at (0, 0): what looks at us are two large lenses. */
export const binoculars = (): string => {
  const barrel = linear([
    [0, "#8A5BF0"],
    [1, "#34107F"],
  ]);
  const ring = pale();
  const lens = radial(
    [
      [0, "#D9FDFF"],
      [0.4, "#35DDFA"],
      [1, "#1B3FC9"],
    ],
    [0.36, 0.26, 0.85],
  );
  const eyepiece = (x: number) =>
    rounded(edge, `<circle cx="${x}" cy="0" r="24" fill="${ring.fill}"/>`) +
    `<circle cx="${x}" cy="0" r="18" fill="${lens.fill}"/>` +
    `<path d="M${x - 12} -4A12.500 12.500 0 0 1 ${x - 2} -12.500" fill="none" stroke="#fff" stroke-width="4" stroke-linecap="round"/>` +
    `<circle cx="${x + 7}" cy="8" r="2.400" fill="#fff" fill-opacity="0.700"/>`;
  return (
    barrel.defs +
    ring.defs +
    lens.defs +
    `<rect x="-14" y="-14" width="28" height="22" rx="7" fill="${barrel.fill}"/>` +
    eyepiece(-24) +
    eyepiece(24)
  );
};

/** Its pole stands on (0, 0) and is 100 high; the cloth blows to the left. */
export const finishFlag = (): string => {
  const pole = pale();
  const cloth =
    "M-2 -98C-14 -106 -28 -90 -42 -97C-54 -103 -66 -104 -76 -98V-50C-66 -56 -54 -55 -42 -49C-28 -42 -14 -58 -2 -50Z";
  const squares = Array.from({ length: 20 }, (_, index) => {
    const [column, row] = [index % 5, Math.floor(index / 5)];
    const sway = [-1, 1, 2, -2, -2][column] ?? 0;
    return (column + row) % 2
      ? `<rect x="${-17 - column * 15}" y="${-103 + row * 13.5 + sway}" width="15" height="13.500" fill="#2A0A52"/>`
      : "";
  }).join("");
  return (
    pole.defs +
    rounded(edge, clipped(`<path d="${cloth}"/>`, `<path d="${cloth}" fill="#fff"/>${squares}`)) +
    rounded(edge, `<rect x="-3" y="-102" width="6.500" height="104" rx="3" fill="${pole.fill}"/>`)
  );
};

/** 60 by 76, its threshold's middle at (0, 0): open, and warm light behind it. */
export const doorway = (): string => {
  const frame = pale();
  const light = linear([
    [0, "#FFF3B0"],
    [0.5, "#FFC648"],
    [1, "#FF7A59"],
  ]);
  const leaf = linear(
    [
      [0, "#9A5BFF"],
      [1, "#4B14C4"],
    ],
    [0, 0, 1, 0],
  );
  return (
    frame.defs +
    light.defs +
    leaf.defs +
    rounded(
      edge,
      `<path d="M-30 0V-66A10 10 0 0 1 -20 -76H20A10 10 0 0 1 30 -66V0Z" fill="${frame.fill}"/>`,
    ) +
    `<path d="M-23 0V-64A5 5 0 0 1 -18 -69H18A5 5 0 0 1 23 -64V0Z" fill="${light.fill}"/>` +
    rounded(edge, `<path d="M-23 0V-64A5 5 0 0 1 -18 -69L-6 -61V6Z" fill="${leaf.fill}"/>`) +
    `<circle cx="-10" cy="-28" r="2.600" fill="#FFE179"/>`
  );
};

/** What a bump looks like, around (0, 0). */
export const burst = (radius: number): string => {
  const paint = radial([
    [0, "#FFF3B0"],
    [0.55, "#FFC648"],
    [0.78, "#FF5A5A"],
    [1, "#E0218A"],
  ]);
  const reaches = [
    0.96, 0.7, 0.8, 0.68, 1, 0.7, 0.84, 0.66, 0.94, 0.7, 0.82, 0.68, 1, 0.7, 0.8, 0.66, 0.98, 0.7, 0.84, 0.68,
  ];
  const points = reaches.map((share, index) => {
    const angle = (index / reaches.length) * 2 * Math.PI - 1.2;
    const reach = radius * share;
    return `${(reach * Math.cos(angle)).toFixed(2)} ${(reach * Math.sin(angle)).toFixed(2)}`;
  });
  return (
    paint.defs +
    rounded(
      [{ dx: -1, dy: -2, blur: 1.5, color: "#8A0A5A", opacity: 0.5 }],
      `<path d="M${points.join("L")}Z" fill="${paint.fill}" stroke="${paint.fill}" stroke-width="${radius * 0.08}" stroke-linejoin="round"/>`,
    )
  );
};
