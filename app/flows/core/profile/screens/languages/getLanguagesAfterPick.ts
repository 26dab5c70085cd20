type Before = { type: "primary" | "secondary"; primary: number | null; secondary: number | null };

/** The two languages after a choice. There is never a second one without a first, nor the same one twice. */
export const getLanguagesAfterPick = (picked: number, { type, primary, secondary }: Before) => {
  if (type === "secondary" && primary) return { primaryLanguageId: primary, secondaryLanguageId: picked };
  return { primaryLanguageId: picked, secondaryLanguageId: secondary === picked ? null : secondary };
};
