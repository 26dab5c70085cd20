/** Large pictures of screens, and objects without a background. */
import { closedChest, openChest } from "./chest";
import { controller } from "./controller";
import { friend, hand } from "./friends";
import { mark } from "./logo";
import type { Picture } from "./picture";
import { binoculars, burst, doorway } from "./props";
import { pictogram, object, placedPictogram } from "./sources";
import { confetti, glow, medal, softShadow, spark, voiceRings } from "./stage";
import { at, faded, linear, recolored } from "./svg";

const LARGE = 3;

const large = (picture: { width: number; height: number; body: string }): Picture => ({
  ...picture,
  scale: LARGE,
});

const square = (size: number, body: string, scale = 3): Picture => ({
  width: size,
  height: size,
  scale,
  body,
});

const single = (name: string, size = 80) =>
  square(80, softShadow(40, 71, 50) + object(name, 40, 38, size * 0.86));

const wifi = (color: string, lost: boolean): string => {
  const arc = (radius: number, opacity: number) =>
    `<path d="M${120 - radius * 0.78} ${128 - radius * 0.66}A${radius} ${radius} 0 0 1 ${120 + radius * 0.78} ${128 - radius * 0.66}" fill="none" stroke="${color}" stroke-opacity="${opacity}" stroke-width="14" stroke-linecap="round"/>`;
  return arc(96, lost ? 0.25 : 1) + arc(66, lost ? 0.45 : 1);
};

const lostSignal = () =>
  wifi("#FFFFFF", true) +
  softShadow(120, 194, 130) +
  at(62, 88, friend({ coat: "cyan", mood: "surprised", wears: "headphones" }), { scale: 1.16 });

const gremlins = () =>
  faded(
    0.5,
    ["+", "o", "+", "o", "+", "o"]
      .map((sign, column) => {
        const x = 36 + column * 34;
        const marks = [0, 1, 2, 3, 4].map((row) => {
          const y = 26 + row * 26 + (column % 2) * 12;
          const opacity = 0.15 + 0.14 * row;
          return sign === "+"
            ? `<path d="M${x - 5} ${y}H${x + 5}M${x} ${y - 5}V${y + 5}" stroke="#86FFF0" stroke-opacity="${opacity}" stroke-width="3.500" stroke-linecap="round"/>`
            : `<circle cx="${x}" cy="${y}" r="4.500" fill="none" stroke="#86FFF0" stroke-opacity="${opacity}" stroke-width="3.500"/>`;
        });
        return marks.join("");
      })
      .join(""),
  ) +
  softShadow(120, 186, 180) +
  recolored([0.5, 0.2, 0.2], [0.4, 0.5, 0.9], [0.5, 0.4, 0.5], object("alien-monster", 58, 136, 74, -10)) +
  recolored([0.7, 0.5, 0.9], [0.2, 0.3, 0.3], [0.4, 0.4, 0.9], object("alien-monster", 184, 132, 68, 12)) +
  recolored([0.3, 0.2, 0.2], [0.5, 0.4, 0.8], [0.4, 0.4, 1], object("alien-monster", 122, 126, 108));

const emptySeat = (x: number, y: number, size: number) =>
  `<circle cx="${x}" cy="${y}" r="${size / 2}" fill="#fff" fill-opacity="0.060" stroke="#DA9AFF" stroke-opacity="0.800" stroke-width="2.600" stroke-dasharray="7 7" stroke-linecap="round"/>` +
  placedPictogram(pictogram("plus", "bold"), x, y, size * 0.42, "#DA9AFF");

const search = () =>
  voiceRings(131, 131, [58, 88, 118], 0.16) +
  glow(131, 131, 120, "#B56BFF", 0.5) +
  emptySeat(36, 74, 44) +
  emptySeat(228, 96, 38) +
  emptySeat(52, 206, 36) +
  softShadow(131, 196, 130) +
  at(70, 68, friend({ coat: "violet", mood: "happy", wears: "headset" }), { scale: 1.22 }) +
  at(168, 150, friend({ coat: "cyan", mood: "cheering", tail: "right" }), { scale: 0.6 }) +
  spark(206, 42, 20, "#FFE179") +
  spark(76, 36, 12) +
  spark(196, 238, 12);

const scattered: [number, number, number, string][] = [
  [14, 52, 20, "#35F3FA"],
  [34, 22, -35, "#FEC600"],
  [62, 10, 10, "#FF76E9"],
  [138, 12, 50, "#86FF00"],
  [168, 28, -20, "#FF8888"],
  [186, 60, 30, "#35F3FA"],
  [22, 84, 70, "#FF76E9"],
  [178, 92, 80, "#FEC600"],
];

export const illustrations = {
  artCake: () =>
    large(
      medal(
        "magenta",
        glow(120, 96, 100, "#FFE179", 0.4) +
          softShadow(120, 188, 150) +
          object("birthday-cake", 120, 118, 146) +
          confetti(
            [
              [52, 66, 20, "#35F3FA"],
              [188, 58, -30, "#FEC600"],
              [66, 36, 60, "#FF76E9"],
              [172, 30, 10, "#86FF00"],
            ],
            11,
          ),
      ),
    ),
  artMatrix: () => large(medal("violet", gremlins())),
  artNoWifi2: () => large(medal("blue", lostSignal())),
  artLockedLlama: () =>
    large(
      medal(
        "violet",
        softShadow(120, 192, 150) +
          at(44, 58, friend({ coat: "violet", mood: "asleep", wears: "headphones" }), { scale: 1.36 }) +
          object("locked", 176, 160, 72, 8) +
          object("zzz", 184, 62, 48),
      ),
    ),
  artEmptyProfile: () =>
    large({
      width: 240,
      height: 240,
      body:
        glow(120, 120, 120, "#9263FF", 0.45) +
        emptySeat(46, 92, 50) +
        emptySeat(196, 76, 44) +
        softShadow(120, 196, 130) +
        at(58, 70, friend({ coat: "violet", mood: "calm" }), { scale: 1.2 }) +
        at(140, 148, controller(), { scale: 0.66, turn: -10 }) +
        spark(176, 38, 14) +
        spark(62, 44, 10),
    }),
  artNoFriendsYetIcon: (): Picture => ({
    width: 240,
    height: 161,
    scale: 3,
    body:
      glow(120, 80, 80, "#B56BFF", 0.6) +
      emptySeat(38, 84, 62) +
      emptySeat(202, 84, 62) +
      softShadow(120, 141, 110) +
      at(68, 30, friend({ coat: "pink", mood: "cheering", wears: "headset" }), { scale: 1.04 }) +
      spark(168, 26, 14) +
      spark(70, 24, 10),
  }),
  artMatching: () => square(263, search()),
  artCreateRoomStory: () =>
    square(
      72,
      at(
        0,
        0,
        medal(
          "violet",
          softShadow(120, 186, 140) +
            at(36, 44, friend({ coat: "pink", mood: "happy" }), { scale: 0.92 }) +
            at(112, 60, friend({ coat: "cyan", mood: "cheering", tail: "right" }), { scale: 0.84 }) +
            at(70, 136, controller(), { scale: 1 }),
        ).body,
        { scale: 0.3 },
      ),
    ),
  artCreateRoomTeammate: () =>
    square(
      96,
      softShadow(48, 82, 78) +
        at(2, 8, friend({ coat: "violet", mood: "cheering", looks: [7, 0] }), { scale: 0.5 }) +
        at(44, 8, friend({ coat: "gold", mood: "winking", tail: "right", looks: [-7, 0] }), { scale: 0.5 }) +
        at(20, 46, controller(), { scale: 0.56 }) +
        hand("violet", 22, 66, { turn: 30, size: 0.56 }) +
        hand("gold", 74, 66, { turn: -30, size: 0.56, thumb: "left" }),
    ),
  artUpdateSettingsCog: () => square(100, softShadow(50, 87, 70) + object("gear", 50, 47, 86)),
  artChallengeBannerTreasureClosed: () => square(100, closedChest()),
  artChallengeBannerTreasureOpen: () => square(100, openChest()),

  artGameEndedIconDoor: () =>
    square(
      80,
      softShadow(40, 69, 64) +
        at(27, 70, doorway(), { scale: 0.84 }) +
        at(26, 28, friend({ coat: "pink", mood: "winking", tail: "right", looks: [3, 0] }), { scale: 0.44 }) +
        hand("pink", 68, 26, { turn: 20, size: 0.54 }),
    ),
  artGameEndedIconError: () =>
    square(
      80,
      at(40, 39, burst(37)) + at(17, 15, friend({ coat: "cyan", mood: "dizzy" }), { scale: 0.47, turn: 6 }),
    ),
  artGameEndedIconLoss: () =>
    square(80, softShadow(40, 71, 50) + at(5, 4, friend({ coat: "cyan", mood: "crying" }), { scale: 0.7 })),
  artGameEndedIconSkull: () => single("skull"),
  artGameEndedIconSpectator: () =>
    square(
      80,
      softShadow(40, 70, 54) +
        at(5, 3, friend({ coat: "cyan", mood: "happy", looks: [0, 6] }), { scale: 0.7 }) +
        at(40, 32, binoculars(), { scale: 0.66 }) +
        hand("cyan", 11, 40, { turn: 30, size: 0.56 }) +
        hand("cyan", 68.5, 40, { turn: -30, size: 0.54, thumb: "left" }),
    ),
  artGameEndedIconTeam: () =>
    square(
      80,
      softShadow(40, 69, 64) +
        at(0, 31, friend({ coat: "cyan", mood: "cheering", looks: [5, -2] }), { scale: 0.42 }) +
        at(38, 31, friend({ coat: "pink", mood: "cheering", tail: "right", looks: [-5, -2] }), {
          scale: 0.42,
        }) +
        hand("cyan", 33, 18, { turn: 14, size: 0.62, thumb: "left" }) +
        hand("pink", 47, 18, { turn: -14, size: 0.62 }) +
        spark(40, 6.5, 11, "#FFE179") +
        spark(21, 10, 8) +
        spark(59, 10, 8),
    ),
  artGameEndedIconTie: () => single("crossed-swords"),
  artGameEndedIconTrophy: () => square(80, object("trophy", 40, 40, 74)),
  artGameEndedIconWin: () =>
    square(
      80,
      softShadow(40, 71, 50) +
        at(10, 17, friend({ coat: "violet", mood: "cheering" }), { scale: 0.6 }) +
        object("crown", 41, 16, 36, 5),
    ),

  artGemsClaim: (): Picture => ({
    width: 198,
    height: 140,
    scale: 3,
    body:
      glow(99, 66, 70, "#35F3FA", 0.75) +
      confetti(scattered, 8) +
      object("gem-stone", 52, 66, 60, -16) +
      object("gem-stone", 146, 66, 60, 16) +
      object("gem-stone", 99, 54, 92) +
      spark(74, 22, 16) +
      spark(134, 36, 12),
  }),
  artPlioLogoGlow: (): Picture => {
    const letters = linear([
      [0, "#FFFFFF"],
      [1, "#E3CCFF"],
    ]);
    return {
      width: 375,
      height: 375,
      scale: 3,
      body:
        glow(187, 168, 186, "#A64BFF", 0.75) +
        glow(250, 120, 120, "#35DDFA", 0.35) +
        letters.defs +
        at(107, 62, mark(), { scale: 1.36 }) +
        `<text x="187.500" y="306" text-anchor="middle" font-family="Onest" font-weight="700" font-size="82" letter-spacing="-2" fill="${letters.fill}">Plio</text>` +
        spark(92, 96, 20, "#fff", 0.9) +
        spark(298, 226, 16, "#9DF6FF", 0.9) +
        spark(74, 214, 12, "#FFB8F5", 0.9),
    };
  },
  artAvatarPlaceholder: () => {
    const ground = linear(
      [
        [0, "#7B4BD6"],
        [1, "#3C1480"],
      ],
      [0.2, 0, 0.7, 1],
    );
    return square(
      120,
      `${ground.defs}<rect width="120" height="120" fill="${ground.fill}"/>` +
        placedPictogram(pictogram("user"), 60, 80, 120, "#B795F5"),
    );
  },
} satisfies Record<string, () => Picture>;
