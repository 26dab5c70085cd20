/** The games that the user has selected for finding teammates. The phone keeps them. */
import { atom } from "jotai";
import { store } from "@/atoms/atomStore";
import { storedAtom, whenRead } from "@/atoms/persistedStore";
import type { GameRecord } from "@/flows/core/games/gameRecord";

const storedSelectionAtom = storedAtom<number[]>("selectedMatchingGames", []);

/** Ids in the order of selection. Empty until they have been read from the phone. */
export const selectedMatchingGamesAtom = atom((get) => get(storedSelectionAtom) ?? []);

export const selectMatchingGames = (gameIds: number[]) => void store.set(storedSelectionAtom, gameIds);

export const toggleMatchingGameSelected = (gameId: number) => {
  const selected = store.get(selectedMatchingGamesAtom);
  selectMatchingGames(
    selected.includes(gameId) ? selected.filter((id) => id !== gameId) : [...selected, gameId],
  );
};

export const dropMissingSelectedGames = async (games: Pick<GameRecord, "gameId">[]) => {
  const selected = await whenRead(storedSelectionAtom);
  const left = selected.filter((id) => games.some(({ gameId }) => gameId === id));
  if (left.length < selected.length) selectMatchingGames(left);
};
