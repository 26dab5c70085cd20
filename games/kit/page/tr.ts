/** Says what the page shows in the language that its address names. */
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
    // A game in English is better than none.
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

/** Marks a text for `npm run catalog`, as the app's `t` does. Games count nothing in words. */
export const t = (id: string, values: Values = {}): string =>
  fillMessage(compileOnce(id), values, { code, plurals: () => "other" });
