/** The app's pictograms, 256 × 256 in one colour. Things are solid, and all strokes have the same weight. */
import { bubblePath } from "./friends";
import { markFace } from "./logo";
import { pictogram } from "./sources";
import { at, without } from "./svg";

const SIZE = 256;

const fill = (name: string) => pictogram(name);
const bold = (name: string) => pictogram(name, "bold");

/** For solid pictograms with thin strokes, which get the weight of the others. */
const heavier = (name: string) =>
  at(5, 5, `<g stroke="#fff" stroke-width="9" stroke-linejoin="round">${pictogram(name)}</g>`, {
    scale: 0.96,
  });

const line = (path: string, width = 24) =>
  `<path d="${path}" fill="none" stroke="#fff" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"/>`;

const black = (body: string) => body.replaceAll('"#fff"', '"#000"');

const crossedOut = (body: string) => {
  const slash = "M48 40L208 216";
  return without(black(line(slash, 64)), body, SIZE) + line(slash);
};

const smaller = (body: string, scale: number, x: number, y: number) => at(x, y, body, { scale });

const badge = (x: number, y: number, radius: number) =>
  `<circle cx="${x}" cy="${y}" r="${radius}" fill="#fff"/>`;

const markInOneColor = without(
  at(10, 14, markFace("#000"), { scale: 2.36 }),
  at(10, 14, `<path d="${bubblePath}" fill="#fff"/>`, { scale: 2.36 }),
  SIZE,
);

const gemOutline =
  "M79 40H177C183 40 188 43 192 47L234 98C239 104 239 113 234 119L140 222C134 229 122 229 116 222L22 119C17 113 17 104 22 98L64 47C68 43 73 40 79 40Z";
const gemFacets = "M26 104H230M128 218L88 104L128 44L168 104Z";

export const coreIcons = {
  Activities: fill("basketball"),
  Add: bold("plus"),
  AddCircle: fill("plus-circle"),
  Alert: fill("warning"),
  Bell: fill("bell"),
  Bluetooth: bold("bluetooth"),
  Book: fill("book-open"),
  Calendar: fill("calendar-dots"),
  Checkmark: bold("check"),
  Clear: fill("x-circle"),
  Comments: fill("chats-circle"),
  Copy: fill("copy-simple"),
  Door: fill("door-open"),
  Edit: fill("pencil-simple"),
  Email: fill("envelope-simple"),
  EmailAlert:
    without(black(badge(204, 68, 62)), at(0, 12, fill("envelope-simple")), SIZE) +
    without(black(line("M204 44V70M204 92V93", 18)), badge(204, 68, 46), SIZE),
  Enter: bold("sign-in"),
  Filter: bold("funnel-simple"),
  Flag: fill("flag"),
  Food: fill("hamburger"),
  Friended: heavier("user-check"),
  Friends: fill("users"),
  Game: fill("game-controller"),
  Gem: "",
  Grid: fill("squares-four"),
  Hash: bold("hash"),
  Headphones: fill("headphones"),
  HeadphonesWired:
    smaller(fill("headphones"), 0.86, 18, -8) +
    line("M128 150V176C128 204 104 196 104 216C104 230 116 236 128 236H160", 20),
  Heart: bold("heart"),
  HeartUpdated: fill("heart"),
  Home: fill("house"),
  Info: fill("info"),
  Invite: heavier("user-plus"),
  Invited: heavier("user-circle-check"),
  Key: fill("key"),
  Leave: bold("sign-out"),
  Like: fill("thumbs-up"),
  List: bold("list-bullets"),
  Loading: bold("circle-notch"),
  Lock: fill("lock-key"),
  Logo: markInOneColor,
  Message: fill("chat-circle-dots"),
  Mic: fill("microphone"),
  More: badge(56, 128, 20) + badge(128, 128, 20) + badge(200, 128, 20),
  Movies: fill("film-slate"),
  Music: fill("music-notes"),
  MusicOff: crossedOut(fill("music-notes")),
  Mute: crossedOut(fill("microphone")),
  Openchat: fill("chat-teardrop-text"),
  Pause: fill("pause"),
  PhoneSound: fill("device-mobile-speaker"),
  Play: fill("play"),
  Poke: fill("hand-pointing"),
  QRCode: bold("qr-code"),
  Reply: bold("arrow-bend-up-left"),
  Restart: bold("arrow-clockwise"),
  Rooms: fill("couch"),
  Search: bold("magnifying-glass"),
  Send: fill("paper-plane-right"),
  Settings: fill("gear-six"),
  ShareCut: bold("share-fat"),
  ShareSolid: fill("share-fat"),
  Smile: fill("smiley"),
  SoundOff: crossedOut(heavier("speaker-high")),
  SoundOn: heavier("speaker-high"),
  Sparkles: fill("sparkle"),
  Spectator: fill("eye"),
  Star: fill("star"),
  Sticker: fill("sticker"),
  Stop: fill("stop"),
  Stopwatch: fill("timer"),
  TV: fill("television-simple"),
  Teammate: fill("handshake"),
  TeammateCircle: without(
    smaller(`<g fill="#000">${fill("handshake")}</g>`, 0.72, 36, 36),
    badge(128, 128, 112),
    SIZE,
  ),
  Trophy: fill("trophy"),
  X: bold("x"),
};

export const whiteGem = without(black(line(gemFacets, 14)), `<path d="${gemOutline}" fill="#fff"/>`, SIZE);
