import { rel } from "@/components/tokens/sizes";

type Grid = { width: number; padding: number; avatarSize: number; columns: number };

/** What stays free between the columns, less a little so that rounding never breaks a row. */
export const calculateGap = ({ width, padding, avatarSize, columns }: Grid): number =>
  (width - padding - avatarSize * columns) / (columns - 1) - 0.5;

const SMALLEST_GAP = rel(4);

/** Avatars as large as wanted, or as the narrowest phones have room for. */
export const fitAvatar = ({ width, padding, avatarSize, columns }: Grid): number =>
  Math.min(avatarSize, Math.floor((width - padding) / columns - SMALLEST_GAP));
