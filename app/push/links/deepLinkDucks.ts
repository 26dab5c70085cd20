/*
 * Gathers the ducks that find, follow and remember links.
 */
import { handleLinkOpen } from "./handleLinkOpen";
import { getInitialLink, persistInitialLink } from "./initialLink";

export const deepLinkDucks = [getInitialLink, handleLinkOpen, persistInitialLink];
