/** Phones on the page "who hears whom": the app's real room engine in a real browser, with its own backend. */
import { mkdtempSync, rmSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { setTimeout as wait } from "node:timers/promises";
import { chromium, type Page } from "playwright-core";
import { startBackend } from "../backend/main";
import type { HearingPhone } from "../backend/roomServer/hearing/phone";
import { findChromium } from "../scripts/chromium";
import { flags } from "./phones";

export type Heard = Awaited<ReturnType<HearingPhone["hear"]>>[number];

export type Phone = {
  userId: number;
  page: Page;
  /** Calls a function of `backend/roomServer/hearing/phone.ts`: `tell("join()")`. */
  tell: (call: string) => Promise<unknown>;
  hear: () => Promise<Heard[]>;
};

/** `appFolder` contains the built app, if that is needed too. */
export const openHearing = async (appFolder?: string) => {
  const folder = mkdtempSync(join(tmpdir(), "plio-hearing-"));
  const backend = await startBackend({
    port: 0,
    appSource: { folder: appFolder ?? folder },
    dataFolder: join(folder, "backend"),
  });
  const browser = await chromium.launch({ executablePath: findChromium(), args: flags });
  let phones: Phone[] = [];
  let nextUser = 101;

  return {
    browser,
    port: backend.port,
    openPhone: async (transport = "WEBSOCKET"): Promise<Phone> => {
      const userId = nextUser++;
      const page = await browser.newPage();
      const query = new URLSearchParams({ user: String(userId), transport });
      await page.goto(`http://rooms.phones.localhost:${backend.port}/hearing/phone.html?${query}`);
      await page.waitForFunction("window.phone");
      const tell = (call: string) => page.evaluate(`phone.${call}`);
      const phone = { userId, page, tell, hear: () => tell("hear()") as Promise<Heard[]> };
      phones.push(phone);
      return phone;
    },
    /** All phones leave, so that the next ones get a new room. */
    closePhones: async () => {
      for (const { tell, page } of phones) {
        await tell("leave()").catch(() => undefined);
        await page.close();
      }
      phones = [];
      nextUser = 101;
    },
    close: async () => {
      await browser.close();
      await backend.close();
      rmSync(folder, { recursive: true, force: true });
    },
  };
};

/** Long enough for a busy machine. The speed is measured in `bench/`. */
const PATIENCE = 60_000;

export const waitUntil = async (what: string, isTrue: () => Promise<boolean>) => {
  const start = Date.now();
  while (!(await isTrue())) {
    if (Date.now() - start > PATIENCE) throw new Error(`Not within ${PATIENCE} ms: ${what}`);
    await wait(50);
  }
  return Date.now() - start;
};

/** The returned function tells whether sound has come from the speaker since its last call. */
const createEar = (phone: Phone, speakerId: number) => {
  let last: Heard | undefined;
  return async () => {
    const now = (await phone.hear()).find(({ roommateId }) => roommateId === speakerId);
    const isHeard =
      now?.connectionStatus === "CONNECTED" &&
      last !== undefined &&
      now.packetsReceived > last.packetsReceived &&
      now.energy > last.energy;
    last = now;
    return isHeard;
  };
};

const pairsOf = (phones: Phone[]) =>
  phones.flatMap((listener) =>
    phones.filter((other) => other !== listener).map((speaker) => ({ listener, speaker })),
  );

/** Waits until all phones hear each other, and returns how many milliseconds that took. */
export const waitForSound = async (phones: Phone[]) => {
  const times = pairsOf(phones).map(({ listener, speaker }) =>
    waitUntil(`${listener.userId} hears ${speaker.userId}`, createEar(listener, speaker.userId)),
  );
  return Math.max(...(await Promise.all(times)));
};
