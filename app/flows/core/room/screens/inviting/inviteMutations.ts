/**
 * Sends invitations to the room. While a call runs, its row shows the result and cannot be pressed: after a success
 * long enough to be read, after a failure only until then.
 */
import type { OperationVariables, TypedDocumentNode } from "@apollo/client";
import {
  InviteGroupToRoomDocument,
  InviteRoommateDocument,
  PokeRoommateDocument,
  type InviteGroupToRoomMutationVariables,
  type InviteRoommateMutationVariables,
  type PokeRoommateMutationVariables,
} from "@/graphql/documents.generated";
import { errHandler, type ErrorTable } from "@/graphql/errHandler";
import { getClient } from "@/graphql/liveClient";
import { staticTr, t } from "@/translation/tr";
import { useCurrentRoomQuery } from "../../useCurrentRoomQuery";
import { updateCurrentRoomQuery } from "./updateCurrentRoomQuery";

const READING_TIME = 3000;

const explain = (err: unknown, others?: ErrorTable) =>
  errHandler(err, {
    default: { alert: staticTr(t("Your request couldn't be accomplished. Please retry.")) },
    ...others,
  });

const send = <Variables extends OperationVariables>(
  mutation: TypedDocumentNode<unknown, Variables>,
  variables: Variables,
) =>
  Promise.all([
    getClient().mutate({ mutation: mutation as TypedDocumentNode<unknown>, variables }),
    new Promise((resolve) => setTimeout(resolve, READING_TIME)),
  ]);

/** Undoes the change in the cache, and loads the room again for other changes. */
const takeBack = (undo: () => void) => {
  undo();
  useCurrentRoomQuery.refetch({});
};

export const inviteRoommate = async (variables: InviteRoommateMutationVariables) => {
  const undo = updateCurrentRoomQuery({ roomId: variables.pRoomId, userId: variables.aboutUserId });
  try {
    await send(InviteRoommateDocument, variables);
  } catch (err) {
    takeBack(undo);
    // No alert: the person is in the room already.
    explain(err, { USER_INVITE_ROOMMATE_ABOUT_USER_HAS_STATUS_IN_ROOM: {} });
  }
};

export const inviteGroupToRoom = async (variables: InviteGroupToRoomMutationVariables) => {
  const undo = updateCurrentRoomQuery(variables);
  try {
    await send(InviteGroupToRoomDocument, variables);
  } catch (err) {
    takeBack(undo);
    explain(err);
  }
};

export const pokeRoommate = async (variables: PokeRoommateMutationVariables) => {
  try {
    await send(PokeRoommateDocument, variables);
  } catch (err) {
    explain(err);
  }
};
