/** Measures how long a room is silent after a failure, compared with making two bare connections. See README.md. */
import { openHearing, waitForSound, type Phone } from "../e2e/hearing";
import { measureInTurns, roundsWanted, run, summarize } from "./measuring";

const main = async () => {
  const { openPhone, close } = await openHearing();
  const phones = [await openPhone(), await openPhone()] as [Phone, Phone];
  const tellBoth = (call: string) => Promise.all(phones.map(({ tell }) => tell(call)));

  // The slower phone counts: 180 and 240 ms give 240.
  const makeAnew = async () => {
    const heard = (await tellBoth("joinBareAndHear()")) as number[];
    await tellBoth("leaveBare()");
    return Math.max(...heard);
  };
  // Waits for sound before the failure, so that the time for joining is not counted; only the
  // second wait is. Just the first phone is told to fail, but the sound is awaited on both. Both
  // leave at the end, so that each round starts with a new `join()`.
  const heal = (call: string) => async () => {
    await tellBoth("join()");
    await waitForSound(phones);
    await phones[0].tell(call);
    const time = await waitForSound(phones);
    await tellBoth("leave()");
    return time;
  };

  const times = await measureInTurns(roundsWanted(11), {
    "bare connections": makeAnew,
    "cut room socket": heal("cutSocket()"),
    "link given up": heal(`breakLink(${phones[1].userId})`),
  });
  console.table(Object.fromEntries(Object.entries(times).map(([name, all]) => [name, summarize(all)])));
  await close();
};

void run(main);
