import { useEffect, useEffectEvent, useRef } from "react";
import { mayPass } from "@/graphql/failures";

const RETRY_AFTER = 3000;

type OlderMsgs = {
  groupId: number | null;
  pageInfo: { hasNextPage: boolean; endCursor: string | null } | undefined;
  /** The list is being fetched: a page that is added now would be lost. */
  isBusy: boolean;
  fetchMore: (page: { groupId: number; after: string }) => Promise<unknown>;
};

/** Returns a function that fetches the next older page. If the list is busy, the page is fetched afterwards. */
export const useOlderMsgs = ({ groupId, pageInfo, isBusy, fetchMore }: OlderMsgs) => {
  const isWanted = useRef(false);
  const asked = useRef<string>(undefined);
  const end = (pageInfo?.hasNextPage && pageInfo.endCursor) || undefined;

  const fetchWanted = () => {
    if (!isWanted.current || isBusy) return;
    isWanted.current = false;
    if (!groupId || !end) return;
    asked.current = end;
    fetchMore({ groupId, after: end }).catch((err) => {
      if (!mayPass(err)) asked.current = undefined;
    });
  };
  useEffect(fetchWanted);

  const want = () => {
    isWanted.current = true;
    fetchWanted();
  };
  const wantAgain = useEffectEvent(want);

  // The list calls only once for each end that it reaches, so a page whose answer was lost is asked for again here.
  useEffect(() => {
    if (isBusy || !end) return;
    const retry = setTimeout(() => {
      if (asked.current === end) wantAgain();
    }, RETRY_AFTER);
    return () => clearTimeout(retry);
  }, [isBusy, end]);

  return want;
};
