import { useEffect, useState } from "react";
import type { GameOverContext } from "./protocol/messages";

const LONGEST_DELAY = 7000;

/** A game may hold its card back while the last move still rolls, but not for long. */
export const useGameOverPopupVisibility = (context: GameOverContext | undefined) => {
  const [shownFor, setShownFor] = useState<GameOverContext>();
  const isDelayed = context?.reason === "gameEnded" && Boolean(context.options?.delayPopUp);

  useEffect(() => {
    if (!isDelayed) return;
    const timer = setTimeout(() => setShownFor(context), LONGEST_DELAY);
    return () => clearTimeout(timer);
  }, [context, isDelayed]);

  return {
    visible: context !== undefined && (!isDelayed || shownFor === context),
    /** With the end that the game speaks of, which may be too new to be on the screen. */
    onGameDecidedToShow: setShownFor,
  };
};
