/*
 * Tests what users can do with their profile, their belongings and each other, through the same
 * GraphQL calls that a phone makes. Each test starts with two new users who are not yet friends
 * and own nothing they have bought. `ask` and `changeProfile` return the data, or the refusal as a
 * string, so a test can compare either one directly. Several tests go through a series of steps in
 * which each depends on the state left by the one before.
 */
import { ask, befriend, changeProfile, signIn, type Phone } from "../testing/people";

let ada: Phone;
let bo: Phone;

beforeEach(async () => {
  [ada, bo] = [await signIn(), await signIn()];
});

it("takes a new user's country and language from the phone, but never replaces them later", async () => {
  // Reports the phone's settings as a device update, then returns what the profile has made of
  // them.
  const home = async (deviceCountry: string, deviceLanguageCode: string) => {
    const facts = `deviceCountry: "${deviceCountry}", deviceLanguageCode: "${deviceLanguageCode}"`;
    await ask(
      ada,
      `mutation { updateDeviceByDeviceId(input: {deviceId: "${ada.deviceId}", patch: {${facts}}}) {
        clientMutationId } }`,
    );
    const { currentUser } = await ask(
      ada,
      "{ currentUser { userProfileEditable { countryId primaryLanguageId } } }",
    );
    return currentUser.userProfileEditable;
  };
  // Unknown codes leave both fields empty rather than fail. They also do not count as a choice, so
  // the next report can still fill them.
  expect(await home("??", "??")).toEqual({ countryId: null, primaryLanguageId: null });
  const chosen = await home("US", "es");
  expect(chosen).toEqual({ countryId: expect.any(Number), primaryLanguageId: 17 });
  // A journey or a new phone language must not overwrite what the profile already holds.
  expect(await home("MX", "en")).toEqual(chosen);
});

it("leads a new user through onboarding to the first gems", async () => {
  // The query gives `userPrivateReadonly` the alias `displayNameUpdatedAt`, so the whole object is
  // found under that name, with a field of the same name inside it.
  const flags = `{ currentUser { displayNameUpdatedAt: userPrivateReadonly {
    useNewOnboarding displayNameUpdatedAt avatarUpdatedAt onboardingAvatarSet } } }`;
  expect((await ask(ada, flags)).currentUser.displayNameUpdatedAt).toEqual({
    useNewOnboarding: true,
    displayNameUpdatedAt: null,
    avatarUpdatedAt: null,
    onboardingAvatarSet: false,
  });
  expect(await changeProfile(ada, 'displayName: "x<script>"')).toBe("[halvo][USER_DISPLAY_NAME_INVALID]");
  // Spaces at the ends are removed and those inside are reduced to one, so " Ada   Lo " becomes
  // "Ada Lo".
  const { user } = (await changeProfile(ada, 'displayName: " Ada   Lo "')).updateUserProfileEditableByUserId;
  expect(user.userProfileEditable.displayName).toBe("Ada Lo");
  expect(Date.parse(user.userPrivateReadonly.displayNameUpdatedAt)).not.toBeNaN();

  const claim = `mutation { currentUserClaimOnboardingReward(input: {pRewardType: "ONBOARDING_SAVED_NAME"}) {
    query { userRewards { nodes { type } } currentUser { userPrivateReadonly { gems } } } } }`;
  // Claimed twice on purpose. The second call is no error, yet there is still one reward and 25
  // gems, not 50.
  await ask(ada, claim);
  expect((await ask(ada, claim)).currentUserClaimOnboardingReward.query).toEqual({
    userRewards: { nodes: [{ type: "ONBOARDING_SAVED_NAME" }] },
    currentUser: { userPrivateReadonly: { gems: 25 } },
  });
  // Keeping the same name costs nothing.
  expect(await changeProfile(ada, 'displayName: "Ada Lo"')).toBeInstanceOf(Object);
  // The first name was free, but a change costs more than the 25 gems from the claim.
  expect(await changeProfile(ada, 'displayName: "Adele"')).toContain("INSUFFICIENT_GEMS");
});

it("shows private things to their owner only", async () => {
  const forbidden = "[halvo][USER_NOT_ALLOWED] That belongs to somebody else";
  // Asked for directly, another's private data is refused as a whole, whether it is read or
  // changed.
  for (const query of [
    `{ userPrivateReadonlyByUserId(userId: ${bo.userId}) { userTag } }`,
    `{ userPrivateEditableByUserId(userId: ${bo.userId}) { friendBoost } }`,
    `{ deviceUserInfos(condition: {userId: ${bo.userId}}) { nodes { id } } }`,
    `{ userUserFriendByUserIdAndAboutUserId(userId: ${bo.userId}, aboutUserId: 101) { id } }`,
    `mutation { updateUserProfileEditableByUserId(input: {userId: ${bo.userId},
      patch: {displayName: "Mallory"}}) { clientMutationId } }`,
  ])
    expect(await ask(ada, query)).toBe(forbidden);
  // Reached through a public user, the same kind of data comes back as null or as an empty list
  // instead. A refusal here would also take away the public fields of the query.
  const seen = await ask(
    ada,
    `{ userById(id: ${bo.userId}) { id userPrivateReadonly { email } userRewards { nodes { id } } } }`,
  );
  expect(seen.userById).toEqual({ id: bo.userId, userPrivateReadonly: null, userRewards: { nodes: [] } });
});

it("lets people wear only items that are free or bought", async () => {
  const { currentUserOnboardingAvatars, avatarItems } = await ask(
    ada,
    "{ currentUserOnboardingAvatars { nodes { avatar } } avatarItems { nodes { id gemCost } } }",
  );
  const wear = (avatar: number[]) => changeProfile(ada, `avatar: [${avatar.join()}]`);
  // The avatars offered during onboarding must all be wearable without a purchase, or new users
  // could not finish that step.
  for (const { avatar } of currentUserOnboardingAvatars.nodes)
    expect(await wear(avatar)).toHaveProperty("updateUserProfileEditableByUserId");
  // Any item with a price will do, since a new user has bought none.
  const { id } = avatarItems.nodes.find(({ gemCost }: { gemCost: number }) => gemCost > 0);
  expect(await wear([id])).toBe("[halvo][USER_SAVING_UNPURCHASED_AVATAR_ITEM]");
  const buy = `mutation { currentUserPurchaseItem(input: {pAvatarItemId: ${id}}) { clientMutationId } }`;
  // Trying to buy the item does not help either, because a new user lacks the gems.
  expect(await ask(ada, buy)).toBe("[halvo][USER_PURCHASE_ITEM_INSUFFICIENT_GEMS]");
});

it("keeps people apart for good once one has reported the other", async () => {
  await befriend(ada, bo);
  // The answer also asks for the list of friends, which shows that the friendship has ended by the
  // time the report is answered.
  const report = `mutation { currentUserReportUser(input: {pAboutUserId: ${bo.userId}, pType: "FRIEND",
    pReportReason: "INSULT"}) { userUserFeedback { id } query { currentUserFriends { nodes { id } } } } }`;
  expect((await ask(ada, report)).currentUserReportUser.query.currentUserFriends.nodes).toEqual([]);
  expect(await ask(ada, report)).toBe("[halvo][USER_REPORT_USER_DUPLICATE_REPORT]");
  // The refusal says "not found", so the reported person is not told about the report.
  expect(await befriend(bo, ada)).toBe("[halvo][USER_ADD_FRIEND_NOT_FOUND]");
  // The other side's list is empty too, and removing a friendship that is already over gives an
  // ordinary answer.
  const remove = `mutation { currentUserRemoveFriendship(input: {pAboutUserId: ${ada.userId}}) {
    query { currentUserFriends { nodes { id } } } } }`;
  expect((await ask(bo, remove)).currentUserRemoveFriendship.query.currentUserFriends.nodes).toEqual([]);
});
