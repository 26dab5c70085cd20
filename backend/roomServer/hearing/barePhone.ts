/** The least code with which two phones can connect over the room server. The engine's speed is compared with it. */
import { createPeerConnection, openMicrophone, releaseStream } from "@/platform/webrtc";

type Message = { type: string; [field: string]: any };

/**
 * The microphone comes first, so that its tracks are part of the very first description. Nothing
 * is awaited after the socket is created, so `onmessage` is set before a message can arrive.
 */
export const enterBare = async (roomSocketUrl: string, userId: number) => {
  const microphone = await openMicrophone();
  const socket = new WebSocket(`${roomSocketUrl}&isAccepted=1&appState=active`);
  const peer = createPeerConnection({});
  microphone.getTracks().forEach((track) => peer.addTrack(track, microphone));

  let roommateId: number | undefined;
  const say = (data: object) => socket.send(JSON.stringify({ action: "SIGNALING", roommateId, data }));
  const describe = async () => {
    // Without an argument, the browser makes an offer or an answer, whichever the signaling state
    // calls for. That is why both sides can use this function.
    await peer.setLocalDescription();
    say({ description: peer.localDescription });
  };
  peer.addEventListener("icecandidate", ({ candidate }) => candidate && say({ candidate }));

  const handlers: Record<string, (message: Message) => unknown> = {
    ROOM_STATE_CHANGED: ({ roommates }) => {
      const found = Object.entries<Message>(roommates).find(([, { connection }]) => connection);
      // The first roommate with a connection is kept, and later room states change nothing.
      if (!found || roommateId !== undefined) return;
      roommateId = Number(found[0]);
      // Only the leader offers; the other side waits for the offer, so the two never collide.
      if (found[1].connection.leaderUserId === userId) return describe();
    },
    SIGNALING: async ({ data }) => {
      if (data.candidate) return peer.addIceCandidate(data.candidate);
      await peer.setRemoteDescription(data.description);
      if (data.description.type === "offer") await describe();
    },
  };
  // Handles one message after another. A candidate that follows a description must wait until that
  // is set, because the browser rejects candidates without a remote description.
  let work = Promise.resolve();
  socket.onmessage = ({ data }) => {
    const message: Message = JSON.parse(data);
    work = work.then(async () => void (await handlers[message.type]?.(message)));
  };

  return {
    peer,
    leave: () => {
      socket.send(JSON.stringify({ action: "END", endedMsg: "USER_ENDED" }));
      socket.close();
      peer.close();
      releaseStream(microphone);
    },
  };
};
