import { useMutation } from "@apollo/client/react";
import { useRef, useState } from "react";
import {
  CreateGroupDocument,
  FriendsAndGroupsDocument,
  type GroupFragment,
} from "@/graphql/documents.generated";
import { errHandler } from "@/graphql/errHandler";
import { hasNoAnswer } from "@/graphql/failures";
import { getClient } from "@/graphql/liveClient";
import { lookWhetherDone } from "@/graphql/lookWhetherDone";
import { skipTr, staticTr, t } from "@/translation/tr";
import { updateFriendsAndGroupsQuery } from "../../updateFriendsAndGroupsQuery";

type NewGroup = { name: string; emoji: string };

const explain = (err: unknown) =>
  errHandler(err, {
    default: { alert: staticTr(t("Unable to create group. Please retry!")) },
    CHECK_GROUP_NAME_BLOCKED_COMMUNITY_STANDARD: {
      alert: staticTr(t("{0} Group name should be friendly!", { 0: skipTr("🥰") })),
    },
    CHECK_GROUP_NAME_BLOCKED_PERSONAL_INFO: {
      alert: staticTr(t("{0} Group name should have no personal information!", { 0: skipTr("⚠️") })),
    },
  });

const findGroup = async ({ name, emoji }: NewGroup, earlierIds: readonly number[]) => {
  const { data } = await getClient().query({ query: FriendsAndGroupsDocument, fetchPolicy: "network-only" });
  const isNew = (group: GroupFragment) =>
    !earlierIds.includes(group.id) && group.name === name && group.emoji === emoji;
  return data?.currentUserGroups?.nodes.find(isNew);
};

/** Undefined if the list was never loaded: without it an older group cannot be told from the new one. */
const readGroupIds = () =>
  getClient()
    .readQuery({ query: FriendsAndGroupsDocument })
    ?.currentUserGroups?.nodes.map(({ id }) => id);

export const useCreateGroupMutation = () => {
  const [mutate] = useMutation(CreateGroupDocument);
  const [createGroupLoading, setIsCreating] = useState(false);
  /** The groups from before a call whose answer was lost. If there is another one now, the call has worked. */
  const earlierIds = useRef<readonly number[]>(undefined);

  const create = async (variables: NewGroup): Promise<GroupFragment | undefined> => {
    const madeBefore = earlierIds.current && (await findGroup(variables, earlierIds.current));
    if (madeBefore) return madeBefore;
    const knownIds = readGroupIds();
    try {
      const { data } = await mutate({ variables });
      const group = data?.currentUserCreateGroup?.group;
      if (group) updateFriendsAndGroupsQuery({ addGroup: group });
      return group ?? undefined;
    } catch (err) {
      if (!knownIds || !hasNoAnswer(err)) throw err;
      earlierIds.current = knownIds;
      const made = await lookWhetherDone(() => findGroup(variables, knownIds));
      if (made) return made;
      throw err;
    }
  };

  /** Returns the group, or false after a failure, for which an alert was shown. */
  const createGroup = async (variables: NewGroup): Promise<GroupFragment | undefined | false> => {
    setIsCreating(true);
    try {
      return await create(variables);
    } catch (err) {
      explain(err);
      return false;
    } finally {
      setIsCreating(false);
    }
  };

  return { createGroup, createGroupLoading };
};
