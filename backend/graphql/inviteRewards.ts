/** Gems for inviting friends to the app: for each one, and a bonus for three during the challenge. */
import { gemAmounts } from "../../app/referenceData/gemAmounts";
import { earn } from "../people/purse";
import type { User } from "../state/model";
import { t, type Speech } from "../speech/tr";
import type { Context } from "./context";
import { getFriends } from "./friendships";

const DAY = 24 * 60 * 60_000;
const CHALLENGE_LASTS = 3 * DAY;
const INSTALLS_TO_WIN = 3;
/** The app's texts name the same amount. */
const CHALLENGE_GEMS = 3000;

const getChallengeEnd = (startedAt: string) => Date.parse(startedAt) + CHALLENGE_LASTS;

export const getChallengeSecondsLeft = ({ invite3FriendsChallengeStartedAt: startedAt }: User) =>
  startedAt && Math.max(0, Math.round((getChallengeEnd(startedAt) - Date.now()) / 1000));

/** How many phones have come to the app during the challenge, with people who are the user's friends now. */
export const countInstalls = (context: Context, user: User): number => {
  const startedAt = user.invite3FriendsChallengeStartedAt;
  if (!startedAt) return 0;
  const friendIds = new Set(getFriends(context, user.id).map(({ aboutUserId }) => aboutUserId));
  const { users, deviceUserInfos } = context.parts.store.state;
  const installs = users
    .filter(
      ({ id, createdAt }) =>
        friendIds.has(id) && createdAt > startedAt && Date.parse(createdAt) <= getChallengeEnd(startedAt),
    )
    .map(({ id }) => deviceUserInfos.find(({ userId }) => userId === id)?.deviceId);
  return new Set(installs).size;
};

const reward = ({ parts }: Context, user: User, gems: number, title: Speech) => {
  earn(user, gems);
  parts.pushes.announce(
    user.id,
    { setting: "notificationQuest", title, body: t("{0} gems for you 💎", { 0: gems }) },
    [{ pushActionName: "PUSH_USER_REWARD", payload: { gems: user.gems } }],
  );
};

const rewardChallenge = (context: Context, user: User) => {
  const { store } = context.parts;
  const type = "INVITED_THREE_FRIENDS";
  const isRewarded = store.state.userRewards.some((row) => row.userId === user.id && row.type === type);
  if (isRewarded || countInstalls(context, user) < INSTALLS_TO_WIN) return;
  store.state.userRewards.push({
    id: store.newId(),
    userId: user.id,
    type,
    associatedUserId: null,
    createdAt: new Date().toISOString(),
  });
  reward(context, user, CHALLENGE_GEMS, t("Three friends joined in time!"));
};

/** Whether somebody has just come to the app, and knows nobody there yet. */
export const isNewcomer = ({ parts }: Context, { id, createdAt }: User) =>
  Date.now() - Date.parse(createdAt) < DAY &&
  !parts.store.state.friendships.some(({ userId }) => userId === id);

/** Each phone counts only once, even if other people sign in there later. */
export const rewardInviter = (context: Context, inviter: User) => {
  const device = context.parts.store.state.devices.find(({ deviceId }) => deviceId === context.deviceId);
  if (!device || device.hasBroughtGems) return;
  device.hasBroughtGems = true;
  reward(
    context,
    inviter,
    gemAmounts.otherRewards.friendInvited,
    t("{displayName} joined through your link!", { displayName: context.me.displayName ?? "" }),
  );
};

/** Called when two people have become friends, because both may have completed their challenge. */
export const rewardChallenges = (context: Context, other: User) => {
  for (const user of [context.me, other]) rewardChallenge(context, user);
};
