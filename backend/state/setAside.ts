import { existsSync, renameSync } from "node:fs";

/** Renames a file that cannot be read, so that nothing overwrites it, and returns the new name. */
export const setAside = (file: string): string => {
  let kept = `${file}.unreadable`;
  for (let count = 2; existsSync(kept); count++) kept = `${file}.unreadable-${count}`;
  renameSync(file, kept);
  return kept;
};
