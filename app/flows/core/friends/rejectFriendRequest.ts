import { takeLeadingPerKey } from "@/ducks/effects/takeLeadingPerKey";
import { gqlSagaAction } from "@/ducks/gql/gqlSagaAction";
import { RejectFriendRequestDocument } from "@/graphql/documents.generated";
import { navigate } from "@/routes/navigationService";
import { msg } from "@/translation/tr";

const actionRootName = "friends/rejectFriendRequest";

export const rejectFriendRequest = gqlSagaAction({
  actionRootName,
  gqlQuery: RejectFriendRequestDocument,
  constructApiPayload: ({ aboutUserId }) => ({ aboutUserId }),
  normalizeResponse: (_answer, { aboutUserId }) => ({
    type: actionRootName,
    status: "COMPLETED",
    aboutUserId,
  }),
  reducer: {},
  options: {
    errorAlert: msg("Unable to reject friend request! Try again."),
    onSuccess: () => navigate("REPORT_FRIEND_REQUEST_POP_UP"),
    customSagaWatcher: takeLeadingPerKey(({ aboutUserId }) => aboutUserId as number),
  },
});
