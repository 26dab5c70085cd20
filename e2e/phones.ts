import { chromium, type Frame, type Page } from "playwright-core";

export type Phones = {
  page: Page;
  a: Frame;
  b: Frame;
  port: number;
  /** Errors that the page or a phone wrote to the console. */
  complaints: string[];
  close: () => Promise<void>;
};

/** A test that walks through the app as a person would. */
export type Road = { name: string; walk: (phones: Phones) => Promise<void> };

export const flags = [
  "--use-fake-device-for-media-stream",
  "--use-fake-ui-for-media-stream",
  "--autoplay-policy=no-user-gesture-required",
  // Otherwise the phones offer each other `.local` names, which this machine cannot resolve.
  "--disable-features=WebRtcHideLocalIpsWithMdns",
  "--disable-background-networking",
  "--disable-component-update",
  "--disable-sync",
];

export const openPhones = async ({ port, chromium: executablePath }: { port: number; chromium: string }) => {
  const browser = await chromium.launch({ executablePath, args: flags });
  const page = await browser.newPage({ viewport: { width: 1360, height: 920 }, deviceScaleFactor: 2 });
  const complaints: string[] = [];
  page.on("console", (message) => {
    if (message.type() === "error") complaints.push(message.text());
  });
  page.on("pageerror", (err) => complaints.push(String(err)));

  await page.goto(`http://phones.localhost:${port}/`);
  const phone = async (name: "a" | "b"): Promise<Frame> => {
    const url = `http://${name}.phones.localhost:${port}/`;
    for (let waited = 0; waited < 15_000; waited += 50) {
      const frame = page.frames().find((candidate) => candidate.url().startsWith(url));
      if (frame) return frame;
      await page.waitForTimeout(50);
    }
    throw new Error(`Phone ${name} is not on the page`);
  };

  const phones: Phones = {
    page,
    a: await phone("a"),
    b: await phone("b"),
    port,
    complaints,
    close: () => browser.close(),
  };
  return phones;
};
