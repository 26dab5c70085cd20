/*
 * Runs both rules in a row: the orientation that the first returns decides the side that the
 * second gives.
 */
import { effectiveOrientation, roomHeaderSide } from "./orientationRules";

const [P, L, R] = ["PORTRAIT", "LANDSCAPE-LEFT", "LANDSCAPE-RIGHT"] as const;

// The columns after the name are the platform, the lock, the reported and the held orientation,
// then the two results.
it.each([
  ["portrait while locked to it, however the phone is held", "android", P, L, L, P, "top"],
  ["the lock's side on a phone that has not turned yet", "android", L, P, P, L, "left"],
  ["the reported side", "android", L, R, L, R, "right"],
  ["the side to which an iPhone is held", "ios", L, L, R, R, "left"],
  ["the reported side of an iPhone on the table", "ios", R, L, "UNKNOWN", L, "right"],
] as const)("screens are laid out for %s", (_, os, lock, reported, device, orientation, side) => {
  const effective = effectiveOrientation({ lock, reported, device }, os);
  expect([effective, roomHeaderSide(effective, os)]).toEqual([orientation, side]);
});
