/** Shared by all rows of small cards. */
import { rel } from "@/components/tokens/sizes";
import type { CurationRecord } from "../curationRecord";
import type { GameRecord } from "../gameRecord";

export type CurationRowProps = Pick<CurationRecord, "emoji" | "title" | "homeGames">;

export const CARD_GAP = rel(10);

export const keyOfGame = ({ gameId }: GameRecord) => String(gameId);
