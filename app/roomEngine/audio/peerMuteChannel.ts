/** Each side of a link opens a small channel of its own, on which it only tells whether it is muted. */
import { store } from "@/atoms/atomStore";
import { loggingAtom } from "../dependencies/dependencyAtoms";
import { sendUserRoomEvent } from "../facade/userRoomEvents";

type MuteMessage = { type: "selfMute"; muted: boolean };

export const getOutgoingMessageSender = (channel: RTCDataChannel) => {
  let waiting: MuteMessage[] = [];
  const send = (message: MuteMessage) => {
    if (channel.readyState === "open") channel.send(JSON.stringify(message));
    else waiting.push(message);
  };
  channel.addEventListener("open", () => {
    const queued = waiting;
    waiting = [];
    queued.forEach(send);
  });
  return { sendMute: (muted: boolean) => send({ type: "selfMute", muted }) };
};

const readMuteMessage = (text: string): MuteMessage => {
  const message: Partial<MuteMessage> | null = JSON.parse(text);
  if (message?.type !== "selfMute" || typeof message.muted !== "boolean")
    throw new Error(`Invalid DataChannelMessage: "${text}"`);
  return { type: message.type, muted: message.muted };
};

export const handleIncomingMessage = (roommateId: number, text: string) => {
  try {
    const { muted } = readMuteMessage(text);
    sendUserRoomEvent({ type: "onRoommateSetMute", roommateId, muted });
  } catch (err) {
    store.get(loggingAtom)?.log({
      category: "UNKNOWN_EVENT",
      msg: "DATA_CHANNEL_INVALID_MESSAGE",
      err,
      roommateId,
      event: { messageString: text },
    });
  }
};
