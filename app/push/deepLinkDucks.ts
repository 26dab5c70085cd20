import type { Duck } from "@/ducks/duck";

export const deepLinkDucks: Duck[] = [];
