import { useEffect, useRef } from "react";
import type { GroupMsgFragment } from "@/graphql/documents.generated";
import { useTypedSelector } from "@/store/useTypedSelector";
import { refetchMembership } from "../../refetchMembership";

const membershipTypes: string[] = ["SYSTEM_ADDED_USERS", "SYSTEM_JOINED_GROUP", "SYSTEM_LEFT_GROUP"];

type Shown = { groupId: number | null; msgs: GroupMsgFragment[]; isLoading: boolean };

/** Fetches the members again when a message says that some have come or gone. Returns whether the user was removed. */
export const useMembershipNews = ({ groupId, msgs, isLoading }: Shown) => {
  const appUserId = useTypedSelector(({ appUser }) => appUser.id);
  const news = msgs.find(({ type }) => membershipTypes.includes(type));
  const order = news?.groupMsgOrder ?? 0;
  // The server no longer tells a removed user who is in the group.
  const isOut = news?.type === "SYSTEM_LEFT_GROUP" && !!news.systemAboutUserIds?.includes(appUserId);
  const knownOrder = useRef<number>(undefined);

  useEffect(() => {
    if (isLoading || !groupId) return;
    if (knownOrder.current !== undefined && order > knownOrder.current && !isOut) refetchMembership(groupId);
    knownOrder.current = order;
  }, [isLoading, groupId, order, isOut]);
  return isOut;
};
