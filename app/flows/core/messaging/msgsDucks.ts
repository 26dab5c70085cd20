import type { Duck } from "@/ducks/duck";

export const msgsDucks: Duck[] = [];
