import { useMutation } from "@apollo/client/react";
import { createAlert } from "@/alerts/createAlert";
import { fromFeatures } from "@/api/fromFeatures";
import { SaveAvatarDocument } from "@/graphql/documents.generated";
import { errHandler } from "@/graphql/errHandler";
import { useGemsAndPurchasesQuery } from "@/graphql/queries/useGemsAndPurchasesQuery";
import { staticTr, t } from "@/translation/tr";
import { isNotNull } from "@/utils/isNotNull";

type Change = { userId: number; avatar: number[] };

export const useSaveAvatarMutation = ({ withSuccessAlert = false }: { withSuccessAlert?: boolean }) => {
  const [mutate, { loading }] = useMutation(SaveAvatarDocument);

  /** Returns whether the avatar was saved. A failure shows an alert. */
  const saveAvatar = async (variables: Change): Promise<boolean> => {
    try {
      const { data } = await mutate({ variables });
      if (withSuccessAlert)
        createAlert({ mode: "SUCCESS", body: staticTr(t("Avatar updated successfully!")) });
      const saved = data?.updateUserProfileEditableByUserId?.query?.userProfileEditableByUserId;
      fromFeatures.sendOnUpdateLocalUser({
        userId: variables.userId,
        avatar: saved?.avatar?.filter(isNotNull),
      });
      return true;
    } catch (err) {
      errHandler(err, {
        USER_SAVING_UNPURCHASED_AVATAR_ITEM: {
          alert: staticTr(t("Avatar update failed. Please buy the item first! {0}", { 0: "💎" })),
          handler: () => useGemsAndPurchasesQuery.refetch({}),
        },
        default: { alert: staticTr(t("Avatar update failed. Please try again!")) },
      });
      return false;
    }
  };

  return { saveAvatar, savingAvatar: loading };
};
