type Grid = { width: number; padding: number; avatarSize: number; columns: number };

/** What stays free between the columns, less a little so that rounding never breaks a row. */
export const calculateGap = ({ width, padding, avatarSize, columns }: Grid): number =>
  (width - padding - avatarSize * columns) / (columns - 1) - 0.5;
