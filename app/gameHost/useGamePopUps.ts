import { useEffect } from "react";
import { useGameSessionId } from "@/roomEngine/readModel/room";
import { goBack, navigate, navigationRef } from "@/routes/navigationService";
import { useTypedSelector } from "@/store/useTypedSelector";
import { useGameVersionQuery } from "./useGameVersionQuery";

type Notice = "GAME_PLAYTESTING_POP_UP" | "NEWER_PERSISTED_GAME_ENTRY_POP_UP";

/** Leaves it alone while something else lies above it. */
const close = (notice: Notice) => {
  if (navigationRef.isReady() && navigationRef.getCurrentRoute()?.name === notice) goBack();
};

export const closeGamePlaytestingPopup = () => close("GAME_PLAYTESTING_POP_UP");
export const closeNewerPersistedGameEntryPopup = () => close("NEWER_PERSISTED_GAME_ENTRY_POP_UP");

/** Tells whoever plays a version that is not out yet, or cannot join because their own is newer. */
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
