/**
 * An address or a number by which strangers would reach somebody outside the app. Only the last letter before the "@"
 * is looked at: a search for all of them takes minutes in a long text without one.
 */
const PERSONAL_INFO = /[\w.+-]@[\w-]+\.\w{2}|\+\d[\d ()-]{7,}\d/;

export const hasPersonalInfo = (text: string) => PERSONAL_INFO.test(text);
