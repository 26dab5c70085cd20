import { useEffect, useRef } from "react";

type OlderMsgs = {
  groupId: number | null;
  pageInfo: { hasNextPage: boolean; endCursor: string | null } | undefined;
  /** The list is being fetched, and would lose what is added to it now. */
  isBusy: boolean;
  fetchMore: (page: { groupId: number; after: string }) => void;
};

/** Gives what to do at the oldest message. Whoever gets there too early has the next page as soon as it can come. */
export const useOlderMsgs = ({ groupId, pageInfo, isBusy, fetchMore }: OlderMsgs) => {
  const isWanted = useRef(false);

  const fetchWanted = () => {
    if (!isWanted.current || isBusy) return;
    isWanted.current = false;
    if (groupId && pageInfo?.hasNextPage && pageInfo.endCursor)
      fetchMore({ groupId, after: pageInfo.endCursor });
  };
  useEffect(fetchWanted);

  return () => {
    isWanted.current = true;
    fetchWanted();
  };
};
