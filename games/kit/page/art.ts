/** Drawing that all games share: texts, people and the colours of the players. */
import { solidColors } from "../../../app/components/tokens/palette";
import type { Seated } from "../messages";
import type { PlayerId } from "../rules";

export const colors = solidColors;

type Context = CanvasRenderingContext2D;

export type Ink = { light: string; base: string; dark: string };

const inks: Ink[] = [
  { light: "#a5fbff", base: colors.turquoise, dark: "#0085ff" },
  { light: colors.goldenPoppyLight, base: colors.goldenPoppy, dark: "#e0701a" },
  { light: "#ffc2f4", base: "#ff76e9", dark: "#b02bb8" },
  { light: "#d6ff9e", base: colors.chartreuse, dark: "#2f9e2c" },
  { light: "#ffc9c4", base: "#ff8888", dark: "#cf222d" },
  { light: colors.mauve, base: colors.lilac, dark: "#7b3fe0" },
  { light: "#ffffff", base: colors.lightCyan, dark: colors.havelockBlue },
  { light: "#ffd9b0", base: colors.flamenco, dark: "#8a3b12" },
];

/** A player has the same colour on all phones, for as long as they play. */
export const inkOf = ({ places }: { places: readonly PlayerId[] }, playerId: PlayerId): Ink =>
  inks[Math.max(0, places.indexOf(playerId)) % inks.length]!;

type Style = {
  size: number;
  color?: string;
  align?: CanvasTextAlign;
  isBold?: boolean;
  /** The greatest width. A longer text is drawn smaller, then cut with an ellipsis. */
  room?: number;
};

const setFont = (context: Context, size: number, isBold = true) => {
  context.font = `${isBold ? 700 : 400} ${size}px Onest, sans-serif`;
};

export const measure = (context: Context, text: string, size: number) => {
  setFont(context, size);
  return context.measureText(text).width;
};

/** A text that is too long is drawn at 80 % of its size at least. */
const SMALLEST = 0.8;

export const write = (
  context: Context,
  text: string,
  x: number,
  y: number,
  { size, color = colors.white, align = "center", isBold = true, room }: Style,
) => {
  setFont(context, size, isBold);
  context.textAlign = align;
  context.textBaseline = "middle";
  context.fillStyle = color;
  let shown = text;
  const wide = context.measureText(text).width;
  if (room !== undefined && wide > room) setFont(context, size * Math.max(SMALLEST, room / wide), isBold);
  if (room !== undefined && wide * SMALLEST > room) {
    const letters = [...text];
    while (letters.length && context.measureText(`${letters.join("")}…`).width > room) letters.pop();
    shown = `${letters.join("").trimEnd()}…`;
  }
  context.fillText(shown, x, y);
};

export const fillRound = (
  context: Context,
  [x, y, width, height]: readonly [number, number, number, number],
  radius: number,
  fill: string | CanvasGradient,
) => {
  context.beginPath();
  context.roundRect(x, y, width, height, radius);
  context.fillStyle = fill;
  context.fill();
};

/** A box with a hint for new players; its width follows the text. */
export const writeHint = (context: Context, text: string, x: number, y: number) => {
  const width = measure(context, text, 14) + 32;
  fillRound(context, [x - width / 2, y - 14, width, 28], 14, colors.nightfall80);
  write(context, text, x, y, { size: 14 });
};

export const fillCircle = (
  context: Context,
  x: number,
  y: number,
  radius: number,
  fill: string | CanvasGradient,
) => {
  context.beginPath();
  context.arc(x, y, Math.max(0, radius), 0, 2 * Math.PI);
  context.fillStyle = fill;
  context.fill();
};

/** Draws something once, so that frames only need to copy it. */
export const makeSprite = (
  width: number,
  height: number,
  sharpness: number,
  draw: (context: Context) => void,
): HTMLCanvasElement => {
  const sprite = document.createElement("canvas");
  sprite.width = Math.max(1, Math.ceil(width * sharpness));
  sprite.height = Math.max(1, Math.ceil(height * sharpness));
  const context = sprite.getContext("2d")!;
  context.scale(sharpness, sharpness);
  draw(context);
  return sprite;
};

const pictures = new Map<string, HTMLImageElement>();

const findPicture = (url: string) => {
  let picture = pictures.get(url);
  if (!picture) {
    picture = new Image();
    picture.src = url;
    pictures.set(url, picture);
  }
  return picture.complete && picture.naturalWidth ? picture : null;
};

const drawWins = (context: Context, wins: number, x: number, y: number) => {
  fillCircle(context, x, y, 9, colors.indigo);
  fillCircle(context, x, y, 7.5, colors.goldenPoppy);
  write(context, String(wins), x, y + 0.5, { size: wins > 9 ? 9 : 11, color: colors.indigo });
};

const drawPortrait = (
  context: Context,
  { avatarUrl, displayName }: Seated,
  [x, y, radius]: readonly [number, number, number],
  ink: Ink,
) => {
  fillCircle(context, x, y, radius, ink.base);
  const inner = radius * 0.88;
  fillCircle(context, x, y, inner, colors.indigo);
  const picture = findPicture(avatarUrl);
  if (!picture) {
    write(context, [...displayName][0] ?? "", x, y, { size: radius });
    return;
  }
  context.save();
  context.beginPath();
  context.arc(x, y, inner, 0, 2 * Math.PI);
  context.clip();
  context.drawImage(picture, x - inner, y - inner, 2 * inner, 2 * inner);
  context.restore();
};

/** A player's picture in a ring of their colour, with the number of rounds that they have won. */
export const drawPlayer = (
  context: Context,
  player: Seated,
  place: readonly [x: number, y: number, radius: number],
  ink: Ink,
) => {
  drawPortrait(context, player, place, ink);
  const [x, y, radius] = place;
  if (player.wins) drawWins(context, player.wins, x + radius * 0.75, y - radius * 0.75);
};

/** The app's night sky, with a few stars. */
export const paintNight = (context: Context, width: number, height: number) => {
  const night = context.createLinearGradient(0, 0, width * 0.3, height);
  night.addColorStop(0, "#2a0057");
  night.addColorStop(1, "#58009a");
  context.fillStyle = night;
  context.fillRect(0, 0, width, height);
  for (let star = 0; star < 46; star++) {
    // These numbers scatter the stars, in the same way each time.
    const x = (star * 0.618034 * 7.3) % 1;
    const y = (star * 0.754877 * 3.1) % 1;
    fillCircle(
      context,
      x * width,
      y * height,
      0.6 + (star % 4) * 0.35,
      `rgba(255, 255, 255, ${0.12 + (star % 5) * 0.07})`,
    );
  }
};
