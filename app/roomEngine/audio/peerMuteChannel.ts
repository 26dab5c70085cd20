/** Each side of a link opens its own data channel, and only uses it to tell whether it is muted. */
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
  if (message?.type !== "selfMute" || typeof message.muted !== "boolean") throw new Error("No mute message");
  return { type: message.type, muted: message.muted };
};

/** Handles the messages of one link. Only the first invalid message is logged, because a roommate could send many. */
export const hearMuteMessages = (roommateId: number) => {
  let hasReported = false;
  return (text: string) => {
    try {
      const { muted } = readMuteMessage(text);
      sendUserRoomEvent({ type: "onRoommateSetMute", roommateId, muted });
    } catch (err) {
      if (hasReported) return;
      hasReported = true;
      store.get(loggingAtom)?.log({
        category: "UNKNOWN_EVENT",
        msg: "DATA_CHANNEL_INVALID_MESSAGE",
        err,
        roommateId,
        event: { messageLength: text.length },
      });
    }
  };
};
