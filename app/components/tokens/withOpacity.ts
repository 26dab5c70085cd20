/** A colour of the palette, written as #RRGGBB, with an opacity from 0 to 1. */
export const withOpacity = (color: `#${string}`, opacity: number) => {
  const alpha = Math.round(opacity * 255).toString(16);
  return `${color}${alpha.padStart(2, "0")}`;
};
