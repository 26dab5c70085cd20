/*
 * Connects a real phone client to `addDataChannel` over a local web socket server that answers
 * each action with the same name and an exclamation mark. `onSocket` records what reaches the
 * server by web socket, and `heard` what reaches the phone. Comparing the two shows which way a
 * message took and that none came twice.
 */
import type { AddressInfo } from "node:net";
import { setTimeout as wait } from "node:timers/promises";
import { cleanup } from "node-datachannel";
import { WebSocketServer } from "ws";
import { addDataChannel } from "./dataChannel";
import { DataChannelPhone } from "./testing/DataChannelPhone";

type Message = { type: string; text?: string };

// Otherwise the WebRTC package keeps the process alive for a while.
afterAll(cleanup);

/** Tries twice, because on a busy machine two connections of one process sometimes never find each other. */
const openChannel = async (address: string): Promise<{ phone: DataChannelPhone; heard: Message[] }> => {
  const phone = new DataChannelPhone(address);
  const heard: Message[] = [];
  phone.on("message", (text) => heard.push(JSON.parse(text)));
  phone.client.sendMsg({ action: "EARLY" });
  // The timer doesn't keep the process alive, and its `false` means that the channel didn't open
  // in time.
  const isOpen = await Promise.race([
    new Promise((resolve) => phone.once("DATA_CHANNEL_OPEN", () => resolve(true))),
    wait(5000, false, { ref: false }),
  ]);
  if (isOpen) return { phone, heard };
  phone.terminate();
  return openChannel(address);
};

test("each message arrives once and in order, over the web socket or the data channel", async () => {
  const onSocket: string[] = [];
  const server = new WebSocketServer({ port: 0 });
  server.on("connection", (socket) => {
    socket.on("message", (data) => onSocket.push(JSON.parse(String(data)).action));
    const line = addDataChannel(socket, () => {});
    line.on("message", (text) => {
      const { action, ...said } = JSON.parse(String(text));
      // From here on, only the data channel can bring the answer.
      if (said.isLong) socket.send = () => {};
      line.send(JSON.stringify({ type: `${action}!`, ...said }));
    });
  });
  const { port } = server.address() as AddressInfo;
  const { phone, heard } = await openChannel(`ws://127.0.0.1:${port}/?`);
  const hear = async (type: string) => {
    // Looks at the newest message first, so it returns at once if the answer is already there.
    while (heard.at(-1)?.type !== type) await new Promise((resolve) => phone.once("message", resolve));
  };

  // Empties the same array that the server's listener fills, so the check at the end sees only
  // what came after the channel opened.
  onSocket.splice(0);
  phone.client.sendMsg({ action: "END" });
  await hear("END!");
  // Each emoji is two UTF-16 units and four bytes in UTF-8, which makes 60,000 characters and
  // 120,000 bytes.
  const text = "🤙".repeat(30_000);
  phone.client.sendMsg({ action: "GAME", isLong: true, text });
  phone.client.sendMsg({ action: "LAST" });
  await hear("LAST!");

  expect(heard.map(({ type }) => type)).toEqual(["EARLY!", "END!", "GAME!", "LAST!"]);
  expect(heard[2]?.text).toBe(text);
  expect(onSocket.filter((action) => action !== "DATA_CHANNEL_SIGNALING")).toEqual(["END"]);
  phone.terminate();
  server.close();
});
