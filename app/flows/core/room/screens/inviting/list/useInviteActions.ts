/*
 * Starts invitations and reminders, and records by row key which of them are running. Invitations
 * go straight from the row through `run` to a mutation. A reminder takes a detour: `remind` opens
 * a pop-up with the id of a callback, and that callback, `poke`, does the sending, so the list can
 * show it as pending.
 */
import { useCallback, useMemo, useState } from "react";
import { useFriendsAndGroupsQuery } from "@/graphql/queries/useFriendsAndGroupsQuery";
import { navigate } from "@/routes/navigationService";
import { getState } from "@/store/liveStore";
import { inviteGroupToRoom, inviteRoommate, pokeRoommate } from "../inviteMutations";
import type { InviteGroup, InvitePerson } from "../inviteListItem";
import { pokeInvitedUserCallback } from "./pokeInvitedUserCallback";

/** The action that is running for a row. */
export type PendingAction = "invited" | "poked";

/**
 * Called when a button is pressed, outside rendering, so it takes the friends with `read` and not
 * through the hook.
 */
const isFriend = (userId: number) =>
  useFriendsAndGroupsQuery
    .read({})
    .friends.some(({ id, friendshipStatus }) => id === userId && friendshipStatus === "FRIEND");

type Options = {
  /** The group whose members are listed. */
  groupId?: number;
  hasJustMoved: () => boolean;
};

/** Sends invitations and reminders. Each row can have one running at the same time. */
export const useInviteActions = ({ groupId, hasJustMoved }: Options) => {
  const [pendingActions, setPendingActions] = useState<Record<string, PendingAction | undefined>>({});

  // Does nothing without a current room. The key is removed only after `send` has resolved, so
  // `send` has to handle its own failures; if it threw, the row would stay disabled. Both updates
  // start from the latest state, so that actions of several rows don't overwrite each other.
  const run = useCallback(
    async (key: string, action: PendingAction, send: (roomId: number) => Promise<void>) => {
      const roomId = getState().room.id;
      if (!roomId) return;
      setPendingActions((pending) => ({ ...pending, [key]: action }));
      await send(roomId);
      setPendingActions(({ [key]: _settled, ...others }) => others);
    },
    [],
  );

  // Gets only a user id from the pop-up, so it builds the row key itself.
  const poke = useCallback(
    (aboutUserId: number) =>
      void run(`user-${aboutUserId}`, "poked", (pRoomId) => pokeRoommate({ pRoomId, aboutUserId })),
    [run],
  );
  const callbackId = pokeInvitedUserCallback.useSetCallback(poke);

  // Rows are memoized and get this object as a prop, so it must stay the same between renders.
  const actions = useMemo(
    () => ({
      invitePerson: ({ key, id: aboutUserId }: InvitePerson) => {
        if (hasJustMoved()) return;
        // The server needs the group only for people who are not friends.
        const viaGroupId = isFriend(aboutUserId) ? null : groupId;
        void run(key, "invited", (pRoomId) => inviteRoommate({ pRoomId, aboutUserId, groupId: viaGroupId }));
      },
      inviteGroup: ({ key, id }: InviteGroup) => {
        if (hasJustMoved()) return;
        void run(key, "invited", (roomId) => inviteGroupToRoom({ roomId, groupId: id }));
      },
      remind: (item: InvitePerson) => navigate("NOTIFY_INVITED_USER_POP_UP", { callbackId, groupId, item }),
    }),
    [callbackId, groupId, hasJustMoved, run],
  );
  return { pendingActions, actions };
};

export type InviteActions = ReturnType<typeof useInviteActions>["actions"];
