/** Reads the links that the app understands without the server. */
import { parseLink } from "@/flows/core/friends/parseLink";
import { buildConfig } from "@/platform/buildConfig";

export type LinkAction = {
  /** The server may send other types, which do nothing. */
  type: "FRIEND_INVITE" | "JOIN_INVITED_GROUP" | "ROOM_SHARE" | "GAME_SHARE" | "OPEN_APP";
  /** The server's key of the friend, the group, the room or the game. */
  key: string;
  /** Older links name their target in the query. */
  deprecated: boolean;
  queryParams?: Record<string, string>;
  gameId?: number;
  isGamePlaytestAccessLink?: boolean;
};

const LARGEST_ID = 2 ** 31 - 1;

/** Links contain the id of a game in base 36, to be short. */
export const safelyDecodeInt32 = (text = ""): number | null => {
  const id = /^[0-9a-z]+$/i.test(text) ? Number.parseInt(text, 36) : 0;
  return id > 0 && id <= LARGEST_ID ? id : null;
};

const safelyParseUrl = (link: string): URL | null => {
  try {
    return new URL(link);
  } catch {
    return null;
  }
};

export const readLink = (link: string): LinkAction | null => {
  const url = safelyParseUrl(link);
  const parsed = url && parseLink(url);
  if (!parsed) return null;
  const { action, key, extra } = parsed;
  const common = { key, deprecated: false, queryParams: Object.fromEntries(url.searchParams) };

  if (buildConfig.roomShareHosts?.includes(url.host)) return { type: "ROOM_SHARE", ...common };
  if (action === "friend") return { type: "FRIEND_INVITE", ...common };
  if (action === "group") return { type: "JOIN_INVITED_GROUP", ...common };

  const isPlaytest = action === "playtest" || action === "earlyaccess";
  const gameId = isPlaytest || action === "game" ? safelyDecodeInt32(extra) : null;
  if (!gameId) return null;
  return { type: "GAME_SHARE", ...common, gameId, isGamePlaytestAccessLink: isPlaytest };
};
