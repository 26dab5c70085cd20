import type { Drawing } from "./svg";

export type Picture = Drawing & {
  /** Pixels for each design unit. */
  scale: number;
  /** Keeps every colour in a PNG: a wide glow needs more than a few hundred. */
  smooth?: boolean;
};
