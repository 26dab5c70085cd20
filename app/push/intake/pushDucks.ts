import type { Duck } from "@/store/duck";

export const pushDucks: Duck[] = [];
