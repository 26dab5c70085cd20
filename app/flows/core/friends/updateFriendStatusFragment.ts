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

/** Friends are listed with the end of their room: a room that nobody has fetched yet goes on. */
const makeKnown = (room: FriendStatus["joinableRoom"]) => {
  if (!room) return;
  const { cache } = getClient();
  const record = { id: cache.identify(room), fragment: RoomEndedAtFragmentDoc };
  if (!cache.readFragment(record)) cache.writeFragment({ ...record, data: { ...room, endedAt: null } });
};

/** Also false when one of the times is missing. */
const isLater = (time: string | null, than: string | null) => Date.parse(time ?? "") > Date.parse(than ?? "");

/** Statuses come by push and by asking, in any order: the later one holds. */
export const updateFriendStatusFragment = (input: FriendStatus | Change) => {
  const aboutUserId = "update" in input ? input.id : input.aboutUserId;
  updateFragment({
    id: getClient().cache.identify({ __typename: "UserUserFriend", aboutUserId }),
    fragment: FriendStatusFragmentDoc,
    produceNewData: (friend) => {
      if ("update" in input) return input.update(friend);
      if (!isLater(input.systemTime, friend.systemTime)) return;
      makeKnown(input.joinableRoom);
      // Its own id stays: lists know the row by it.
      Object.assign(friend, input, { id: friend.id });
    },
  });
};
