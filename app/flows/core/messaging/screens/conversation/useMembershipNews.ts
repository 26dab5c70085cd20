import { useEffect, useRef } from "react";
import type { GroupMsgFragment } from "@/graphql/documents.generated";
import { useTypedSelector } from "@/store/useTypedSelector";
import { refetchMembership } from "../../refetchMembership";

const membershipTypes: string[] = ["SYSTEM_ADDED_USERS", "SYSTEM_JOINED_GROUP", "SYSTEM_LEFT_GROUP"];

type Shown = { groupId: number | null; msgs: GroupMsgFragment[]; isLoading: boolean };

/**
 * Messages tell that somebody has come or gone, but not who is left, nor who runs the group now. Gives whether the user
 * has been removed.
 */
export const useMembershipNews = ({ groupId, msgs, isLoading }: Shown) => {
  const appUserId = useTypedSelector(({ appUser }) => appUser.id);
  const news = msgs.find(({ type }) => membershipTypes.includes(type));
  const order = news?.groupMsgOrder ?? 0;
  // Whoever was removed is told nothing more.
  const isOut = news?.type === "SYSTEM_LEFT_GROUP" && !!news.systemAboutUserIds?.includes(appUserId);
  const knownOrder = useRef<number>(undefined);

  useEffect(() => {
    if (isLoading || !groupId) return;
    if (knownOrder.current !== undefined && order > knownOrder.current && !isOut) refetchMembership(groupId);
    knownOrder.current = order;
  }, [isLoading, groupId, order, isOut]);
  return isOut;
};
