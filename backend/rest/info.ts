/** What a phone may ask before anybody signs in: flags, news about its version, the meaning of a link. */
import { parseLink } from "../../app/flows/core/friends/parseLink";
import { readOptionalText, type Call, type Handler } from "./call";
import { readDeviceId } from "./devices";

const findLink = ({ store: { state } }: Call["parts"], link: string) => {
  if (!URL.canParse(link)) return null;
  const url = new URL(link);
  const { action, key } = parseLink(url) ?? {};
  const has = (thing: { linkKey: string }) => thing.linkKey === key;
  const common = { key, deprecated: false, queryParams: Object.fromEntries(url.searchParams) };
  if (state.users.some(has)) return { type: "FRIEND_INVITE", ...common };
  if (state.groups.some(has)) return { type: "JOIN_INVITED_GROUP", ...common };
  if (state.rooms.some(has)) return { type: "ROOM_SHARE", ...common };
  const game = state.games.find(has);
  return game
    ? {
        type: "GAME_SHARE",
        ...common,
        gameId: game.id,
        isGamePlaytestAccessLink: action === "playtest" || action === "earlyaccess",
      }
    : null;
};

export const infoHandlers: Record<string, Handler> = {
  "GET /public/feature-flags": ({ parts }) => ({ featureFlags: parts.controls.settings.flags }),

  "POST /public-client/server-info": ({ parts, body }) => {
    const clientOutdatedType = parts.updates.getOutdatedType(
      readDeviceId(body),
      parts.controls.settings.outdatedType,
    );
    return {
      clientOutdated: clientOutdatedType !== null,
      clientOutdatedType,
      verificationTypes: ["EMAIL", "GUEST"],
    };
  },

  "POST /public/open-link": ({ parts, body }) => {
    // After an installation, phones send the link that led their user to the store.
    const link = readOptionalText(body, "url") ?? readOptionalText(body, "installReferrer");
    return { link: link ? findLink(parts, link) : null };
  },
};
