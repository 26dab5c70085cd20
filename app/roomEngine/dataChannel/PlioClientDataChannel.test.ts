import type { ServerMessage } from "../socket/socketTypes";
import { latest, useFakeWebSockets } from "../testing/fakeWebSocket";
import { createDataChannelClient, HIGHEST_SEND_NUMBER } from "./createDataChannelClient";
import {
  createFragmentReader,
  decodeOutOfBand,
  encodeOutOfBand,
  isOutOfBand,
  splitMessage,
} from "./frameCodec";
import { PlioClientDataChannel } from "./PlioClientDataChannel";
import type { ServerCandidate, ServerPeerConnection } from "./rtcFactory";

beforeEach(() => {
  jest.useFakeTimers();
  useFakeWebSockets();
});

/** A fake WebRTC connection to the server. */
const createFakePeer = () => {
  const sent: Uint8Array[] = [];
  let hear = (_: { data: unknown }) => {};
  let closed = () => {};
  let announce: Parameters<ServerPeerConnection["onDataChannel"]>[0];
  let find: (event: { candidate: ServerCandidate }) => void;
  const channel = {
    state: "open",
    getReadyState: () => channel.state,
    send: (frame: Uint8Array) => void sent.push(frame),
    onClose: (handler: () => void) => void (closed = handler),
    onMessage: (handler: typeof hear) => void (hear = handler),
    close: () => {
      channel.state = "closed";
      closed();
    },
  };
  const peer = {
    isClosed: false,
    candidates: [] as ServerCandidate[],
    getLocalDescription: () => ({ type: "answer" as const, sdp: "answer" }),
    setLocalDescription: async () => find({ candidate: { candidate: "found early", sdpMid: "0" } }),
    setRemoteDescription: async () => {},
    onDataChannel: (handler: typeof announce) => void (announce = handler),
    onIceCandidate: (handler: typeof find) => void (find = handler),
    addIceCandidate: async (candidate: ServerCandidate) => void peer.candidates.push(candidate),
    close: () => void (peer.isClosed = true),
  };
  return {
    peer,
    channel,
    openChannel: () => announce({ channel }),
    find: (candidate: string) => find({ candidate: { candidate, sdpMid: "0" } }),
    receive: (frame: Uint8Array | string) =>
      hear({ data: typeof frame === "string" ? frame : frame.slice().buffer }),
    takeSent: () =>
      sent.splice(0).map((frame) => {
        if (isOutOfBand(frame)) return decodeOutOfBand(frame);
        const received = createFragmentReader()(frame);
        return typeof received === "string" ? received : { dcSeqNum: received.seqNum, ...received.message };
      }),
  };
};

const start = ({ comesBack = true } = {}) => {
  const heard: ServerMessage[] = [];
  const logged: string[] = [];
  const peers: ReturnType<typeof createFakePeer>[] = [];
  const client = new PlioClientDataChannel({
    name: "ROOM",
    onMsg: (message) => void heard.push(message),
    log: ({ name, msg, info }) => void logged.push([name, msg, info?.msg].join(": ")),
    checkReconnect: () => comesBack,
    checkActiveUser: () => true,
    getUrlSuffix: () => "",
    iceServers: [],
    peerConnectionFactory: () => {
      peers.push(createFakePeer());
      return peers.at(-1)!.peer;
    },
  });
  client.connectToUrl("wss://rooms.test/");
  let nextNumber = 1;
  const signal = async (data: object, dcSeqNum = nextNumber++) => {
    latest().receive({ type: "DATA_CHANNEL_SIGNALING", dcSeqNum, data });
    await jest.advanceTimersByTimeAsync(0);
    return peers.at(-1)!;
  };
  return {
    client,
    heard,
    logged,
    signal,
    offer: () => signal({ description: { type: "offer", sdp: "offer" } }),
    takeSent: () => latest().sent.splice(0),
    reconnect: async () => {
      latest().drop();
      await jest.advanceTimersByTimeAsync(1500);
      latest().open();
      nextNumber = 1;
    },
  };
};

test("every connection numbers its messages from one, including those that waited for it", async () => {
  const { client, takeSent, reconnect } = start();
  client.sendMsg({ action: "EARLY" });
  latest().open();
  client.sendMsg({ action: "SELECT_GAME", gameId: 5 });
  expect(takeSent()).toEqual([
    { dcSeqNum: 1, action: "EARLY" },
    { dcSeqNum: 2, action: "SELECT_GAME", gameId: 5 },
  ]);
  await reconnect();
  client.sendMsg({ action: "LATER" });
  expect(takeSent()).toEqual([{ dcSeqNum: 1, action: "LATER" }]);
});

test("after the highest number comes zero", () => {
  const { send, getSendSequenceNumber } = createDataChannelClient({
    dataChannel: { isOpen: () => true, sendMessageBinary: () => {} },
    websocket: { sendMessage: () => {} },
    onFutureSequenceNumber: () => {},
    onInvalidData: () => {},
    onInvalidOutOfBandMessage: () => {},
  });
  const numbers = Array.from({ length: HIGHEST_SEND_NUMBER + 2 }, () => {
    send({ action: "GAME" });
    return getSendSequenceNumber();
  });
  expect(numbers.slice(-3)).toEqual([65_000, 0, 1]);
});

test("only the server's message with the next number is accepted, except an order to leave", () => {
  const { heard, logged } = start();
  latest().open();
  for (const dcSeqNum of [1, 1, undefined, 3, 2]) latest().receive({ type: "GAME", dcSeqNum });
  latest().receive({ type: "EXIT_ROOM", reason: "OTHER" });
  latest().receive({ type: "GAME", dcSeqNum: 3 });
  expect(heard.map(({ type }) => type)).toEqual(["GAME", "GAME", "EXIT_ROOM", "GAME"]);
  expect(heard[0]).toEqual({ type: "GAME" });
  expect(logged.filter((record) => record.includes("WARN"))).toHaveLength(1);
});

test("the answer is sent before the candidates, and the server's candidates are used in order", async () => {
  const { offer, signal, takeSent } = start();
  latest().open();
  const { find, peer } = await offer();
  find("found late");
  const candidateMessage = (candidate: string) => ({ candidate: { candidate, mid: "0" } });
  expect(takeSent().map(({ data }) => data)).toEqual([
    { description: { type: "answer", sdp: "answer" } },
    candidateMessage("found early"),
    candidateMessage("found late"),
  ]);
  await signal(candidateMessage("one"));
  await signal(candidateMessage("two"));
  expect(peer.candidates).toEqual([
    { candidate: "one", sdpMid: "0", sdpMLineIndex: 0 },
    { candidate: "two", sdpMid: "0", sdpMLineIndex: 1 },
  ]);
});

test("messages use the channel once it is open, and those about leaving also use the web socket", async () => {
  const { client, heard, offer, takeSent } = start();
  latest().open();
  const { openChannel, receive, takeSent: takeFromChannel } = await offer();
  openChannel();
  takeSent();
  client.sendMsg({ action: "SELECT_GAME", gameId: 5 });
  client.sendMsg({ action: "END" });
  expect(takeFromChannel()).toEqual([
    { dcSeqNum: 3, action: "SELECT_GAME", gameId: 5 },
    { dcSeqNum: 4, action: "END" },
  ]);
  expect(takeSent()).toEqual([{ dcSeqNum: 4, action: "END" }]);

  for (const frame of splitMessage({ type: "GAME", text: "x".repeat(40_000) }, 2)) receive(frame);
  latest().receive({ type: "GAME", dcSeqNum: 2 });
  expect(heard).toEqual([{ type: "GAME", text: "x".repeat(40_000) }]);
  receive(encodeOutOfBand({ type: "DATA_CHANNEL_KEEP_ALIVE", tick: 9 }));
  expect(takeFromChannel()).toEqual([{ action: "DATA_CHANNEL_HEARTBEAT", tick: 9, activeUser: true }]);
});

test("a new offer, or the end, closes the earlier connection without reconnecting the web socket", async () => {
  const { client, offer } = start();
  latest().open();
  const first = await offer();
  first.openChannel();
  const second = await offer();
  second.openChannel();
  expect([first.peer.isClosed, first.channel.state]).toEqual([true, "closed"]);
  expect(latest().readyState).toBe(1);
  client.disconnect();
  expect([second.peer.isClosed, second.channel.state]).toEqual([true, "closed"]);
  expect(client.connectionStatus).toBe("DISCONNECTED");
});

test("when the web socket may not reconnect, the data channel is closed, too", async () => {
  const { client, offer } = start({ comesBack: false });
  latest().open();
  const { openChannel, channel, peer } = await offer();
  openChannel();
  latest().drop();
  expect([client.connectionStatus, channel.state, peer.isClosed]).toEqual(["DISCONNECTED", "closed", true]);
});

const fails = () => {
  throw new Error("The buffer is full");
};

test.each([
  ["closes", ({ channel }) => channel.close()],
  ["cannot send any more", ({ channel }) => (channel.send = fails)],
  ["sends an incomplete frame", ({ receive }) => receive(Uint8Array.of(1, 2))],
  ["sends an invalid message", ({ receive }) => receive(splitMessage({}, 2)[0]!.fill(65, 9))],
  ["sends an unknown type", ({ receive }) => receive(encodeOutOfBand({ type: "?" }))],
] satisfies [string, (peer: ReturnType<typeof createFakePeer>) => void][])(
  "when the channel %s, both connections start again",
  async (_, fail) => {
    const { client, offer, reconnect, takeSent } = start();
    latest().open();
    const peer = await offer();
    peer.openChannel();
    peer.receive("text");
    expect(latest().readyState).toBe(1);
    fail(peer);
    client.sendMsg({ action: "LOST" });
    expect(latest().readyState).toBe(2);
    await reconnect();
    expect(peer.peer.isClosed).toBe(true);
    client.sendMsg({ action: "AGAIN" });
    expect(takeSent()).toEqual([{ dcSeqNum: 1, action: "AGAIN" }]);
  },
);
