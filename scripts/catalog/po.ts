/** The part of the PO format that our catalogs use: an id, its text, and a mark if both are the same on purpose. */
export type PoEntry = { text: string; isAsInEnglish?: boolean };
export type PoEntries = Map<string, PoEntry>;

const AS_IN_ENGLISH = "# as in English";

const heading = (code: string) =>
  `msgid ""\nmsgstr ""\n"Content-Type: text/plain; charset=utf-8\\n"\n"Language: ${code}\\n"\n`;

export const writePo = (code: string, entries: PoEntries): string =>
  [
    heading(code),
    ...[...entries].map(
      ([id, { text, isAsInEnglish }]) =>
        `${isAsInEnglish ? `${AS_IN_ENGLISH}\n` : ""}msgid ${JSON.stringify(id)}\nmsgstr ${JSON.stringify(text)}\n`,
    ),
  ].join("\n");

/** Translation tools break long texts into several quoted lines. */
const readQuoted = (block: string, keyword: string): string => {
  const lines = new RegExp(`^${keyword} ((?:".*"\\s*)+)`, "m").exec(block)?.[1] ?? "";
  return [...lines.matchAll(/^"(.*)"$/gm)].map(([quoted]) => JSON.parse(quoted) as string).join("");
};

export const readPo = (source: string): PoEntries => {
  const entries: PoEntries = new Map();
  for (const block of source.replaceAll("\r", "").split(/\n{2,}/)) {
    const id = readQuoted(block, "msgid");
    if (id)
      entries.set(id, {
        text: readQuoted(block, "msgstr"),
        isAsInEnglish: block.split("\n").includes(AS_IN_ENGLISH),
      });
  }
  return entries;
};
