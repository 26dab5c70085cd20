import { rememberUser, UserLeft } from "@/api/userLeft";
import { wait } from "@/utils/wait";
import { hasNoAnswer } from "./failures";

const PATIENCE = 8000;
const PAUSE = 1000;

/** After a call without an answer, which may have been heard all the same. Undefined while there is no line. */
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
