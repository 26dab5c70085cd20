import { store } from "@/atoms/atomStore";
import { nativeAssets } from "@/components/images/nativeAssets";
import { CorePopUp } from "@/componentsCore/popUp/CorePopUp";
import { roomSocketAtom } from "@/roomEngine/readModel/room";
import { useParams } from "@/routes/useParams";
import { staticTr, t } from "@/translation/tr";
import { NoticeText } from "./NoticeText";

/** The user's saved progress is from a newer version of the game than the room plays. */
export const NewerPersistedGameEntryPopup = () => {
  const params = useParams("NEWER_PERSISTED_GAME_ENTRY_POP_UP");
  const restart = () => {
    const gameId = params?.gameId;
    if (gameId) store.get(roomSocketAtom)?.sendMsg({ action: "SELECT_GAME", gameId });
  };
  return (
    <CorePopUp
      image={nativeAssets.artPopupImagesWarning}
      heading={staticTr(t("Can’t Join Game"))}
      buttons={[
        {
          type: "primary",
          variant: "danger",
          label: staticTr(t("Restart to Join")),
          onPress: restart,
        },
      ]}
    >
      <NoticeText isFirst>
        {staticTr(
          t(
            "Your friends are playing an old version of the game. Restart the game for everyone to update the game!",
          ),
        )}
      </NoticeText>
      <NoticeText>
        {staticTr(t("You can also choose to spectate the game by dismissing this popup."))}
      </NoticeText>
    </CorePopUp>
  );
};
