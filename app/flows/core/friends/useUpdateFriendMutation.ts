import { UpdateFriendDocument, type UpdateFriendMutationVariables } from "@/graphql/documents.generated";
import { errHandler } from "@/graphql/errHandler";
import { getClient } from "@/graphql/liveClient";

/** A failure shows no alert: the friend just stays new until the next try. */
const update = (variables: UpdateFriendMutationVariables) =>
  void getClient()
    .mutate({ mutation: UpdateFriendDocument, variables })
    .catch((err) => errHandler(err));

const mutations = {
  acknowledgeFriendBoost: (id: number) => update({ id, isAcknowledged: true, isNewFriend: true }),
  markFriendAsNotNew: (id: number) => update({ id, isAcknowledged: true, isNewFriend: false }),
};

/** Has no state and no effect, because each row of a long list calls it. */
export const useUpdateFriendMutation = () => mutations;
