/** Pictures that the app asks the media host for. */
import { appIcons } from "./appIcons";
import { controller } from "./controller";
import { friend } from "./friends";
import type { Picture } from "./picture";
import { object } from "./sources";
import { glow, medal, softShadow, spark } from "./stage";
import { at } from "./svg";

export const mediaPictures = {
  art_server_maintenance: () => ({
    ...medal(
      "violet",
      softShadow(120, 188, 190) +
        object("construction", 168, 158, 92) +
        at(28, 70, friend({ coat: "gold", mood: "winking", wears: "headphones" }), { scale: 1.16 }) +
        object("hammer-and-wrench", 172, 84, 66, 8),
    ),
    scale: 3,
  }),
  art_update_available: () => ({
    ...medal(
      "violet",
      glow(120, 110, 110, "#35DDFA", 0.4) +
        softShadow(120, 194, 120) +
        at(24, 92, friend({ coat: "pink", mood: "cheering", wears: "headphones" }), { scale: 0.9 }) +
        object("rocket", 146, 96, 132),
    ),
    scale: 3,
  }),
  art_friend_boost_capsules: () => ({
    width: 300,
    height: 300,
    scale: 3,
    body:
      glow(150, 150, 150, "#8A2BFF", 0.55) +
      softShadow(150, 244, 220) +
      at(16, 78, friend({ coat: "cyan", mood: "asleep" }), { scale: 1.1 }) +
      at(176, 78, friend({ coat: "gold", mood: "calm", tail: "right" }), { scale: 1.1 }) +
      at(84, 110, friend({ coat: "pink", mood: "happy", wears: "headset" }), { scale: 1.34 }) +
      spark(84, 58, 18) +
      spark(226, 52, 14) +
      spark(150, 34, 10),
  }),
  icon_game_placeholder: (): Picture => ({
    width: 1024,
    height: 1024,
    scale: 240 / 1024,
    body: appIcons.adaptiveBackground().body + at(172, 262, controller(), { scale: 6.8 }),
  }),
} satisfies Record<string, () => Picture>;
