/**
 * Walks the main roads with an Android phone and an iPhone, which run the bundles for real phones. Each road keeps a
 * processor busy, so several processes walk them at the same time, each with its own backend.
 */
import { fork } from "node:child_process";
import { mkdtempSync, rmSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { startBackend } from "../backend/main";
import { installApp } from "./headlessPhone/installApp";
import { openPhone } from "./headlessPhone/openPhone";
import { phoneRoads } from "./phoneRoads";
import type { PhoneRoad } from "./phoneSteps";

const [, , buildFolder = "dist", wanted = "", lane] = process.argv;
const LANES = 3;

/** Returns the number of failed roads. */
const walkOneByOne = async (roads: PhoneRoad[]) => {
  const dataFolder = mkdtempSync(join(tmpdir(), "plio-phones-"));
  const backend = await startBackend({ port: 0, appSource: { folder: buildFolder }, dataFolder });
  const android = await installApp("android", buildFolder, backend.port);
  const ios = await installApp("ios", buildFolder, backend.port);
  let failed = 0;

  for (const { name, walk } of roads) {
    const phones = { mia: openPhone(android), theo: openPhone(ios) };
    const both = Object.values(phones);
    const complaint = await walk(phones).then(
      () => "",
      (err) => `${err instanceof Error ? err.stack : err}\n`,
    );
    const troubles = both.flatMap((phone) =>
      phone.troubles.map((trouble) => `${phone.platform}: ${trouble}\n`),
    );
    const isGood = !complaint && !troubles.length;
    if (!isGood) failed++;
    console.log(isGood ? `✓ ${name}` : `✗ ${name}\n${troubles.join("")}${complaint}`);
    for (const phone of both) phone.close();
  }

  await backend.close();
  rmSync(dataFolder, { recursive: true, force: true });
  return failed;
};

/** Returns whether all roads of this process have succeeded. */
const walkInLane = (number: number) =>
  new Promise<boolean>((resolve) => {
    const walker = fork(__filename, [buildFolder, wanted, String(number)]);
    walker.on("exit", (code) => resolve(code === 0));
  });

const main = async () => {
  const roads = phoneRoads.filter(({ name }) => name.includes(wanted));
  if (!roads.length) throw new Error(`No road is called "${wanted}"`);
  if (lane !== undefined) {
    const failed = await walkOneByOne(roads.filter((_, index) => index % LANES === Number(lane)));
    process.exit(failed ? 1 : 0);
  }
  const lanes = Array.from({ length: Math.min(LANES, roads.length) }, (_, number) => walkInLane(number));
  const areGood = await Promise.all(lanes);
  process.exit(areGood.every(Boolean) ? 0 : 1);
};

main().catch((err) => {
  console.log(`✗ the phones' bundles\n${err instanceof Error ? err.stack : err}`);
  process.exit(1);
});
