/*
 * Sends a suggested interest to the server and shows an alert for success or failure. Callers need
 * no error handling of their own for a failed request, because it is caught here.
 */
import { useMutation } from "@apollo/client/react";
import { createAlert } from "@/alerts/createAlert";
import { CreateInterestRequestDocument } from "@/graphql/documents.generated";
import { errHandler } from "@/graphql/errHandler";
import type { InterestCategory } from "@/referenceData/enums.generated";
import { staticTr, t } from "@/translation/tr";

type InterestRequest = { userId: number; text: string; category: InterestCategory };

export const useCreateInterestRequestMutation = () => {
  const [mutate] = useMutation(CreateInterestRequestDocument);

  const createInterestRequest = async (variables: InterestRequest) => {
    try {
      await mutate({ variables });
      // Runs only after the awaited mutation has succeeded; a rejected one jumps straight to the
      // catch block.
      createAlert({ mode: "SUCCESS", body: staticTr(t("Thanks for your request! 😀")) });
    } catch (err) {
      errHandler(err, {
        default: { alert: [staticTr(t("Error while saving. Please try again!")), "ERR"] },
      });
    }
  };

  return { createInterestRequest };
};
