import { ask, backend, signIn } from "../testing/people";

it("offers a playtest only to those who have opened its link", async () => {
  const [tester, other] = [await signIn(), await signIn()];
  const readGames = async (phone: typeof tester) => {
    const answer = await ask(
      phone,
      "{ currentUserAllGames(first: 100) { nodes { title latestVersion { status } } } }",
    );
    return answer.currentUserAllGames.nodes;
  };
  const [{ title, link }] = (await backend.control("playtests")).body;
  const [, key] = /playtest\/(\w+)-/.exec(link)!;
  const open = `mutation { currentUserGrantGameTesterAccess(input: {pLinkKey: "${key}"}) { game { type } } }`;
  expect((await ask(tester, open)).currentUserGrantGameTesterAccess.game).toEqual({ type: "EXTERNAL" });
  expect(await readGames(tester)).toContainEqual({ title, latestVersion: { status: "IN_REVIEW" } });
  expect(await readGames(other)).not.toContainEqual(expect.objectContaining({ title }));

  // Somebody else may know its id from a room with a tester.
  const gameId = parseInt(link.split("-").at(-1), 36);
  const readLink = async (phone: typeof tester) =>
    (await ask(phone, `{ gameById(id: ${gameId}) { shareLink } }`)).gameById.shareLink;
  expect([await readLink(tester), await readLink(other)]).toEqual([link, null]);
});

it("shows only friends among the latest players, if there are any", async () => {
  const phone = await signIn();
  const readPlayers = async () => {
    const answer = await ask(
      phone,
      "{ gameById(id: 5) { recentPlayers { totalCount usersAreFriends users { displayName } } } }",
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
