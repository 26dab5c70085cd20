import { CorePopUp } from "@/componentsCore/popUp/CorePopUp";
import { useParams } from "@/routes/useParams";
import { staticTr, t } from "@/translation/tr";
import { selectGame } from "../changeGame";

export const ConfirmChangeGamePopUp = () => {
  const { pendingGame } = useParams("CONFIRM_CHANGE_GAME_POP_UP");
  const { gameId, title, previewImgUrl } = pendingGame;
  return (
    <CorePopUp
      image={previewImgUrl ? { gamePreviewUrl: previewImgUrl } : undefined}
      heading={staticTr(t("Are you sure?"))}
      subheading={staticTr(
        t("This will change the game to {0} for everyone in the room.", { 0: title ?? "" }),
      )}
      buttons={[
        {
          type: "primary",
          variant: "cta",
          label: staticTr(t("Change Game")),
          onPress: () => selectGame(gameId),
        },
        { type: "helper", variant: "default", label: staticTr(t("Cancel")) },
      ]}
    />
  );
};
