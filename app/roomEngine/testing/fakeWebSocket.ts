import type { ClientMessage } from "../socket/socketTypes";

/** A web socket without a network. The test opens and closes it, and sends its messages. */
export class FakeWebSocket {
  static made: FakeWebSocket[] = [];
  readyState = 0;
  sent: ClientMessage[] = [];
  failsToSend = false;
  onopen = () => {};
  onmessage = (_event: { data: unknown }) => {};
  onerror = (_event: { type: string }) => {};
  onclose = (_event: { code: number; reason: string; wasClean: boolean }) => {};

  constructor(readonly url: string) {
    if (url.startsWith("nonsense")) throw new SyntaxError(`Not an address: ${url}`);
    FakeWebSocket.made.push(this);
  }
  send(text: string) {
    if (this.failsToSend) throw new Error("no route");
    this.sent.push(JSON.parse(text));
  }
  /** Only starts to close, as on a real network. The test must finish it. */
  close() {
    if (this.readyState < 2) this.readyState = 2;
  }

  open() {
    this.readyState = 1;
    this.onopen();
  }
  receive(message: unknown) {
    this.onmessage({ data: typeof message === "string" ? message : JSON.stringify(message) });
  }
  drop() {
    this.readyState = 3;
    this.onclose({ code: 1006, reason: "", wasClean: false });
  }
}

export const latest = () => FakeWebSocket.made.at(-1)!;

/** Replaces the global `WebSocket` for the rest of the test file. */
export const useFakeWebSockets = () => {
  FakeWebSocket.made = [];
  globalThis.WebSocket = FakeWebSocket as unknown as typeof WebSocket;
};
