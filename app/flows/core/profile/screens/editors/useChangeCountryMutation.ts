/*
 * Gives screens a function that saves the user's country by a GraphQL mutation and reports the
 * outcome in an alert. Apollo writes the optimistic response to its cache before the server
 * answers, and takes it back on an error.
 */
import { useMutation } from "@apollo/client/react";
import { createAlert } from "@/alerts/createAlert";
import { ChangeCountryDocument } from "@/graphql/documents.generated";
import { errHandler } from "@/graphql/errHandler";
import { getState } from "@/store/liveStore";
import { staticTr, t } from "@/translation/tr";

/** Every screen shows the new country at once, and the old one again if the server refuses. */
export const useChangeCountryMutation = () => {
  const [mutate] = useMutation(ChangeCountryDocument);

  const changeCountry = async (countryId: number) => {
    // Read at the time of the call, so the hook needs no store subscription. Without a user id
    // nothing is sent and no alert appears.
    const userId = getState().appUser.id;
    if (userId === null) return;
    try {
      await mutate({
        variables: { userId, countryId },
        optimisticResponse: {
          updateUserProfileEditableByUserId: {
            __typename: "UpdateUserProfileEditablePayload",
            user: {
              __typename: "User",
              id: userId,
              userProfileEditable: { __typename: "UserProfileEditable", userId, countryId },
            },
          },
        },
      });
      // Reached only after the server has accepted the change, not with the optimistic answer.
      createAlert({ mode: "SUCCESS", body: staticTr(t("Country changed successfully!")) });
    } catch (err) {
      errHandler(err, { default: { alert: staticTr(t("Error while changing country. Please try again!")) } });
    }
  };

  return { changeCountry };
};
