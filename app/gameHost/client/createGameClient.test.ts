import type { GameOverContext } from "../protocol/messages";
import { createGameClient } from "./createGameClient";

const SYNC = "READY_TO_REQUEST_STATE_SYNC";

const start = (clientProtocolVersion = 3) => {
  const states: string[] = [];
  const toGame: string[] = [];
  const toServer: string[] = [];
  const acted: string[] = [];
  const onReloadRequested = jest.fn();
  const client = createGameClient({
    gameId: 7,
    clientProtocolVersion,
    network: {
      sendMsgToGame: (text) => toGame.push(text.startsWith("{") ? JSON.parse(text).type : text),
      sendMsgToServer: (text) => toServer.push(text),
    },
    onGameToClientPayload: ({ type }) => acted.push(type),
    onGameStateChanged: ({ state }) => states.push(state),
    onReloadRequested,
  });
  const say = (type: string, more: object = {}) =>
    client.onGameMsg(JSON.stringify({ type, gameId: 7, ...more }));
  const play = () => {
    client.onConnected();
    for (const type of ["INIT", "ON_STATE_SYNC", "ON_CHANGE"]) say(type);
  };
  return { client, say, play, states, toGame, toServer, acted, onReloadRequested };
};

it("shows the game once the page has loaded, the room is connected and the state has arrived", () => {
  const { play, states, toGame, acted } = start();
  play();
  expect(states).toEqual(["LOADING", "LOADING", "LOADING", "LOADING", "PLAYING"]);
  expect(toGame).toEqual([SYNC]);
  expect(acted).toEqual(["INIT"]);
});

it("syncs a page that had loaded before the room was connected", () => {
  const { client, say, toGame } = start();
  say("INIT");
  client.onConnected();
  expect(toGame).toEqual(["DISCONNECTED", SYNC]);
});

it("syncs again after a lost connection, and passes no messages on until then", () => {
  const { client, say, play, states, toGame } = start();
  client.onServerMsg("[1]");
  play();
  client.onServerMsg("[2]");
  client.onDisconnected();
  client.onDisconnected();
  client.onServerMsg("[3]");
  client.onConnected();
  client.onServerMsg("[4]");
  expect(toGame).toEqual([SYNC, "[2]", "DISCONNECTED", SYNC, "[4]"]);
  expect(states.at(-1)).toBe("LOADING");
  for (const type of ["ON_STATE_SYNC", "ON_CHANGE"]) say(type);
  expect(states.at(-1)).toBe("PLAYING");
});

it("asks for a new page when the connection is lost before the page has started", () => {
  const { client, onReloadRequested } = start();
  client.onConnected();
  client.onDisconnected();
  client.onDisconnected();
  expect(onReloadRequested).toHaveBeenCalledTimes(1);
});

it.each([["INIT"], ["INIT", "ON_STATE_SYNC"]])(
  "starts the sync again for a page that starts again",
  (...before) => {
    const { client, say, states, toGame } = start();
    client.onConnected();
    for (const type of [...before, "INIT"]) say(type);
    expect(toGame).toEqual([SYNC, SYNC]);
    for (const type of ["ON_STATE_SYNC", "ON_CHANGE"]) say(type);
    expect(states.at(-1)).toBe("PLAYING");
  },
);

it("reports the end of a round, and the next round", () => {
  const { say, play, states } = start();
  play();
  const context: GameOverContext = { reason: "gameEnded", players: {} };
  say("GAME_OVER", { context });
  say("GAME_OVER", { context });
  say("ON_STATE_SYNC");
  expect(states.slice(-3)).toEqual(["PLAYING", "GAME_OVER", "PLAYING"]);
});

it("passes on only the errors of other games, and does not change its state for them", () => {
  const { say, play, states, acted } = start();
  play();
  for (const type of ["ERR", "WARNING", "WINDOW_ERR", "GAME_OVER", "INFO"]) say(type, { gameId: "7" });
  expect(acted).toEqual(["INIT", "ERR", "WARNING", "WINDOW_ERR"]);
  expect(states.at(-1)).toBe("PLAYING");
  say("ERR");
  expect(states.at(-1)).toBe("ERR");
});

it("passes messages for the room server on unread", () => {
  const json = start();
  for (const text of ["[1]", "hello", "{"]) json.client.onGameMsg(text);
  expect(json.toServer).toEqual(["[1]", "hello"]);

  const envelope = start(0);
  const toServer = "PLIO_MSG_V2;gaxnYW1lVG9TZXJ2ZXKBpHR5cGWkU1lOQw==";
  for (const text of ["{}", toServer]) envelope.client.onGameMsg(text);
  expect(envelope.toServer).toEqual(["{}", toServer]);
  expect(() => envelope.client.onGameMsg("PLIO_MSG_V2;!")).toThrow();
});

it("does nothing any more once it is stopped", () => {
  const { client, say, play, states, toGame, toServer } = start();
  play();
  client.stop();
  const before = [...states, ...toGame, ...toServer];
  say("ERR");
  client.onGameMsg("[1]");
  client.onServerMsg("[2]");
  client.onDisconnected();
  client.sendMsgToGame({ type: "DISCONNECTED" });
  client.stop();
  expect([...states, ...toGame, ...toServer]).toEqual(before);
});
