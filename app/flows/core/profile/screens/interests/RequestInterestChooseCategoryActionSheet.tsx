import { useNavigation, useRoute, type RouteProp } from "@react-navigation/native";
import { useMemo } from "react";
import { PlioText } from "@/components/PlioText";
import { CoreActionSheet } from "@/componentsCore/sheets/CoreActionSheet";
import { ModalView } from "@/componentsCore/sheets/ModalView";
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
import { useCreateInterestRequestMutation } from "./useCreateInterestRequestMutation";

/** Where an interest belongs that the catalogue lacks. */
export const RequestInterestChooseCategoryActionSheet = () => {
  const navigation = useNavigation();
  const { key, params } = useRoute<RouteProp<RootStackParams, "REQUEST_INTEREST_CHOOSE_CATEGORY">>();
  const { interestText } = params;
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
          if (userId) void mutation.current.createInterestRequest({ userId, text: interestText, category });
        },
      })),
    };
  }, [interestText, mutation]);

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
