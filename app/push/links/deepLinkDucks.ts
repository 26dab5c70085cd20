import type { Duck } from "@/store/duck";
import { handleLinkOpen } from "./handleLinkOpen";
import { getInitialLink, persistInitialLink } from "./initialLink";

export const deepLinkDucks: Duck[] = [getInitialLink, handleLinkOpen, persistInitialLink];
