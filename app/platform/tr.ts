/** What a phone says by itself, for the browser that plays it. Its words are handed over at the start. */
type Translate = (id: string) => string;

let translate: Translate = (id) => id;

export const setPhoneWords = (words: Translate) => {
  translate = words;
};

/** Marks a text for `npm run catalog`, as that of the screens does. */
export const t: Translate = (id) => translate(id);
