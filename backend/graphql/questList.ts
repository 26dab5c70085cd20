/** The quests, each with a function that looks in the state whether it is done. */
import type { QuestCtaActionType } from "../../app/referenceData/enums.generated";
import { hasWritten } from "../messages/conversations";
import { t, type Speech } from "../speech/tr";
import type { Context } from "./context";
import { getFriends } from "./friendships";
import { countRooms } from "./joinableRooms";

/**
 * Describes a quest for everybody. The progress of a single user is not kept here: `isDone` works
 * it out from the state each time it is called.
 */
export type Quest = {
  id: number;
  title: Speech;
  subtitle: Speech;
  completedTitle: Speech;
  gems: number;
  /** Drawings in `assets/quests/`. */
  picture: string;
  ground: string;
  /**
   * Where the quest's button leads. `gameId` is needed only for a place that belongs to one game.
   */
  cta: { type: QuestCtaActionType; iconName: string; gameId?: number };
  /** The quest repeats, and each time runs out after so many hours. */
  hours?: number;
  /** `since` is the time when the quest began. */
  isDone: (context: Context, since: string) => boolean;
};

/**
 * Used for both the button and the check of the daily quest, so that the button leads to the very
 * game that counts.
 */
const FOUR_IN_A_ROW = 1;

/**
 * The user's own records of games, from which the quests for favorites and for the daily round are
 * judged.
 */
const getOwnPlays = ({ parts, me }: Context) =>
  parts.store.state.gameUsers.filter(({ userId }) => userId === me.id);

/**
 * Quests without `hours` ignore `since`, so something done before the quest began counts as well.
 * The tests expect the friend quest to come first and each quest to have its own `cta.type`.
 */
export const quests: Quest[] = [
  {
    id: 1,
    title: t("Make a friend"),
    subtitle: t("Add somebody by tag, link or QR code"),
    completedTitle: t("You made a friend!"),
    gems: 50,
    picture: "friend",
    ground: "magenta",
    cta: { type: "OPEN_ADD_FRIEND", iconName: "invite" },
    // Looks at the friends of this moment, so it is false again once the last friendship has
    // ended.
    isDone: (context) => getFriends(context, context.me.id).length > 0,
  },
  {
    id: 2,
    title: t("Play together"),
    subtitle: t("Meet somebody in a room"),
    completedTitle: t("You played together!"),
    gems: 100,
    picture: "rooms",
    ground: "violet",
    cta: { type: "OPEN_ROOMS_ALL", iconName: "rooms" },
    // Uses the same count as the quest for three rooms further down. The first room completes this
    // one and already counts as one of those three.
    isDone: (context) => countRooms(context) > 0,
  },
  {
    id: 3,
    title: t("Say hello to the world"),
    subtitle: t("Write a line about yourself"),
    completedTitle: t("Nice to meet you!"),
    gems: 25,
    picture: "aboutMe",
    ground: "violet",
    cta: { type: "OPEN_PRIVATE_PROFILE", iconName: "edit" },
    // An empty text counts as none, so clearing the line does not fulfil the quest.
    isDone: ({ me }) => !!me.aboutMe,
  },
  {
    id: 4,
    title: t("Pick a favorite"),
    subtitle: t("Give a game your heart"),
    completedTitle: t("That one is yours now!"),
    gems: 25,
    picture: "favorite",
    ground: "magenta",
    cta: { type: "OPEN_HOME", iconName: "heart" },
    // Any game will do, as long as the record has a time at which it became a favorite.
    isDone: (context) => getOwnPlays(context).some(({ favoritedAt }) => favoritedAt),
  },
  {
    id: 5,
    title: t("Break the ice"),
    subtitle: t("Send a friend a message"),
    completedTitle: t("The ice is broken!"),
    gems: 25,
    picture: "hello",
    ground: "blue",
    cta: { type: "OPEN_FRIENDS", iconName: "message" },
    isDone: ({ parts, me }) => hasWritten(parts, me.id),
  },
  {
    id: 6,
    title: t("Four in a Row today"),
    subtitle: t("Play a round before time runs out"),
    completedTitle: t("Game on!"),
    gems: 20,
    picture: "game",
    ground: "blue",
    cta: { type: "OPEN_GAME_DETAILS", iconName: "game", gameId: FOUR_IN_A_ROW },
    hours: 24,
    // The only check that needs `since`, because the quest comes back and an earlier round must
    // not fulfil the new one. If it began at 10:00, a round at 9:00 does not count, but one at
    // 10:05 does. The times are compared as text, which works for ISO times of the same form.
    isDone: (context, since) =>
      getOwnPlays(context).some(
        ({ gameId, lastPlayedAt }) => gameId === FOUR_IN_A_ROW && (lastPlayedAt ?? "") > since,
      ),
  },
  {
    id: 7,
    title: t("Come back for more"),
    subtitle: t("Meet people in three rooms"),
    completedTitle: t("You are a regular!"),
    gems: 100,
    picture: "threeRooms",
    ground: "gold",
    cta: { type: "OPEN_ROOMS_JOINED", iconName: "door" },
    // Because the count is shared with the quest for the first room, somebody with two rooms has
    // finished that one and needs one more here.
    isDone: (context) => countRooms(context) >= 3,
  },
  {
    id: 8,
    title: t("Don’t miss out"),
    subtitle: t("Join a room that a friend invites you to"),
    completedTitle: t("You were there!"),
    gems: 50,
    picture: "invitation",
    ground: "ember",
    cta: { type: "OPEN_ROOMS_MISSED", iconName: "bell" },
    // Both parts must hold for the same stay. An invitation that was never followed does not
    // count, nor does a room entered without one.
    isDone: ({ parts, me }) =>
      parts.rooms.getStaysOf(me.id).some((stay) => stay.invitedByUserId !== null && stay.joinedAt),
  },
  {
    id: 9,
    title: t("Keep your account"),
    subtitle: t("Add your email, so that nothing gets lost"),
    completedTitle: t("Your account is safe!"),
    gems: 75,
    picture: "email",
    ground: "blue",
    cta: { type: "OPEN_SETTINGS", iconName: "email" },
    // Needs no action after the quest began: users who signed up with an address have already
    // fulfilled it.
    isDone: ({ me }) => !!me.email,
  },
  {
    id: 10,
    title: t("Dress to impress"),
    subtitle: t("Buy something for your avatar"),
    completedTitle: t("Looking good!"),
    gems: 50,
    picture: "outfit",
    ground: "gold",
    cta: { type: "OPEN_AVATAR_EDITOR", iconName: "sparkles" },
    // One purchase is enough, whatever it was and whether or not the avatar wears it now.
    isDone: ({ parts, me }) => parts.store.state.userPurchases.some(({ userId }) => userId === me.id),
  },
];
