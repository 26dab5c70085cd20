/** Typed texts that could not be sent, until the composer of their conversation has taken them back. */
import { useAtomValue } from "jotai";
import { atom } from "jotai/vanilla";
import { useCallback, useEffect } from "react";
import { store } from "@/atoms/atomStore";
import type { GroupMsgFragment } from "@/graphql/documents.generated";

type UnsentText = {
  text: string;
  userId: number | null;
  /** The newest message of the conversation when the text was to go out. */
  newestOrder: number;
};

const unsentTextsAtom = atom<Readonly<Record<string, UnsentText>>>({});

export const keepUnsentText = (conversation: string, unsent: UnsentText) =>
  store.set(unsentTextsAtom, (texts) => ({ ...texts, [conversation]: unsent }));

/** Where only the answer was lost, the text is among the messages, and would be sent twice. */
const hasArrived = (unsent: UnsentText, msgs: readonly GroupMsgFragment[]) =>
  msgs.some(
    ({ groupMsgOrder, text, userId }) =>
      groupMsgOrder > unsent.newestOrder && text === unsent.text && userId === unsent.userId,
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
