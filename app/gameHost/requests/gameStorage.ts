/** What games keep on the phone, each for itself. */
import { keyValueStorage } from "@/platform/keyValueStorage";

const keyOf = (gameId: number, key: string) => `games-sdk-${gameId}-${key}`;

/** Null when there is nothing, or it cannot be read. */
export const readForGame = (gameId: number, key: string) =>
  keyValueStorage.getItem(keyOf(gameId, key)).catch(() => null);

/** Whether it was stored. */
export const storeForGame = (gameId: number, key: string, value: string) =>
  keyValueStorage.setItem(keyOf(gameId, key), value).then(
    () => true,
    () => false,
  );
