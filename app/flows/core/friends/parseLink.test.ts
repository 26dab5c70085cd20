/*
 * Runs parseLink on whole URLs: query and hash must not matter, and later hyphens stay in the
 * extra.
 */
import { parseLink } from "./parseLink";

it.each([
  ["/friend/k7q", { action: "friend", key: "k7q" }],
  ["/game/k7q-3f/", { action: "game", key: "k7q", extra: "3f" }],
  ["/a/b/k7q-1-2", { action: "a/b", key: "k7q", extra: "1-2" }],
  ["/k7q-", { key: "k7q", extra: "" }],
  ["/friend/-k", { action: "friend", key: "-k" }],
  ["/", null],
])("%s", (path, parts) => expect(parseLink(new URL(`https://x.y${path}?q=1#f`))).toEqual(parts));
