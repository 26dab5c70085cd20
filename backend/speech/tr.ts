import type { Values } from "../../app/translation/messages";

/** A text that is translated once its reader is known. */
export type Speech = { id: string; values?: Values };

/** Marks a text for `npm run catalog`, as the app's `t` does. */
export const t = (id: string, values?: Values): Speech => ({ id, values });
