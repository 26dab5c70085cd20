/** An address or a number by which strangers would reach somebody outside the app. */
const PERSONAL_INFO = /[\w.+-]+@[\w-]+\.\w{2,}|\+\d[\d ()-]{7,}\d/;

export const hasPersonalInfo = (text: string) => PERSONAL_INFO.test(text);
