/** Typed texts are stored from the tap on "Send" until the server has them, or they are back in the text field. */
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
  /** The order of the newest message when this one was sent; null if that was unknown. */
  newestOrder: number | null;
};

type OutgoingText = Outgoing & {
  conversation: string;
  /** False while the text is being sent, and also if the app was closed before there was an answer. */
  hasFailed: boolean;
};
type Texts = readonly OutgoingText[];

const storedTextsAtom = storedAtom<Texts>("unsentTexts", []);
const textsAtom = atom((get) => get(storedTextsAtom) ?? []);
const underWay = new Set<OutgoingText>();

const changeTexts = (edit: (texts: Texts) => Texts) => editStored(storedTextsAtom, edit);

/** Returns whether the text was sent. */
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

/** For a sign-out: the next user of the phone must not see them. */
export const forgetUnsentTexts = () => void store.set(storedTextsAtom, []);

/** Finds a message in its conversation whose answer was lost, so that it is not sent twice. */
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

/** The texts that could not be sent, for the text field. */
export const useUnsentText = (conversation: string, { msgs, isLoading }: Shown) => {
  const texts = useAtomValue(textsAtom, { store }).filter(
    (text) => text.conversation === conversation && !underWay.has(text),
  );
  const arrived = texts.filter((text) => hasArrived(text, msgs));
  // If the app was closed while sending, only the loaded messages show whether the text has arrived.
  const unsent = texts.filter((text) => !arrived.includes(text) && (text.hasFailed || !isLoading));

  const drop = (dropped: Texts) => void changeTexts((all) => all.filter((text) => !dropped.includes(text)));
  useEffect(() => {
    if (arrived.length > 0) drop(arrived);
  });
  const take = useActionCallbackRef(() => drop(unsent));

  return {
    unsentText: unsent.length > 0 ? unsent.map(({ text }) => text).join("\n") : undefined,
    // Always the same function, or the composer would be drawn again with every message.
    takeUnsentText: useCallback(() => take.current(), [take]),
  };
};
