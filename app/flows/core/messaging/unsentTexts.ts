/** Typed texts that could not be sent, until the composer of their conversation has taken them back. */
import { useAtomValue } from "jotai";
import { atom } from "jotai/vanilla";
import { useCallback, useEffect } from "react";
import { store } from "@/atoms/atomStore";
import type { GroupMsgFragment } from "@/graphql/documents.generated";

type Outgoing = {
  text: string | null;
  cannedMsgId: number | null;
  userId: number | null;
  /** The newest message of the conversation when this one was to go out. */
  newestOrder: number;
};

const unsentTextsAtom = atom<Readonly<Record<string, Outgoing>>>({});

export const keepUnsentText = (conversation: string, unsent: Outgoing) =>
  store.set(unsentTextsAtom, (texts) => ({ ...texts, [conversation]: unsent }));

/** Where only the answer was lost, the message is among the others, and would be sent twice. */
export const hasArrived = (
  { text, cannedMsgId, userId, newestOrder }: Outgoing,
  msgs: readonly GroupMsgFragment[],
) =>
  msgs.some(
    (msg) =>
      msg.groupMsgOrder > newestOrder &&
      msg.userId === userId &&
      msg.text === text &&
      msg.cannedMsgId === cannedMsgId,
  );

export const useUnsentText = (conversation: string, msgs: readonly GroupMsgFragment[]) => {
  const unsent = useAtomValue(unsentTextsAtom, { store })[conversation];
  const takeUnsentText = useCallback(
    () => store.set(unsentTextsAtom, ({ [conversation]: _, ...others }) => others),
    [conversation],
  );

  const isSent = unsent !== undefined && hasArrived(unsent, msgs);
  useEffect(() => {
    if (isSent) takeUnsentText();
  }, [isSent, takeUnsentText]);

  return { unsentText: isSent ? undefined : unsent?.text, takeUnsentText };
};
