import { Refusal } from "../server/refusal";
import type { User } from "../state/model";

export const earn = (user: User, gems: number) => {
  user.gems += gems;
};

/** Refuses with the given code, and takes nothing, if the user has too few gems. */
export const pay = (user: User, gems: number, codeForTooFew: string) => {
  if (user.gems < gems) throw new Refusal(codeForTooFew);
  user.gems -= gems;
};
