import type { makeSnapping as makeSnappingOnPhones } from "./snapping";

const listStyle = { scrollSnapType: "x mandatory" };
const itemStyle = { scrollSnapAlign: "center", scrollSnapStop: "always" };

/** A browser leaves this to its style sheet. */
export const makeSnapping = (() => ({
  listProps: { style: listStyle },
  itemStyle,
})) as unknown as typeof makeSnappingOnPhones;
