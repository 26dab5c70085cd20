import { createHash } from "node:crypto";

/** A picture in design units. Its size in pixels is chosen when it is rendered. */
export type Drawing = { width: number; height: number; body: string };

export type Stop = [offset: number, color: string, opacity?: number];

/** The id depends only on the content, so a picture may contain the same definition twice. */
const idOf = (content: string): string => `d${createHash("sha1").update(content).digest("hex").slice(0, 12)}`;

const define = (tag: string, attributes: string, content: string) => {
  const id = idOf(tag + attributes + content);
  return { id, definition: `<${tag} id="${id}" ${attributes}>${content}</${tag}>` };
};

const stops = (list: Stop[]): string =>
  list
    .map(
      ([offset, color, opacity = 1]) =>
        `<stop offset="${offset}" stop-color="${color}" stop-opacity="${opacity}"/>`,
    )
    .join("");

export type Paint = { defs: string; fill: string };

/** A gradient from (x1, y1) to (x2, y2), as fractions of the painted shape. */
export const linear = (list: Stop[], [x1, y1, x2, y2] = [0, 0, 0, 1]): Paint => {
  const { id, definition } = define(
    "linearGradient",
    `x1="${x1}" y1="${y1}" x2="${x2}" y2="${y2}"`,
    stops(list),
  );
  return { defs: definition, fill: `url(#${id})` };
};

/** A gradient around (x, y), as fractions of the painted shape. */
export const radial = (list: Stop[], [x, y, radius] = [0.5, 0.5, 0.5]): Paint => {
  const { id, definition } = define("radialGradient", `cx="${x}" cy="${y}" r="${radius}"`, stops(list));
  return { defs: definition, fill: `url(#${id})` };
};

export const at = (x: number, y: number, body: string, { scale = 1, turn = 0 } = {}): string =>
  `<g transform="translate(${x} ${y}) rotate(${turn}) scale(${scale})">${body}</g>`;

export const faded = (opacity: number, body: string): string => `<g opacity="${opacity}">${body}</g>`;

export const blurred = (amount: number, body: string): string => {
  const region = 'x="-1" y="-1" width="3" height="3"';
  const { id, definition } = define("filter", region, `<feGaussianBlur stdDeviation="${amount}"/>`);
  return `${definition}<g filter="url(#${id})">${body}</g>`;
};

type Mix = [red: number, green: number, blue: number];

/** Computes each colour channel as a mix of the old ones. */
export const recolored = (red: Mix, green: Mix, blue: Mix, body: string): string => {
  const rows = [red, green, blue].map((mix) => `${mix.join(" ")} 0 0`).join(" ");
  const matrix = `<feColorMatrix values="${rows} 0 0 0 1 0"/>`;
  const { id, definition } = define("filter", 'color-interpolation-filters="sRGB"', matrix);
  return `${definition}<g filter="url(#${id})">${body}</g>`;
};

export const clipped = (shape: string, body: string): string => {
  const { id, definition } = define("clipPath", "", shape);
  return `${definition}<g clip-path="url(#${id})">${body}</g>`;
};

/** Cuts the black parts of `cut` out of `body`. */
export const without = (cut: string, body: string, size: number): string => {
  const region = `maskUnits="userSpaceOnUse" x="0" y="0" width="${size}" height="${size}"`;
  const everything = `<rect width="${size}" height="${size}" fill="#fff"/>`;
  const { id, definition } = define("mask", region, everything + cut);
  return `${definition}<g mask="url(#${id})">${body}</g>`;
};

type InnerShade = { dx: number; dy: number; blur: number; color: string; opacity: number };

/** Makes a flat shape look round by light and shade along its inner edge. */
export const rounded = (shades: InnerShade[], body: string): string => {
  const steps = shades.map(({ dx, dy, blur, color, opacity }, index) => {
    const below = index === 0 ? "SourceGraphic" : `shaded${index - 1}`;
    return (
      `<feOffset in="SourceAlpha" dx="${dx}" dy="${dy}" result="moved"/>` +
      `<feGaussianBlur in="moved" stdDeviation="${blur}" result="soft"/>` +
      `<feComposite in="SourceAlpha" in2="soft" operator="out" result="edge"/>` +
      `<feFlood flood-color="${color}" flood-opacity="${opacity}" result="color"/>` +
      `<feComposite in="color" in2="edge" operator="in" result="shade"/>` +
      `<feMerge result="shaded${index}"><feMergeNode in="${below}"/><feMergeNode in="shade"/></feMerge>`
    );
  });
  const region = 'x="-0.1" y="-0.1" width="1.2" height="1.2" color-interpolation-filters="sRGB"';
  const { id, definition } = define("filter", region, steps.join(""));
  return `${definition}<g filter="url(#${id})">${body}</g>`;
};

export const toSvg = ({ width, height, body }: Drawing): string =>
  `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}">${body}</svg>`;
