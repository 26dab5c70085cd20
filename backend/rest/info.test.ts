import { createWorld } from "../state/createWorld";
import type { Call } from "./call";
import { infoHandlers } from "./info";

const state = createWorld();
const [user, game] = [state.users[0]!, state.games[0]!];
state.groups = [{ id: 5, linkKey: "9roup" } as (typeof state.groups)[number]];
state.rooms = [{ id: 6, linkKey: "r00m" } as (typeof state.rooms)[number]];

const open = (body: object) =>
  infoHandlers["POST /public/open-link"]!({ parts: { store: { state } }, body } as unknown as Call);

it.each([
  [`https://plio.test/friend/${user.linkKey}`, { type: "FRIEND_INVITE", key: user.linkKey }],
  ["https://plio.test/group/9roup/?a=1", { type: "JOIN_INVITED_GROUP", queryParams: { a: "1" } }],
  ["https://rooms.test/r00m", { type: "ROOM_SHARE", key: "r00m" }],
  [`https://plio.test/game/${game.linkKey}-1`, { gameId: game.id, isGamePlaytestAccessLink: false }],
  [`https://plio.test/playtest/${game.linkKey}`, { gameId: game.id, isGamePlaytestAccessLink: true }],
  ["https://plio.test/friend/nobody", null],
  ["https://plio.test/", null],
  ["no link", null],
])("knows what the link %s asks for, also when it led to the installation", (link, expected) => {
  const answer = { link: expected && expect.objectContaining(expected) };
  expect(open({ url: link })).toEqual(answer);
  expect(open({ install: true, installReferrer: link })).toEqual(answer);
});
