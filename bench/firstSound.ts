/** How long after joining a room the first sound comes, beside two bare connections. See README.md in this folder. */
import { openHearing } from "../e2e/hearing";
import { measureInTurns, roundsWanted, run, summarize } from "./measuring";

const main = async () => {
  const { openPhone, close } = await openHearing();
  const phones = [await openPhone(), await openPhone()];
  const meet = (join: string, leave: string) => async () => {
    const heard = (await Promise.all(phones.map(({ tell }) => tell(join)))) as number[];
    for (const { tell } of phones) await tell(leave);
    return Math.max(...heard);
  };

  const times = await measureInTurns(roundsWanted(21), {
    "bare connections": meet("joinBareAndHear()", "leaveBare()"),
    Plio: meet("joinAndHear()", "leave()"),
  });
  console.table({ "bare connections": summarize(times["bare connections"]), Plio: summarize(times.Plio) });
  await close();
};

void run(main);
