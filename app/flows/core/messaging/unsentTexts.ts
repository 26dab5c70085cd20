/** Typed texts stay on the device from the tap on "Send" until the server has them, or their composer takes them back. */
import { useAtomValue } from "jotai";
import { atom } from "jotai/vanilla";
import { useCallback, useEffect } from "react";
import { store } from "@/atoms/atomStore";
import { editStored, storedAtom } from "@/atoms/persistedStore";
import { useActionCallbackRef } from "@/utils/useActionCallbackRef";
import type { GroupMsgFragment } from "@/graphql/documents.generated";

type Outgoing = {
  text: string | null;
  cannedMsgId: number | null;
  userId: number | null;
  /** The newest message of the conversation when this one was to go out; null where nobody knew. */
  newestOrder: number | null;
};

type OutgoingText = Outgoing & {
  conversation: string;
  /** Else it is under way, or the app was closed before anybody knew. */
  hasFailed: boolean;
};
type Texts = readonly OutgoingText[];

const storedTextsAtom = storedAtom<Texts>("unsentTexts", []);
const textsAtom = atom((get) => get(storedTextsAtom) ?? []);
const underWay = new Set<OutgoingText>();

const changeTexts = (edit: (texts: Texts) => Texts) => editStored(storedTextsAtom, edit);

/** Gives whether the text has gone out. */
export const keepUntilSent = async (
  conversation: string,
  outgoing: Outgoing,
  send: () => Promise<boolean>,
): Promise<boolean> => {
  const text = { ...outgoing, conversation, hasFailed: false };
  underWay.add(text);
  void changeTexts((texts) => [...texts, text]);
  let isSent = false;
  try {
    isSent = await send();
  } finally {
    const left = isSent ? [] : [{ ...text, hasFailed: true }];
    await changeTexts((texts) => texts.flatMap((each) => (each === text ? left : each)));
    underWay.delete(text);
  }
  return isSent;
};

/** Nothing of them is left for the next user of the phone. */
export const forgetUnsentTexts = () => void store.set(storedTextsAtom, []);

/** Where only the answer was lost, the message is among the others, and would be sent twice. */
export const hasArrived = (
  { text, cannedMsgId, userId, newestOrder }: Outgoing,
  msgs: readonly GroupMsgFragment[],
) =>
  newestOrder !== null &&
  msgs.some(
    (msg) =>
      msg.groupMsgOrder > newestOrder &&
      msg.userId === userId &&
      msg.text === text &&
      msg.cannedMsgId === cannedMsgId,
  );

type Shown = { msgs: readonly GroupMsgFragment[]; isLoading: boolean };

/** What did not go out, for the composer. */
export const useUnsentText = (conversation: string, { msgs, isLoading }: Shown) => {
  const texts = useAtomValue(textsAtom, { store }).filter(
    (text) => text.conversation === conversation && !underWay.has(text),
  );
  const arrived = texts.filter((text) => hasArrived(text, msgs));
  // Until the messages are here, nobody knows what became of a text with which the app was closed.
  const unsent = texts.filter((text) => !arrived.includes(text) && (text.hasFailed || !isLoading));

  const drop = (dropped: Texts) => void changeTexts((all) => all.filter((text) => !dropped.includes(text)));
  useEffect(() => {
    if (arrived.length > 0) drop(arrived);
  });
  const take = useActionCallbackRef(() => drop(unsent));

  return {
    unsentText: unsent.length > 0 ? unsent.map(({ text }) => text).join("\n") : undefined,
    // The same at all times, or the composer would be drawn again with every message.
    takeUnsentText: useCallback(() => take.current(), [take]),
  };
};
