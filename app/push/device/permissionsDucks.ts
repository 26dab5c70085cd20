import type { Duck } from "@/store/duck";

export const permissionsDucks: Duck[] = [];
