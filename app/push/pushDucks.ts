/*
 * Exports a typed array that holds no ducks.
 */
import type { Duck } from "@/ducks/duck";

export const pushDucks: Duck[] = [];
