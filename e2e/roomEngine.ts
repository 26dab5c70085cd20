/**
 * Checks that phones in one room hear each other, in a real browser with the app's room engine and the backend's room
 * server. Run `npx tsx e2e/roomEngine.ts`, with a part of a name for a single check, or with `--short` for the quick
 * ones.
 */
import { setTimeout as wait } from "node:timers/promises";
import { openHearing, waitForSound, waitUntil, type Phone } from "./hearing";

const [wanted = ""] = process.argv.slice(2);
const isShort = wanted === "--short";
const CUTS = isShort ? 4 : 20;

/** Expects that packets still arrive, but without sound. */
const expectSilence = async (phone: Phone, speakerId: number) => {
  const find = async () => (await phone.hear()).find(({ roommateId }) => roommateId === speakerId);
  await waitUntil("the mute is known", async () => (await find())?.roommateMuted === true);
  // Sound from before the mute must not count, so the first sample is taken later. Between the two
  // samples the packets have to grow while the energy stays: 100 to 175 packets with energy 0.5
  // both times passes, but energy 0.6 in the second one fails.
  await wait(1500);
  const before = await find();
  await wait(1500);
  const after = await find();
  if (!before || !after || after.packetsReceived <= before.packetsReceived)
    throw new Error("The link carries nothing at all");
  if (after.energy - before.energy > 1e-6) throw new Error("Something is heard of a muted phone");
};

/**
 * The number has to match exactly, so a link left over from an earlier connection fails just as a
 * missing one does.
 */
const expectLinks = async (phones: Phone[], count: number) => {
  for (const phone of phones) {
    const { connections } = (await phone.tell("countLeftovers()")) as { connections: number };
    if (connections !== count) throw new Error(`${phone.userId} has ${connections} links, not ${count}`);
  }
};

/** Returns a function that cuts the phone's network for a while. Call this before the phone opens its first link. */
const createTunnel = async ({ page }: Phone) => {
  const session = await page.context().newCDPSession(page);
  const lose = (packetLoss: number) => {
    // A throughput of -1 means no limit. Packet loss is a percentage, so 100 drops everything and
    // 0 nothing.
    const unlimited = { offline: false, latency: 1, downloadThroughput: -1, uploadThroughput: -1 };
    return session.send("Network.emulateNetworkConditions", { ...unlimited, packetLoss });
  };
  await session.send("Network.enable");
  await lose(0);
  return async (milliseconds: number) => {
    await lose(100);
    await wait(milliseconds);
    await lose(0);
  };
};

type Open = (transport?: string) => Promise<Phone>;
type Check = { name: string; isQuick?: true; run: (open: Open) => Promise<void> };

/**
 * Returns once all phones hear each other, so a check can start its disturbance from a working
 * room.
 */
const enter = async (open: Open, count: number, transport?: string) => {
  const phones = await Promise.all(Array.from({ length: count }, () => open(transport)));
  await Promise.all(phones.map((phone) => phone.tell("join()")));
  await waitForSound(phones);
  return phones;
};

const repeatCut = async (phones: Phone[], cut: (turn: number) => Promise<unknown>) => {
  for (let turn = 0; turn < CUTS; turn++) {
    await cut(turn);
    await waitForSound(phones);
  }
  // Each phone should end with one link to each other phone, which is 1 for two phones. A repair
  // that left the broken link open would make it 2.
  await expectLinks(phones, phones.length - 1);
};

const checks: Check[] = [
  {
    name: "two phones hear each other both ways",
    isQuick: true,
    run: async (open) => {
      await expectLinks(await enter(open, 2), 1);
    },
  },
  {
    name: "two phones hear each other when the server reaches them over a data channel",
    isQuick: true,
    run: async (open) => {
      // The link to the server counts too.
      await expectLinks(await enter(open, 2, "DATACHANNEL"), 2);
    },
  },
  {
    name: "four phones hear each other, each pair both ways over one link",
    isQuick: true,
    run: async (open) => {
      await expectLinks(await enter(open, 4), 3);
    },
  },
  {
    name: "a muted phone is silent for everybody, also for those who join later",
    isQuick: true,
    run: async (open) => {
      const [speaker, early] = (await enter(open, 2)) as [Phone, Phone];
      await speaker.tell("mute(true)");
      // This phone joins after the mute, so it has to learn of it on entering. The speaker is left
      // out of the next wait for sound because nobody can hear it.
      const late = await open();
      await late.tell("join()");
      await waitForSound([early, late]);
      await Promise.all([early, late].map((listener) => expectSilence(listener, speaker.userId)));
      await speaker.tell("mute(false)");
      await waitForSound([speaker, early, late]);
    },
  },
  {
    name: "a cut room socket heals",
    isQuick: true,
    run: async (open) => {
      const phones = await enter(open, 2);
      return repeatCut(phones, (turn) => phones[turn % 2]!.tell("cutSocket()"));
    },
  },
  {
    name: "a link that the stack gives up is renewed",
    isQuick: true,
    run: async (open) => {
      const phones = await enter(open, 2);
      return repeatCut(phones, (turn) => {
        // On turn 0 the second phone breaks its link to the first, on turn 1 the first breaks its
        // link to the second. The copy is needed because `reverse` would reorder `phones` itself.
        const [one, other] = turn % 2 ? phones : [...phones].reverse();
        return one!.tell(`breakLink(${other!.userId})`);
      });
    },
  },
  {
    name: "a link comes back after a tunnel, short or long",
    run: async (open) => {
      // `enter` would join at once, but the tunnel has to be set up between opening and joining.
      const phones = [await open(), await open()];
      const drive = await createTunnel(phones[0]!);
      await Promise.all(phones.map((phone) => phone.tell("join()")));
      await waitForSound(phones);
      for (const seconds of [2, 8, 15]) {
        await drive(seconds * 1000);
        await waitForSound(phones);
      }
      await expectLinks(phones, 1);
    },
  },
  {
    name: "a phone that leaves disappears for the others, and fifty rooms leave no links or tracks open",
    run: async (open) => {
      const [stays, goes] = (await enter(open, 2)) as [Phone, Phone];
      for (let round = 0; round < 50; round++) {
        await goes.tell("leave()");
        // Waiting until the roommate is gone makes sure that the sound heard after the next join
        // comes from the new connection.
        await waitUntil("the roommate is gone", async () => !(await stays.hear()).length);
        // Every other time the user leaves again right after joining.
        const joined = goes.tell("join()");
        // Odd rounds leave after a varying delay, such as 7 milliseconds in round 1 and 3 in round
        // 29 (203 % 200), so leaving hits different stages of connecting. Even rounds wait until
        // both hear each other.
        if (round % 2) await joined.then(() => wait((round * 7) % 200));
        else await joined.then(() => waitForSound([stays, goes]));
      }
      await goes.tell("leave()");
      await stays.tell("leave()");
      await wait(500);
      for (const phone of [stays, goes]) {
        const left = JSON.stringify(await phone.tell("countLeftovers()"));
        // Compared as text, so the report has to name `connections` before `tracks`.
        if (left !== '{"connections":0,"tracks":0}') throw new Error(`${phone.userId} still has ${left}`);
      }
    },
  },
];

/**
 * Turns an error into a printed line and `false`, so that one failed check does not stop the
 * others.
 */
const runCheck = async ({ name, run }: Check, openPhone: Open) => {
  try {
    await run(openPhone);
    console.log(`✓ ${name}`);
    return true;
  } catch (err) {
    console.log(`✗ ${name}\n${err instanceof Error ? err.stack : err}`);
    return false;
  }
};

const main = async () => {
  // With `--short` the marked quick checks are taken, otherwise those whose name contains the
  // argument: "tunnel" picks a single one.
  const chosen = checks.filter(({ name, isQuick }) => (isShort ? isQuick : name.includes(wanted)));
  const { openPhone, closePhones, close } = await openHearing();
  let failed = false;
  for (const check of chosen) {
    // `runCheck` stands on the left so that it runs even after a failure. The other way round,
    // `||` would skip the remaining checks.
    failed = !(await runCheck(check, openPhone)) || failed;
    await closePhones();
  }
  await close();
  // Exiting does not wait for unfinished work, so everything is closed before. The status is 1 as
  // soon as one check has failed.
  process.exit(failed ? 1 : 0);
};

void main();
