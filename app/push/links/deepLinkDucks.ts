import type { Duck } from "@/store/duck";

export const deepLinkDucks: Duck[] = [];
