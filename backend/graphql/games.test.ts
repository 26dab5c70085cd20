import { ask, backend, signIn } from "../testing/people";

it("tells of friends who have played lately, and only of them", async () => {
  const phone = await signIn();
  const readPlayers = async () => {
    const answer = await ask(
      phone,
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
  await ask(
    phone,
    `mutation { currentUserAddFriend(input: {pAboutUserTag: "${userTag}"}) { clientMutationId } }`,
  );
  expect(await readPlayers()).toEqual({ totalCount: 1, usersAreFriends: true, users: [{ displayName }] });
});
