import { createQueryHook } from "../createQueryHook";
import { CurrentUserDocument } from "../documents.generated";

export const useCurrentUserQuery = createQueryHook(CurrentUserDocument, {
  data: (answer) => ({ currentUser: answer?.currentUser ?? undefined }),
});
