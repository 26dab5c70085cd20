import { useMutation } from "@apollo/client/react";
import { UpdateFriendDocument, type UpdateFriendMutationVariables } from "@/graphql/documents.generated";
import { errHandler } from "@/graphql/errHandler";

/** Nobody is told of a failure: the friend stays new until the next try. */
export const useUpdateFriendMutation = () => {
  const [mutate] = useMutation(UpdateFriendDocument);
  const update = (variables: UpdateFriendMutationVariables) =>
    void mutate({ variables }).catch((err) => errHandler(err));

  return {
    acknowledgeFriendBoost: (id: number) => update({ id, isAcknowledged: true, isNewFriend: true }),
    markFriendAsNotNew: (id: number) => update({ id, isAcknowledged: true, isNewFriend: false }),
  };
};
