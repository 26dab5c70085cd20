import { createContext } from "react";

/** What the list around a card does when somebody presses it; `index` is the card's place in that list. */
export type GameItemActions = {
  onGamePress: (gameId: number, index: number) => void;
  onGamePlayPress: (gameId: number, index: number) => void;
  onTitlePress?: () => void;
};

const doNothing = () => undefined;

export const GameItemActionsContext = createContext<GameItemActions>({
  onGamePress: doNothing,
  onGamePlayPress: doNothing,
});
