/** What all rows of small cards share. */
import { rel } from "@/components/tokens/sizes";
import type { CurationRecord } from "../curationRecord";
import type { GameRecord } from "../gameRecord";

export type CurationRowProps = Pick<CurationRecord, "emoji" | "title" | "homeGames">;

export const CARD_GAP = rel(10);

export const keyOfGame = ({ gameId }: GameRecord) => String(gameId);

/** No card has to be measured. */
export const evenly =
  (length: number) =>
  (_games: unknown, index: number): { length: number; offset: number; index: number } => ({
    length,
    offset: index * length,
    index,
  });
