/*
 * Supplies an empty list, so combining it adds no duck.
 */
import type { Duck } from "@/ducks/duck";

export const notificationDucks: Duck[] = [];
