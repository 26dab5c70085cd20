import { rememberUser, UserLeft } from "@/api/userLeft";
import { wait } from "@/utils/wait";
import { hasNoAnswer } from "./failures";

const PATIENCE = 8000;
const PAUSE = 1000;

/**
 * For a change whose answer was lost: the server may have made it all the same. Tries `look` until there is an
 * answer; returns undefined if there is none within eight seconds.
 */
export const lookWhetherDone = async <Found>(look: () => Promise<Found>): Promise<Found | undefined> => {
  const hasUserLeft = rememberUser();
  let isOver = false;
  const keepLooking = async (): Promise<Found | undefined> => {
    try {
      return await look();
    } catch (err) {
      if (!hasNoAnswer(err)) throw err;
      await wait(PAUSE);
      if (hasUserLeft()) throw new UserLeft();
      return isOver ? undefined : keepLooking();
    }
  };
  try {
    return await Promise.race([keepLooking(), wait(PATIENCE).then(() => undefined)]);
  } finally {
    isOver = true;
  }
};
