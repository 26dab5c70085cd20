/*
 * Lists the story files below `app` and turns such a list into the source text of a module that
 * loads each one on demand.
 */
import { readdirSync } from "node:fs";
import { join } from "node:path";

const app = join(__dirname, "../../app");

const byBytes = (a: string, b: string) => Buffer.compare(Buffer.from(a), Buffer.from(b));

/** Returns their paths below `app`. */
export const findStoryFiles = (): string[] =>
  readdirSync(app, { recursive: true, encoding: "utf8" })
    .map((file) => `./${file.replaceAll("\\", "/")}`)
    .filter((file) => /\/[a-zA-Z\d-]+\.stories\.(js|jsx|ts|tsx)$/.test(file))
    .sort(byBytes);

/**
 * For `./rooms/Seat.stories.tsx` the key stays whole, but the import becomes
 * `@/rooms/Seat.stories`: only the last ending goes.
 */
export const writeStoryTable = (files: readonly string[]): string =>
  [
    "/** Made by `npm run stories`. A file runs when it is first read. */",
    "export const storyFiles = {",
    ...files.map((file) => `"${file}": () => require("@/${file.slice(2).replace(/\.\w+$/, "")}"),`),
    "};",
  ].join("\n");
