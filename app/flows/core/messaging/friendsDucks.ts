import type { Duck } from "@/ducks/duck";

export const friendsDucks: Duck[] = [];
