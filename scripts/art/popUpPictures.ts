import { controller } from "./controller";
import { friend, hand } from "./friends";
import type { Picture } from "./picture";
import { doorway } from "./props";
import { object } from "./sources";
import { confetti, glow, medal, softShadow, spark } from "./stage";
import { at } from "./svg";

const party = confetti(
  [
    [46, 60, 20, "#35F3FA"],
    [74, 36, -35, "#FEC600"],
    [112, 26, 10, "#FF76E9"],
    [158, 30, 50, "#86FF00"],
    [190, 84, -20, "#FF8888"],
    [206, 118, 30, "#35F3FA"],
    [32, 110, 70, "#FEC600"],
    [196, 44, 80, "#FFFFFF"],
  ],
  11,
);

const standing = (name: string, size = 132, { x = 120, y = 116, turn = 0 } = {}) =>
  softShadow(x, y + size * 0.5, size * 0.8) + object(name, x, y, size, turn);

/** Three friends around one game. */
const playingTogether =
  glow(120, 100, 110, "#FFB8F5", 0.45) +
  softShadow(120, 186, 190) +
  at(10, 44, friend({ coat: "cyan", mood: "happy", wears: "headphones" }), { scale: 0.9 }) +
  at(140, 44, friend({ coat: "gold", mood: "winking", wears: "headphones", tail: "right" }), { scale: 0.9 }) +
  at(64, 76, friend({ coat: "pink", mood: "cheering", wears: "headset" }), { scale: 1.12 }) +
  softShadow(120, 204, 110, 0.6) +
  at(66, 146, controller(), { scale: 1.08 });

const crowd = (
  moods: ["sad" | "asleep" | "crying", "sad" | "asleep" | "crying", "sad" | "asleep" | "crying"],
) =>
  softShadow(120, 182, 190) +
  at(12, 58, friend({ coat: "cyan", mood: moods[0] }), { scale: 0.88 }) +
  at(140, 58, friend({ coat: "gold", mood: moods[2], tail: "right" }), { scale: 0.88 }) +
  at(65, 88, friend({ coat: "violet", mood: moods[1] }), { scale: 1.1 });

const drawings = {
  artPopupImagesEnojoyingPlio: () =>
    medal(
      "magenta",
      party +
        softShadow(120, 194, 130) +
        at(54, 62, friend({ coat: "violet", mood: "cheering", wears: "headset" }), { scale: 1.32 }),
    ),
  artPopupImagesGems: () =>
    medal(
      "violet",
      glow(120, 122, 100, "#35F3FA", 0.5) +
        softShadow(120, 186, 170) +
        object("gem-stone", 72, 140, 84, -14) +
        object("gem-stone", 170, 140, 84, 14) +
        object("gem-stone", 120, 112, 122) +
        spark(92, 62, 20) +
        spark(168, 84, 14),
    ),
  artPopupImagesInviteYourFriends: () =>
    medal(
      "magenta",
      softShadow(120, 184, 180) +
        at(20, 66, friend({ coat: "violet", mood: "cheering", wears: "headphones" }), { scale: 1.08 }) +
        at(128, 84, friend({ coat: "cyan", mood: "happy", tail: "right" }), { scale: 0.9 }) +
        object("gem-stone", 178, 62, 46, 12) +
        object("wrapped-gift", 120, 182, 62),
    ),
  artPopupImagesLeaveRoom: () =>
    medal(
      "blue",
      softShadow(124, 190, 170) +
        at(88, 188, doorway(), { scale: 1.84 }) +
        at(104, 92, friend({ coat: "pink", mood: "sad", tail: "right" }), { scale: 0.98 }) +
        hand("pink", 206, 104, { turn: 20, size: 1.1 }),
    ),
  artPopupImagesMic: () =>
    medal(
      "violet",
      glow(120, 96, 100, "#FF9BEB", 0.5) +
        softShadow(120, 192, 150) +
        at(26, 44, friend({ coat: "pink", mood: "cheering", wears: "headphones", looks: [4, 0] }), {
          scale: 1.36,
        }) +
        object("studio-microphone", 174, 138, 112, 10) +
        hand("pink", 150, 166, { turn: 68, size: 1.2 }),
    ),
  artPopupImagesMicOff: () =>
    medal(
      "ember",
      softShadow(116, 192, 150) +
        at(42, 38, friend({ coat: "cyan", mood: "speechless", looks: [0, -3] }), { scale: 1.44 }) +
        hand("cyan", 92, 136, { turn: 62, size: 1.35, thumb: "left" }) +
        hand("cyan", 136, 136, { turn: -62, size: 1.35 }) +
        object("studio-microphone", 182, 158, 74, 8) +
        object("prohibited", 200, 184, 40),
    ),
  artPopupImagesStartRoom: () => medal("violet", playingTogether),
  artPopupImagesTrophy: () =>
    medal(
      "violet",
      glow(120, 100, 110, "#FFD94F", 0.5) +
        party +
        softShadow(120, 204, 130) +
        at(62, 92, friend({ coat: "pink", mood: "cheering" }), { scale: 1.16 }) +
        object("trophy", 120, 66, 88) +
        hand("pink", 76, 78, { turn: 20, size: 1.2 }) +
        hand("pink", 164, 78, { turn: -20, size: 1.2, thumb: "left" }),
    ),
  artPopupImagesVoiceRoom: () =>
    medal(
      "violet",
      softShadow(120, 190, 150) +
        at(48, 58, friend({ coat: "cyan", mood: "talking", wears: "headset" }), { scale: 1.44 }),
    ),
  artPopupImagesWarning: () =>
    medal(
      "ember",
      glow(120, 110, 100, "#FFD27A", 0.4) +
        softShadow(120, 200, 140) +
        at(64, 26, friend({ coat: "violet", mood: "surprised", looks: [0, -5] }), { scale: 1.12 }) +
        object("warning", 120, 150, 112) +
        hand("violet", 72, 158, { turn: 34, size: 1.1 }) +
        hand("violet", 168, 158, { turn: -34, size: 1.1, thumb: "left" }),
    ),
  artPopupImagesZint: () =>
    medal("magenta", standing("wrapped-gift", 150, { y: 118 }) + object("gem-stone", 176, 70, 70, 14)),
  artSadUsers: () => medal("blue", crowd(["sad", "crying", "sad"])),
  artSadKids: () =>
    medal("ember", crowd(["crying", "sad", "crying"]) + object("cloud-with-rain", 120, 48, 62)),
  artNoRooms: () =>
    medal(
      "blue",
      softShadow(120, 186, 190) +
        at(7, 56, friend({ coat: "cyan", mood: "calm", looks: [-2, -3] }), { scale: 0.84 }) +
        at(149, 56, friend({ coat: "gold", mood: "calm", tail: "right", looks: [2, -3] }), { scale: 0.84 }) +
        at(68, 68, friend({ coat: "violet", mood: "happy" }), { scale: 1.04 }) +
        object("hourglass-not-done", 120, 182, 62) +
        hand("violet", 96, 186, { turn: 40 }) +
        hand("violet", 144, 186, { turn: -40, thumb: "left" }),
    ),
  iconJoinRoom: () =>
    medal(
      "violet",
      softShadow(120, 190, 160) +
        at(40, 44, friend({ coat: "pink", mood: "cheering", wears: "headset" }), { scale: 1.06 }) +
        softShadow(150, 200, 90) +
        at(98, 134, controller(), { scale: 1.06, turn: -8 }),
    ),
  iconJoinRoomErr: () =>
    medal(
      "magenta",
      standing("studio-microphone", 132, { x: 104 }) + object("red-question-mark", 172, 120, 74, 10),
    ),
  iconJoinRoomEnded: () =>
    medal(
      "blue",
      softShadow(120, 188, 140) +
        at(52, 64, friend({ coat: "violet", mood: "asleep" }), { scale: 1.36 }) +
        object("crescent-moon", 184, 66, 44, 14),
    ),
  iconJoinRoomFatalErr: () => medal("ember", standing("locked", 126, { y: 112 })),
};

/** These are also shown up to 300 units wide, the others only in the circle of a card, which is 120 wide. */
const shownLarge = new Set(["artPopupImagesStartRoom", "artSadUsers", "artSadKids", "artNoRooms"]);

export const popUpPictures = Object.fromEntries(
  Object.entries(drawings).map(([name, draw]) => [
    name,
    () => ({ ...draw(), scale: shownLarge.has(name) ? 3 : 1.5 }),
  ]),
) as Record<keyof typeof drawings, () => Picture>;
