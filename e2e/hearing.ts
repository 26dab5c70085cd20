/** Phones on the page "who hears whom": the app's real engine in a real browser, on a backend of its own. */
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
  /** What one can do with a phone stands in `backend/roomServer/hearing/phone.ts`. */
  tell: (call: string) => Promise<unknown>;
  hear: () => Promise<Heard[]>;
};

/** `appFolder` holds the built app, for whoever wants to see it beside the page. */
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
    /** Everybody leaves, so that whoever comes next finds a new room. */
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

/** Generous, for a busy machine: `bench/` measures how fast it is. */
const PATIENCE = 60_000;

export const waitUntil = async (what: string, isTrue: () => Promise<boolean>) => {
  const start = Date.now();
  while (!(await isTrue())) {
    if (Date.now() - start > PATIENCE) throw new Error(`Not within ${PATIENCE} ms: ${what}`);
    await wait(50);
  }
  return Date.now() - start;
};

/** Sound has come from the roommate since the last look, over a link that is up. */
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

/** Every one hears every other; gives the time that it took until the last did. */
export const waitForSound = async (phones: Phone[]) => {
  const times = pairsOf(phones).map(({ listener, speaker }) =>
    waitUntil(`${listener.userId} hears ${speaker.userId}`, createEar(listener, speaker.userId)),
  );
  return Math.max(...(await Promise.all(times)));
};
