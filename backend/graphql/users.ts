/** Users, with what everybody sees of them and what only they see. */
import { gemAmounts } from "../../app/referenceData/gemAmounts";
import { cleanDisplayName, findDisplayNameFault, MOST_CHARACTERS } from "../../app/referenceData/textRules";
import { hasPersonalInfo } from "../messages/hasPersonalInfo";
import { Refusal } from "../server/refusal";
import type { User } from "../state/model";
import type * as Api from "../schema/types.generated";
import { query, field, mutation, checkOwn, tooLong, type Context, type Resolvers } from "./context";
import { connect } from "./connections";
import { findFriendship } from "./friendships";
import { countPlays } from "./gameLists";
import { countInstalls, getChallengeSecondsLeft } from "./inviteRewards";

/**
 * Counts the plays of all the developer's games together, and the limit itself suffices: 49 plays
 * give no badge, 50 do.
 */
const PLAYS_OF_TOP_DEVELOPER = 50;

/**
 * Gives the stored object itself, not a copy, so a change to the result changes the store. An
 * unknown id gives undefined.
 */
export const findUser = ({ parts }: Context, userId: number) =>
  parts.store.state.users.find(({ id }) => id === userId);

/**
 * The profile types have no objects of their own. They are resolved from the User, which calls
 * this value id, so the name has to be translated here.
 */
const userId = field<User>(({ id }) => id);
/**
 * Hides the private parts of other users by answering null. A list of users can thus ask for them
 * without failing as a whole, unlike ownUser, which refuses.
 */
const mine = field<User>((user, { me }) => (user.id === me.id ? user : null));
const ownUser = query((args: { userId: number }, context) => {
  checkOwn(context, args.userId);
  return context.me;
});

/**
 * A limit on the number of ids in one patch: 500 pass, 501 are refused.
 */
const MOST_INTERESTS = 500;

/**
 * Returns the fields to change and writes nothing itself, so that changeProfile can still give up
 * without a trace. The name is cleaned first; the check and the comparison both work on the
 * cleaned form.
 */
const rename = (name: string, me: User): Partial<User> => {
  const displayName = cleanDisplayName(name);
  if (findDisplayNameFault(displayName)) throw new Refusal("USER_DISPLAY_NAME_INVALID");
  // Sending the current name again costs no gems and leaves the date alone. Without this line, a
  // phone that sends the whole profile would pay for a name that stays the same.
  if (displayName === me.displayName) return {};
  // The first change is free, because displayNameUpdatedAt is still empty then. Somebody with 0
  // gems passes that time, as 0 < 0 is false, and keeps 0 gems. The date set below makes the next
  // change cost the full price.
  const cost = me.displayNameUpdatedAt ? gemAmounts.costs.displayNameChange : 0;
  if (me.gems < cost) throw new Refusal("USER_CHANGE_DISPLAY_NAME_INSUFFICIENT_GEMS");
  return { displayName, displayNameUpdatedAt: new Date().toISOString(), gems: me.gems - cost };
};

/**
 * Hands the ids of the items that this user has bought to checkAvatar. The result of that call
 * isn't used, so it can refuse an avatar only by throwing. Like rename, this function returns its
 * changes instead of writing them.
 */
const dress = (avatar: number[], { me, parts }: Context): Partial<User> => {
  const purchases = parts.store.state.userPurchases.filter((row) => row.userId === me.id);
  parts.avatars.checkAvatar(
    avatar,
    purchases.map((row) => row.avatarItemId),
  );
  return { avatar, avatarUpdatedAt: new Date().toISOString(), onboardingAvatarSet: true };
};

/** Changes only the fields that were sent. If one is refused, nothing changes. */
const changeProfile = (patch: Api.UserProfileEditablePatch, context: Context) => {
  // The name and the avatar are taken out so that they can reach the user only through rename and
  // dress, with their checks. Left in the rest, they would be copied unchecked.
  const { displayName, avatar, ...rest } = patch;
  // A missing or null text counts as length 0 and passes, so the text can be left out or emptied.
  if ((rest.aboutMe?.length ?? 0) > MOST_CHARACTERS.aboutMe) throw tooLong();
  if (hasPersonalInfo(rest.aboutMe ?? "")) throw new Refusal("CHECK_ABOUT_ME_BLOCKED_PERSONAL_INFO");
  if ((rest.interestIds?.length ?? 0) > MOST_INTERESTS) throw tooLong();
  // The whole object is built before Object.assign writes anything, so a refusal thrown by rename
  // or dress leaves the user untouched. A part that wasn't sent spreads as false, null or
  // undefined, which adds nothing. A null name is therefore ignored, but an empty avatar array
  // still goes through dress.
  Object.assign(context.me, {
    ...rest,
    ...(displayName != null && rename(displayName, context.me)),
    ...(avatar && dress(avatar, context)),
  });
};

export const userResolvers: Resolvers = {
  Query: {
    currentUser: query((_args, { me }) => me),
    userById: query(({ id }: Api.QueryUserByIdArgs, context) => findUser(context, id)),
    userProfileEditableByUserId: query((args: Api.QueryUserProfileEditableByUserIdArgs, context) =>
      findUser(context, args.userId),
    ),
    userPrivateReadonlyByUserId: ownUser,
    userPrivateEditableByUserId: ownUser,
    userProfileEditables: query(({ filter, ...page }: Api.QueryUserProfileEditablesArgs, { parts }) => {
      // Without a filter the list is empty, so the answer is an empty page and not every user.
      // Unknown ids are skipped, and the order is that of the store.
      const wanted: number[] = filter?.userId?.in ?? [];
      return connect(
        parts.store.state.users.filter(({ id }) => wanted.includes(id)),
        page,
      );
    }),
  },

  User: {
    userProfileEditable: field<User>((user) => user),
    userProfileReadonly: field<User>((user) => user),
    userPrivateEditable: mine,
    userPrivateReadonly: mine,
    userDev: field<User>(({ id }, context) => {
      // Tells two cases apart: somebody without games is no developer and gets null, while a
      // developer with few plays gets an object whose badge is null. Two games with 30 and 20
      // plays add up to 50 and earn the badge.
      const games = context.parts.store.state.games.filter((game) => game.developerUserId === id);
      const plays = games.reduce((sum, game) => sum + countPlays(context, game.id), 0);
      return games.length > 0
        ? { userId: id, badge: plays >= PLAYS_OF_TOP_DEVELOPER ? "TOP_DEVELOPER" : null }
        : null;
    }),
    userPurchases: field<User>((user, { me, parts }, page) =>
      connect(
        parts.store.state.userPurchases.filter((row) => row.userId === user.id && user === me),
        page,
      ),
    ),
    userRewards: field<User>((user, { me, parts }, page) =>
      connect(
        parts.store.state.userRewards.filter((row) => row.userId === user.id && user === me),
        page,
      ),
    ),
  },
  UserProfileEditable: { userId },
  UserPrivateEditable: { userId },

  UserProfileReadonly: {
    userId,
    isFeedbackPending: () => false,
    friendshipStatus: field<User>((user, context) => findFriendship(context, context.me.id, user.id)?.status),
    isNewRoomUser: field<User>(({ id }, { parts }) => !parts.rooms.getStaysOf(id).length),
  },

  UserPrivateReadonly: {
    userId,
    phoneNumber: () => null,
    shareLink: field<User>(({ linkKey }, { parts }) => `${parts.addresses.http("app")}/friend/${linkKey}`),
    invite3FriendsChallengeLeftSeconds: field<User>(getChallengeSecondsLeft),
    invite3FriendsChallengeUserCount: field<User>((user, context) => countInstalls(context, user)),
  },

  Mutation: {
    updateUserProfileEditableByUserId: mutation(
      ({ userId: owner, patch }: Api.UpdateUserProfileEditableByUserIdInput, context) => {
        // From here on the owner is the caller, so the change can work on context.me without
        // looking anybody up.
        checkOwn(context, owner);
        changeProfile(patch, context);
        // The same object answers both fields, because the resolvers for the profile read from the
        // User. It already holds the new values, as changeProfile writes into it.
        return { user: context.me, userProfileEditable: context.me };
      },
    ),
    updateUserPrivateEditableByUserId: mutation(
      ({ userId: owner, patch }: Api.UpdateUserPrivateEditableByUserIdInput, context) => {
        checkOwn(context, owner);
        Object.assign(context.me, patch);
        // The whole user is returned, and the UserPrivateEditable resolver above derives its
        // userId from it.
        return { userPrivateEditable: context.me };
      },
    ),
  },
};
