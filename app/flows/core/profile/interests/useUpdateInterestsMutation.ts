import { useMutation } from "@apollo/client/react";
import { alertErr } from "@/alerts/createAlert";
import { UpdateInterestsDocument } from "@/graphql/documents.generated";
import { staticTr, t } from "@/translation/tr";

const MAX_INTERESTS_LENGTH = 50;

type Interests = { userId: number; interestIds: number[] };

/** Every screen shows the new interests at once, and the old ones again if the server refuses. */
export const useUpdateInterestsMutation = ({ onCompleted }: { onCompleted?: () => void }) => {
  const [mutate] = useMutation(UpdateInterestsDocument);

  const updateInterests = ({ userId, interestIds }: Interests) => {
    if (interestIds.length > MAX_INTERESTS_LENGTH) {
      const values = { MAX_INTERESTS_LENGTH };
      alertErr(staticTr(t("You can't have more than {MAX_INTERESTS_LENGTH} interests selected! 😄", values)));
      return;
    }
    void mutate({
      variables: { userId, interestIds: interestIds.length > 0 ? interestIds : null },
      optimisticResponse: {
        updateUserProfileEditableByUserId: {
          __typename: "UpdateUserProfileEditablePayload",
          userProfileEditable: { __typename: "UserProfileEditable", userId, interestIds },
        },
      },
      onCompleted,
    });
  };

  return { updateInterests };
};
