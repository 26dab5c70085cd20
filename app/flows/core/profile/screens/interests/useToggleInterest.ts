/*
 * Adds an interest to the user's choice or removes it, and gives back the current choice for
 * drawing. Callers get a ref and must call `toggle.current(id)`.
 */
import { useTypedSelector } from "@/store/useTypedSelector";
import { useValueRef } from "@/utils/useValueRef";
import { useChosenInterestsQuery } from "../../interests/useChosenInterestsQuery";
import { useUpdateInterestsMutation } from "../../interests/useUpdateInterestsMutation";

export const useToggleInterest = () => {
  const userId = useTypedSelector(({ appUser }) => appUser.id);
  const { data, chosenInterestIdSet } = useChosenInterestsQuery({ userId, fetchPolicy: "cache-first" });
  const { updateInterests } = useUpdateInterestsMutation({});

  const toggle = useValueRef((interestId: number) => {
    // What was chosen before must not get lost.
    if (!userId || !data) return;
    // The update replaces the whole list, so the other ids go along. With 4 and 5 chosen, toggling
    // 4 sends [5] and toggling 6 sends [4, 5, 6].
    const others = [...chosenInterestIdSet].filter((id) => id !== interestId);
    const interestIds = chosenInterestIdSet.has(interestId) ? others : [...others, interestId];
    updateInterests({ userId, interestIds });
  });
  return { toggle, chosenInterestIdSet };
};
