import type { Store } from "../state/store";

/** Whoever reports somebody is promised to be rid of them, and that for good. */
export const isBlockedBetween = ({ state }: Store, one: number, other: number) =>
  state.notes.some(
    ({ kind, userId, content: { pAboutUserId } }) =>
      kind === "REPORT" &&
      ((userId === one && pAboutUserId === other) || (userId === other && pAboutUserId === one)),
  );
