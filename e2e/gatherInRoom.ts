import type { Frame } from "playwright-core";
import { waitUntil } from "./hearing";
import { signUpScriptedUser } from "./scriptedUser";

/**
 * Brings signed-in phones into one room with a game. A scripted user calls them all, and leaves once they are in.
 * `phones` has the names of their users as keys. Returns the ids of these users. A game in landscape needs each phone on a
 * page of its own: beside a turned phone the others are drawn smaller, and Playwright misses their buttons.
 */
export const gatherInRoom = async (port: number, phones: Record<string, Frame>, gameId: number) => {
  const { ask, befriend, stayInRoom, isInRoom } = await signUpScriptedUser(port);
  await ask(
    `mutation { currentUserCreateRoomAndInvite(input: {pSource: "TEST", pInitialGameId: ${gameId}}) { clientMutationId } }`,
  );
  const { currentUserRoom: room } = await ask("{ currentUserRoom { id } }");
  await stayInRoom();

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
