type Range = [start: number, end: number];

/** The ranges of a text that match, and those between them. The expression must be global and never match "". */
export const getRegexMatchIndices = (text: string, expression: RegExp) => {
  const match: Range[] = [];
  const nonMatch: Range[] = [];
  let end = 0;
  for (const { index, 0: found } of text.matchAll(expression)) {
    if (match.length > 0 || index > 0) nonMatch.push([end, index]);
    end = index + found.length;
    match.push([index, end]);
  }
  if (match.length === 0 || end < text.length) nonMatch.push([end, text.length]);
  return { match, nonMatch };
};
