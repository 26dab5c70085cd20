import { signInPhone, startTestBackend } from "../testing/client";

let backend: Awaited<ReturnType<typeof startTestBackend>>;
beforeEach(async () => {
  backend = await startTestBackend();
});
afterEach(() => backend.close());

it("tells of friends who have played lately, and only of them", async () => {
  const { token } = await signInPhone(backend);
  const ask = async (query: string) => (await backend.graphql(token, query)).data;
  const readPlayers = async () => {
    const answer = await ask(
      "{ gameById(id: 3) { recentPlayers { totalCount usersAreFriends users { displayName } } } }",
    );
    return answer.gameById.recentPlayers;
  };
  const strangers = await readPlayers();
  expect(strangers).toMatchObject({ usersAreFriends: false });
  expect(strangers.totalCount).toBeGreaterThan(1);

  const [{ displayName }] = strangers.users;
  const people: { displayName: string; userTag: string }[] = (await backend.control("users")).body;
  const { userTag } = people.find((each) => each.displayName === displayName)!;
  await ask(`mutation { currentUserAddFriend(input: {pAboutUserTag: "${userTag}"}) { clientMutationId } }`);
  expect(await readPlayers()).toEqual({ totalCount: 1, usersAreFriends: true, users: [{ displayName }] });
});
