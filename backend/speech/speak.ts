/** Says things in the language that a person reads the app in. */
import { languageData, type LanguageEntry } from "../../app/translation/languages";
import { compileMessage, fillMessage, type Messages } from "../../app/translation/messages";
import type { User } from "../state/model";
import type { Store } from "../state/store";
import type { Speech } from "./tr";

const ENGLISH = 3;
const offered = Object.values(languageData).filter(({ active }) => active);

/** What the person has chosen, else what their phone speaks. */
const findLanguage = ({ state }: Store, user: User): LanguageEntry => {
  const { primaryLanguageId, secondaryLanguageId, activeDeviceId } = user;
  const phone = state.devices.find(({ deviceId }) => deviceId === activeDeviceId)?.languageCode?.slice(0, 2);
  const wishes = [
    languageData[primaryLanguageId ?? 0],
    languageData[secondaryLanguageId ?? 0],
    offered.find(({ iso6391code }) => iso6391code === phone),
  ];
  return wishes.find((language) => language?.active) ?? languageData[ENGLISH]!;
};

const catalogs = new Map<string, Messages>();
// Read when somebody first needs it: a backend of a test speaks English, and has no time to lose.
const getCatalog = (code: string): Messages => {
  const catalog = catalogs.get(code) ?? require(`../../app/locale/${code}/messages.json`).messages;
  catalogs.set(code, catalog);
  return catalog;
};

/** Names and what people wrote are said as they are. */
export const speakTo = (store: Store, user: User) => {
  const { iso6391code: code, plurals } = findLanguage(store, user);
  return (speech: Speech | string): string => {
    if (typeof speech === "string") return speech;
    const { id, values = {} } = speech;
    const catalog = code === "en" ? {} : getCatalog(code);
    return fillMessage(catalog[id] ?? compileMessage(id), values, { code, plurals });
  };
};
