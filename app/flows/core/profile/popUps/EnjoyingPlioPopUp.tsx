import { dispatch, request } from "@/requests/request";
import { nativeAssets } from "@/components/images/nativeAssets";
import { CorePopUp } from "@/componentsCore/popUp/CorePopUp";
import { navigate } from "@/routes/navigationService";
import { showDialog } from "@/platform/dialogs";
import { platform } from "@/platform/platform";
import { requestStoreReview } from "@/platform/storeReview";
import { useParams } from "@/routes/useParams";
import { noTr, staticTr, t } from "@/translation/tr";

const rateInStore = () => {
  requestStoreReview().catch(() => undefined);
};

/** Android's rating dialog comes without any explanation, so another question is asked first. */
const askForStoreRating = () => {
  if (platform.OS === "ios") return rateInStore();
  showDialog({
    title: staticTr(t("Give {0} some love ❤️", { 0: noTr.PLIO })),
    message: staticTr(t("Help us get more awesome people on {0}. Rate us on Play Store?", { 0: noTr.PLIO })),
    buttons: [
      { text: staticTr(t("Not now")), style: "cancel" },
      { text: staticTr(t("Sure!")), onPress: rateInStore },
    ],
  });
};

export const EnjoyingPlioPopUp = () => {
  const { dialogType, source } = useParams("ENJOYING_PLIO_POP_UP");

  const enjoy = () => {
    dispatch(request("CREATE_USER_RATING", { experience: "GOOD", source }));
    if (dialogType === "RATE_APP") askForStoreRating();
  };

  return (
    <CorePopUp
      image={nativeAssets.artPopupImagesEnojoyingPlio}
      heading={staticTr(t("Having a good time?"))}
      buttons={[
        { type: "primary", variant: "cta", label: staticTr(t("Absolutely")), onPress: enjoy },
        {
          type: "primary",
          variant: "danger",
          label: staticTr(t("Not really")),
          onPress: () => navigate("CREATE_RATING", { source }),
        },
      ]}
    />
  );
};
