/*
 * Edits the cached info of one group: the numeric id becomes the cache's key for a Group, and
 * produceNewData changes the draft it is handed.
 */
import type { Draft } from "immer";
import { updateFragment } from "@/graphql/cacheEdits";
import { GroupInfoFragmentDoc, type GroupInfoFragment } from "@/graphql/documents.generated";
import { getClient } from "@/graphql/liveClient";

type Edit = { id: number; produceNewData: (group: Draft<GroupInfoFragment>) => void };

export const updateGroupInfoFragment = ({ id, produceNewData }: Edit) =>
  updateFragment({
    id: getClient().cache.identify({ __typename: "Group", id }),
    fragment: GroupInfoFragmentDoc,
    produceNewData,
  });
