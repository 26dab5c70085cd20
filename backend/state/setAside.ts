import { existsSync, renameSync } from "node:fs";

/** Keeps a file that cannot be read, beside those that were kept before; returns its new name. */
export const setAside = (file: string): string => {
  let kept = `${file}.unreadable`;
  for (let count = 2; existsSync(kept); count++) kept = `${file}.unreadable-${count}`;
  renameSync(file, kept);
  return kept;
};
