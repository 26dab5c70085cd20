import { PlioText } from "@/components/PlioText";
import { CorePopUp } from "@/componentsCore/popUp/CorePopUp";
import { useGameQuery } from "@/flows/core/games/useGameQuery";
import { useParams } from "@/routes/useParams";
import { skipTr, staticTr, t } from "@/translation/tr";
import { NoticeText } from "./NoticeText";

/** Tells the user that the room plays an unreleased version of the game. */
export const GamePlaytestingPopup = () => {
  const { gameId } = useParams("GAME_PLAYTESTING_POP_UP");
  const { game } = useGameQuery({ id: gameId, fetchPolicy: "cache-first" });
  return (
    <CorePopUp
      heading={staticTr(t("You’re Playtesting! 😎"))}
      buttons={[{ type: "primary", variant: "default", label: staticTr(t("Okay")) }]}
    >
      <NoticeText isFirst>
        {staticTr(t("You’re playing an upcoming version of"))}
        {game ? (
          <PlioText type="helperBold" color="lightGrey">
            {skipTr(` ${game.title}. `)}
          </PlioText>
        ) : (
          " "
        )}
        {staticTr(t("This version of the game is not yet released and may have errors 😅"))}
      </NoticeText>
      <NoticeText>{staticTr(t("Any progress or high scores you achieve will not be saved."))}</NoticeText>
    </CorePopUp>
  );
};
