import { bubblePath } from "./friends";
import { mark, markFace } from "./logo";
import type { Picture } from "./picture";
import { glow } from "./stage";
import { at, linear, without } from "./svg";

const SIZE = 1024;
const MARK_WIDTH = 120;

const ground = (): string => {
  const night = linear(
    [
      [0, "#5B22C9"],
      [0.55, "#2A0A66"],
      [1, "#150B30"],
    ],
    [0.2, 0, 0.8, 1],
  );
  return (
    `${night.defs}<rect width="${SIZE}" height="${SIZE}" fill="${night.fill}"/>` +
    glow(300, 260, 620, "#A64BFF", 0.55) +
    glow(860, 820, 460, "#1FA0FF", 0.4)
  );
};

const centredMark = (width: number): string =>
  at((SIZE - width) / 2, (SIZE - width) / 2, mark(), { scale: width / MARK_WIDTH });

const icon = (body: string): Picture => ({ width: SIZE, height: SIZE, scale: 1, smooth: true, body });

export const appIcons = {
  icon: () => icon(ground() + centredMark(720)),
  /** Smaller, because phones cut off the outer third, each in its own shape. */
  adaptiveForeground: () => icon(centredMark(560)),
  adaptiveBackground: () => icon(ground()),
  adaptiveMonochrome: () =>
    icon(at(262, 262, without(markFace("#000"), `<path d="${bubblePath}" fill="#fff"/>`, 100), { scale: 5 })),
  favicon: (): Picture => ({ ...icon(centredMark(1000)), scale: 64 / SIZE }),
} satisfies Record<string, () => Picture>;

/** The launch screen's logo at the size that the launch screen gives it. */
export const launchLogo = (): Picture => ({
  width: 150,
  height: 149,
  scale: 4,
  body: at(3.5, 3.5, mark(), { scale: 1.2 }),
});
