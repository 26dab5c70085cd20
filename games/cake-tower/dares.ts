/** The best cake of this phone, and heights that friends pass on by the clipboard. */
import { copy, readClipboard, readStored, store } from "../kit/page/requests";

const KEY = "best";
const HIGHEST = 9999;

const toHeight = (text: string | null | undefined) => {
  const height = Number(text ?? "");
  return Number.isInteger(height) && height > 0 && height <= HIGHEST ? height : 0;
};

export const writeDare = (height: number) =>
  `I piled up ${height} layers in Cake Tower 🎂 Beat that! [cake ${height}]`;

/** 0 for a text that holds none. */
export const readDare = (text: string | null) => toHeight(/\[cake (\d+)\]/.exec(text ?? "")?.[1]);

export const dares = {
  /** 0 until it is read, or for nothing. */
  best: 0,
  dared: 0,
  load: async () => {
    dares.best = Math.max(dares.best, toHeight(await readStored(KEY)));
  },
  keep: (height: number) => {
    if (height <= dares.best) return;
    dares.best = height;
    void store(KEY, String(height));
  },
};

const NEWS_FOR = 1800;

/** Says for a moment what came of a press. */
const answer = (button: HTMLButtonElement, news: string) => {
  const { label } = button.dataset;
  button.textContent = news;
  setTimeout(() => {
    button.textContent = label ?? "";
  }, NEWS_FOR);
};

export const wireButtons = (getHeight: () => number) => {
  const find = (id: string) => document.getElementById(id) as HTMLButtonElement;
  const [copyButton, pasteButton] = [find("copy"), find("paste")];
  for (const button of [copyButton, pasteButton]) {
    button.dataset.label = button.textContent;
    // A press here drops no cake.
    button.addEventListener("pointerdown", (event) => event.stopPropagation());
  }
  copyButton.addEventListener("click", async () => {
    answer(copyButton, (await copy(writeDare(getHeight()))) ? "Copied" : "That did not work");
  });
  pasteButton.addEventListener("click", async () => {
    const height = readDare(await readClipboard());
    if (height) dares.dared = height;
    answer(pasteButton, height ? `Beat ${height}!` : "No dare copied yet");
  });
  return (shown: { copy: boolean; paste: boolean }) => {
    copyButton.hidden = !shown.copy;
    pasteButton.hidden = !shown.paste;
  };
};
