import { createQueryHook } from "../createQueryHook";
import { IsNewRoomUserDocument } from "../documents.generated";

export const useIsNewRoomUserQuery = createQueryHook(IsNewRoomUserDocument, {
  data: (answer) => ({ isNewRoomUser: answer?.currentUser?.userProfileReadonly?.isNewRoomUser ?? false }),
});
