import type { Store } from "../state/store";

/** A report blocks two people for good, in both directions. */
export const isBlockedBetween = ({ state }: Store, one: number, other: number) =>
  state.notes.some(
    ({ kind, userId, content: { pAboutUserId } }) =>
      kind === "REPORT" &&
      ((userId === one && pAboutUserId === other) || (userId === other && pAboutUserId === one)),
  );
