/** `getItemLayout` for a list whose items are all of one length, gap included: the list need not measure them. */
export const fixedItemLayout =
  (length: number) =>
  (_items: unknown, index: number): { length: number; offset: number; index: number } => ({
    length,
    offset: index * length,
    index,
  });
