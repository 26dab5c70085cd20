import type { Frame } from "playwright-core";
import { createClient, signInPhone } from "../backend/testing/client";

type User = { displayName: string; userTag: string; id: number };

/**
 * Brings signed-in phones, each under the name of its user, together in a room with a game: somebody rings them all,
 * and leaves once they have answered. Gives the ids of the users.
 */
export const gatherInRoom = async (port: number, phones: Record<string, Frame>, gameId: number) => {
  const client = createClient(port);
  const host = await signInPhone(client);
  const ask = async (call: string) => {
    const { data, error } = await client.graphql(host.token, call);
    if (error) throw new Error(`${call}: ${error}`);
    return data;
  };
  await ask(
    `mutation { currentUserCreateRoomAndInvite(input: {pSource: "TEST", pInitialGameId: ${gameId}}) { clientMutationId } }`,
  );
  const { currentUserRoom: room } = await ask("{ currentUserRoom { id } }");

  const users: User[] = (await client.control("users")).body;
  const ids: number[] = [];
  for (const [name, phone] of Object.entries(phones)) {
    const { id, userTag } = users.findLast(({ displayName }) => displayName === name)!;
    await ask(`mutation { currentUserAddFriend(input: {pAboutUserTag: "${userTag}"}) { clientMutationId } }`);
    await ask(
      `mutation { currentUserAddUserToRoom(input: {pAboutUserId: ${id}, pRoomId: ${room.id}}) { clientMutationId } }`,
    );
    await phone.getByText("Answer", { exact: true }).click();
    ids.push(id);
  }
  await ask(`mutation { currentUserUpdateUserLeaveRoom(input: {pRoomId: ${room.id}}) { clientMutationId } }`);
  return ids;
};
