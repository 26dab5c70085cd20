/*
 * Lists the members of a group as flat records: each membership is merged with its profile, those
 * whose status starts with "GONE" are left out, and the rest are sorted by online status.
 */
import { createQueryHook } from "@/graphql/createQueryHook";
import { GroupmatesDocument, type GroupmateFragment } from "@/graphql/documents.generated";

export const mapGroupmate = ({ userProfileEditable, ...membership }: GroupmateFragment) => ({
  userId: membership.userId,
  displayName: userProfileEditable?.displayName,
  avatar: userProfileEditable?.avatar,
  onlineStatus: membership.onlineStatus,
  groupId: membership.groupId,
  status: membership.status,
  createdAt: membership.createdAt,
});

export type GroupmateRecord = ReturnType<typeof mapGroupmate>;

export const isGroupmateActive = ({ status }: Pick<GroupmateRecord, "status">) => !status.startsWith("GONE");

/**
 * A number, so that the sort can subtract: active 0 minus inactive 1 is -1, which puts the active
 * one first. Equal ones keep their order from the answer, as toSorted is stable.
 */
const isInactive = ({ onlineStatus }: GroupmateRecord) => Number(onlineStatus === "INACTIVE");

/** The other members of a group. Inactive ones come last. */
export const useGroupmatesQuery = createQueryHook(GroupmatesDocument, {
  variables: ({ groupId }: { groupId?: number | null }) => (groupId ? { groupId } : "SKIP"),
  data: (answer) => ({
    groupmates: (answer?.currentUserGroupmatesByGroupId?.nodes ?? [])
      .map(mapGroupmate)
      .filter(isGroupmateActive)
      .toSorted((a, b) => isInactive(a) - isInactive(b)),
  }),
});
