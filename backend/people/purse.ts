/** The one place where gems come and go. */
import { Refusal } from "../server/refusal";
import type { User } from "../state/model";

export const earn = (user: User, gems: number) => {
  user.gems += gems;
};

/** Refuses with the code when there are too few, and takes nothing then. */
export const pay = (user: User, gems: number, codeForTooFew: string) => {
  if (user.gems < gems) throw new Refusal(codeForTooFew);
  user.gems -= gems;
};
