/*
 * Turns the server's answer into the room and roommates that room/receiveActiveRoomDetails
 * expects. Required fields are checked before anything is built, so a caller gets either a
 * complete result or an exception, never half a room. Optional parts, such as the game or the ICE
 * servers, fall back to null, zero or an empty list.
 */
import type { CreateRoomResultQueryFragment, JoinRoomMutation } from "@/graphql/documents.generated";
import type { LockStatus } from "@/roomEngine/dependencies/roomTypes";
import type { RequestAction } from "@/requests/request";
import type { RoommateToMeet } from "@/requests/roomRequests";
import { isNotNull } from "@/utils/isNotNull";
import { OrderedMap } from "@/utils/OrderedMap";

export type RoomAnswer =
  CreateRoomResultQueryFragment | NonNullable<NonNullable<JoinRoomMutation["currentUserJoinRoom"]>["query"]>;

type Entry = { isOutgoingCall: boolean; startMuted?: boolean };
type StartRequest = RequestAction<"room/receiveActiveRoomDetails">;

/**
 * Rejects every falsy value, not just null and undefined: a maxRoommateCount of 0 or an empty
 * socketUrl throws too.
 */
const need = <Value>(value: Value, name: string) => {
  if (!value) throw { msg: `${name} should be defined` };
  return value as NonNullable<Value>;
};

/**
 * Narrows the server's value to the two statuses accepted here; any other one makes readRoomAnswer
 * throw instead of reaching the engine.
 */
const isLockStatus = (status: unknown): status is LockStatus =>
  status === "LOCKED" || status === "UNLOCKED_FRIENDS_GROUPMATES";

/** Reads the server's answer to a request for a room. Throws if something is missing. */
export const readRoomAnswer = (
  answer: RoomAnswer,
  { isOutgoingCall, startMuted = false }: Entry,
): Pick<StartRequest, "room" | "roommates"> => {
  const room = need(answer.currentUserRoom, "currentUserRoom");
  const { nodes } = need(answer.currentUserRoommates, "currentUserRoommates");
  const socketUrl = need(answer.currentUserRoomSocketUrl, "socketUrl");
  const maxRoommateCount = need(room.maxRoommateCount, "maxRoommateCount");
  const { lockStatus } = room;
  if (!isLockStatus(lockStatus)) throw { msg: "lockStatus is invalid", lockStatus };
  const callKeepId = need(room.callKeepId, "callKeepId");
  const callKeepUuid = need(room.callKeepUuid, "callKeepUuid");

  const roommates: [number, RoommateToMeet][] = [];
  for (const { userId, status, userProfileReadonly, userProfileEditable } of nodes) {
    // Comes before the profile checks, so that a missing profile of somebody who has left cannot
    // keep the user out. If all nodes are "GONE_LEFT", the map is empty and the room is entered
    // solo.
    if (status === "GONE_LEFT") continue;
    const { isFeedbackPending } = need(userProfileReadonly, "userProfileReadonly");
    const { displayName, avatar } = need(userProfileEditable, "userProfileEditable");
    const info = {
      roommateId: userId,
      displayName: need(displayName, "displayName"),
      isFeedbackPending,
      avatar: avatar?.filter(isNotNull) ?? [],
    };
    // Keyed by user id. The isOutgoingCall flag is the same for all roommates, since it describes
    // the request and not the person.
    roommates.push([userId, { info, playerId: null, isOutgoingCall }]);
  }

  // May be absent when no game is on. Then the ids and the status become null and both protocol
  // versions 0, and readGame later yields null for the room.
  const game = room.enteringRoomInfo;
  return {
    room: {
      id: room.id,
      type: room.type,
      maxRoommateCount,
      lockStatus,
      socketUrl,
      iceServers: (answer.currentUserRoomIceServers ?? []) as RTCIceServer[],
      addedByUserId: null,
      addedUsingGroup: null,
      shareLink: room.shareLink,
      createdAt: room.createdAt,
      gameId: game?.gameId ?? null,
      gameVersionId: game?.gameVersionId ?? null,
      gameStatus: game?.gameStatus ?? null,
      clientProtocolVersion: game?.clientProtocolVersion ?? 0,
      sdkProtocolVersion: game?.sdkProtocolVersion ?? 0,
      startMuted,
      callKeepId,
      callKeepUuid,
    },
    roommates: OrderedMap(roommates),
  };
};
