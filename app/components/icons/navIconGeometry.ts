import { nativeAssets } from "../images/nativeAssets";

/** Side of an icon's box. The sizes of the glyphs below are for a box of this size. */
export const baseSize = 24;

/** Each glyph points left. */
export const navIcons = {
  arrow: { image: nativeAssets.iconNavArrow, width: 8.9, height: 18 },
  arrowSmall: { image: nativeAssets.iconNavArrowSmall, width: 5.68, height: 10.8 },
  close: { image: nativeAssets.iconNavClose, width: 12.01, height: 12.01 },
};

export type NavIconDirection = "left" | "right" | "up" | "down";
export type NavIconAlign = "center" | "left" | "right" | "top" | "bottom";

const clockwiseTurns: Partial<Record<NavIconDirection, number>> = { left: 0, right: 180, up: 90 };

export type NavIconPlace = {
  icon: keyof typeof navIcons;
  size: number;
  direction: NavIconDirection;
  align: NavIconAlign;
};

export const navIconGeometry = ({ icon, size, direction, align }: NavIconPlace) => {
  const glyph = navIcons[icon];
  const width = (size * glyph.width) / baseSize;
  const height = (size * glyph.height) / baseSize;
  const angle = clockwiseTurns[direction] ?? 270;
  // A turned glyph keeps its upright layout box: this is how far it sticks out of that at either side.
  const excess = direction === "left" || direction === "right" ? 0 : (height - width) / 2;
  const across = { left: excess, right: -excess };
  const down = { top: -excess, bottom: excess };
  return {
    width,
    height,
    angle,
    translateX: align === "left" || align === "right" ? across[align] : 0,
    translateY: align === "top" || align === "bottom" ? down[align] : 0,
  };
};

export const navIconContainer = (size: number, align: NavIconAlign) =>
  ({
    width: size,
    height: size,
    flexDirection: align === "left" || align === "right" ? "row" : "column",
    alignItems: "center",
    justifyContent:
      align === "center" ? "center" : align === "right" || align === "bottom" ? "flex-end" : "flex-start",
  }) as const;

/** `target`, or the same direction one full turn away if that is nearer to the current angle. */
export const nearestTurn = (current: number, target: number): number =>
  [target, target + 360, target - 360].reduce((best, candidate) =>
    Math.abs(candidate - current) < Math.abs(best - current) ? candidate : best,
  );

export const foldedTurn = (angle: number): number => {
  "worklet";
  if (angle > 360) return angle - 360;
  return angle < 0 ? angle + 360 : angle;
};
