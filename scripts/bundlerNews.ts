/** What the bundler and the phones' consoles say, without all that a person at the terminal need not read. */
import { stripVTControlCharacters } from "node:util";

const REPEATED_WITHIN = 3000;

/** Said when all is well. The bundler's own address would send people to the wrong page. */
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

  /** The messages worth showing. Each comes once, though both phones complain of the same thing. */
  return (words: string): string[] =>
    stripVTControlCharacters(words)
      .split(/^(?=Web | ERROR | WARN )/m)
      // What is wrong with the source the bundler says by itself.
      .filter((message) => !/^Web +ERROR +\[TransformError/.test(message))
      .map((message) =>
        message
          .split("\n")
          .filter((line) => !chatter.test(line))
          .join("\n"),
      )
      .filter((message) => message && !isRepeated(message));
};
