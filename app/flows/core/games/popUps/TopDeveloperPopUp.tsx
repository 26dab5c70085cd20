import { useRoute, type RouteProp } from "@react-navigation/native";
import { nativeAssets } from "@/components/images/nativeAssets";
import { CorePopUp } from "@/componentsCore/popUp/CorePopUp";
import type { PopUpParams } from "@/routes/routes";
import { noTr, staticTr, t } from "@/translation/tr";

export const TopDeveloperPopUp = () => {
  const { developerName } = useRoute<RouteProp<PopUpParams, "TOP_DEVELOPER_POP_UP">>().params;
  return (
    <CorePopUp
      image={nativeAssets.artPopupImagesTrophy}
      heading={staticTr(t("Top Developer"))}
      subheading={staticTr(
        t(
          "{developerName} has built one of the most popular games on {0}, earning him this bounty award 💪",
          { developerName, 0: noTr.ZINT },
        ),
      )}
    />
  );
};
