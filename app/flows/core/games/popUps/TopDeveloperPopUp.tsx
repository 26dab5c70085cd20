/*
 * Shows a trophy pop-up for a top developer, whose name comes from the route's parameters, so
 * whoever opens the route has to supply it.
 */
import { nativeAssets } from "@/components/images/nativeAssets";
import { CorePopUp } from "@/componentsCore/popUp/CorePopUp";
import { useParams } from "@/routes/useParams";
import { noTr, staticTr, t } from "@/translation/tr";

export const TopDeveloperPopUp = () => {
  const { developerName } = useParams("TOP_DEVELOPER_POP_UP");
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
