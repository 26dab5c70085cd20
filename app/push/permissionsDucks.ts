/*
 * Contributes no ducks, as the exported array is empty.
 */
import type { Duck } from "@/ducks/duck";

export const permissionsDucks: Duck[] = [];
