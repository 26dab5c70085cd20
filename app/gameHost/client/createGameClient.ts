/** Exchanges messages with the page of one game, on behalf of the app and of the room server. */
import { createActor } from "xstate";
import { GameEnvelopeCodec, LAST_ENVELOPE_VERSION } from "../protocol/GameEnvelopeCodec";
import { GameJsonCodec } from "../protocol/GameJsonCodec";
import type { GameCommand, GameEvent } from "../protocol/messages";
import { readinessMachine, type GameHostState } from "./readinessMachine";

/**
 * Everything the client touches outside itself comes in through these functions, so it holds no
 * socket and no frame of its own.
 */
type GameClientInputs = {
  network: { sendMsgToServer: (text: string) => void; sendMsgToGame: (text: string) => void };
  /** Gets the messages that the app must react to. */
  onGameToClientPayload: (event: GameEvent) => void;
  onGameStateChanged: (state: GameHostState) => void;
  /** The room's connection was lost before the page had started. */
  onReloadRequested: () => void;
  gameId: number;
  clientProtocolVersion: number;
};

const protocols = {
  json: { codec: GameJsonCodec, isForApp: (text: string) => text.startsWith("{") },
  envelope: { codec: GameEnvelopeCodec, isForApp: GameEnvelopeCodec.isClientMessage },
};

/** Passed on even from the page of an earlier game. */
const failures = ["WINDOW_ERR", "ERR", "WARNING"];

/**
 * The readiness machine starts in here and reports LOADING at once, so `onGameStateChanged` is
 * called before this function returns. The result belongs to one game and one protocol version; a
 * change of either needs a new client, after `stop` on the old one.
 */
export const createGameClient = ({
  network,
  onGameToClientPayload,
  onGameStateChanged,
  onReloadRequested,
  gameId,
  clientProtocolVersion,
}: GameClientInputs) => {
  // Version 2 takes the envelope and version 3 takes JSON.
  const { codec, isForApp } = protocols[clientProtocolVersion > LAST_ENVELOPE_VERSION ? "json" : "envelope"];
  let isStopped = false;

  const tellGame = (command: GameCommand) => network.sendMsgToGame(codec.encodeClientToGame(command));
  const readiness = createActor(readinessMachine, {
    input: { tellGame, requestReload: onReloadRequested, report: onGameStateChanged },
  }).start();

  /** False before the first sync and while disconnected: the page will ask for the whole state anyway. */
  const canTakeServerMsg = () => {
    const snapshot = readiness.getSnapshot();
    // Messages that come in these states are dropped, not kept for later. WAITING_FOR_STATE_SYNC
    // must let them through, because what the server sends after the page's request reaches the
    // page only this way.
    return !(
      snapshot.matches({ NOT_READY: "LOADING" }) ||
      snapshot.matches({ NOT_READY: "WAITING_FOR_INIT" }) ||
      snapshot.matches({ NOT_READY: "DISCONNECTED" })
    );
  };

  // The machine hears of an event before the app does, so any new state has been reported by the
  // time `onGameToClientPayload` runs.
  const handle = (event: GameEvent) => {
    // An event with another id never reaches the machine, so an error in an earlier page cannot
    // put this game into its error state.
    if (event.gameId !== gameId) {
      if (failures.includes(event.type)) onGameToClientPayload(event);
      return;
    }
    switch (event.type) {
      // This event and ON_CHANGE only move the machine on; the app is not told of them.
      case "ON_STATE_SYNC":
        return readiness.send({ type: "onStateSync" });
      case "ON_CHANGE":
        return readiness.send({ type: "onChange" });
      case "INIT":
        readiness.send({ type: "onInit" });
        break;
      case "GAME_OVER":
        readiness.send({ type: "onGameOver", context: event.context });
        break;
      case "ERR":
        readiness.send({ type: "onError" });
        break;
    }
    onGameToClientPayload(event);
  };

  const unlessStopped =
    <Arguments extends unknown[]>(act: (...args: Arguments) => void) =>
    (...args: Arguments) => {
      // The flag is read at each call, so a function that someone still holds after `stop` does
      // nothing, and a second `stop` does nothing either.
      if (!isStopped) act(...args);
    };

  return {
    onGameMsg: unlessStopped((text: string) => {
      if (!isForApp(text)) return network.sendMsgToServer(text);
      const event = codec.decodeGameToClient(text);
      // Undefined for JSON that cannot be parsed, and for an envelope that holds a command:
      // `isForApp` accepts that one too, but there is no event in it.
      if (event) handle(event);
    }),
    onServerMsg: unlessStopped((text: string) => {
      if (canTakeServerMsg()) network.sendMsgToGame(text);
    }),
    onConnected: unlessStopped(() => readiness.send({ type: "onConnected" })),
    onDisconnected: unlessStopped(() => readiness.send({ type: "onDisconnected" })),
    sendMsgToGame: unlessStopped(tellGame),
    stop: unlessStopped(() => {
      isStopped = true;
      readiness.stop();
    }),
  };
};

export type GameClient = ReturnType<typeof createGameClient>;
