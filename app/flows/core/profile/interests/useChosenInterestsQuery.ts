import { createQueryHook } from "@/graphql/createQueryHook";
import { ChosenInterestsDocument } from "@/graphql/documents.generated";
import { isNotNull } from "@/utils/isNotNull";

export const useChosenInterestsQuery = createQueryHook(ChosenInterestsDocument, {
  variables: ({ userId }: { userId?: number | null }) => (userId ? { userId } : "SKIP"),
  data: (answer) => ({
    chosenInterestIdSet: new Set(answer?.userProfileEditableByUserId?.interestIds?.filter(isNotNull)),
  }),
});
