/** How long after joining a room the first sound comes, beside two bare connections. See README.md in this folder. */
import { openHearing } from "../e2e/hearing";

const rounds = Number(process.argv[2] ?? 21);

const ways = {
  "bare connections": { join: "joinBareAndHear()", leave: "leaveBare()" },
  Plio: { join: "joinAndHear()", leave: "leave()" },
};

const median = (values: number[]) => values.toSorted((a, b) => a - b)[Math.floor(values.length / 2)]!;

const main = async () => {
  const { openPhone, close } = await openHearing();
  const phones = [await openPhone(), await openPhone()];
  const times: Record<string, number[]> = { "bare connections": [], Plio: [] };

  // In turns, so that whatever else the machine does meets both alike.
  for (let round = 0; round <= rounds; round++)
    for (const [name, { join, leave }] of Object.entries(ways)) {
      const heard = (await Promise.all(phones.map(({ tell }) => tell(join)))) as number[];
      // The first round warms the machine's caches.
      if (round > 0) times[name]!.push(Math.max(...heard));
      for (const { tell } of phones) await tell(leave);
    }

  const table = Object.entries(times).map(([name, values]) => ({
    link: name,
    "median ms": Math.round(median(values)),
    "slowest ms": Math.round(Math.max(...values)),
  }));
  console.table(table);

  await close();
  process.exit(0);
};

main().catch((err) => {
  console.error(err);
  process.exit(1);
});
