/*
 * Turns a drawing into image bytes: it becomes an SVG string, resvg renders that at an enlarged
 * size, and sharp shrinks the result. PNG, JPEG and GIF output share this path and differ in how
 * they encode the pixels. The GIF path runs it once for each frame and then joins the frames.
 */
import { join } from "node:path";
import { renderAsync } from "@resvg/resvg-js";
import sharp from "sharp";
import { palette } from "../../app/components/tokens/palette";
import type { Picture } from "./picture";
import { toSvg, type Drawing } from "./svg";

const fontFolder = join(__dirname, "../../assets/fonts");

/** Pictures are drawn larger and then scaled down, because cut-out shapes would have hard edges otherwise. */
const oversamplingFor = (pixels: number): number => (pixels <= 400 ? 4 : pixels <= 1000 ? 3 : 1);

const rasterize = async (drawing: Drawing, scale: number) => {
  // A 240 × 200 drawing at scale 2 has 480 pixels on its longer side, so it is rendered three
  // times as large, at 1440, and then scaled down to 480.
  const oversampling = oversamplingFor(Math.max(drawing.width, drawing.height) * scale);
  const image = await renderAsync(toSvg(drawing), {
    fitTo: { mode: "zoom", value: scale * oversampling },
    font: {
      loadSystemFonts: false,
      fontFiles: [join(fontFolder, "Onest-Bold.ttf")],
      defaultFontFamily: "Onest",
    },
  });
  const width = Math.round(drawing.width * scale);
  return sharp(image.asPng()).resize({
    width,
    height: Math.round(drawing.height * scale),
    kernel: "lanczos3",
  });
};

/** Up to 256 colours. The files have a third of the size, and look the same. */
export const fewColors = { palette: true, quality: 92, effort: 9, dither: 0.8 };
const allColors = { compressionLevel: 9, adaptiveFiltering: true };

export const toPng = async (picture: Picture): Promise<Buffer> =>
  (await rasterize(picture, picture.scale)).png(picture.smooth ? allColors : fewColors).toBuffer();

/**
 * JPEG has no transparency, so see-through parts must get a background colour before encoding.
 */
export const toJpeg = async (picture: Picture): Promise<Buffer> =>
  (await rasterize(picture, picture.scale))
    .flatten({ background: palette.nightfall })
    .jpeg({ quality: 84, mozjpeg: true })
    .toBuffer();

const FRAMES = 20;
const FRAME_TIME = 60;

/** Makes a loop of 1.2 seconds. */
export const toGif = async (draw: (time: number) => Picture): Promise<Buffer> => {
  // The times run from 0 to 0.95 and leave out 1, which would show the first frame twice and make
  // the loop stutter.
  const frames = await Promise.all(
    Array.from({ length: FRAMES }, async (_, index) => {
      const picture = draw(index / FRAMES);
      return (await rasterize(picture, picture.scale)).png().toBuffer();
    }),
  );
  return sharp(frames, { join: { animated: true } })
    .gif({ delay: frames.map(() => FRAME_TIME), loop: 0, colours: 128, dither: 0.4, effort: 8 })
    .toBuffer();
};
