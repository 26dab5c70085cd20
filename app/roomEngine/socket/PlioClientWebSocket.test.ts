/*
 * Drives the socket client through opening, silence, loss and shutdown, with fake sockets and fake
 * timers in place of network and clock. Each test builds a client with `connect`, acts on the
 * newest socket through `latest()`, and then compares the recorded statuses, log records and sent
 * messages. Advancing the timers triggers the client's own monitors and retries, so the exact
 * millisecond counts are tied to its delays and timeouts.
 */
import { FakeWebSocket, latest, useFakeWebSockets } from "../testing/fakeWebSocket";
import { PlioClientWebSocket } from "./PlioClientWebSocket";
import type { SocketConnectionStatus, SocketLogRecord, SocketOptions } from "./socketTypes";

beforeEach(() => {
  jest.useFakeTimers();
  useFakeWebSockets();
});

/**
 * The callbacks write into the returned arrays. Overrides are spread last and replace these
 * defaults, so a test that passes its own `onConnectionStatusChange` has to fill `statuses`
 * itself.
 */
const connect = (overrides: Partial<SocketOptions> = {}) => {
  const records: SocketLogRecord[] = [];
  const statuses: SocketConnectionStatus[] = [];
  const received: unknown[] = [];
  const client = new PlioClientWebSocket({
    name: "ROOM",
    onMsg: (message) => received.push(message),
    log: (record) => records.push(record),
    checkReconnect: () => true,
    getUrlSuffix: () => `&attempt=${FakeWebSocket.made.length + 1}`,
    onConnectionStatusChange: (status) => statuses.push(status),
    ...overrides,
  });
  return { client, records, statuses, received };
};

const url = "wss://rooms.test/?token=secret";

test("messages wait for the opening, and those lost between two connections are logged by number, without content", () => {
  const { client, records } = connect();
  client.sendMsg({ action: "ONE" });
  client.connectToUrl(url);
  client.sendMsg({ action: "TWO" });
  latest().open();
  // ONE was queued before there was a socket and TWO while it was still opening. Both leave in the
  // order in which they were sent.
  expect(latest().sent.map(({ action }) => action)).toEqual(["ONE", "TWO"]);
  expect(records.at(-1)).toMatchObject({ msg: "SOCKET_OPENED", info: { readyState: 1, onOpenMsgCount: 2 } });

  // Loses one message in each of two ways: the first is queued again because `send` throws, the
  // second because the socket is no longer open. The reconnection then discards both, which gives
  // the count of 2.
  latest().failsToSend = true;
  client.sendMsg({ action: "SIGNALING", data: { candidate: "192.0.2.7" } });
  latest().drop();
  client.sendMsg({ action: "SIGNALING", data: { candidate: "192.0.2.8" } });
  // The longest delay is 1499 ms, so the new attempt has been made by now whatever `Math.random`
  // returned.
  jest.advanceTimersByTime(1500);
  latest().open();
  expect(latest().sent).toEqual([]);
  expect(records).toContainEqual(expect.objectContaining({ err: "Discarding 2 unsent messages" }));
  expect(JSON.stringify(records)).not.toMatch(/192\.0\.2|secret/);
});

// A tick is echoed only if it is a number, so "7" is left out. `activeUser` appears whenever the
// callback exists, even when its result is false.
test.each([
  [{ type: "KEEP_ALIVE", tick: 7 }, undefined, { action: "HEARTBEAT", tick: 7 }],
  [{ type: "KEEP_ALIVE", tick: "7" }, undefined, { action: "HEARTBEAT" }],
  [{ type: "KEEP_ALIVE" }, () => false, { action: "HEARTBEAT", activeUser: false }],
])("answers the keep-alive %j", (keepAlive, checkActiveUser, answer) => {
  const { client, received } = connect({ checkActiveUser });
  client.connectToUrl(url);
  latest().open();
  latest().receive(keepAlive);
  expect(latest().sent).toEqual([answer]);
  expect(received).toEqual([]);
});

test("an error while handling a message does not close the connection", () => {
  const { client, records, statuses } = connect({
    onMsg: () => {
      throw new Error("odd message");
    },
  });
  client.connectToUrl(url);
  latest().open();
  // Counted after the opening, so that a record written while handling either bad message would
  // show.
  const before = records.length;
  latest().receive({ type: "ODD" });
  latest().receive("not json");
  expect(records).toHaveLength(before);
  expect(statuses).toEqual(["CONNECTING", "CONNECTED"]);
});

test("a lost connection comes back after 500 to 1499 ms, as often as needed, with a fresh suffix", () => {
  const { client, statuses } = connect();
  const random = jest.spyOn(Math, "random");
  client.connectToUrl(url);
  for (const [share, delay] of [
    [0, 500],
    [0.99999, 1499],
  ] as const) {
    // A share of 0 gives 500 + 0 = 500 ms, and 0.99999 gives 500 + floor(999.99) = 1499 ms.
    random.mockReturnValue(share);
    const attempts = FakeWebSocket.made.length;
    // The socket is dropped before it opens, so the status stays RECONNECTING over both losses and
    // is reported once.
    latest().drop();
    jest.advanceTimersByTime(delay - 1);
    expect(FakeWebSocket.made).toHaveLength(attempts);
    jest.advanceTimersByTime(1);
    expect(latest().url).toBe(`${url}&attempt=${attempts + 1}`);
  }
  random.mockRestore();
  latest().open();
  expect(statuses).toEqual(["CONNECTING", "RECONNECTING", "CONNECTED"]);
});

test("`checkReconnect` can refuse a new attempt when the connection is lost, and again just before the attempt", () => {
  // The first answer is used up when the connection is lost, the second when the delay ends.
  const answers = [true, false];
  const { client, statuses } = connect({ checkReconnect: () => answers.shift() ?? false });
  client.connectToUrl(url);
  latest().drop();
  jest.advanceTimersByTime(5000);
  expect(FakeWebSocket.made).toHaveLength(1);
  expect(statuses).toEqual(["CONNECTING", "RECONNECTING", "DISCONNECTED"]);
});

test("a connection with regular messages stays open", () => {
  const { client, statuses } = connect();
  client.connectToUrl(url);
  latest().open();
  // 24 steps of 5 s make 120 s, ten times the default window of 12 s.
  for (let tick = 1; tick <= 24; tick++) {
    jest.advanceTimersByTime(5000);
    latest().receive({ type: "KEEP_ALIVE", tick });
  }
  expect(statuses).toEqual(["CONNECTING", "CONNECTED"]);
});

test("a connection without messages, or one that does not finish closing, is replaced", () => {
  const { client, records, statuses } = connect();
  client.connectToUrl(url);
  latest().open();
  // The idle check runs 12 s and 24 s after the opening. At 12 s the connection counts as fresh,
  // and at 23 s no further check has run. At 24 s the last message, from 11 s, is 13 s old, so the
  // socket is closed.
  jest.advanceTimersByTime(11_000);
  latest().receive({ type: "ANYTHING" });
  jest.advanceTimersByTime(12_000);
  expect(statuses.at(-1)).toBe("CONNECTED");

  // The network never reports the close.
  jest.advanceTimersByTime(2000);
  const idle = expect.objectContaining({ msg: "Socket is idle for too long" });
  expect(records).toContainEqual(expect.objectContaining({ info: idle }));
  expect(statuses.at(-1)).toBe("RECONNECTING");
  jest.advanceTimersByTime(1500);
  expect(FakeWebSocket.made).toHaveLength(2);
});

test("an attempt that takes too long is replaced, and closed if it opens later", () => {
  const { client, statuses } = connect();
  client.connectToUrl(url);
  const [hanging] = FakeWebSocket.made;
  // One millisecond short of the opening limit of 8000 ms. The next millisecond gives the attempt
  // up, and the second after it lets the ready state monitor notice the closing socket.
  jest.advanceTimersByTime(7999);
  expect(hanging!.readyState).toBe(0);
  // The network never reports this close either.
  jest.advanceTimersByTime(1 + 1000);
  jest.advanceTimersByTime(1500);
  expect(FakeWebSocket.made).toHaveLength(2);
  latest().open();
  hanging!.open();
  expect(hanging!.readyState).toBe(2);
  // Stays just below the 12 s idle window of the new socket, so a changed status could only come
  // from the late opening of the old one.
  jest.advanceTimersByTime(11_999);
  expect(statuses).toEqual(["CONNECTING", "RECONNECTING", "CONNECTED"]);
});

test("forcing a reconnection closes an open connection only", () => {
  const { client } = connect();
  client.connectToUrl(url);
  // The socket is still opening here, so the call must leave it alone.
  client.forceReconnect();
  expect(latest().readyState).toBe(0);
  latest().open();
  client.forceReconnect();
  expect(latest().readyState).toBe(2);
});

// Calling `disconnect` inside the status callback interrupts `handleOpen` or `handleClose`
// halfway. Neither may go on to send messages or start a timer afterwards, which the timer count
// of 0 confirms.
test.each(["CONNECTED", "RECONNECTING"] as const)(
  "after `disconnect` during the change to %s, nothing more happens",
  (moment) => {
    const { client, statuses } = connect({
      onConnectionStatusChange: (status) => {
        statuses.push(status);
        if (status === moment) client.disconnect();
      },
    });
    client.connectToUrl(url);
    latest().open();
    latest().drop();
    jest.advanceTimersByTime(60_000);
    expect(FakeWebSocket.made).toHaveLength(1);
    expect(client.connectionStatus).toBe("DISCONNECTED");
    expect(jest.getTimerCount()).toBe(0);
  },
);

// The `WebSocket` constructor throws before any timer is set. The error's text could repeat the
// address, so the log gets just its name.
test("an address that cannot be opened is reported without naming it, and nothing is retried", () => {
  const { client, records } = connect();
  client.connectToUrl("nonsense?token=secret");
  expect(records.at(-1)).toMatchObject({ msg: "CONNECT_TO_URL_FAILED", level: "ERR", err: "SyntaxError" });
  expect(JSON.stringify(records)).not.toContain("secret");
  expect(jest.getTimerCount()).toBe(0);
});
