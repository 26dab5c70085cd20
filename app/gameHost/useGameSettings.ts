import { useAtomValue } from "jotai";
import { useEffect } from "react";
import { gameDebugOverlayEnabledAtom } from "@/config/flags/gameDebugOverlayEnabledAtom";
import { WENDLE_CONFIG } from "@/config/stage";
import { useTypedSelector } from "@/store/useTypedSelector";
import type { GameHostState } from "./client/readinessMachine";
import type { GameCommand } from "./protocol/messages";

const { APP_STAGE } = WENDLE_CONFIG;

/** Sends the user's settings for games to the page, when it is ready and whenever they change. */
export const useGameSettings = (state: GameHostState["state"], tellGame: (command: GameCommand) => void) => {
  const affiliation = useTypedSelector(({ appUser }) => appUser.plioAffiliation);
  const hasDebugOverlay = useAtomValue(gameDebugOverlayEnabledAtom) ?? false;
  useEffect(() => {
    const isMaker = APP_STAGE === "BETA" || (APP_STAGE === "LIVE" && affiliation === "EMPLOYEE");
    if (isMaker && state !== "LOADING") tellGame({ type: "setDebugOverlayStatus", enabled: hasDebugOverlay });
  }, [affiliation, hasDebugOverlay, state, tellGame]);

  const prefersMuted = useTypedSelector((all) => all.persistedAcrossUpdates.gamesUserPrefersMuted);
  useEffect(() => {
    if (state !== "LOADING") tellGame({ type: "setForceMuteStatus", muted: prefersMuted || state === "ERR" });
  }, [prefersMuted, state, tellGame]);
};
