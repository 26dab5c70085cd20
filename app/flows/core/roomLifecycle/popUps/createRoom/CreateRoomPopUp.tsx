import { dispatch, request } from "@/requests/request";
import { nativeAssets } from "@/components/images/nativeAssets";
import { CorePopUp, type PopUpButton } from "@/componentsCore/popUp/CorePopUp";
import { gameInfo, isMatchingAllowed } from "@/flows/core/games/gameRecord";
import { useGameQuery } from "@/flows/core/games/useGameQuery";
import { createRoomSources } from "@/routes/createRoomSources";
import { navigate } from "@/routes/navigationService";
import { openInviteScreenAtRoomStartAtom } from "@/routes/openInviteScreenAtRoomStartAtom";
import { store } from "@/atoms/atomStore";
import { useParams } from "@/routes/useParams";
import { useTypedSelector } from "@/store/useTypedSelector";
import { staticTr, t } from "@/translation/tr";
import { openFindTeammate } from "@/flows/core/matching/openFindTeammate";

export const CreateRoomPopUp = () => {
  const { userJourney, source, gameId } = useParams("CREATE_ROOM_POP_UP");
  const { game } = useGameQuery({ id: gameId, fetchPolicy: "cache-first" });
  const isFirstMatch = useTypedSelector(
    ({ appUser }) => appUser.firstQuickMatch && appUser.matchingRoomCount <= 0,
  );
  const isMatchingLocked = useTypedSelector(({ locks }) => Boolean(locks.quickMatch));

  const journeyTo = (type: string) => [
    ...userJourney,
    { view: "CreateRoomPupUp", state: { game: gameInfo(game) }, action: { type } },
  ];
  const startRoom = (company: "friends" | "solo", action: string) =>
    dispatch(
      request("room/createRoomAndInvite", {
        userJourney: journeyTo(action),
        source: createRoomSources[source][company],
        ...(game?.latestVersion && { initialGameId: game.gameId }),
      }),
    );

  const playWithFriends = () => {
    store.set(openInviteScreenAtRoomStartAtom, true);
    startRoom("friends", "tapPlayWithFriends");
  };
  const findTeammate = () => {
    const params = { userJourney: journeyTo("tapStartMatching"), withGameId: gameId ?? null };
    if (isFirstMatch) navigate("FIRST_TIME_MATCHING_POP_UP", params);
    else openFindTeammate(params);
  };

  const buttons: PopUpButton[] = [
    {
      type: "primary",
      variant: "cta",
      icon: "friends",
      label: staticTr(t("Play with Friends")),
      onPress: playWithFriends,
    },
    {
      type: "primary",
      variant: "cta",
      icon: "teammate",
      label: staticTr(t("Find a Teammate")),
      disabled: isMatchingLocked || (game !== null && !isMatchingAllowed(game)),
      onPress: findTeammate,
    },
  ];
  if (!game || (game.type === "MULTIPLAYER" && game.latestVersion?.multiplayerMinPlayers === 1))
    buttons.push({
      type: "helper",
      variant: "default",
      label: staticTr(t("Play Solo")),
      onPress: () => startRoom("solo", "tapPlaySolo"),
    });

  return (
    <CorePopUp
      image={game ? { gamePreviewUrl: game.previewImgUrl ?? "" } : nativeAssets.artPopupImagesStartRoom}
      heading={staticTr(t("Start a Room"))}
      subheading={
        game
          ? staticTr(t("Talk and play {0} together!", { 0: game.title }))
          : staticTr(t("Talk and play multiplayer games together!"))
      }
      buttons={buttons}
    />
  );
};
