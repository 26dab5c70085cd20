type Before = { type: "primary" | "secondary"; primary: number | null; secondary: number | null };

/** The two languages after a pick. Nobody has a second one without a first, or the same one twice. */
export const getLanguagesAfterPick = (picked: number, { type, primary, secondary }: Before) => {
  if (type === "secondary" && primary) return { primaryLanguageId: primary, secondaryLanguageId: picked };
  return { primaryLanguageId: picked, secondaryLanguageId: secondary === picked ? null : secondary };
};
