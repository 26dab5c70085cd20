import { object } from "./sources";
import { glow, softShadow, spark } from "./stage";
import { at, linear, rounded, type Paint } from "./svg";

const edge = [
  { dx: -1, dy: -2, blur: 1.6, color: "#3A0A2E", opacity: 0.45 },
  { dx: 1, dy: 1.5, blur: 1, color: "#FFE3B0", opacity: 0.55 },
];

const wood = (): Paint =>
  linear([
    [0, "#C9682F"],
    [1, "#7E2B3A"],
  ]);
const gold = (): Paint =>
  linear(
    [
      [0, "#FFE98A"],
      [0.5, "#FFC62E"],
      [1, "#E8861C"],
    ],
    [0, 0, 0.6, 1],
  );

const body = (): string => {
  const planks = wood();
  const metal = gold();
  return (
    planks.defs +
    metal.defs +
    rounded(edge, `<path d="M14 54H86V80C86 84 83 87 79 87H21C17 87 14 84 14 80Z" fill="${planks.fill}"/>`) +
    `<path d="M14 70H86" stroke="#5E1C30" stroke-opacity="0.500" stroke-width="1.500"/>` +
    rounded(
      edge,
      `<path d="M12 52H24V88.500H19C15 88.500 12 85.500 12 81.500Z M76 52H88V81.500C88 85.500 85 88.500 81 88.500H76Z" fill="${metal.fill}"/>`,
    )
  );
};

const lock = (y: number): string => {
  const metal = gold();
  return (
    metal.defs +
    rounded(edge, `<rect x="41" y="${y}" width="18" height="20" rx="5" fill="${metal.fill}"/>`) +
    `<circle cx="50" cy="${y + 8}" r="2.600" fill="#5E1C30"/><rect x="48.800" y="${y + 8}" width="2.400" height="6" rx="1.200" fill="#5E1C30"/>`
  );
};

const lid = (): string => {
  const planks = linear([
    [0, "#E58A44"],
    [1, "#A0413A"],
  ]);
  const metal = gold();
  return (
    planks.defs +
    metal.defs +
    rounded(edge, `<path d="M14 52V44C14 28 28 20 50 20S86 28 86 44V52Z" fill="${planks.fill}"/>`) +
    rounded(
      edge,
      `<path d="M12 54V43C12 35 16 28.500 24 24.500V54Z M88 54V43C88 35 84 28.500 76 24.500V54Z" fill="${metal.fill}"/>`,
    ) +
    rounded(edge, `<rect x="11" y="49" width="78" height="7" rx="3" fill="${metal.fill}"/>`)
  );
};

/** 100 × 100. */
export const closedChest = (): string => softShadow(50, 86, 82) + body() + lid() + lock(47);

export const openChest = (): string =>
  softShadow(50, 86, 82) +
  at(0, -14, lid(), { scale: 1 }) +
  `<path d="M15 38H85V56H15Z" fill="#4A1230"/>` +
  glow(50, 44, 44, "#9DF6FF", 0.85) +
  object("gem-stone", 32, 46, 27, -16) +
  object("gem-stone", 68, 46, 27, 16) +
  object("gem-stone", 50, 39, 36) +
  body() +
  lock(58) +
  spark(24, 22, 11) +
  spark(78, 16, 14) +
  spark(58, 10, 8);
