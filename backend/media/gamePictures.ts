/** Every game's logo and preview: its emoji before its own colours, until somebody draws better ones. */
import type { Game } from "../state/model";
import { drawPng, place, readEmojiVector } from "./drawing";

const pictures = {
  logo: { width: 400, height: 400, size: 240 },
  preview: { width: 1200, height: 675, size: 420 },
};

type GamePicture = keyof typeof pictures;

export const isGamePicture = (name: string | undefined): name is GamePicture =>
  name !== undefined && Object.hasOwn(pictures, name);

export const drawGamePicture = ({ emoji, colors }: Game, picture: GamePicture): Buffer => {
  const { width, height, size } = pictures[picture];
  const [from, to] = colors;
  const vector = `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}">
    <defs>
      <linearGradient id="sky" x1="0" y1="0" x2="1" y2="1">
        <stop offset="0" stop-color="${from}"/><stop offset="1" stop-color="${to}"/>
      </linearGradient>
      <radialGradient id="glow"><stop stop-color="#fff" stop-opacity=".45"/><stop offset="1" stop-color="#fff" stop-opacity="0"/></radialGradient>
    </defs>
    <rect width="${width}" height="${height}" fill="url(#sky)"/>
    <circle cx="${width / 2}" cy="${height / 2}" r="${height * 0.62}" fill="url(#glow)"/>
    <circle cx="${width * 0.08}" cy="${height * 0.9}" r="${height * 0.3}" fill="#fff" opacity=".08"/>
    <circle cx="${width * 0.94}" cy="${height * 0.12}" r="${height * 0.22}" fill="#fff" opacity=".1"/>
    ${place(readEmojiVector(emoji) ?? "", (width - size) / 2, (height - size) / 2, size)}
  </svg>`;
  return drawPng(vector, width);
};
