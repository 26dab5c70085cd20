import { createPeerConnection } from "@/platform/webrtc";
import { store } from "@/store/atomStore";
import { loggingAtom } from "../dependencies/dependencyAtoms";
import type { MachineLogRecord } from "../dependencies/machineLog";
import { sendUserRoomEvent } from "../facade/userRoomEvents";
import { nativeWebRTController } from "./nativeWebRTController";

jest.mock("@/platform/webrtc");
jest.mock("../facade/userRoomEvents");

type Listener = (event: object) => void;

class Emitter {
  listeners: [string, Listener][] = [];
  addEventListener = (name: string, listener: Listener) => void this.listeners.push([name, listener]);
  removeEventListener = (name: string, listener: Listener) => {
    this.listeners = this.listeners.filter(([other, kept]) => other !== name || kept !== listener);
  };
  emit = (name: string, event: object = {}) =>
    this.listeners.filter(([other]) => other === name).forEach(([, listener]) => listener(event));
}
class FakeChannel extends Emitter {
  readyState = "connecting";
  send = jest.fn();
  close = jest.fn();
}
class FakePeer extends Emitter {
  channel = new FakeChannel();
  localDescription: object | null = null;
  remoteDescription: object | null = null;
  createDataChannel = () => this.channel;
  setLocalDescription = jest.fn(async () => {
    this.localDescription = { type: this.remoteDescription ? "answer" : "offer", sdp: "own" };
  });
  setRemoteDescription = jest.fn(async (description: object) => void (this.remoteDescription = description));
  addIceCandidate = jest.fn(async () => {});
  getStats = async () => new Map([["in", { type: "inbound-rtp", packetsReceived: 4 }]]);
  close = jest.fn();
}

const connect = async (muted = false) => {
  const peer = new FakePeer();
  jest.mocked(createPeerConnection).mockReturnValue(peer as unknown as RTCPeerConnection);
  return { peer, connection: await nativeWebRTController.getConnection(7, [], muted) };
};

test("every change of mute reaches the roommate, in order, once there is a way", async () => {
  const { peer, connection } = await connect(true);
  connection.setMuteOutGoingAudio(false);
  expect(peer.channel.send).not.toHaveBeenCalled();
  peer.channel.readyState = "open";
  peer.channel.emit("open");
  connection.setMuteOutGoingAudio(true);
  const message = (muted: boolean) => [`{"type":"selfMute","muted":${muted}}`];
  expect(peer.channel.send.mock.calls).toEqual([message(true), message(false), message(true)]);
});

test.each([
  ['{"type":"selfMute","muted":true}', 1],
  ['{"type":"selfMute","muted":"yes"}', 0],
  ['{"type":"other","muted":true}', 0],
  ["null", 0],
  ["nonsense", 0],
])("the roommate's message %s", async (data, taken) => {
  jest.mocked(sendUserRoomEvent).mockClear();
  const records: MachineLogRecord[] = [];
  store.set(loggingAtom, { log: (record) => records.push(record), stateLog: () => {} });
  const { peer } = await connect();
  const channel = new FakeChannel();
  peer.emit("datachannel", { channel });
  channel.emit("message", { data });
  expect(sendUserRoomEvent).toHaveBeenCalledTimes(taken);
  if (taken)
    expect(sendUserRoomEvent).toHaveBeenCalledWith({ type: "onRoommateSetMute", roommateId: 7, muted: true });
  else expect(records).toMatchObject([{ msg: "DATA_CHANNEL_INVALID_MESSAGE", roommateId: 7 }]);
});

test("an offer is taken back only after its first candidate was found", async () => {
  const { peer, connection } = await connect();
  await connection.createOffer();
  const answering = connection.createAnswer({ type: "offer", sdp: "theirs" });
  await new Promise((resolve) => setImmediate(resolve));
  expect(peer.setRemoteDescription).not.toHaveBeenCalled();
  peer.emit("icecandidate", { candidate: { candidate: "found" } });
  expect(await answering).toEqual({ type: "answer", sdp: "own" });
});

test("candidates go both ways; the end of the search is no candidate, and a refused one is reported", async () => {
  const { peer, connection } = await connect();
  const found = jest.fn();
  const refused = jest.fn();
  connection.addIceCandidateReceiveListener(found);
  connection.addIceCandidateErrorListener(refused);
  peer.emit("icecandidate", { candidate: { candidate: "found", sdpMid: "0" } });
  peer.emit("icecandidate", { candidate: null });
  expect(found.mock.calls).toEqual([[{ candidate: "found", sdpMid: "0", sdpMLineIndex: null }]]);
  const err = new Error("too late");
  peer.addIceCandidate.mockRejectedValue(err);
  await connection.addIceCandidate({ candidate: "theirs", sdpMid: "0", sdpMLineIndex: null });
  expect(refused).toHaveBeenCalledWith(err);
});

test("a closed link is silent; without a microphone no sound can be added; counters start at 0", async () => {
  const { peer, connection } = await connect();
  const changed = jest.fn();
  connection.addConnectionStateChangeListener(changed);
  expect(() => connection.addAudioStream(false)).toThrow("Audio Service is not ready");
  expect(await connection.getStats()).toEqual({ packetsSent: 0, packetsReceived: 4 });
  connection.close();
  connection.close();
  peer.emit("connectionstatechange");
  expect(changed).not.toHaveBeenCalled();
  expect(peer.channel.close).toHaveBeenCalled();
});
