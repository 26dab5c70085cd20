/*
 * Creates a group and puts it at once into the cached list of friends and groups. The ids known
 * before the request are kept, so that after a lost answer a newly listed group can be told from
 * older ones. Errors become alerts, with separate texts for blocked names.
 */
import { useMutation } from "@apollo/client/react";
import {
  CreateGroupDocument,
  FriendsAndGroupsDocument,
  type GroupFragment,
} from "@/graphql/documents.generated";
import { errHandler } from "@/graphql/errHandler";
import { getClient } from "@/graphql/liveClient";
import { ifLost } from "@/graphql/lostAnswers";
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

/** Undefined if the list was never loaded. */
const readGroupIds = () =>
  getClient()
    .readQuery({ query: FriendsAndGroupsDocument })
    ?.currentUserGroups?.nodes.map(({ id }) => id);

export const useCreateGroupMutation = () => {
  const [mutate, { loading: createGroupLoading }] = useMutation(CreateGroupDocument);

  /** Returns the group, or false after a failure, for which an alert was shown. */
  const createGroup = async (variables: NewGroup): Promise<GroupFragment | undefined | false> => {
    // Must be read before the mutation runs; afterwards the list could already hold the new group,
    // which would then look old.
    const earlierIds = readGroupIds();
    // With earlier ids 3 and 5, a listed group 8 with the requested name and emoji is the new one,
    // while 5 is not, even if both match. If the list was never loaded, the comparison with false
    // fails and no group is taken for new.
    const isNew = ({ id, name, emoji }: GroupFragment) =>
      earlierIds?.includes(id) === false && name === variables.name && emoji === variables.emoji;
    const context = ifLost(FriendsAndGroupsDocument, {}, ({ currentUserGroups: groups }) => {
      const group = groups?.nodes.find(isNew);
      return group && { group };
    });
    try {
      const { data } = await mutate({ variables, context });
      const group = data?.currentUserCreateGroup?.group;
      if (group) updateFriendsAndGroupsQuery({ addGroup: group });
      // Undefined means success without a group in the answer, so callers must compare with false
      // to detect a failure.
      return group ?? undefined;
    } catch (err) {
      explain(err);
      return false;
    }
  };

  return { createGroup, createGroupLoading };
};
