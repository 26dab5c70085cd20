import { createContext } from "react";

/** A list provides these to its cards. `index` is the card's place in the list. */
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
