/** Two things that phones do with a text and browsers do not: shrink it until it fits, and report its lines. */

import { SMALLEST_FONT_SIZE } from "./textTypes";

type FitOptions = { fontSize: number; lineHeight: number; numberOfLines?: number };

const STEP = 0.5;

const fits = (element: HTMLElement, lineHeight: number, numberOfLines: number | undefined) => {
  if (element.scrollWidth > element.clientWidth) return false;
  if (numberOfLines === 1) return true;
  const { paddingTop, paddingBottom } = getComputedStyle(element);
  const textHeight = element.scrollHeight - parseFloat(paddingTop) - parseFloat(paddingBottom);
  const room = numberOfLines ? numberOfLines * lineHeight : element.clientHeight;
  return textHeight <= room + 1;
};

/** Gives the text the largest size, up to its own, at which it fits its box and its lines. */
export const fitText = (element: HTMLElement, { fontSize, lineHeight, numberOfLines }: FitOptions) => {
  const fitsAt = (size: number) => {
    const lines = (lineHeight * size) / fontSize;
    element.style.fontSize = `${size}px`;
    element.style.lineHeight = `${lines}px`;
    return fits(element, lines, numberOfLines);
  };

  element.style.textOverflow = "";
  if (!fitsAt(fontSize)) {
    let [tooLarge, small] = [fontSize, Math.min(SMALLEST_FONT_SIZE, fontSize)];
    while (tooLarge - small > STEP) {
      const middle = (tooLarge + small) / 2;
      if (fitsAt(middle)) small = middle;
      else tooLarge = middle;
    }
    if (!fitsAt(small)) return;
  }
  // An ellipsis would replace the last letters even if the text is too wide by an invisible fraction of a point.
  element.style.textOverflow = "clip";
};

type TextLine = { text: string; x: number; y: number; width: number; height: number };

/** For `onTextLayout`: the lines as the browser has broken them. */
export const textLines = (element: HTMLElement): TextLine[] => {
  const box = element.getBoundingClientRect();
  const lines: TextLine[] = [];
  const range = document.createRange();
  const walker = document.createTreeWalker(element, NodeFilter.SHOW_TEXT);
  for (let node = walker.nextNode(); node; node = walker.nextNode()) {
    let end = 0;
    for (const letter of node.textContent ?? "") {
      range.setStart(node, end);
      range.setEnd(node, (end += letter.length));
      const { left, top, width, height } = range.getBoundingClientRect();
      const [x, y] = [left - box.left, top - box.top];
      const line = lines.at(-1);
      if (line && y < line.y + line.height / 2) {
        line.text += letter;
        line.width = Math.max(line.width, x + width - line.x);
      } else lines.push({ text: letter, x, y, width, height });
    }
  }
  return lines.filter(({ y }) => y < box.height);
};
