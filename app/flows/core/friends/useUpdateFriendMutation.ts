import { UpdateFriendDocument, type UpdateFriendMutationVariables } from "@/graphql/documents.generated";
import { errHandler } from "@/graphql/errHandler";
import { getClient } from "@/graphql/liveClient";

/** Nobody is told of a failure: the friend stays new until the next try. */
const update = (variables: UpdateFriendMutationVariables) =>
  void getClient()
    .mutate({ mutation: UpdateFriendDocument, variables })
    .catch((err) => errHandler(err));

const mutations = {
  acknowledgeFriendBoost: (id: number) => update({ id, isAcknowledged: true, isNewFriend: true }),
  markFriendAsNotNew: (id: number) => update({ id, isAcknowledged: true, isNewFriend: false }),
};

/** Holds nothing: each row of a long list asks for it. */
export const useUpdateFriendMutation = () => mutations;
