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
  if (message?.type !== "selfMute" || typeof message.muted !== "boolean") throw new Error("No mute message");
  return { type: message.type, muted: message.muted };
};

/** For one link. A roommate may send anything, as fast as the line can carry it: only the first oddity is reported. */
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
