import type { Duck } from "@/ducks/duck";

export const roomDucks: Duck[] = [];
