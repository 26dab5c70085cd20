import type { Duck } from "@/ducks/duck";

export const transitionDucks: Duck[] = [];
