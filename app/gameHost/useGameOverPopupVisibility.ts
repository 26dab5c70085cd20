import { useEffect, useState } from "react";
import type { GameOverContext } from "./protocol/messages";

const LONGEST_DELAY = 7000;

/** A game may delay its card, for example while the last move is still shown, but not for long. */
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
    /** Takes the end of the round that the game means, which may not have been drawn yet. */
    onGameDecidedToShow: setShownFor,
  };
};
