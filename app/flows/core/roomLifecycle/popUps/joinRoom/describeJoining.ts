/*
 * Turns everything known about a room and its user into the content of one card: picture, heading,
 * explanation, how to show the roommates and which buttons to offer. It is a pure function of the
 * situation and uses no hooks, so it can be tested with plain objects. describeJoining goes
 * through the obstacles in a fixed order and returns at the first that applies; what is left at
 * the end is a room that can be joined. The small helpers choose the sentence according to the
 * inviter, friendship and groups.
 */
import { errorParser } from "@/api/errorParser";
import { nativeAssets, type NativeAsset } from "@/components/images/nativeAssets";
import type { UserRoomState } from "@/roomEngine/readModel/userState";
import { staticTr, t } from "@/translation/tr";
import type { JoinableRoomAnswer } from "./useJoinableRoomQuery";

export type JoinSituation = {
  isLoading: boolean;
  hasFailed: boolean;
  /**
   * Missing until there is an answer. The answer itself may hold a room, an error or both.
   */
  joinableRoom?: JoinableRoomAnswer;
  userState: UserRoomState;
  /**
   * If this is null, no earlier stay is recognised, because a list entry without a user gives
   * undefined, which is not strictly equal to null.
   */
  userId: number | null;
  /** The user's own groups. */
  groupIds: number[];
  isInviterFriend: boolean;
  isMicUndecided: boolean;
};

export type Joining = {
  image: NativeAsset;
  heading: string;
  subheading?: string;
  /**
   * Left out for cards that wait or merely refuse.
   */
  roommates?: "withTimer" | "withoutTimer";
  /** Which buttons the card has. */
  offer: "wait" | "close" | "turnToInviter" | "enableMicAndJoin" | "join";
};

type Room = NonNullable<JoinableRoomAnswer["room"]>;

/**
 * Gives null or undefined when any link is missing. Callers test for a falsy value, so an empty
 * name also counts as no inviter.
 */
const getInviterName = (room: Room | null | undefined) => room?.invitedBy?.userProfileEditable?.displayName;

/**
 * The reason has already gone through t at the caller, where the literal text stands.
 */
const refuse = (reason: string): Joining => ({
  image: nativeAssets.iconJoinRoomFatalErr,
  heading: staticTr(t("Can't Join Room")),
  subheading: staticTr(reason),
  offer: "close",
});

/**
 * Without a name there is nobody to suggest, so the sentence stays general. useTurnToInviter
 * likewise gives no button then.
 */
const explainEnded = (inviterName: string | null | undefined, isFriend: boolean) => {
  if (!inviterName) return t("You can’t join this room.");
  return isFriend
    ? t(
        "Oh no! It looks like this room has already ended. You can message {inviterName} and get a new room started.",
        { inviterName },
      )
    : t(
        "Oh no! It looks like this room has already ended. You can send a friend request to {inviterName} and get a new room started.",
        { inviterName },
      );
};

const explainFull = (inviterName: string | null | undefined, isFriend: boolean) => {
  if (!inviterName) return t("You can’t join this room. Try again later.");
  return isFriend
    ? t(
        "Oh no! It looks like the room is already full. Why not send {inviterName} a message so you can play together some other time?",
        { inviterName },
      )
    : t(
        "Oh no! It looks like the room is already full. Why not send {inviterName} a friend request so you can play together some other time?",
        { inviterName },
      );
};

const explainInvitation = (room: Room, { userId, groupIds }: JoinSituation) => {
  const inviterName = getInviterName(room);
  // Any entry of the user in the list is enough, whatever its status.
  const hasEntry = room.users.nodes.some(({ user }) => user?.id === userId);
  if (!inviterName)
    return hasEntry ? t("You were previously in this room") : t("Room is unlocked for friends");
  // Only groups that have a name and that the user belongs to may be mentioned. Invited groups 5
  // "Chess club", 7 "Strangers" and 8 "Band" with own groups 5 and 8 give "Chess club, Band"; no
  // match gives an empty string.
  const myInvitedGroupNames = room.groups.nodes
    .filter(({ id, name }) => name && groupIds.includes(id))
    .map(({ name }) => name)
    .join(", ");
  // An entry of the user's own takes precedence over the groups, so "via" appears only if the
  // groups are the sole explanation.
  return hasEntry || !myInvitedGroupNames
    ? t("{inviterName} invited you to a room", { inviterName })
    : t("{inviterName} invited you to a room via {myInvitedGroupNames}", {
        inviterName,
        myInvitedGroupNames,
      });
};

/** The content of the card. If several things prevent joining, the first one is explained. */
export const describeJoining = (situation: JoinSituation): Joining => {
  const { isLoading, hasFailed, joinableRoom, userState, isInviterFriend, isMicUndecided } = situation;
  const heading = staticTr(t("Join Room"));
  // Waits only while there is nothing to show. When an earlier answer is present during loading,
  // the card continues with that answer.
  if (isLoading && !joinableRoom) return { image: nativeAssets.iconJoinRoom, heading, offer: "wait" };

  // Comes before the answer is read, so a room that is still at hand cannot hide the failure.
  if (hasFailed) return refuse(t("You can’t join this room. Try again later."));
  if (userState === "IN_ROOM")
    return refuse(t("Oops! You are already in a room. Exit the room you are in to join this room."));
  if (userState === "MATCHING")
    return refuse(
      t("Darn! You can’t join this room while matchmaking. Stop matchmaking to join a new room."),
    );

  // Without an answer both values are undefined, no code matches, and the check for a missing room
  // further down refuses.
  const { room, err } = joinableRoom ?? {};
  const { codes } = errorParser(err);
  // Either sign is enough. The error may come without a room, in which case the inviter's name is
  // undefined and the general sentence is used. This must stay ahead of the check for a full room,
  // since a room can be both.
  if (codes.has("USER_JOINABLE_ROOM_ROOM_ENDED") || room?.endedAt)
    return {
      image: nativeAssets.iconJoinRoomEnded,
      heading: staticTr(t("Room has Ended")),
      subheading: staticTr(explainEnded(getInviterName(room), isInviterFriend)),
      roommates: "withTimer",
      offer: "turnToInviter",
    };
  if (codes.has("USER_JOINABLE_ROOM_ROOM_FULL") || room?.isRoomFull)
    return {
      image: nativeAssets.artNoRooms,
      heading: staticTr(t("Room is Full")),
      subheading: staticTr(explainFull(getInviterName(room), isInviterFriend)),
      roommates: "withoutTimer",
      offer: "turnToInviter",
    };
  // Catches the remaining errors even if a room came with them. After this line the room is
  // certain to exist.
  if (err || !room) return refuse(t("You can’t join this room. Try again later."));

  // An undecided microphone does not prevent joining; it changes the picture and makes the button
  // ask for permission first.
  return {
    image: isMicUndecided ? nativeAssets.iconJoinRoomErr : nativeAssets.iconJoinRoom,
    heading,
    subheading: staticTr(explainInvitation(room, situation)),
    roommates: "withTimer",
    offer: isMicUndecided ? "enableMicAndJoin" : "join",
  };
};
