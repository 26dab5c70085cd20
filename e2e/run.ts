/** Walks the main roads with two phones in a real browser, with the built app and a new backend. */
import { mkdtempSync, rmSync } from "node:fs";
import { tmpdir } from "node:os";
import { join, resolve } from "node:path";
import { startBackend } from "../backend/main";
import { findChromium } from "../scripts/chromium";
import { findFreePort } from "../scripts/ports";
import { openPhones } from "./phones";
import { roads } from "./roads";

const buildFolder = resolve(process.argv[2] ?? "dist");
const wanted = process.argv[3] ?? "";

const main = async () => {
  const walked = roads.filter(({ name }) => name.includes(wanted));
  if (!walked.length) throw new Error(`No road is called "${wanted}"`);
  const dataFolder = mkdtempSync(join(tmpdir(), "plio-roads-"));
  const port = await findFreePort();
  const backend = await startBackend({ port, appSource: { folder: buildFolder }, dataFolder });
  let failed = 0;

  for (const road of walked) {
    const phones = await openPhones({ port, chromium: findChromium() });
    try {
      await road.walk(phones);
      console.log(`✓ ${road.name}`);
    } catch (err) {
      failed++;
      const picture = join(resolve(".cache"), `road-${roads.indexOf(road) + 1}.png`);
      await phones.page.screenshot({ path: picture }).catch(() => {});
      console.log(`✗ ${road.name}\n${err instanceof Error ? err.stack : err}\nseen last: ${picture}`);
      for (const line of phones.complaints.slice(-20)) console.log(`  ${line}`);
    } finally {
      await phones.close();
    }
  }

  await backend.close();
  rmSync(dataFolder, { recursive: true, force: true });
  process.exit(failed ? 1 : 0);
};

main().catch((err) => {
  console.log(`✗ two phones\n${err instanceof Error ? err.stack : err}`);
  process.exit(1);
});
