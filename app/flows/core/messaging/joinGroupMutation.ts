import { createAlert } from "@/alerts/createAlert";
import { GroupByLinkKeyDocument, GroupByTagDocument, JoinGroupDocument } from "@/graphql/documents.generated";
import { errHandler } from "@/graphql/errHandler";
import { getClient } from "@/graphql/liveClient";
import { dispatch, request } from "@/requests/request";
import { staticTr, t } from "@/translation/tr";
import { nameGroup } from "./nameGroup";

type JoinRequest = { tag: string } | { linkKey: string };

export const getGroupByTag = async (tag: string) =>
  (await getClient().query({ query: GroupByTagDocument, variables: { tag } })).data?.groupByTag;

export const getGroupByLinkKey = async (linkKey: string) =>
  (await getClient().query({ query: GroupByLinkKeyDocument, variables: { linkKey } })).data
    ?.currentUserGroupByLinkKey;

const openGroup = (id: number) =>
  dispatch(request("msgs/openMessaging", { selectedGroupId: id, friendId: null }));

const openOwnGroup = async (wanted: JoinRequest) => {
  const found = "tag" in wanted ? getGroupByTag(wanted.tag) : getGroupByLinkKey(wanted.linkKey);
  const group = await found.catch(() => null);
  // Without a group, the conversation that was open last would appear, and the user might write there.
  if (group) openGroup(group.id);
};

/** For the answer to leaving a group, which may come when its user has joined again. */
export const joinedGroupIds = new Set<number>();

/** Joins the group of a tag or a link, and opens its conversation. */
export const joinGroupMutation = async (wanted: JoinRequest): Promise<void> => {
  try {
    const { data } = await getClient().mutate({ mutation: JoinGroupDocument, variables: wanted });
    const group = data?.currentUserJoinGroup?.group;
    if (!group) return;
    joinedGroupIds.add(group.id);
    openGroup(group.id);
    createAlert({ body: staticTr(t("Joined {0}! 🎉", { 0: nameGroup(group) })), mode: "SUCCESS" });
  } catch (err) {
    errHandler(err, {
      default: { alert: staticTr(t("Unable to join group. Please retry!")) },
      USER_JOIN_GROUP_ALREADY_MEMBER: {
        alert: [staticTr(t("You're already a member of the group 😎")), "SUCCESS"],
        handler: () => openOwnGroup(wanted),
      },
      USER_JOIN_GROUP_NOT_FOUND: {
        alert: staticTr(t("Invalid group invite. Ask your friend to share the link again!")),
      },
      USERS_JOIN_GROUP_TOO_MANY_MEMBERS: { alert: staticTr(t("Group is full, unable to join 😐.")) },
    });
  }
};
