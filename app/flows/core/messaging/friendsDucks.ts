import type { Duck } from "@/store/duck";

export const friendsDucks: Duck[] = [];
