/** A game's logo is the top of its preview picture, which shows the characters. */
import { drawPng } from "./drawing";

const SIZE = 400;

export const drawGameLogo = (preview: Buffer): Buffer =>
  drawPng(
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${SIZE} ${SIZE}">
      <image width="${SIZE}" height="${SIZE}" preserveAspectRatio="xMidYMin slice"
        href="data:image/jpeg;base64,${preview.toString("base64")}"/>
    </svg>`,
    SIZE,
  );
