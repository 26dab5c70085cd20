/** Measures the time from a tap on "Answer" to the first sound, compared with two bare connections. See README.md. */
import { mkdtempSync, rmSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import type { Browser, Frame } from "playwright-core";
import { openHearing } from "../e2e/hearing";
import { becomeFriends, button, enterAsGuest } from "../e2e/steps";
import { buildForBrowser, project } from "./buildForBrowser";
import { measureInTurns, roundsWanted, run, summarize } from "./measuring";

/** Milliseconds for which the phone rings, and then for which both talk. */
const PAUSE = 1000;

/** Runs in the page of a phone. Times are of the machine's clock, so that those of two phones can be compared. */
const watch = () => {
  const now = () => performance.timeOrigin + performance.now();
  let links: RTCPeerConnection[] = [];
  window.RTCPeerConnection = new Proxy(RTCPeerConnection, {
    construct: (Plain, [configuration]: [RTCConfiguration?]) => {
      const link = new Plain(configuration);
      links.push(link);
      return link;
    },
  });
  const hasSound = async (link: RTCPeerConnection) =>
    [...(await link.getStats()).values()].some(
      ({ type, packetsReceived }) => type === "inbound-rtp" && packetsReceived > 0,
    );
  Object.assign(window, {
    /** Resolves at the first packet of sound over an open connection. */
    hearFirstSound: async () => {
      links = links.filter(({ connectionState }) => connectionState !== "closed");
      while (!(await Promise.all(links.map(hasSound))).includes(true))
        await new Promise((resolve) => setTimeout(resolve, 2));
      return now();
    },
    tap: (label: string) => {
      const buttons = [...document.querySelectorAll<HTMLElement>('[role="button"]')];
      const shown = buttons.findLast(
        (each) => (each.ariaLabel ?? each.textContent) === label && each.getClientRects().length,
      );
      const time = now();
      shown!.click();
      return time;
    },
  });
};

const openApp = async (browser: Browser, port: number, name: string) => {
  const context = await browser.newContext({ viewport: { width: 375, height: 812 } });
  const page = await context.newPage();
  await page.addInitScript(`{ const __name = (it) => it; (${watch})(); }`);
  await page.goto(`http://a.phones.localhost:${port}/`, { waitUntil: "commit" });
  await enterAsGuest(page.mainFrame(), name);
  return page.mainFrame();
};

const tap = async (phone: Frame, name: string) => {
  await button(phone, name).waitFor();
  return phone.evaluate(`tap(${JSON.stringify(name)})`) as Promise<number>;
};

/** Both at the same time. Otherwise the second one would be asked whether to stay in the room alone. */
const leave = async (phones: Frame[]) => {
  const tapAll = () => Promise.all(phones.map((phone) => tap(phone, "Leave Room")));
  await tapAll();
  for (const phone of phones) await phone.getByText("Are you sure you want to leave this room?").waitFor();
  await tapAll();
  for (const phone of phones) await button(phone, "Mute").waitFor({ state: "detached" });
};

const main = async () => {
  const work = mkdtempSync(join(tmpdir(), "plio-first-sound-"));
  const { browser, port, openPhone, close } = await openHearing(buildForBrowser(project, work));
  const caller = await openApp(browser, port, "Mia");
  const called = await openApp(browser, port, "Theo");
  await becomeFriends(caller, called);
  const bare = [await openPhone(), await openPhone()];

  const answer = async () => {
    await tap(caller, "Start Voice Chat");
    await button(called, "Answer").waitFor();
    await called.waitForTimeout(PAUSE);
    const start = await tap(called, "Answer");
    const heard = [caller, called].map((phone) => phone.evaluate("hearFirstSound()") as Promise<number>);
    const time = Math.max(...(await Promise.all(heard))) - start;
    await called.waitForTimeout(PAUSE);
    await leave([caller, called]);
    return time;
  };
  const joinBare = async () => {
    const heard = (await Promise.all(bare.map(({ tell }) => tell("joinBareAndHear()")))) as number[];
    for (const { tell } of bare) await tell("leaveBare()");
    return Math.max(...heard);
  };

  const times = await measureInTurns(roundsWanted(21), { "bare connections": joinBare, Plio: answer });
  console.table({ "bare connections": summarize(times["bare connections"]), Plio: summarize(times.Plio) });
  await close();
  rmSync(work, { recursive: true, force: true });
};

void run(main);
