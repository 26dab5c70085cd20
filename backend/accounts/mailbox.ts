/** Sends codes to a mailbox that everybody at this machine can read, and checks the codes that users type. */
import { randomInt, timingSafeEqual } from "node:crypto";

const LIFETIME = 10 * 60_000;
const TRIES = 5;

type Letter = { to: string; code: string; sentAt: string; expiresAt: string };

/** What a code is good for: one address, one device and one use. */
export type CodeUse = { email: string; deviceId: string; use: "signIn" | `link ${number}` };

type SentCode = { code: string; expiresAt: number; triesLeft: number };

export type Mailbox = {
  letters: () => Letter[];
  sendCode: (use: CodeUse) => void;
  /** True once for the right code in time; a code is void after a few wrong ones. */
  takeCode: (use: CodeUse, typed: string) => boolean;
  /** Whether the code was typed wrong too often, so that only a new one helps. */
  isVoid: (use: CodeUse) => boolean;
  clear: () => void;
};

const keyOf = ({ email, deviceId, use }: CodeUse) => JSON.stringify([email, deviceId, use]);

const isSame = (a: string, b: string) =>
  Buffer.byteLength(a) === Buffer.byteLength(b) && timingSafeEqual(Buffer.from(a), Buffer.from(b));

export const createMailbox = (): Mailbox => {
  let letters: Letter[] = [];
  const codes = new Map<string, SentCode>();
  return {
    letters: () => letters,
    sendCode: (use) => {
      const now = Date.now();
      const code = String(randomInt(10_000)).padStart(4, "0");
      for (const [key, sent] of codes) if (sent.expiresAt <= now) codes.delete(key);
      codes.set(keyOf(use), { code, expiresAt: now + LIFETIME, triesLeft: TRIES });
      const letter = {
        to: use.email,
        code,
        sentAt: new Date(now).toISOString(),
        expiresAt: new Date(now + LIFETIME).toISOString(),
      };
      letters = [letter, ...letters].slice(0, 50);
    },
    takeCode: (use, typed) => {
      const key = keyOf(use);
      const sent = codes.get(key);
      if (!sent || sent.expiresAt <= Date.now() || sent.triesLeft <= 0) return false;
      sent.triesLeft--;
      if (!isSame(sent.code, typed)) return false;
      codes.delete(key);
      return true;
    },
    isVoid: (use) => codes.get(keyOf(use))?.triesLeft === 0,
    clear: () => {
      letters = [];
      codes.clear();
    },
  };
};
