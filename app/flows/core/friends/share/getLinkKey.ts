/*
 * Turns a share link into its key, with one fixed fallback for links that can't be read.
 */
import { logAnything } from "@/logging/logAnything";
import { parseLink } from "../parseLink";

const UNKNOWN_LINK_KEY = "UNKNOWN_LINK_KEY";

/** Never throws: the key only serves to count shares. */
export const getLinkKey = (link: string): string => {
  // new URL throws on malformed text, so both kinds of failure end in the same log entry.
  try {
    const parts = parseLink(new URL(link));
    if (parts) return parts.key;
    throw "Could not parse link";
  } catch (err) {
    logAnything("UNEXPECTED_EVENT", { action: "getLinkKey", msg: UNKNOWN_LINK_KEY, err, info: { link } });
    return UNKNOWN_LINK_KEY;
  }
};
