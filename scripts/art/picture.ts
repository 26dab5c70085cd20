import type { Drawing } from "./svg";

export type Picture = Drawing & {
  /** Pixels for each design unit. */
  scale: number;
  /** Keeps all colours in a PNG, because 256 are too few for a wide glow. */
  smooth?: boolean;
};
