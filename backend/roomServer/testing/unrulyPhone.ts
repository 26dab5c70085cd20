/**
 * A phone that breaks the rules of the data channel. It runs in a process of its own, because it may crash itself.
 * `unrulyPhone.ts HOST ADDRESS HABIT` prints "lost" when the room server has disconnected it.
 */
import { PeerConnection, type DataChannel } from "node-datachannel";
import WebSocket from "ws";
import { splitMessage } from "../../../app/roomEngine/dataChannel/frameCodec";

type Phone = { peer: PeerConnection; send: (frame: Uint8Array) => void; nextNumber: () => number };

const fragment = (seqNum: number, count: number) => {
  const frame = new Uint8Array(16_000);
  const header = new DataView(frame.buffer);
  header.setUint8(0, 1);
  header.setUint32(1, seqNum);
  header.setUint16(7, count);
  return frame;
};

const talk = ({ send, nextNumber }: Phone, times: number, message: object) => {
  for (let count = 0; count < times; count++) splitMessage({ ...message }, nextNumber()).forEach(send);
};

const habits: Record<string, (phone: Phone) => void> = {
  "takes no message of any size": () => {},
  "claims endless parts": ({ send }) => send(fragment(5, 65_535)),
  "finishes no message": ({ send }) => {
    for (let number = 1; number < 300; number++) send(fragment(number, 2));
  },
  "keeps one message back": (phone) => {
    phone.nextNumber();
    talk(phone, 200, { text: "x".repeat(16_000) });
  },
  "never stops talking": (phone) => talk(phone, 20_000, { action: "SIGNALING", roommateId: 0 }),
  "fills a channel of its own": ({ peer }) => {
    const channel = peer.createDataChannel("mine");
    const fill = () => {
      for (let count = 0; count < 2000; count++) channel.sendMessageBinary(new Uint8Array(16_000));
    };
    channel.onOpen(() => setImmediate(fill));
  },
};

const open = (host = "", address = "", habit = "") => {
  const socket = new WebSocket(address, { headers: { host } });
  const peer = new PeerConnection("unruly", { iceServers: [] });
  let dcSeqNum = 0;
  const signal = (data: object) =>
    socket.send(JSON.stringify({ action: "DATA_CHANNEL_SIGNALING", dcSeqNum: ++dcSeqNum, data }));
  peer.onLocalDescription((sdp, type) => {
    const limit = habit.startsWith("takes") ? 1 : 262_144;
    signal({ description: { type, sdp: sdp.replace(/(max-message-size:)\d+/, `$1${limit}`) } });
  });
  peer.onLocalCandidate((candidate, mid) => signal({ candidate: { candidate, mid } }));
  socket.on("message", (text) => {
    const { type, data } = JSON.parse(String(text));
    if (type !== "DATA_CHANNEL_SIGNALING") return;
    if (data.description) peer.setRemoteDescription(data.description.sdp, "offer");
    else peer.addRemoteCandidate(data.candidate.candidate, data.candidate.mid);
  });
  socket.on("close", () => {
    console.log("lost");
    process.exit();
  });

  let channel: DataChannel;
  const send = (frame: Uint8Array) => {
    if (channel.isOpen()) channel.sendMessageBinary(frame);
  };
  peer.onDataChannel((offered) => {
    channel = offered;
    // An error in a callback of `node-datachannel` would end the process.
    setImmediate(() => habits[habit]?.({ peer, send, nextNumber: () => ++dcSeqNum }));
  });
};

// Keeps running until it is disconnected, whatever errors it has caused itself.
process.on("uncaughtException", () => {});
open(...process.argv.slice(2));
