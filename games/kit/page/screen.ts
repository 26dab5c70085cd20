/** A canvas that fills the page and is drawn anew for every frame. */
import { reportFailure } from "./app";

export type Screen = { context: CanvasRenderingContext2D; width: number; height: number };

/** Pixels per CSS pixel. A higher sharpness costs time without looking better. */
const SHARPEST = 2;
/** Seconds. After a pause, the page does not catch up on the lost time. */
const LONGEST_FRAME = 0.1;

let isDebugging = false;
export const setDebugOverlay = (enabled: boolean) => {
  isDebugging = enabled;
};

/** `draw` gets the seconds since the last frame; `resize` comes before the first one and after every change. */
export const openScreen = (
  draw: (screen: Screen, seconds: number) => void,
  resize?: (screen: Screen, sharpness: number) => void,
) => {
  const canvas = document.querySelector("canvas")!;
  const context = canvas.getContext("2d", { alpha: false })!;
  const screen: Screen = { context, width: 0, height: 0 };
  let sharpness = 0;
  let last = performance.now();
  let framesPerSecond = 60;

  const fit = () => {
    const { innerWidth: width, innerHeight: height, devicePixelRatio } = window;
    const sharp = Math.min(SHARPEST, devicePixelRatio);
    if (width === screen.width && height === screen.height && sharp === sharpness) return;
    sharpness = sharp;
    Object.assign(screen, { width, height });
    canvas.width = Math.round(width * sharp);
    canvas.height = Math.round(height * sharp);
    resize?.(screen, sharp);
  };

  const frame = (now: number) => {
    const seconds = (now - last) / 1000;
    last = now;
    try {
      fit();
      context.setTransform(sharpness, 0, 0, sharpness, 0, 0);
      if (screen.width && screen.height) draw(screen, Math.min(LONGEST_FRAME, seconds));
      if (isDebugging) {
        framesPerSecond += (1 / Math.max(0.001, seconds) - framesPerSecond) * 0.05;
        context.font = "12px monospace";
        context.fillStyle = "#fff";
        context.textAlign = "left";
        context.fillText(`${Math.round(framesPerSecond)} fps`, 6, screen.height - 6);
      }
    } catch (err) {
      // In answer to this message, the app loads the page again.
      reportFailure(err);
      return;
    }
    requestAnimationFrame(frame);
  };
  requestAnimationFrame(frame);
};
