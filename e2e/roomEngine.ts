/**
 * Phones in one room hear each other, in a real browser with the app's real engine and the backend's room server:
 * `npx tsx e2e/roomEngine.ts`, with a part of a check's name to run only that one.
 */
import { mkdtempSync, rmSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { chromium, type Browser, type Page } from "playwright-core";
import { startBackend } from "../backend/main";
import type { HearingPhone } from "../backend/room/hearing/phone";
import { findChromium } from "../scripts/chromium";

const flags = [
  "--use-fake-device-for-media-stream",
  "--use-fake-ui-for-media-stream",
  "--autoplay-policy=no-user-gesture-required",
  "--disable-features=WebRtcHideLocalIpsWithMdns",
];
const HEALED_WITHIN = 3000;

type Heard = Awaited<ReturnType<HearingPhone["hear"]>>[number];
type Phone = { userId: number; page: Page; hear: () => Promise<Heard[]> };

const sleep = (milliseconds: number) => new Promise((resolve) => setTimeout(resolve, milliseconds));

const waitUntil = async (what: string, isTrue: () => Promise<boolean>, limit = 15_000) => {
  const start = Date.now();
  while (!(await isTrue())) {
    if (Date.now() - start > limit) throw new Error(`Not within ${limit} ms: ${what}`);
    await sleep(50);
  }
  return Date.now() - start;
};

const tell = (phone: Phone, call: string) => phone.page.evaluate(`phone.${call}`);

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
const waitForSound = async (phones: Phone[], limit?: number) => {
  const times = pairsOf(phones).map(({ listener, speaker }) =>
    waitUntil(`${listener.userId} hears ${speaker.userId}`, createEar(listener, speaker.userId), limit),
  );
  return Math.max(...(await Promise.all(times)));
};

const expectLinks = async (phones: Phone[], count: number) => {
  for (const phone of phones) {
    const { connections } = (await tell(phone, "countLeftovers()")) as { connections: number };
    if (connections !== count) throw new Error(`${phone.userId} has ${connections} links, not ${count}`);
  }
};

/** A network that can be taken away. It has to be there before the phone opens its first link. */
const createTunnel = async ({ page }: Phone) => {
  const session = await page.context().newCDPSession(page);
  const lose = (packetLoss: number) => {
    const unlimited = { offline: false, latency: 1, downloadThroughput: -1, uploadThroughput: -1 };
    return session.send("Network.emulateNetworkConditions", { ...unlimited, packetLoss });
  };
  await session.send("Network.enable");
  await lose(0);
  return async (milliseconds: number) => {
    await lose(100);
    await sleep(milliseconds);
    await lose(0);
  };
};

type Open = () => Promise<Phone>;
type Check = { name: string; run: (open: Open) => Promise<string | void> };

const enter = async (open: Open, count: number) => {
  const phones: Phone[] = [];
  for (let i = 0; i < count; i++) phones.push(await open());
  await Promise.all(phones.map((phone) => tell(phone, "join()")));
  await waitForSound(phones);
  return phones;
};

const repeatCut = async (phones: Phone[], cut: (turn: number) => Promise<unknown>) => {
  const times: number[] = [];
  for (let turn = 0; turn < 20; turn++) {
    await cut(turn);
    times.push(await waitForSound(phones, HEALED_WITHIN));
  }
  await expectLinks(phones, phones.length - 1);
  return `20 times, slowest ${Math.max(...times)} ms`;
};

const checks: Check[] = [
  {
    name: "two phones hear each other both ways",
    run: async (open) => {
      await expectLinks(await enter(open, 2), 1);
    },
  },
  {
    name: "four phones hear each other, each pair both ways over one link",
    run: async (open) => {
      await expectLinks(await enter(open, 4), 3);
    },
  },
  {
    name: "mute is silence for everybody, also for who joins later, until it ends",
    run: async (open) => {
      const [speaker, early] = (await enter(open, 2)) as [Phone, Phone];
      await tell(speaker, "mute(true)");
      const late = await open();
      await tell(late, "join()");
      await waitForSound([early, late]);
      for (const listener of [early, late]) {
        const find = async () =>
          (await listener.hear()).find(({ roommateId }) => roommateId === speaker.userId);
        await waitUntil("the mute is known", async () => (await find())?.roommateMuted === true);
        await sleep(1500);
        const before = await find();
        await sleep(1500);
        const after = await find();
        if (!before || !after || after.packetsReceived <= before.packetsReceived)
          throw new Error("The link carries nothing at all");
        if (after.energy - before.energy > 1e-6) throw new Error("Something is heard of a muted phone");
      }
      await tell(speaker, "mute(false)");
      await waitForSound([speaker, early, late]);
    },
  },
  {
    name: "a cut room socket heals",
    run: async (open) => {
      const phones = await enter(open, 2);
      return repeatCut(phones, (turn) => tell(phones[turn % 2]!, "cutSocket()"));
    },
  },
  {
    name: "a link that the stack gives up is renewed",
    run: async (open) => {
      const phones = await enter(open, 2);
      return repeatCut(phones, (turn) => {
        const [one, other] = turn % 2 ? phones : [...phones].reverse();
        return tell(one!, `breakLink(${other!.userId})`);
      });
    },
  },
  {
    name: "a link comes back after a tunnel, short or long",
    run: async (open) => {
      const phones = [await open(), await open()];
      const drive = await createTunnel(phones[0]!);
      await Promise.all(phones.map((phone) => tell(phone, "join()")));
      await waitForSound(phones);
      const times: string[] = [];
      for (const seconds of [2, 8, 15]) {
        await drive(seconds * 1000);
        times.push(`${await waitForSound(phones, HEALED_WITHIN)} ms after ${seconds} s`);
      }
      await expectLinks(phones, 1);
      return times.join(", ");
    },
  },
  {
    name: "who leaves is gone for the others, and fifty rooms leave nothing behind",
    run: async (open) => {
      const [stays, goes] = (await enter(open, 2)) as [Phone, Phone];
      for (let round = 0; round < 50; round++) {
        await tell(goes, "leave()");
        await waitUntil("the roommate is gone", async () => !(await stays.hear()).length);
        // Every other time the user turns round in the door.
        const joined = tell(goes, "join()");
        if (round % 2) await joined.then(() => sleep((round * 7) % 200));
        else await joined.then(() => waitForSound([stays, goes]));
      }
      await tell(goes, "leave()");
      await tell(stays, "leave()");
      await sleep(500);
      for (const phone of [stays, goes]) {
        const left = JSON.stringify(await tell(phone, "countLeftovers()"));
        if (left !== '{"connections":0,"tracks":0}') throw new Error(`${phone.userId} still has ${left}`);
      }
    },
  },
];

const middle = (times: number[]) => [...times].sort((a, b) => a - b)[Math.floor(times.length / 2)]!;

checks.push({
  name: "the first sound comes at most half as late again as between two bare connections",
  run: async (open) => {
    const phones = [await open(), await open()];
    const times: Record<"joinAndHear" | "joinBareAndHear", number[]> = {
      joinAndHear: [],
      joinBareAndHear: [],
    };
    // In turns, so that whatever else this machine does weighs on both.
    for (let round = 0; round < 21; round++) {
      for (const [join, leave] of [
        ["joinAndHear", "leave"],
        ["joinBareAndHear", "leaveBare"],
      ] as const) {
        const heard = await Promise.all(phones.map((phone) => tell(phone, `${join}()`)));
        times[join].push(Math.max(...(heard as number[])));
        for (const phone of phones) await tell(phone, `${leave}()`);
      }
    }
    const [engine, bare] = [middle(times.joinAndHear), middle(times.joinBareAndHear)];
    const result = `${Math.round(engine)} ms against ${Math.round(bare)} ms (middle of 21 joins)`;
    if (engine > 1.5 * bare) throw new Error(result);
    return result;
  },
});

const openPhone = async (browser: Browser, port: number, userId: number): Promise<Phone> => {
  const page = await browser.newPage();
  await page.goto(`http://rooms.phones.localhost:${port}/hearing/phone.html?user=${userId}`);
  await page.waitForFunction("window.phone");
  return { userId, page, hear: () => page.evaluate("phone.hear()") };
};

const runCheck = async ({ name, run }: Check) => {
  const folder = mkdtempSync(join(tmpdir(), "plio-hearing-"));
  const backend = await startBackend({
    port: 0,
    appSource: { folder },
    dataFolder: join(folder, "backend"),
  });
  const browser = await chromium.launch({ executablePath: findChromium(), args: flags });
  let nextUser = 101;
  try {
    const measured = await run(() => openPhone(browser, backend.port, nextUser++));
    console.log(`✓ ${name}${measured ? `: ${measured}` : ""}`);
    return true;
  } catch (err) {
    console.log(`✗ ${name}\n${err instanceof Error ? err.stack : err}`);
    return false;
  } finally {
    await browser.close();
    await backend.close();
    rmSync(folder, { recursive: true, force: true });
  }
};

const main = async () => {
  const wanted = process.argv[2] ?? "";
  let failed = false;
  for (const check of checks) if (check.name.includes(wanted)) failed = !(await runCheck(check)) || failed;
  process.exit(failed ? 1 : 0);
};

void main();
