/** Ratings, reports and wishes of users, which only the makers of the app read. */
import { Refusal } from "../server/refusal";
import { speakTo } from "../speech/speak";
import { t } from "../speech/tr";
import type { Note, User } from "../state/model";
import type * as Api from "../schema/types.generated";
import { mutation, checkOwn, type Context, type Resolvers } from "./context";
import { endFriendship, findFriendship, isBlocked, makeFriends } from "./friendships";
import { findUser } from "./users";

/**
 * Returns the stored object itself and no copy, so later changes to its content change the state
 * directly.
 */
const addNote = ({ parts, me }: Context, kind: Note["kind"], content: Note["content"]): Note => {
  const note = { id: parts.store.newId(), userId: me.id, kind, createdAt: new Date().toISOString(), content };
  parts.store.state.notes.push(note);
  return note;
};

/**
 * Looks only among the user's own notes. Callers depend on this, since their conditions do not
 * check whose note it is.
 */
const findNote = ({ parts, me }: Context, isWanted: (note: Note) => boolean) =>
  parts.store.state.notes.find((note) => note.userId === me.id && isWanted(note));

/**
 * Only these two fields go back to the phone; the rest of the note stays here.
 */
const describeFeedback = ({ id, content }: Note) => ({ id, comment: content.comment });

/** Two strangers become friends when both say yes after the room in which they met. */
const befriendIfBothWish = (context: Context, otherId: number, roomId: number) => {
  const { parts, me } = context;
  // Looks for the other's yes about this user in the same room. If Ada says yes to Bo after room
  // 7, nothing is found yet. When Bo then says yes to Ada for room 7, Ada's note is found and they
  // can become friends.
  const isWished = parts.store.state.notes.some(
    ({ kind, userId, content }) =>
      kind === "FEEDBACK" &&
      userId === otherId &&
      content.aboutUserId === me.id &&
      content.roomId === roomId &&
      content.addFriend,
  );
  const other = findUser(context, otherId);
  // Stops before anything is changed, so a wish between blocked people leaves the friendship
  // records alone.
  if (isBlocked(context, otherId)) return;
  const [mine, theirs] = [findFriendship(context, me.id, otherId), findFriendship(context, otherId, me.id)];
  // Saying yes takes back this user's own refusal, even while the other has not answered. A
  // refusal on the other's side still prevents the friendship below.
  if (mine) mine.hasRefused = false;
  // A wish from before the end of the friendship no longer counts.
  if (isWished && other && mine?.status !== "FRIEND" && !theirs?.hasRefused)
    makeFriends(context, other, "LIVE");
};

/** Takes the reported user out of the room. If that user made the room, the reporter leaves it instead. */
const part = (context: Context, other: User) => {
  const { me, parts } = context;
  const { rooms, store, pushes } = parts;
  // Comes before the early return, because the friendship must end whether or not the reporter is
  // in a room.
  endFriendship(context, other);
  const room = rooms.getCurrent(me.id);
  if (!room) return;
  // Compares the objects themselves, so `getCurrent` has to return the same one for everybody in a
  // room.
  const isInside = rooms.getCurrent(other.id) === room;
  // Holds only for a room of the type "FRIEND" whose maker is still inside. If Bo made it and Ada
  // reports him, Ada leaves; in a room of another type, Bo does.
  const isHost = isInside && room.type === "FRIEND" && room.createdByUserId === other.id;
  const leaver = isHost ? me : other;
  // Also if that person is still being called into the room.
  rooms.leave(room.id, leaver.id);
  // Somebody who was only being called in has no voice chat to lose, so no alert is sent.
  if (!isInside) return;
  // Without this alert, the room's sudden end would look like a fault.
  const payload = {
    title: "",
    body: speakTo(store, leaver)(t("Voice chat ended.")),
    mode: "DEFAULT",
  } as const;
  // Goes to whoever had to leave, which may be the reporter, and is worded for that person.
  pushes.toUser(leaver.id, [{ pushActionName: "PUSH_CREATE_ALERT", payload }]);
};

export const noteResolvers: Resolvers = {
  Mutation: {
    createUserRating: mutation(({ userRating }: Api.CreateUserRatingInput, context) => {
      // The note is stored under the signed-in user anyway. The check refuses input that names
      // somebody else, which would otherwise be filed under the wrong person.
      checkOwn(context, userRating.userId);
      return { userRating: addNote(context, "RATING", userRating) };
    }),
    createInterestRequest: mutation(({ interestRequest }: Api.CreateInterestRequestInput, context) => {
      checkOwn(context, interestRequest.userId);
      addNote(context, "INTEREST_REQUEST", interestRequest);
    }),
    currentUserReportUser: mutation(
      ({ clientMutationId: _id, ...report }: Api.CurrentUserReportUserInput, context) => {
        // A report counts as the same if person, type and room agree. The reason is not compared,
        // so another reason alone does not make a new report, but another type does.
        const isSame = ({ kind, content }: Note) =>
          kind === "REPORT" &&
          content.pAboutUserId === report.pAboutUserId &&
          content.pType === report.pType &&
          content.pRoomId === report.pRoomId;
        // Must come before the note is added, or each report would find itself.
        if (findNote(context, isSame)) throw new Refusal("USER_REPORT_USER_DUPLICATE_REPORT");
        const userUserFeedback = describeFeedback(addNote(context, "REPORT", report));
        // The report is already stored here, so it is kept even if the reported user cannot be
        // found.
        const other = findUser(context, report.pAboutUserId);
        if (other) part(context, other);
        return { userUserFeedback };
      },
    ),
    updateUserUserFeedbackById: mutation(({ id, patch }: Api.UpdateUserUserFeedbackByIdInput, context) => {
      // The id of another user's note is refused just like one that does not exist.
      const note = findNote(context, (candidate) => candidate.id === id);
      if (!note) throw new Refusal("USER_FEEDBACK_NOT_FOUND");
      // Replaces only the fields that the patch contains and leaves the others as they were.
      Object.assign(note.content, patch);
      return { userUserFeedback: describeFeedback(note) };
    }),
    upsertUserUserFeedbackByRoomIdAndUserIdAndAboutUserId: mutation(
      (
        { userUserFeedback, patch }: Api.UpsertUserUserFeedbackByRoomIdAndUserIdAndAboutUserIdInput,
        context,
      ) => {
        checkOwn(context, userUserFeedback.userId);
        const { roomId, aboutUserId } = userUserFeedback;
        // There is one feedback for each room and person. A second call changes the first note
        // instead of adding another, as an upsert should.
        const known = findNote(
          context,
          ({ kind, content }) =>
            kind === "FEEDBACK" && content.roomId === roomId && content.aboutUserId === aboutUserId,
        );
        if (known) Object.assign(known.content, patch);
        else addNote(context, "FEEDBACK", userUserFeedback);
        // Depends on this call's patch and not on what is stored, so a later change of only the
        // comment does not try to make friends again.
        if (patch.addFriend) befriendIfBothWish(context, aboutUserId, roomId);
      },
    ),
    currentUserTrackLinkShare: mutation((share: Api.CurrentUserTrackLinkShareInput, { parts, me }) => {
      parts.logRecords.add({ action: "LINK_SHARE", ...share }, me.id);
      const game = parts.store.state.games.find(({ linkKey }) => linkKey === share.pLinkKey);
      // Only links to a known game are counted, and opening a link is no share. The log above gets
      // every call.
      if (game && share.pAction !== "OPEN") game.shareCount++;
    }),
  },
};
