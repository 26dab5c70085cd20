/** The stickers for messages, by pack and file name. */
import { friend, hand } from "./friends";
import type { Picture } from "./picture";
import { object, pictogram, placedPictogram } from "./sources";
import { confetti, glow, softShadow, spark } from "./stage";
import { at } from "./svg";

/**
 * All stickers share this width, so x = 120 is the middle of each one, and only the height varies.
 */
const WIDTH = 240;

/**
 * Scale 2 makes the file 480 pixels wide. No background is drawn, so the area around the figures
 * stays transparent.
 */
const sticker = (height: number, body: string): Picture => ({ width: WIDTH, height, scale: 2, body });

const note = (name: string, x: number, y: number, size: number, turn: number) =>
  placedPictogram(pictogram(name), x, y, size, "#FFE98A", turn);

/**
 * Each entry is a function, so its drawings are read only when it is called, and a wrong object
 * name throws only then. Later parts of the joined string are painted over earlier ones, which is
 * why shadows come first. `at` places a friend by the origin of its drawing, while `object` takes
 * the centre.
 */
const bubbles = {
  hi: () =>
    sticker(
      200,
      softShadow(112, 182, 150, 0.35) +
        at(24, 16, friend({ coat: "violet", mood: "happy" }), { scale: 1.66 }) +
        hand("violet", 208, 72, { turn: 18, size: 1.7 }),
    ),
  love: () =>
    sticker(
      208,
      softShadow(118, 190, 150, 0.35) +
        at(32, 26, friend({ coat: "pink", mood: "cheering" }), { scale: 1.64 }) +
        object("red-heart", 202, 50, 62, 14) +
        object("red-heart", 34, 44, 36, -16),
    ),
  great: () =>
    sticker(
      200,
      softShadow(112, 182, 150, 0.35) +
        at(20, 16, friend({ coat: "cyan", mood: "winking" }), { scale: 1.66 }) +
        object("thumbs-up", 196, 126, 84, 8),
    ),
  // The glow comes before the shadow and the friend, so it lies behind both. With radius 112
  // around x = 120 it reaches from 8 to 232 and fades out before the left and right edges.
  won: () =>
    sticker(
      220,
      glow(120, 108, 112, "#FFD24A", 0.5) +
        softShadow(112, 202, 150, 0.35) +
        at(18, 34, friend({ coat: "gold", mood: "cheering" }), { scale: 1.66 }) +
        object("trophy", 190, 142, 96, 8) +
        spark(40, 26, 26) +
        spark(206, 50, 20),
    ),
  music: () =>
    sticker(
      200,
      softShadow(116, 184, 150, 0.35) +
        at(34, 20, friend({ coat: "green", mood: "cheering", wears: "headphones" }), { scale: 1.6 }) +
        note("music-notes", 212, 46, 50, 10) +
        note("music-note", 26, 40, 36, -14),
    ),
  sorry: () =>
    sticker(
      200,
      softShadow(120, 184, 150, 0.35) +
        at(36, 18, friend({ coat: "cyan", mood: "crying", tail: "right" }), { scale: 1.66 }),
    ),
  wow: () =>
    sticker(
      208,
      softShadow(120, 190, 150, 0.35) +
        at(36, 26, friend({ coat: "gold", mood: "surprised" }), { scale: 1.66 }) +
        hand("gold", 32, 138, { turn: -14, size: 1.4 }) +
        hand("gold", 208, 138, { turn: 14, thumb: "left", size: 1.4 }),
    ),
  tired: () =>
    sticker(
      200,
      softShadow(110, 184, 150, 0.35) +
        at(20, 22, friend({ coat: "violet", mood: "asleep", tail: "right" }), { scale: 1.6 }) +
        object("zzz", 202, 44, 70),
    ),
};

const snails = {
  // The snail is scaled by 176 / 32 = 5.5 and covers x from 28 to 204. The flag comes later in the
  // string, so it is painted over the snail where they overlap.
  ready: () =>
    sticker(
      190,
      softShadow(120, 166, 190, 0.4) +
        object("snail", 116, 96, 176) +
        object("chequered-flag", 204, 44, 62, 10),
    ),
  first: () =>
    sticker(
      210,
      glow(120, 110, 110, "#FFD24A", 0.45) +
        softShadow(120, 188, 190, 0.4) +
        object("snail", 120, 122, 168) +
        object("crown", 92, 40, 66, -6),
    ),
  slow: () =>
    sticker(
      190,
      softShadow(120, 168, 190, 0.4) +
        object("snail", 112, 102, 168) +
        object("hourglass-not-done", 204, 46, 56, 12),
    ),
  snack: () =>
    sticker(
      190,
      softShadow(120, 168, 190, 0.4) + object("snail", 128, 96, 160) + object("cherries", 54, 128, 64),
    ),
};

/** The icon of a pack. The app tints it in the row of packs. */
const sign = (name: string) => (): Picture => ({
  width: 18,
  height: 18,
  scale: 4,
  body: placedPictogram(pictogram(name), 9, 9, 18, "#fff"),
});

/**
 * The outer keys are packs and the inner keys are file names. `animatedStickers` takes its keys
 * from this object, so a pack added here does not compile until it has an entry there too.
 */
export const stickers = {
  bubbles: { ...bubbles, logo_purple: sign("chat-teardrop-dots") },
  "snail-derby": { ...snails, logo_purple: sign("flag-checkered") },
};

/** Draws a frame of an animation that ends where it begins. `time` goes from 0 to 1. */
export type Loop = (time: number) => Picture;

/**
 * Swings between -1 and 1 and is back at 0 when `time` is 1, provided `turns` is a whole number;
 * otherwise the loop would jump at its end. For example, `wave(0.25)` is 1. Its absolute value
 * gives two hops in each loop.
 */
const wave = (time: number, turns = 1) => Math.sin(2 * Math.PI * time * turns);

/** GIFs cannot have half-transparent edges, so each one has its own background. */
const scene = (height: number, [above, below]: [string, string], body: string): Picture => ({
  width: WIDTH,
  height,
  scale: 1.5,
  body:
    `<defs><linearGradient id="ground" x1="0" y1="0" x2="0" y2="1"><stop offset="0" stop-color="${above}"/>` +
    `<stop offset="1" stop-color="${below}"/></linearGradient></defs>` +
    `<rect width="${WIDTH}" height="${height}" fill="url(#ground)"/>${body}`,
});

const RAIN = ["#FF5CA8", "#35DDFA", "#FFC61F", "#63D84E", "#C78BFF"];

/** Each piece falls through the whole picture once in a loop, and starts at its own height. */
const fallingConfetti = (time: number, height: number) =>
  confetti(
    Array.from({ length: 22 }, (_, index) => {
      // The remainder sends a piece back to the top after it has reached the bottom. Piece 1
      // starts at 0.618 and is at 0.118 when `time` is 0.5. At time 1 each piece is back where it
      // began.
      const fall = (time + index * 0.618) % 1;
      // 53 and 240 have no common factor, so the 22 pieces all get different columns. Piece 5, for
      // example, gets 265 % 240 = 25.
      const x = (index * 53) % WIDTH;
      // The height runs from -12 to 12 below the picture, so a piece of size 12 is out of sight
      // when it jumps back to the top. Sway and turn also complete whole cycles during one fall.
      return [x + 8 * wave(fall, 2), fall * (height + 24) - 12, index * 40 + 360 * fall, RAIN[index % 5]!];
    }),
    12,
  );

export const animatedStickers: Record<keyof typeof stickers, Record<string, Loop>> = {
  bubbles: {
    // The hand waves twice in a loop, between -16 and 36 degrees, while the friend rises by at
    // most 3 units.
    waving: (time) =>
      scene(
        200,
        ["#7B35E8", "#4A12A8"],
        softShadow(108, 182, 140) +
          at(24, 22 - 3 * Math.abs(wave(time)), friend({ coat: "pink", mood: "happy" }), { scale: 1.56 }) +
          hand("pink", 204, 76, { turn: 10 + 26 * wave(time, 2), size: 1.6 }),
      ),
    // The inner `at` moves the point (50, 94) of the friend to the origin, so the outer one turns
    // and scales around that point instead of a corner. At time 0.25 the point is at (136, 164),
    // the turn is 9 degrees, and the shadow has shrunk from 140 to 114, as the friend is at the
    // top of its hop.
    dancing: (time) =>
      scene(
        220,
        ["#1E6BE0", "#2A1482"],
        softShadow(120, 200, 140 - 26 * Math.abs(wave(time))) +
          at(
            120 + 16 * wave(time),
            190 - 26 * Math.abs(wave(time)),
            at(-50, -94, friend({ coat: "gold", mood: "cheering", wears: "headphones" })),
            {
              scale: 1.5,
              turn: 9 * wave(time),
            },
          ) +
          note("music-note", 30, 60 + 12 * wave(time), 34, -12) +
          note("music-notes", 208, 56 - 12 * wave(time), 40, 10),
      ),
    // The confetti is first in the string and therefore falls behind the friend.
    party: (time) =>
      scene(
        200,
        ["#C83AA8", "#5A14A0"],
        fallingConfetti(time, 200) +
          softShadow(120, 184, 140) +
          at(42, 24 - 8 * Math.abs(wave(time)), friend({ coat: "cyan", mood: "cheering" }), { scale: 1.56 }) +
          object("party-popper", 204, 140, 72, 6 * wave(time, 2)),
      ),
    thinking: (time) =>
      scene(
        180,
        ["#5A2BD0", "#2C0C74"],
        softShadow(104, 166, 130) +
          at(30, 18, friend({ coat: "green", mood: "calm", looks: [5 * wave(time), -2] }), { scale: 1.46 }) +
          [0, 1, 2]
            .map((dot) => {
              // Each dot follows the one before it by 0.14 of the loop. Cutting off negative
              // values lets it rest for half of the time. Dot 1 is highest at 0.39, where its y is
              // 43 and it is fully opaque.
              const lift = Math.max(0, wave(time - dot * 0.14));
              return `<circle cx="${192 + dot * 17}" cy="${52 - 9 * lift}" r="6" fill="#fff" fill-opacity="${0.5 + 0.5 * lift}"/>`;
            })
            .join(""),
      ),
  },
  "snail-derby": {
    racing: (time) =>
      scene(
        160,
        ["#5AC8F5", "#BDF0C0"],
        `<rect y="112" width="${WIDTH}" height="48" fill="#3FA95C"/>` +
          Array.from({ length: 5 }, (_, index) => {
            // In one loop a stripe moves 60 units, exactly to the place of the next one, so the
            // end matches the start. Positions run from -50 to 250, and a stripe 32 wide is
            // outside the picture at both ends, which hides its jump back.
            const x = (((index + time) * 60 + 300) % 300) - 50;
            return `<rect x="${x}" y="136" width="32" height="6" rx="3" fill="#fff" fill-opacity="0.7"/>`;
          }).join("") +
          softShadow(124, 128, 130) +
          object("snail", 124 + 8 * wave(time), 84 + 2 * wave(time, 2), 116) +
          object("dashing-away", 214 + 6 * wave(time, 2), 96, 40),
      ),
    // The snail hops twice in a loop, up to y = 104, and leans to one side in the first hop and to
    // the other in the second.
    celebrating: (time) =>
      scene(
        200,
        ["#FF9D4A", "#C83A78"],
        fallingConfetti(time, 200) +
          softShadow(120, 178, 160) +
          object("snail", 120, 116 - 12 * Math.abs(wave(time)), 140, 5 * wave(time)) +
          object("trophy", 46, 60 + 5 * wave(time), 56, -10),
      ),
  },
};
