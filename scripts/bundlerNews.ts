/** Filters the output of the bundler and of the phones' consoles, so that the terminal shows only problems. */
import { stripVTControlCharacters } from "node:util";

const REPEATED_WITHIN = 3000;

/** Lines that are no problems. One has the bundler's own address, which is not the page to open. */
const chatter = new RegExp(
  [
    "^Starting |^Waiting on |^Logs for your project|Bundled \\d+ms|Bundling failed \\d+ms|versions endpoint",
    // The phones' own consoles: their errors and warnings stay.
    '^Web +(LOG|DEBUG|INFO|GROUP) |^ \\{"rootTag|^Development-level warnings|^Performance optimizations',
    "^\\s+at .*node_modules|^\\s*$",
  ].join("|"),
);

export const createBundlerNews = () => {
  const heardAt = new Map<string, number>();

  const isRepeated = (message: string) => {
    const now = Date.now();
    for (const [other, time] of heardAt) if (now - time > REPEATED_WITHIN) heardAt.delete(other);
    const isKnown = heardAt.has(message);
    heardAt.set(message, now);
    return isKnown;
  };

  /** Returns the messages to show. If both phones have the same problem, it comes once. */
  return (words: string): string[] =>
    stripVTControlCharacters(words)
      .split(/^(?=Web | ERROR | WARN )/m)
      // The bundler itself reports the same error.
      .filter((message) => !/^Web +ERROR +\[TransformError/.test(message))
      .map((message) =>
        message
          .split("\n")
          .filter((line) => !chatter.test(line))
          .join("\n"),
      )
      .filter((message) => message && !isRepeated(message));
};
