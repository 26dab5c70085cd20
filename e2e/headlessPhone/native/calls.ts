/**
 * The native half of react-native-webrtc, without any sound. Each peer connection has a `line`, which is its address.
 * Offers and answers contain that address, and the other side sends the messages of data channels to it.
 */
import { answer, expoModules } from "./answers";
import { emitExpo, makeId } from "./expo";
import { outside } from "./outside";
import { emit } from "./reactNative";
import { later } from "./tasks";

type Description = { type: string; sdp: string };
type Channel = { peerConnectionId: number; reactTag: string; label: string; id: 0; readyState: string };
type Peer = {
  id: number;
  line: string;
  transceivers: Transceiver[];
  channels: Channel[];
  state: string;
  local?: Description;
  remote?: Description;
};
type Words = { isLinked: true } | { opens: string } | { label: string; type: string; data: string };
type Hear = (words: string) => void;

let count = 0;
const peers = new Map<number, Peer>();
const peerOf = (id: number): Peer => {
  const peer = peers.get(id);
  if (!peer) throw new Error(`There is no peer connection ${id}`);
  return peer;
};

const makeTrack = (remote: boolean) => ({
  id: `track${++count}`,
  kind: "audio",
  enabled: true,
  muted: false,
  remote,
  readyState: "live",
  settings: {},
  label: "",
});
const makeTransceiver = (peerConnectionId: number, direction: string) => {
  const rtpParameters = {
    codecs: [],
    headerExtensions: [],
    rtcp: { cname: "", reducedSize: true },
    encodings: [],
    transactionId: "",
  };
  const id = `transceiver${++count}`;
  return {
    peerConnectionId,
    isStopped: false,
    direction,
    sender: { peerConnectionId, id, rtpParameters, track: null },
    receiver: { peerConnectionId, id: `${id}r`, rtpParameters, track: makeTrack(true) },
  };
};
type Transceiver = ReturnType<typeof makeTransceiver>;

const tell = ({ id }: Peer, event: string, news: object) =>
  void later(() => emit(event, { pcId: id, ...news }));
const addTransceiver = (peer: Peer, direction = "sendrecv") => {
  const transceiver = makeTransceiver(peer.id, direction);
  peer.transceivers.push(transceiver);
  if (!peer.remote) tell(peer, "peerConnectionOnRenegotiationNeeded", {});
  return { transceiverOrder: peer.transceivers.length, transceiver };
};
const describeTransceivers = ({ transceivers }: Peer) =>
  transceivers.map(({ sender }, i) => ({
    transceiverId: sender.id,
    mid: String(i),
    currentDirection: "sendrecv",
    isStopped: false,
    senderRtpParameters: sender.rtpParameters,
    receiverRtpParameters: sender.rtpParameters,
  }));
const setState = (peer: Peer, state: string) => {
  if (peer.state === state) return;
  peer.state = state;
  tell(peer, "peerConnectionIceConnectionChanged", { iceConnectionState: state });
  tell(peer, "peerConnectionStateChanged", { connectionState: state });
};
const addChannel = (peer: Peer, label: string, readyState: string) => {
  const reactTag = `channel${++count}`;
  const channel: Channel = { peerConnectionId: peer.id, reactTag, label, id: 0, readyState };
  peer.channels.push(channel);
  return channel;
};

const say = (peer: Peer, words: Words) => {
  const line = /a=line:(\S+)/.exec(peer.remote?.sdp ?? "")?.[1] ?? "";
  (outside.lines.get(line) as Hear | undefined)?.(JSON.stringify(words));
};
const hear = (peer: Peer, words: Words) => {
  if ("isLinked" in words) {
    setState(peer, "connected");
    for (const { reactTag, label } of peer.channels) {
      emit("dataChannelStateChanged", { peerConnectionId: peer.id, reactTag, state: "open", id: 0 });
      say(peer, { opens: label });
    }
  } else if ("opens" in words) {
    const dataChannel = addChannel(peer, words.opens, "open");
    emit("peerConnectionDidOpenDataChannel", { pcId: peer.id, dataChannel });
  } else {
    for (const { reactTag, label } of peer.channels)
      if (label === words.label)
        emit("dataChannelReceiveMessage", { peerConnectionId: peer.id, reactTag, ...words });
  }
};

const describe = ({ line }: Peer, type: string): Description => ({ type, sdp: `v=0\r\na=line:${line}\r\n` });
const setDescription = (peer: Peer, side: "local" | "remote", description: Description) => {
  peer[side] = description;
  const signalingState = description.type === "answer" ? "stable" : `have-${side}-offer`;
  tell(peer, "peerConnectionSignalingStateChanged", { signalingState });
  if (side === "local")
    tell(peer, "peerConnectionIceGatheringChanged", { iceGatheringState: "complete", sdp: description });
  if (!peer.local || !peer.remote || peer.state !== "new") return;
  setState(peer, "connecting");
  // The side that made the offer gets the last description, so it connects both.
  if (peer.local.type !== "offer") return;
  say(peer, { isLinked: true });
  later(() => hear(peer, { isLinked: true }));
};

answer("WebRTCModule", {
  checkPermission: async () => true,
  requestPermission: async () => true,
  getUserMedia: (_constraints, done) => later(() => done(`stream${++count}`, [makeTrack(false)])),
  enumerateDevices: (done) => done([]),
  peerConnectionInit: (_configuration, id) => {
    const peer: Peer = { id, line: makeId(), transceivers: [], channels: [], state: "new" };
    peers.set(id, peer);
    outside.lines.set(peer.line, (words: string) => later(() => hear(peer, JSON.parse(words))));
    return true;
  },
  peerConnectionAddTrack: (id) => {
    const made = addTransceiver(peerOf(id));
    return { ...made, sender: made.transceiver.sender };
  },
  peerConnectionAddTransceiver: (id, { init }) => addTransceiver(peerOf(id), init.direction),
  peerConnectionCreateOffer: async (id) => {
    const peer = peerOf(id);
    const transceiversInfo = describeTransceivers(peer);
    return { sdpInfo: describe(peer, "offer"), newTransceivers: [], transceiversInfo };
  },
  peerConnectionCreateAnswer: async (id) => {
    const peer = peerOf(id);
    return { sdpInfo: describe(peer, "answer"), transceiversInfo: describeTransceivers(peer) };
  },
  peerConnectionSetLocalDescription: async (id, given) => {
    const peer = peerOf(id);
    const sdpInfo = given?.sdp ? given : describe(peer, peer.remote?.type === "offer" ? "answer" : "offer");
    setDescription(peer, "local", sdpInfo);
    return { sdpInfo, transceiversInfo: describeTransceivers(peer) };
  },
  peerConnectionSetRemoteDescription: async (id, sdpInfo) => {
    const peer = peerOf(id);
    const newTransceivers = peer.transceivers.length ? [] : [addTransceiver(peer)];
    const { receiver, ...transceiver } = peer.transceivers[0]!;
    const stream = `theirs${id}`;
    emit("peerConnectionOnTrack", {
      pcId: id,
      receiver,
      transceiver: { ...transceiver, mid: "0" },
      streams: [{ streamId: stream, streamReactTag: stream, tracks: [] }],
    });
    setDescription(peer, "remote", sdpInfo);
    return { sdpInfo, newTransceivers, transceiversInfo: describeTransceivers(peer) };
  },
  peerConnectionAddICECandidate: async (id) => peerOf(id).remote,
  // Pretends that fifty packets of sound are sent each way in a second.
  peerConnectionGetStats: async (id) => {
    const packets = peerOf(id).state === "connected" ? Math.round(outside.now() / 20) : 0;
    return JSON.stringify([
      ["in", { type: "inbound-rtp", packetsReceived: packets }],
      ["out", { type: "outbound-rtp", packetsSent: packets }],
    ]);
  },
  peerConnectionClose: (id) => {
    const peer = peerOf(id);
    outside.lines.delete(peer.line);
    setState(peer, "closed");
    tell(peer, "peerConnectionSignalingStateChanged", { signalingState: "closed" });
  },
  createDataChannel: (id, label) => addChannel(peerOf(id), label, "connecting"),
  dataChannelSend: (id, tag, data, type) => {
    const peer = peerOf(id);
    const label = peer.channels.find(({ reactTag }) => reactTag === tag)?.label;
    if (label) say(peer, { label, type, data });
  },
});

/** The audio mode is another one from the start of a room to its end. */
let mode = "DEFAULT";
export const isInRoom = () => mode !== "DEFAULT";

let output = "speaker";
const listOutputs = async () => {
  const outputs = { speaker: "SPEAKER", earpiece: "EARPIECE" };
  const devices = Object.entries(outputs).map(([uid, type]) => ({ uid, type, selected: uid === output }));
  emitExpo("AudioMode", "devices", { devices });
};
expoModules.AudioMode = {
  setMode: async (next: string) => void (mode = next),
  updateDeviceList: listOutputs,
  setAudioDevice: (uid: string) => {
    output = uid;
    return listOutputs();
  },
};
