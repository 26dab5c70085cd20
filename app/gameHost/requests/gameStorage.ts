/** The values that games store on the phone, separately for each game. */
import { keyValueStorage } from "@/platform/keyValueStorage";
import { makeQueue } from "@/utils/makeQueue";

/** Characters, for each game. Phones give an app a few MB, and its own values need them too. */
const MOST_KEPT = 500_000;

const keyOf = (gameId: number, key: string) => `games-sdk-${gameId}-${key}`;
const sizesOf = (gameId: number) => `games-sdk-sizes-${gameId}`;

/** Null when there is no value, or it cannot be read. */
export const readForGame = (gameId: number, key: string) =>
  keyValueStorage.getItem(keyOf(gameId, key)).catch(() => null);

const inTurn = makeQueue();

const store = async (gameId: number, key: string, value: string) => {
  // On phones, any other type would crash the app.
  if (typeof value !== "string") throw new Error("Only texts can be stored");
  const known: Record<string, number> = JSON.parse((await keyValueStorage.getItem(sizesOf(gameId))) ?? "{}");
  const sizes = { ...known, [key]: String(key).length + value.length };
  if (Object.values(sizes).reduce((sum, size) => sum + size, 0) > MOST_KEPT) throw new Error("Too much");
  await keyValueStorage.setItem(sizesOf(gameId), JSON.stringify(sizes));
  await keyValueStorage.setItem(keyOf(gameId, key), value);
};

/** Resolves to whether the value was stored. */
export const storeForGame = (gameId: number, key: string, value: string) =>
  inTurn(() => store(gameId, key, value)).then(
    () => true,
    () => false,
  );
