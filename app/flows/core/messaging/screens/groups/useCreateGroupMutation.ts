import { useMutation } from "@apollo/client/react";
import { CreateGroupDocument, type GroupFragment } from "@/graphql/documents.generated";
import { errHandler } from "@/graphql/errHandler";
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

export const useCreateGroupMutation = () => {
  const [mutate, { loading: createGroupLoading }] = useMutation(CreateGroupDocument);

  /** Gives the group; false when it was refused, which the user has been told. */
  const createGroup = async (variables: NewGroup): Promise<GroupFragment | undefined | false> => {
    try {
      const { data } = await mutate({ variables });
      const group = data?.currentUserCreateGroup?.group;
      if (group) updateFriendsAndGroupsQuery({ addGroup: group });
      return group ?? undefined;
    } catch (err) {
      explain(err);
      return false;
    }
  };

  return { createGroup, createGroupLoading };
};
