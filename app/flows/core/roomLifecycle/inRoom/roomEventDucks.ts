/** Sends records of how a call went to the server. If one gets lost, the user is not told. */
import { select } from "redux-saga/effects";
import { wendleVersion } from "@/config/stage";
import { gqlSagaAction } from "@/ducks/gql/gqlSagaAction";
import {
  CreateRoomConnectionUserEventDocument,
  CreateRoomUserEventDocument,
  type CreateRoomConnectionUserEventMutationVariables,
  type CreateRoomUserEventMutationVariables,
} from "@/graphql/documents.generated";
import { redact } from "@/logging/redact";
import type { CompletedAction, Saga } from "@/store/duck";
import type { State } from "@/store/initialState";

const USER_EVENT = "CREATE_ROOM_USER_EVENT";
const CONNECTION_EVENT = "CREATE_ROOM_CONNECTION_USER_EVENT";

/**
 * Prepares the free-form part of a record. `new Error("x")` becomes { msg: "x" }, any other `err`
 * stays as it is, and an undefined one leaves no field. The version comes last, so it wins over a
 * field of the same name in `info`.
 */
const describe = ({ err, ...info }: Record<string, unknown> = {}) =>
  redact({
    ...info,
    // An exception has no fields of its own that JSON would keep.
    ...(err !== undefined && { err: err instanceof Error ? { msg: err.message } : err }),
    clientVersion: wendleVersion,
  });

/**
 * Records an event of the user in a room. Without a user id or a room id it throws while the
 * payload is built.
 */
export const createRoomUserEvent = gqlSagaAction({
  actionRootName: USER_EVENT,
  gqlQuery: CreateRoomUserEventDocument,
  *constructApiPayload({ name, msg, info, roomId: givenRoomId }): Saga<CreateRoomUserEventMutationVariables> {
    const { appUser, room }: State = yield select();
    // A caller such as `endRoom` passes the id itself, because the state may no longer hold the
    // room when the record is made.
    const roomId = givenRoomId ?? room.id;
    if (!appUser.id) throw { msg: "userId should be defined" };
    if (!roomId) throw { msg: "roomId should be defined" };
    return {
      userId: appUser.id,
      roomId,
      name,
      msg,
      clientOccurredAt: new Date().toISOString(),
      info: describe(info),
    };
  },
  normalizeResponse: (): CompletedAction => ({ type: USER_EVENT, status: "COMPLETED" }),
});

/**
 * Records an event of a single link, which is identified by its connection id and not by the room.
 * The time comes from the caller, so it is the moment of the event and not that of the request.
 */
export const createRoomConnectionUserEvent = gqlSagaAction({
  actionRootName: CONNECTION_EVENT,
  gqlQuery: CreateRoomConnectionUserEventDocument,
  *constructApiPayload({
    name,
    msg,
    connectionId,
    clientOccurredAt,
    info,
  }): Saga<CreateRoomConnectionUserEventMutationVariables> {
    const { appUser }: State = yield select();
    return {
      userId: appUser.id!,
      connectionId,
      name,
      msg,
      clientOccurredAt: clientOccurredAt.toISOString(),
      info: describe(info),
    };
  },
  normalizeResponse: (): CompletedAction => ({ type: CONNECTION_EVENT, status: "COMPLETED" }),
});
