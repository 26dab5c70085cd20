import { timeOfDay } from "./clock";
import { make } from "./dom";

type Letter = { to: string; code: string; sentAt: string; expiresAt: string };

const EVERY = 1500;
const EVERY_WITHOUT_MAILBOX = 6000;

const isLetter = (value: unknown): value is Letter =>
  typeof value === "object" && value !== null && "to" in value && "code" in value;

/** The mails that the backend would send. Null if it does not answer. */
const fetchLetters = async (): Promise<Letter[] | null> => {
  try {
    const answer = await fetch("/control/mailbox");
    const letters: unknown = answer.ok ? await answer.json() : null;
    return Array.isArray(letters) ? letters.filter(isLetter) : null;
  } catch {
    return null;
  }
};

const copy = async (button: HTMLButtonElement, code: string) => {
  await navigator.clipboard.writeText(code);
  button.dataset.copied = "";
  setTimeout(() => delete button.dataset.copied, 1200);
};

const makeLetter = ({ to, code, sentAt, expiresAt }: Letter) => {
  const isExpired = Date.parse(expiresAt) < Date.now();
  const button = make("button", { class: "code", "aria-label": `Copy the code ${code}` }, code);
  button.addEventListener("click", () => void copy(button, code));
  return make(
    "li",
    { class: isExpired ? "letter is-expired" : "letter" },
    button,
    make("span", { class: "letter-to", title: to }, to),
    make("span", { class: "letter-time" }, isExpired ? "expired" : timeOfDay(new Date(sentAt))),
  );
};

export const watchMailbox = (list: HTMLElement, remark: HTMLElement) => {
  let shown = "";
  const look = async () => {
    const letters = document.hidden ? undefined : await fetchLetters();
    if (letters !== undefined) {
      const drawn = (letters ?? []).map(makeLetter);
      const now = drawn.map(({ outerHTML }) => outerHTML).join("");
      // Replacing the same letters would take the focus from a button.
      if (now !== shown) list.replaceChildren(...drawn);
      shown = now;
      remark.textContent = letters
        ? letters.length
          ? ""
          : "Codes for signing in arrive here."
        : "The mailbox does not answer right now.";
    }
    setTimeout(look, letters === null ? EVERY_WITHOUT_MAILBOX : EVERY);
  };
  void look();
};
