import type { Draft } from "immer";
import { updateFragment } from "@/graphql/cacheEdits";
import {
  FriendStatusFragmentDoc,
  RoomEndedAtFragmentDoc,
  type FriendStatusFragment,
} from "@/graphql/documents.generated";
import { getClient } from "@/graphql/liveClient";

type FriendStatus = Omit<FriendStatusFragment, "id"> & { id?: number };
type Change = { id: number; update: (friend: Draft<FriendStatusFragment>) => void };

/** The friends list also reads `endedAt`, which a status lacks. A room that is new to the cache has not ended. */
const makeKnown = (room: FriendStatus["joinableRoom"]) => {
  if (!room) return;
  const { cache } = getClient();
  const record = { id: cache.identify(room), fragment: RoomEndedAtFragmentDoc };
  if (!cache.readFragment(record)) cache.writeFragment({ ...record, data: { ...room, endedAt: null } });
};

/** Also false when one of the times is missing. */
const isLater = (time: string | null, than: string | null) => Date.parse(time ?? "") > Date.parse(than ?? "");

/** Statuses come by push and by polling, in any order: an older one never replaces a newer one. */
export const updateFriendStatusFragment = (input: FriendStatus | Change) => {
  const aboutUserId = "update" in input ? input.id : input.aboutUserId;
  updateFragment({
    id: getClient().cache.identify({ __typename: "UserUserFriend", aboutUserId }),
    fragment: FriendStatusFragmentDoc,
    produceNewData: (friend) => {
      if ("update" in input) return input.update(friend);
      if (!isLater(input.systemTime, friend.systemTime)) return;
      makeKnown(input.joinableRoom);
      // Keeps its id, by which lists identify the row.
      Object.assign(friend, input, { id: friend.id });
    },
  });
};
