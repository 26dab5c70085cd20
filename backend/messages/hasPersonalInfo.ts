/**
 * An e-mail address or a phone number. Only one character before the "@" is matched: a search for whole names takes
 * minutes in a long text without an "@".
 */
const PERSONAL_INFO = /[\w.+-]@[\w-]+\.\w{2}|\+\d[\d ()-]{7,}\d/;

export const hasPersonalInfo = (text: string) => PERSONAL_INFO.test(text);
