/** Decides how large the phones are drawn, and whether side by side. The windows of the apps keep their size. */
export type Size = { width: number; height: number };

export type Layout = { direction: "row" | "column"; scale: number };

/** At a smaller scale the app could not be read, so the page scrolls instead. */
const SMALLEST_SCALE = 0.5;

const sum = (values: number[]) => values.reduce((total, value) => total + value, 0);

/**
 * Chooses the arrangement in which the phones are larger. `around` is the space for the controls of each phone, and
 * `gap` that between two phones; both are not scaled.
 */
export const layOut = (space: Size, phones: Size[], around: Size, gap: number): Layout => {
  const widths = phones.map(({ width }) => width);
  const heights = phones.map(({ height }) => height);
  const gaps = gap * (phones.length - 1);
  const count = phones.length;
  const fit = (width: number, height: number, wanted: Size) =>
    Math.min(1, width / wanted.width, height / wanted.height);

  const row = fit(space.width - around.width * count - gaps, space.height - around.height, {
    width: sum(widths),
    height: Math.max(...heights),
  });
  const column = fit(space.width - around.width, space.height - around.height * count - gaps, {
    width: Math.max(...widths),
    height: sum(heights),
  });
  if (Math.max(row, column) >= SMALLEST_SCALE)
    return row >= column ? { direction: "row", scale: row } : { direction: "column", scale: column };
  return {
    direction: "column",
    scale: Math.min(1, (space.width - around.width) / Math.max(...widths)),
  };
};
