import { palette } from "../../app/components/tokens/palette";
import { controller } from "./controller";
import { coreIcons } from "./coreIcons";
import { bubblePath, friend } from "./friends";
import { mark, markFace } from "./logo";
import type { Picture } from "./picture";
import { doorway } from "./props";
import { object, pictogram, placedPictogram } from "./sources";
import { softShadow } from "./stage";
import { at, blurred, linear, radial, rounded, without } from "./svg";

const SIZE = 256;
const violetInk = "#4C008F";

/** An icon of one colour. Most are white, and screens tint them. */
const glyph = (body: string, { color = "#fff", units = 40, fill = 1 } = {}): Picture => ({
  width: units,
  height: units,
  scale: 3,
  body: placedPictogram(body, units / 2, units / 2, units * fill, color),
});

const stroke = (path: string, width: number, color = "#fff") =>
  `<path d="${path}" fill="none" stroke="${color}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"/>`;

const bold = (name: string) => pictogram(name, "bold");

const avatarParts = {
  Accessories: pictogram("sunglasses"),
  Background: pictogram("image"),
  Base: pictogram("user"),
  Blush: without(
    `<ellipse cx="76" cy="148" rx="22" ry="15" fill="#000"/><ellipse cx="180" cy="148" rx="22" ry="15" fill="#000"/><circle cx="94" cy="104" r="12" fill="#000"/><circle cx="162" cy="104" r="12" fill="#000"/>` +
      stroke("M104 172Q128 190 152 172", 14, "#000"),
    `<circle cx="128" cy="128" r="104" fill="#fff"/>`,
    SIZE,
  ),
  Eyebrows: stroke("M32 132C48 96 84 88 112 108", 26) + stroke("M224 132C208 96 172 88 144 108", 26),
  Eyes: pictogram("eye"),
  Facialhair: `<path d="M128 110C140 88 170 88 184 106C196 122 214 130 240 122C236 158 204 176 172 172C150 170 136 160 128 148C120 160 106 170 84 172C52 176 20 158 16 122C42 130 60 122 72 106C86 88 116 88 128 110Z" fill="#fff"/>`,
  Hair: `<path d="M128 24C190 24 226 66 226 122C226 158 216 196 198 220C200 190 196 160 184 132C150 134 112 120 94 92C88 112 78 126 66 134C58 162 56 192 60 220C40 196 30 158 30 122C30 66 66 24 128 24Z" fill="#fff"/>`,
  Mouth: `<path d="M20 118C44 92 76 76 98 76C112 76 120 84 128 84S144 76 158 76C180 76 212 92 236 118C216 164 176 192 128 192S40 164 20 118Z" fill="#fff"/>`,
  Outfit: pictogram("t-shirt"),
};

const mouthLine = stroke("M48 122C84 130 104 118 128 122S172 130 208 122", 12, "#000");

const emojiCategories = {
  Activity: pictogram("soccer-ball"),
  AnimalsNature: pictogram("paw-print"),
  Flags: pictogram("flag"),
  FoodDrink: pictogram("hamburger"),
  Objects: pictogram("lightbulb"),
  SmileysPeople: pictogram("smiley"),
  Symbols: pictogram("heart"),
  TravelPlaces: pictogram("airplane-tilt"),
};

/** A round button, 72 wide, with light from above. */
const key = (from: string, to: string, body: string): Picture => {
  const face = linear(
    [
      [0, from],
      [1, to],
    ],
    [0.2, 0, 0.8, 1],
  );
  return {
    width: 72,
    height: 72,
    scale: 3,
    body:
      face.defs +
      rounded(
        [
          { dx: 0, dy: -2.5, blur: 2, color: "#12022E", opacity: 0.35 },
          { dx: 0, dy: 2, blur: 1.2, color: "#FFFFFF", opacity: 0.45 },
        ],
        `<circle cx="36" cy="36" r="36" fill="${face.fill}"/>`,
      ) +
      body,
  };
};

const keyGlyph = (name: string, size = 40, color = "#fff") =>
  placedPictogram(pictogram(name), 36, 36, size, color);

const disc = (units: number, color: string, body: string): Picture => ({
  width: units,
  height: units,
  scale: 4,
  body: `<circle cx="${units / 2}" cy="${units / 2}" r="${units / 2}" fill="${color}"/>${body}`,
});

const caretLeft = (width: number, height: number, thickness: number): Picture => {
  const inset = thickness / 2;
  return {
    width,
    height,
    scale: 8,
    body: stroke(
      `M${width - inset} ${inset}L${inset} ${height / 2}L${width - inset} ${height - inset}`,
      thickness,
    ),
  };
};

const cross = (size: number, thickness: number, color = "#fff", margin = 0) => {
  const near = margin + thickness / 2;
  const far = size - near;
  return stroke(`M${near} ${near}L${far} ${far}M${far} ${near}L${near} ${far}`, thickness, color);
};

const microphoneOnStand = bold("microphone");

const tabButton = (): Picture => {
  const ground = linear(
    [
      [0, "#D27BFF"],
      [0.45, "#9C3BFF"],
      [1, "#5A1BF2"],
    ],
    [0.1, 0, 0.9, 1],
  );
  const ring = linear([
    [0, "#FFFFFF", 0.6],
    [1, "#FFFFFF", 0.1],
  ]);
  return {
    width: 81,
    height: 81,
    scale: 4,
    body:
      ground.defs +
      ring.defs +
      blurred(3, `<circle cx="40.500" cy="42" r="31" fill="#9C3BFF" fill-opacity="0.600"/>`) +
      rounded(
        [
          { dx: 0, dy: -3, blur: 2.5, color: "#2A0080", opacity: 0.5 },
          { dx: 0, dy: 2, blur: 1.5, color: "#FFFFFF", opacity: 0.5 },
        ],
        `<circle cx="40.500" cy="40.500" r="31" fill="${ground.fill}"/>`,
      ) +
      `<circle cx="40.500" cy="40.500" r="30" fill="none" stroke="${ring.fill}" stroke-width="1.500"/>` +
      at(18.5, 24.5, controller(), { scale: 0.44 }),
  };
};

/** Is moved up, because the gem is low in its own picture. */
const gem = object("gem-stone", 20, 16, 42);

/** The placeholder for a missing avatar. */
const noAvatar = (): Picture => {
  const ground = linear([
    [0, "#7A55C7"],
    [1, "#3A1A7A"],
  ]);
  return {
    width: 72,
    height: 72,
    scale: 3,
    body:
      ground.defs +
      `<circle cx="36" cy="36" r="36" fill="${ground.fill}"/>` +
      placedPictogram(coreIcons.Invite, 38, 36, 40, "#CAAEE6"),
  };
};

const appTile = (): Picture => {
  const ground = radial(
    [
      [0, "#4B1D9E"],
      [1, "#150B30"],
    ],
    [0.4, 0.3, 0.9],
  );
  return {
    width: 80,
    height: 80,
    scale: 3,
    body: `${ground.defs}<rect width="80" height="80" fill="${ground.fill}"/>${at(10.5, 11, mark(), { scale: 0.49 })}`,
  };
};

const brand = (name: string, from: string, to: string, size = 44) => key(from, to, keyGlyph(name, size));

const roomHandle = (width: number, height: number, path: string): Picture => ({
  width,
  height,
  scale: 4,
  body: stroke(path, 3.4, palette.white50),
});

const core = Object.fromEntries(
  Object.entries(coreIcons).map(([name, body]) => [`iconCore${name}`, () => glyph(body)]),
) as Record<`iconCore${keyof typeof coreIcons}`, () => Picture>;

export const iconPictures = {
  ...core,
  iconCoreGem: () => ({ width: 40, height: 40, scale: 3, body: gem }),
  ...(Object.fromEntries(
    Object.entries(avatarParts).map(([name, body]) => [
      `iconAvatarCategory${name}`,
      () => glyph(name === "Mouth" ? without(mouthLine, body, SIZE) : body, { units: 36, fill: 0.72 }),
    ]),
  ) as Record<`iconAvatarCategory${keyof typeof avatarParts}`, () => Picture>),
  ...(Object.fromEntries(
    Object.entries(emojiCategories).map(([name, body]) => [`iconEmojiCategory${name}`, () => glyph(body)]),
  ) as Record<`iconEmojiCategory${keyof typeof emojiCategories}`, () => Picture>),

  iconBack: () => glyph(bold("arrow-left"), { color: palette.nero }),
  iconClose: () => glyph(bold("x"), { color: palette.nero }),
  iconCloseAlert: () => glyph(bold("x")),
  iconCloseGrey: () => glyph(bold("x"), { color: palette.grey }),
  iconCloseNewGradientGlass: () => {
    const glass = linear([
      [0, "#FFFFFF", 0.34],
      [1, "#DFA8FF", 0.26],
    ]);
    return {
      width: 24,
      height: 24,
      scale: 4,
      body: `${glass.defs}<circle cx="12" cy="12" r="12" fill="${glass.fill}"/>${at(7.5, 7.5, cross(9, 2))}`,
    };
  },
  iconCheckDark: () => disc(20, palette.purple, at(5, 5.2, stroke("M1 5L4 8L9 2.200", 2))),
  iconCheckLight: () => ({
    width: 20,
    height: 20,
    scale: 4,
    body: `<circle cx="10" cy="10" r="9" fill="none" stroke="${palette.lightGrey}" stroke-width="2"/>`,
  }),
  iconCheckmarkGreen: () => glyph(bold("check"), { color: palette.limegreen }),
  iconCheckmarkNew: () => glyph(bold("check"), { units: 16, fill: 1.05 }),
  iconDoor: () => glyph(bold("sign-out")),
  iconDropDown: () => glyph(bold("caret-down"), { color: palette.nero }),
  iconFriendBoost: () => glyph(pictogram("rocket-launch")),
  iconGameRestart: () => glyph(bold("arrow-clockwise")),
  iconGamesDark: () => glyph(pictogram("game-controller")),
  iconGemBought: () => ({
    width: 16,
    height: 16,
    scale: 6,
    body:
      object("gem-stone", 7.2, 5.9, 14) +
      `<circle cx="11.800" cy="10.300" r="4.200" fill="${palette.limegreen}" stroke="${palette.nightfall}" stroke-width="0.900"/>` +
      at(9.7, 8.3, stroke("M0.300 2.100L1.600 3.400L3.900 0.700", 0.95)),
  }),
  iconInviteFriendSmall: () => glyph(coreIcons.Invite),
  iconLeaveTitleImage: () => ({
    width: 112,
    height: 112,
    scale: 3,
    body:
      softShadow(56, 97, 84) +
      at(40, 98, doorway(), { scale: 1.2 }) +
      at(50, 44, friend({ coat: "pink", mood: "winking", tail: "right" }), { scale: 0.58 }),
  }),
  iconLock: () => glyph(pictogram("lock-key"), { color: violetInk, units: 16 }),
  iconUnlock: () => glyph(pictogram("lock-key-open"), { color: violetInk, units: 16 }),
  iconMatchingTimer: () => glyph(pictogram("timer")),
  iconMessagingSticker: () => glyph(pictogram("sticker"), { units: 24 }),
  iconMessagingText: () => glyph(pictogram("chat-centered-text"), { units: 24 }),
  iconMicOffLight: () => glyph(coreIcons.Mute),
  iconMicWithStand: () => glyph(microphoneOnStand),
  iconMicWithStandOff: () => glyph(bold("microphone-slash")),
  iconNavArrow: () => caretLeft(8.9, 18, 2.4),
  iconNavArrowSmall: () => caretLeft(5.68, 10.8, 1.9),
  iconNavClose: () => ({ width: 12.01, height: 12.01, scale: 8, body: cross(12.01, 2.2) }),
  iconNavBack: () => glyph(bold("arrow-left"), { units: 24 }),
  iconNoAvatar: noAvatar,
  iconPlioAvatar: appTile,
  iconRoomNavArrow: () => roomHandle(33, 7, "M2 5L16.500 2L31 5"),
  iconRoomNavArrowLeft: () => roomHandle(7, 33, "M5 2L2 16.500L5 31"),
  iconRoomPopupNibble: () => ({
    width: 46,
    height: 32,
    scale: 3,
    body: `<path d="M3 32L19 3.5C21 0 25 0 27 3.5L43 32Z" fill="#fff"/>`,
  }),
  iconRoomTabIcon: tabButton,
  iconSpectator: () => glyph(pictogram("eye"), { color: violetInk, units: 24 }),

  iconFacebook: () => brand("facebook-logo", "#4C9BFF", "#1565E0"),
  iconInstagram: () => brand("instagram-logo", "#FF7A59", "#B02FD0"),
  iconTiktok: () => brand("tiktok-logo", "#3A3A44", "#08080C"),
  iconShareClipboard: () =>
    key("#B98BFF", "#6B35E8", placedPictogram(bold("link-simple"), 36, 36, 40, "#fff")),
  iconShareInstagram: () => brand("instagram-logo", "#FF9A4A", "#C22BC0"),
  iconShareMessenger: () => brand("messenger-logo", "#B35CFF", "#1578FF"),
  iconShareMore: () => key("#8569AE", "#4A2B7A", placedPictogram(coreIcons.More, 36, 36, 44, "#fff")),
  iconShareQrCode: () => key("#35E9F3", "#1177E8", placedPictogram(bold("qr-code"), 36, 36, 40, "#fff")),
  iconShareSms: () => brand("chat-circle-dots", "#7BE85A", "#1FAE3C"),
  iconShareSnapchat: () => key("#FFF76B", "#F6D900", keyGlyph("snapchat-logo", 44, "#fff")),
  iconShareTelegram: () => brand("telegram-logo", "#5CC9FF", "#1C8BDB", 42),
  iconShareTwitter: () => key("#3A3A44", "#08080C", placedPictogram(bold("x-logo"), 36, 36, 36, "#fff")),
  iconShareWhatsapp: () => brand("whatsapp-logo", "#6BF08A", "#17B04A"),
} satisfies Record<string, () => Picture>;

export const notificationIcon = (): Picture => ({
  width: 24,
  height: 24,
  scale: 4,
  body: at(1, 1.6, without(markFace("#000"), `<path d="${bubblePath}" fill="#fff"/>`, 100), { scale: 0.22 }),
});
