import type { Stop } from "./svg";

const channels = (color: string) => [1, 3, 5].map((start) => parseInt(color.slice(start, start + 2), 16));

/** Mixes two "#rrggbb" colours. `share` is the part of the second one, from 0 to 1. */
export const mixed = (from: string, to: string, share: number): string => {
  const target = channels(to);
  const parts = channels(from).map((value, index) =>
    Math.round(value + ((target[index] ?? 0) - value) * share),
  );
  return `#${parts.map((part) => part.toString(16).padStart(2, "0")).join("")}`;
};

const EASED_STEPS = 8;

/** Makes the changes at the stops of a gradient smooth. On a large dark area they would be visible as bands. */
export const eased = (stops: Stop[]): Stop[] =>
  stops.flatMap(([offset, color], index): Stop[] => {
    const next = stops[index + 1];
    if (!next) return [[offset, color]];
    return Array.from({ length: EASED_STEPS }, (_, step): Stop => {
      const share = step / EASED_STEPS;
      const smooth = share * share * (3 - 2 * share);
      return [offset + (next[0] - offset) * share, mixed(color, next[1], smooth)];
    });
  });
