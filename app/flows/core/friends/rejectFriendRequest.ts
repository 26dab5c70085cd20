import { select } from "redux-saga/effects";
import { takeLeadingPerKey } from "@/ducks/effects/takeLeadingPerKey";
import { gqlSagaAction } from "@/ducks/gql/gqlSagaAction";
import { RejectFriendRequestDocument } from "@/graphql/documents.generated";
import { useFriendQuery } from "@/graphql/queries/useFriendQuery";
import { useFriendsAndGroupsQuery } from "@/graphql/queries/useFriendsAndGroupsQuery";
import { navigate } from "@/routes/navigationService";
import { getCurrentRoute } from "@/routes/routeSelectors";
import type { Saga } from "@/store/duck";
import type { State } from "@/store/initialState";
import { msg } from "@/translation/tr";

const actionRootName = "friends/rejectFriendRequest";

const isInConversationWith = (userId: number, state: State): boolean => {
  const { selectedGroupId: groupId, _newGroupFriendIds } = state.msgs;
  const whom = groupId === null ? { id: _newGroupFriendIds.first() } : { groupId };
  return getCurrentRoute(state) === "MSG" && useFriendQuery.read(whom).friend?.id === userId;
};

/** The pop-up is about the friend whose conversation is open. After a slow answer this may be another one. */
function* askWhetherToReport({ aboutUserId }: { aboutUserId: number }): Saga {
  if (isInConversationWith(aboutUserId, yield select())) navigate("REPORT_FRIEND_REQUEST_POP_UP");
  else useFriendsAndGroupsQuery.refetch({});
}

export const rejectFriendRequest = gqlSagaAction({
  actionRootName,
  gqlQuery: RejectFriendRequestDocument,
  constructApiPayload: ({ aboutUserId }) => ({ aboutUserId }),
  normalizeResponse: (_answer, { aboutUserId }) => ({
    type: actionRootName,
    status: "COMPLETED",
    aboutUserId,
  }),
  options: {
    errorAlert: msg("Unable to reject friend request! Try again."),
    onSuccess: askWhetherToReport,
    customSagaWatcher: takeLeadingPerKey(({ aboutUserId }) => aboutUserId as number),
  },
});
