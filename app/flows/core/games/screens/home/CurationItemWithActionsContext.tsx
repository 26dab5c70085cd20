/*
 * Renders one curation as a row of game cards and provides the press handlers for that row through
 * context, so the row components need no knowledge of navigation. The memo skips rows whose
 * curation and index are unchanged.
 */
import { memo } from "react";
import { GameItemActionsContext } from "../../cards/GameItemActionsContext";
import type { CurationRecord } from "../../curationRecord";
import { curationItemComponents } from "../../rows/curationItemComponents";
import { useRowActions } from "./useRowActions";

type RowProps = { curation: CurationRecord; index: number };

export const CurationItemWithActionsContext = memo(function CurationItemWithActionsContext({
  curation,
  index,
}: RowProps) {
  const actions = useRowActions(curation, index);
  const { displayType, emoji, title, homeGames } = curation;
  // A curation without a display type is shown as a simple list.
  const Row = curationItemComponents[displayType ?? "SIMPLE_LIST"];
  return (
    <GameItemActionsContext value={actions}>
      <Row emoji={emoji} title={title} homeGames={homeGames} />
    </GameItemActionsContext>
  );
});
