import { createDeterministicPRNG } from "@/utils/createDeterministicPRNG";

/** Turns a text into an unsigned 32-bit number. */
export const hashFromString = (text: string): number => {
  let hash = 1779033703 ^ text.length;
  for (let index = 0; index < text.length; index++) {
    hash = Math.imul(hash ^ text.charCodeAt(index), 3432918353);
    hash = (hash << 13) | (hash >>> 19);
  }
  hash = Math.imul(hash ^ (hash >>> 16), 2246822507);
  hash = Math.imul(hash ^ (hash >>> 13), 3266489909);
  return (hash ^ (hash >>> 16)) >>> 0;
};

/** Gives the same numbers for the same seed, on every platform. */
export const randomNumberGenerator = (seed: unknown) => createDeterministicPRNG(hashFromString(String(seed)));
