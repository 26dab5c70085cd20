import { useEffect, useEffectEvent, useRef } from "react";

const RETRY_AFTER = 3000;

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
  const asked = useRef<string>(undefined);
  const end = (pageInfo?.hasNextPage && pageInfo.endCursor) || undefined;

  const fetchWanted = () => {
    if (!isWanted.current || isBusy) return;
    isWanted.current = false;
    if (!groupId || !end) return;
    asked.current = end;
    fetchMore({ groupId, after: end });
  };
  useEffect(fetchWanted);

  const want = () => {
    isWanted.current = true;
    fetchWanted();
  };
  const wantAgain = useEffectEvent(want);

  // The list asks once for each end: whoever waits there without a line would do so for ever.
  useEffect(() => {
    if (isBusy || !end || asked.current !== end) return;
    const retry = setTimeout(() => wantAgain(), RETRY_AFTER);
    return () => clearTimeout(retry);
  }, [isBusy, end]);

  return want;
};
