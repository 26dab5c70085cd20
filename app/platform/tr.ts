/** Translates the texts of the phone itself, which a browser has to show. The app passes in its translations. */
type Translate = (id: string) => string;

let translate: Translate = (id) => id;

export const setPhoneWords = (words: Translate) => {
  translate = words;
};

/** `npm run catalog` finds the texts by this name, as it does on screens. */
export const t: Translate = (id) => translate(id);
