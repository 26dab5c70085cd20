import type { AddressInfo } from "node:net";
import { cleanup } from "node-datachannel";
import { WebSocketServer } from "ws";
import { addDataChannel } from "./dataChannel";
import { DataChannelPhone } from "./testing/DataChannelPhone";

// The stack would hold the process up for a while.
afterAll(cleanup);

test("both sides are heard once, in order, whichever road their words take", async () => {
  const onSocket: string[] = [];
  const server = new WebSocketServer({ port: 0 });
  server.on("connection", (socket) => {
    socket.on("message", (data) => onSocket.push(JSON.parse(String(data)).action));
    const line = addDataChannel(socket, () => {});
    line.on("message", (text) => {
      const { action, ...said } = JSON.parse(String(text));
      // From here on only the channel can bring the answer.
      if (said.isLong) socket.send = () => {};
      line.send(JSON.stringify({ type: `${action}!`, ...said }));
    });
  });
  const phone = new DataChannelPhone(`ws://127.0.0.1:${(server.address() as AddressInfo).port}/?`);
  const heard: { type: string; text?: string }[] = [];
  phone.on("message", (text) => heard.push(JSON.parse(text)));
  const hear = async (type: string) => {
    while (heard.at(-1)?.type !== type) await new Promise((resolve) => phone.once("message", resolve));
  };

  phone.client.sendMsg({ action: "EARLY" });
  await new Promise((resolve) => phone.once("DATA_CHANNEL_OPEN", resolve));
  onSocket.splice(0);
  phone.client.sendMsg({ action: "END" });
  await hear("END!");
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
