/** Things beside the friends in their pictures. */
import { linear, radial, rounded, type Paint } from "./svg";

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

/** 84 × 52, with the middle at (0, 0). */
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

/** An open door with light behind it, 60 × 76. The middle of its threshold is at (0, 0). */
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

/** The jagged star of a bump in comics, around (0, 0). */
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
