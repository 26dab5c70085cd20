/** What games keep on the phone, each for itself. */
import { keyValueStorage } from "@/platform/keyValueStorage";
import { makeQueue } from "@/utils/makeQueue";

/** Characters, for each game. Phones give an app a few MB, and its own values need them too. */
const MOST_KEPT = 500_000;

const keyOf = (gameId: number, key: string) => `games-sdk-${gameId}-${key}`;
const sizesOf = (gameId: number) => `games-sdk-sizes-${gameId}`;

/** Null when there is nothing, or it cannot be read. */
export const readForGame = (gameId: number, key: string) =>
  keyValueStorage.getItem(keyOf(gameId, key)).catch(() => null);

const inTurn = makeQueue();

const store = async (gameId: number, key: string, value: string) => {
  // A phone's storage fails the whole app for anything else.
  if (typeof value !== "string") throw new Error("Only texts can be stored");
  const known: Record<string, number> = JSON.parse((await keyValueStorage.getItem(sizesOf(gameId))) ?? "{}");
  const sizes = { ...known, [key]: String(key).length + value.length };
  if (Object.values(sizes).reduce((sum, size) => sum + size, 0) > MOST_KEPT) throw new Error("Too much");
  await keyValueStorage.setItem(sizesOf(gameId), JSON.stringify(sizes));
  await keyValueStorage.setItem(keyOf(gameId, key), value);
};

/** Whether it was stored. */
export const storeForGame = (gameId: number, key: string, value: string) =>
  inTurn(() => store(gameId, key, value)).then(
    () => true,
    () => false,
  );
