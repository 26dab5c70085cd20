import { redact } from "../redact";

/** Characters kept of a log; the oldest lines go first. */
const limit = 1_000_000;

const toText = (value: unknown) => {
  const record = value instanceof Error ? { msg: String(value) } : value;
  return (JSON.stringify(redact(record)) ?? "undefined").replaceAll('"', "'");
};

/** A text in memory that grows line by line, with nested groups. */
export const createTextLog = ({ namesLevels = false } = {}) => {
  let text = "";
  let depth = 0;

  const write =
    (level = "") =>
    (message: string, ...values: unknown[]) => {
      const indent = "  ".repeat(depth) + (depth > 0 ? "| " : "");
      text += `${indent}${namesLevels ? level : ""}${message} ${values.map(toText).join(" ")}\n`;
      // Cuts off a tenth at once, because each cut copies the whole text.
      if (text.length > limit) text = text.slice(text.indexOf("\n", text.length - limit * 0.9) + 1);
    };

  return {
    getText: () => text,
    log: write(),
    info: write(),
    warn: write("WARN: "),
    error: write("ERROR: "),
    group: (title: string) => {
      write()(title);
      depth++;
    },
    groupEnd: () => {
      depth = Math.max(0, depth - 1);
    },
  };
};
