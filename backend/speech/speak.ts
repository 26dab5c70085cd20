/** Translates texts into the language in which a person reads the app. */
import { compileMessage, fillMessage, type Messages } from "../../app/translation/messages";
import { pickLanguage } from "../../app/translation/pickLanguage";
import type { User } from "../state/model";
import type { Store } from "../state/store";
import type { Speech } from "./tr";

export const findLanguage = (
  { state }: Store,
  { primaryLanguageId, secondaryLanguageId, activeDeviceId }: User,
) =>
  pickLanguage({
    primary: primaryLanguageId,
    secondary: secondaryLanguageId,
    getDeviceCode: () =>
      state.devices.find(({ deviceId }) => deviceId === activeDeviceId)?.languageCode?.slice(0, 2),
  });

const catalogs = new Map<string, Messages>();
// Loaded on first use, because most tests need only English and should start quickly.
const getCatalog = (code: string): Messages => {
  const catalog = catalogs.get(code) ?? require(`../../app/locale/${code}/messages.json`).messages;
  catalogs.set(code, catalog);
  return catalog;
};

/** Plain strings, such as names and what people wrote, stay as they are. */
export const speakTo = (store: Store, user: User) => {
  const { iso6391code: code, plurals } = findLanguage(store, user);
  return (speech: Speech | string): string => {
    if (typeof speech === "string") return speech;
    const { id, values = {} } = speech;
    const catalog = code === "en" ? {} : getCatalog(code);
    return fillMessage(catalog[id] ?? compileMessage(id), values, { code, plurals });
  };
};
