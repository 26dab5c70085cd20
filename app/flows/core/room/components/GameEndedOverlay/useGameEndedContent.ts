import { useEffect, useMemo } from "react";
import type { GameOverContext, GamePlayer } from "@/gameHost/protocol/messages";
import { logAnything } from "@/logging/logAnything";
import type { ContentParts } from "./content";
import { getGameEndedContent, type GameEndedContent } from "./getGameEndedContent";

/** For an end that the app cannot read, since games may be made by others. */
const describeUnknownEnd = ({ icons, copy }: ContentParts): GameEndedContent => ({
  background: "purpleHeart",
  title: copy.gameOver(),
  icon: icons.skull,
  label: copy.noOptions(),
  collapsedInitially: false,
  restartDisabled: false,
});

/** Stays the same while the card is shown, although one line is picked at random. */
export const useGameEndedContent = (
  context: GameOverContext,
  myPlayerId: GamePlayer["playerId"] | null,
  content: ContentParts,
): GameEndedContent => {
  const { described, err } = useMemo(() => {
    try {
      return { described: getGameEndedContent(context, myPlayerId, content) };
    } catch (failure) {
      return { described: describeUnknownEnd(content), err: failure };
    }
  }, [content, context, myPlayerId]);

  useEffect(() => {
    if (err) logAnything("UNEXPECTED_EVENT", { action: "GAME_ENDED", msg: "UNKNOWN_END", err });
  }, [err]);
  return described;
};
