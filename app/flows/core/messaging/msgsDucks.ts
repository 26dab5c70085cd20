import type { Duck } from "@/store/duck";

export const msgsDucks: Duck[] = [];
