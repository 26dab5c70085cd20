import type { Frame } from "playwright-core";
import { createClient, signInPhone } from "../backend/testing/client";
import { enterAsGuest } from "./roads/guest";

type Named = { displayName: string; userTag: string; id: number };

/** Brings new users together in a room with a game: somebody rings them all, and leaves once they have answered. Gives their ids. */
export const gatherInRoom = async (port: number, phones: Frame[], gameId: number) => {
  const client = createClient(port);
  const host = await signInPhone(client);
  const ask = async (call: string) => {
    const { data, error } = await client.graphql(host.token, call);
    if (error) throw new Error(`${call}: ${error}`);
    return data;
  };
  const names = phones.map((_phone, index) => `Player${index}x${host.userId}`);
  for (const [index, phone] of phones.entries()) await enterAsGuest(phone, names[index]);

  const users: Named[] = (await client.control("users")).body;
  const invited = names.map((name) => users.find(({ displayName }) => displayName === name)!);
  for (const { userTag } of invited)
    await ask(
      `mutation { currentUserAddFriend(input: {pAboutUserTag: "${userTag}"}) { userUserFriend { status } } }`,
    );
  await ask(
    `mutation { currentUserCreateRoomAndInvite(input: {pSource: "TEST", pInitialGameId: ${gameId}}) { query { currentUserRoom { id } } } }`,
  );
  const { currentUserRoom } = await ask("{ currentUserRoom { id } }");
  for (const [index, { id }] of invited.entries()) {
    await ask(
      `mutation { currentUserAddUserToRoom(input: {pAboutUserId: ${id}, pRoomId: ${currentUserRoom.id}}) { clientMutationId } }`,
    );
    await phones[index]!.getByText("Answer", { exact: true }).click({ timeout: 60_000 });
  }
  await ask(
    `mutation { currentUserUpdateUserLeaveRoom(input: {pRoomId: ${currentUserRoom.id}}) { clientMutationId } }`,
  );
  return invited.map(({ id }) => id);
};
