import { bubblePath } from "./friends";
import { at, blurred, linear, radial, rounded } from "./svg";

/** The face of the logo: a direction pad and a button as eyes, and a smile. */
export const markFace = (color: string): string =>
  `<path d="M33.500 27.500A3.500 3.500 0 0 1 37 31V35.500H41.500A3.500 3.500 0 0 1 41.500 42.500H37V47A3.500 3.500 0 0 1 30 47V42.500H25.500A3.500 3.500 0 0 1 25.500 35.500H30V31A3.500 3.500 0 0 1 33.500 27.500Z" fill="${color}"/>` +
  `<circle cx="66.500" cy="39" r="7.800" fill="${color}"/>` +
  `<path d="M33 58Q50 74.500 67 58" fill="none" stroke="${color}" stroke-width="7" stroke-linecap="round"/>`;

/** The logo, 120 × 119. */
export const mark = (): string => {
  const back = linear(
    [
      [0, "#7DFBFF"],
      [0.5, "#19C4F5"],
      [1, "#0A6FF0"],
    ],
    [0, 0, 0.7, 1],
  );
  const front = linear(
    [
      [0, "#D27BFF"],
      [0.45, "#9C3BFF"],
      [1, "#5A1BF2"],
    ],
    [0.1, 0, 0.8, 1],
  );
  const glow = radial(
    [
      [0, "#FF8AE8", 0.9],
      [1, "#FF8AE8", 0],
    ],
    [0.15, 1, 0.6],
  );
  const rim = (color: string) => [
    { dx: -1.5, dy: -2.5, blur: 2, color, opacity: 0.65 },
    { dx: 1.5, dy: 2, blur: 1.5, color: "#FFFFFF", opacity: 0.6 },
  ];
  return (
    back.defs +
    front.defs +
    glow.defs +
    at(
      29,
      0,
      rounded(
        rim("#8CFFE9"),
        `<path transform="translate(91 0) scale(-0.910 0.910)" d="${bubblePath}" fill="${back.fill}"/>`,
      ),
    ) +
    blurred(3, at(1, 23, `<path d="${bubblePath}" fill="#12054A" fill-opacity="0.550"/>`)) +
    at(
      -2,
      21,
      rounded(rim("#FF9BEB"), `<path d="${bubblePath}" fill="${front.fill}"/>`) +
        `<path d="${bubblePath}" fill="${glow.fill}" fill-opacity="0.500"/>` +
        markFace("#FFFFFF"),
    )
  );
};
