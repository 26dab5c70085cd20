/** Translates the page's texts into the language that its address names. */
import {
  compileMessage,
  fillMessage,
  type Message,
  type Messages,
  type Values,
} from "../../../app/translation/messages";

const code = new URLSearchParams(window.location.search).get("language") ?? "en";
document.documentElement.lang = code;

const fetchMessages = async (): Promise<Messages> => {
  if (code === "en") return {};
  try {
    const answer = await fetch(`/texts/${code}/messages.json`);
    return ((await answer.json()) as { messages: Messages }).messages;
  } catch {
    // Without translations, the game is in English.
    return {};
  }
};
const messages = await fetchMessages();

// Texts are drawn anew for every frame.
const compiled = new Map<string, Message>();
const compileOnce = (id: string) => {
  const message = compiled.get(id) ?? messages[id] ?? compileMessage(id);
  compiled.set(id, message);
  return message;
};

/** Marks a text for `npm run catalog`, as the app's `t` does. Games have no texts with plurals. */
export const t = (id: string, values: Values = {}): string =>
  fillMessage(compileOnce(id), values, { code, plurals: () => "other" });
