import { PlioText } from "@/components/PlioText";
import { noTr, skipTr, staticTr, t } from "@/translation/tr";
import { BannerState } from "./bannerState";

const GEMS = "💎";

const texts: Record<BannerState, () => string> = {
  [BannerState.ZERO_FRIENDS]: () =>
    staticTr(
      t("Get a 3000 {0} bonus to upgrade your avatar when 3 friends install {1}!", {
        0: GEMS,
        1: noTr.ZINT,
      }),
    ),
  [BannerState.ONE_FRIEND]: () =>
    staticTr(t("Nice! You’ll get 3000 {0} when 2 more friends install {1}!", { 0: GEMS, 1: noTr.ZINT })),
  [BannerState.TWO_FRIEND]: () =>
    staticTr(
      t("Almost there! You just need 1 more friend to install {0} to get 3000 {1}!", {
        0: noTr.ZINT,
        1: GEMS,
      }),
    ),
  [BannerState.THREE_PLUS_FRIENDS]: () =>
    staticTr(t("Woohoo! You won 3000 {0} to use on exclusive items for your avatar!", { 0: GEMS })) +
    skipTr(" 🎉🤩"),
  [BannerState.OVER]: () =>
    staticTr(t("Ah nuts, the challenge ended. More ways to get gems coming soon!")) + skipTr(" 😎"),
};

export const ChallengeText = ({ bannerState }: { bannerState: BannerState }) => (
  <PlioText type="helperBold" colorType="light">
    {texts[bannerState]()}
  </PlioText>
);
