/** A user without a phone: a script makes the requests that their app would make. */
import { createClient, signInPhone } from "../backend/testing/client";

type User = { displayName: string; userTag: string; id: number; status: string };

export const signUpScriptedUser = async (port: number) => {
  const client = createClient(port);
  const { token, userId } = await signInPhone(client);
  const ask = async (query: string) => {
    const { data, error } = await client.graphql(token, query);
    if (error) throw new Error(`${query}: ${error}`);
    return data;
  };
  const getUsers = async (): Promise<User[]> => (await client.control("users")).body;
  return {
    userId,
    ask,
    /** Adds the newest user with this name as a friend, and returns their id. */
    befriend: async (name: string) => {
      const { id, userTag } = (await getUsers()).findLast(({ displayName }) => displayName === name)!;
      await ask(
        `mutation { currentUserAddFriend(input: {pAboutUserTag: "${userTag}"}) { clientMutationId } }`,
      );
      return id;
    },
    /** Stays connected to the room server, which takes out whoever is silent. */
    stayInRoom: async () => {
      const { currentUserRoomSocketUrl: url } = await ask("{ currentUserRoomSocketUrl }");
      const line = client.socket("rooms", `/${new URL(url).search}`);
      line.on("message", (text) => {
        if (JSON.parse(String(text)).type === "KEEP_ALIVE")
          line.send(JSON.stringify({ action: "HEARTBEAT" }));
      });
    },
    isInRoom: async (id: number) =>
      (await getUsers()).some((user) => user.id === id && user.status === "ROOM"),
  };
};
