import { useEffect } from "react";
import { useGameSessionId } from "@/roomEngine/readModel/room";
import { goBack, navigate, navigationRef } from "@/routes/navigationService";
import { useTypedSelector } from "@/store/useTypedSelector";
import { useGameVersionQuery } from "./useGameVersionQuery";

type Notice = "GAME_PLAYTESTING_POP_UP" | "NEWER_PERSISTED_GAME_ENTRY_POP_UP";

/** Does nothing while something else lies above the pop-up. */
const close = (notice: Notice) => {
  if (navigationRef.isReady() && navigationRef.getCurrentRoute()?.name === notice) goBack();
};

export const closeGamePlaytestingPopup = () => close("GAME_PLAYTESTING_POP_UP");
export const closeNewerPersistedGameEntryPopup = () => close("NEWER_PERSISTED_GAME_ENTRY_POP_UP");

/** Opens a pop-up for users who play an unreleased version of a game, or who cannot join because theirs is newer. */
export const useGamePopUps = (gameId: number, gameVersionId: number) => {
  const { gameVersion } = useGameVersionQuery({ gameId, gameVersionId, fetchPolicy: "cache-first" });
  const status = gameVersion?.status;
  useEffect(() => {
    if (status === "DRAFT" || status === "IN_REVIEW") navigate("GAME_PLAYTESTING_POP_UP", { gameId });
    else closeGamePlaytestingPopup();
  }, [gameId, status]);

  const gameSessionId = useGameSessionId();
  const hasNewerEntry = useTypedSelector(({ room }) => room.hasNewerGamePersistEntry);
  useEffect(() => {
    if (gameSessionId && hasNewerEntry) navigate("NEWER_PERSISTED_GAME_ENTRY_POP_UP", { gameId });
    else closeNewerPersistedGameEntryPopup();
  }, [gameId, gameSessionId, hasNewerEntry]);
};
