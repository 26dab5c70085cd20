import type { Frame } from "playwright-core";
import { waitUntil } from "./hearing";
import { signUpScriptedUser } from "./scriptedUser";

/**
 * Brings signed-in phones, each under the name of its user, together in a room with a game: somebody rings them all,
 * and leaves once they are all inside. Gives the ids of the users.
 */
export const gatherInRoom = async (port: number, phones: Record<string, Frame>, gameId: number) => {
  const { ask, befriend, isInRoom } = await signUpScriptedUser(port);
  await ask(
    `mutation { currentUserCreateRoomAndInvite(input: {pSource: "TEST", pInitialGameId: ${gameId}}) { clientMutationId } }`,
  );
  const { currentUserRoom: room } = await ask("{ currentUserRoom { id } }");

  const ids: number[] = [];
  for (const [name, phone] of Object.entries(phones)) {
    const id = await befriend(name);
    await ask(
      `mutation { currentUserAddUserToRoom(input: {pAboutUserId: ${id}, pRoomId: ${room.id}}) { clientMutationId } }`,
    );
    await phone.getByText("Answer", { exact: true }).click();
    await waitUntil(`${name} is in the room`, () => isInRoom(id));
    ids.push(id);
  }
  await ask(`mutation { currentUserUpdateUserLeaveRoom(input: {pRoomId: ${room.id}}) { clientMutationId } }`);
  return ids;
};
