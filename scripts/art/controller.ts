import { linear, radial, rounded } from "./svg";

const outline =
  "M26 14C36 14 38 18 50 18S64 14 74 14C90 14 99 36 99 55C99 67 92 73 84.500 71.500C76 70 71 57 62 57H38C29 57 24 70 15.500 71.500C8 73 1 67 1 55C1 36 10 14 26 14Z";

/** A game controller, 100 × 74. It is pale like the friends' headsets, to be visible on violet. */
export const controller = (): string => {
  const shell = radial(
    [
      [0, "#FFFFFF"],
      [0.5, "#EADFFF"],
      [1, "#A98AE8"],
    ],
    [0.3, 0.1, 1],
  );
  const pad = linear([
    [0, "#6F3BE0"],
    [1, "#3B1499"],
  ]);
  const button = (x: number, y: number, light: string, dark: string) => {
    const paint = linear([
      [0, light],
      [1, dark],
    ]);
    return `${paint.defs}<circle cx="${x}" cy="${y}" r="4.600" fill="${paint.fill}"/>`;
  };
  return (
    shell.defs +
    pad.defs +
    rounded(
      [
        { dx: -1.5, dy: -3.5, blur: 2.5, color: "#7A3FE8", opacity: 0.65 },
        { dx: 1, dy: 1.5, blur: 1, color: "#FFFFFF", opacity: 0.9 },
      ],
      `<path d="${outline}" fill="${shell.fill}"/>`,
    ) +
    `<path d="M26 25A3 3 0 0 1 29 28V32H33A3 3 0 0 1 33 39.500H29V43.500A3 3 0 0 1 23 43.500V39.500H19A3 3 0 0 1 19 32H23V28A3 3 0 0 1 26 25Z" fill="${pad.fill}"/>` +
    button(74, 26.5, "#FFE27A", "#F59A1C") +
    button(83, 35.5, "#FF9AA8", "#EE2F5B") +
    button(65, 35.5, "#7FE9FF", "#1596F0") +
    button(74, 44.5, "#B8FF8A", "#25B04A") +
    `<rect x="43" y="30" width="14" height="5" rx="2.500" fill="#B79CF0"/>`
  );
};
