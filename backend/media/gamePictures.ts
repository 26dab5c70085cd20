/** Every game's logo: its emoji before its own colours. Previews stand in `assets/media/games/`. */
import type { Game } from "../state/model";
import { drawPng, place, readEmojiVector } from "./drawing";

const SIZE = 400;
const EMOJI_SIZE = 240;

export const drawGameLogo = ({ emoji, colors: [from, to] }: Pick<Game, "emoji" | "colors">): Buffer =>
  drawPng(
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${SIZE} ${SIZE}">
      <linearGradient id="sky" x2="1" y2="1"><stop stop-color="${from}"/><stop offset="1" stop-color="${to}"/></linearGradient>
      <radialGradient id="glow"><stop stop-color="#fff" stop-opacity=".45"/><stop offset="1" stop-color="#fff" stop-opacity="0"/></radialGradient>
      <rect width="${SIZE}" height="${SIZE}" fill="url(#sky)"/>
      <circle cx="${SIZE / 2}" cy="${SIZE / 2}" r="${SIZE * 0.62}" fill="url(#glow)"/>
      ${place(readEmojiVector(emoji) ?? "", (SIZE - EMOJI_SIZE) / 2, (SIZE - EMOJI_SIZE) / 2, EMOJI_SIZE)}
    </svg>`,
    SIZE,
  );
