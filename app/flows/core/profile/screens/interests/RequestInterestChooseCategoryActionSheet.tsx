/*
 * Offers the interest categories in an action sheet and sends the suggested interest with the one
 * that is pressed. The text arrives in the route's params, and the user id is read from the store
 * at the press. An alert then tells how the request ended. The actions are memoised and reach the
 * mutation through a ref, so they are rebuilt only for another text.
 */
import { useMutation } from "@apollo/client/react";
import { useNavigation, useRoute, type RouteProp } from "@react-navigation/native";
import { useMemo } from "react";
import { createAlert } from "@/alerts/createAlert";
import { PlioText } from "@/components/PlioText";
import { CoreActionSheet } from "@/componentsCore/sheets/CoreActionSheet";
import { ModalView } from "@/componentsCore/sheets/ModalView";
import { CreateInterestRequestDocument } from "@/graphql/documents.generated";
import { errHandler } from "@/graphql/errHandler";
import type { InterestCategory } from "@/referenceData/enums.generated";
import { closeRoute } from "@/routes/navigationService";
import type { RootStackParams } from "@/routes/routes";
import { getState } from "@/store/liveStore";
import { staticTr, t } from "@/translation/tr";
import { useValueRef } from "@/utils/useValueRef";
import {
  getInterestCategoryTitles,
  interestCategoryIcons,
  orderedInterestCategories,
} from "../../interests/interestCategories";

type InterestRequest = { userId: number; text: string; category: InterestCategory };

const useCreateInterestRequestMutation = () => {
  const [mutate] = useMutation(CreateInterestRequestDocument);

  const createInterestRequest = async (variables: InterestRequest) => {
    // Errors end here in an alert, so the returned promise does not reject because of a failed
    // request. That is why the caller can drop it with `void`.
    try {
      await mutate({ variables });
      createAlert({ mode: "SUCCESS", body: staticTr(t("Thanks for your request! 😀")) });
    } catch (err) {
      errHandler(err, { default: { alert: staticTr(t("Error while saving. Please try again!")) } });
    }
  };

  return { createInterestRequest };
};

/** Asks for the category of an interest that the user suggests. */
export const RequestInterestChooseCategoryActionSheet = () => {
  const navigation = useNavigation();
  const { key, params } = useRoute<RouteProp<RootStackParams, "REQUEST_INTEREST_CHOOSE_CATEGORY">>();
  const { interestText } = params;
  // The hook returns a new object on every render. As a direct dependency of the memo below it
  // would rebuild the actions each time; behind the ref they still find the function when pressed.
  const mutation = useValueRef(useCreateInterestRequestMutation());

  const actions = useMemo(() => {
    const titles = getInterestCategoryTitles();
    return {
      header: staticTr(t("Category")),
      actions: orderedInterestCategories.map((category) => ({
        label: titles[category],
        icon: interestCategoryIcons[category],
        onPress: () => {
          const { id: userId } = getState().appUser;
          // Without a user id the press sends nothing and shows no alert.
          if (userId) void mutation.current.createInterestRequest({ userId, text: interestText, category });
        },
      })),
    };
  }, [interestText, mutation]);

  // The route's own key is passed on closing, so the call names this sheet and not merely whatever
  // is on top.
  return (
    <ModalView>
      <CoreActionSheet
        actions={actions}
        setHeaderOptions={(options) => navigation.setOptions(options)}
        onClose={() => closeRoute(key)}
      >
        <PlioText type="body" color="white" align="center">
          {staticTr(t("Choose Category for “{interestText}”", { interestText }))}
        </PlioText>
      </CoreActionSheet>
    </ModalView>
  );
};
