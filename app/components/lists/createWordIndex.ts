/** The words of a text in lower case, without accents and punctuation. */
const wordsOf = (text: string): string[] =>
  text
    .normalize("NFD")
    .replace(/[\u0300-\u036f]/g, "")
    .toLowerCase()
    .split(/[\s!-/:-@[-`{-~\u2010-\u201f]+/)
    .filter(Boolean);

/**
 * Finds texts by the beginnings of their words. Every word of the query has to fit; the earlier the first one stands
 * in a text, the earlier that text comes.
 */
export const createWordIndex = <Id>(texts: Iterable<readonly [Id, string]>) => {
  const entries = Array.from(texts, ([id, text]) => ({ id, words: wordsOf(text) }));

  const search = (query: string): Id[] => {
    const [first, ...others] = wordsOf(query);
    if (first === undefined) return [];
    return entries
      .map(({ id, words }) => ({
        id,
        place: words.findIndex((word) => word.startsWith(first)),
        hasOthers: others.every((other) => words.some((word) => word.startsWith(other))),
      }))
      .filter(({ place, hasOthers }) => place >= 0 && hasOthers)
      .sort((a, b) => a.place - b.place)
      .map(({ id }) => id);
  };

  return { search };
};
