import type { Duck } from "@/store/duck";

export const notificationDucks: Duck[] = [];
