/*
 * Ties one game client to the life of a React component. Texts from the page enter through
 * `hearGame` and end at the room socket or in the event handler, while texts from the room server
 * come through an emitter and end at the frame. One effect makes and stops the client, and a later
 * one tells it how the connection changes. What the client reports is kept twice, as React state
 * for drawing and in a ref for code that cannot wait.
 */
import { useAtomValue } from "jotai";
import { useCallback, useEffect, useRef, useState, type RefObject } from "react";
import { roomSocketAtom, roomSocketConnectionStatusAtom } from "@/roomEngine/readModel/room";
import { gameServerMessageEmitter } from "@/roomEngine/socket/gameTraffic";
import type { GameFrameHandle } from "../frame/GameFrame";
import type { GameCommand, GameEvent } from "../protocol/messages";
import { useGameLogger } from "../useGameLogger";
import { useValueRef } from "@/utils/useValueRef";
import { createGameClient, type GameClient } from "./createGameClient";
import type { GameHostState } from "./readinessMachine";

type HostedGame = {
  gameId: number;
  clientProtocolVersion: number;
  frame: RefObject<GameFrameHandle | null>;
  onEvent: (event: GameEvent) => void;
  onReloadRequested: () => void;
};

/** Connects the page in the frame with the room server, for as long as that page is shown. */
export const useGameClient = ({ gameId, clientProtocolVersion, frame, ...handlers }: HostedGame) => {
  const [hostState, setHostState] = useState<GameHostState>({ state: "LOADING" });
  const latestState = useRef(hostState);
  const log = useGameLogger(hostState);
  // Read through a ref at the time of each call, so new handlers do not force a new client, which
  // would begin again at LOADING.
  const latestHandlers = useValueRef(handlers);
  const client = useRef<GameClient | null>(null);
  const roomSocket = useAtomValue(roomSocketAtom);

  useEffect(() => {
    const made = createGameClient({
      gameId,
      clientProtocolVersion,
      network: {
        // Without a socket the message is dropped.
        sendMsgToServer: (data) => roomSocket?.sendMsg({ action: "GAME_CLIENT_MESSAGE", data }),
        sendMsgToGame: (text) => frame.current?.sendMessage(text),
      },
      onGameToClientPayload: (event) => latestHandlers.current.onEvent(event),
      onGameStateChanged: (state) => {
        // Written before the event is passed on, so an `onEvent` that gets GAME_OVER can already
        // find the new state here.
        latestState.current = state;
        setHostState(state);
      },
      onReloadRequested: () => latestHandlers.current.onReloadRequested(),
    });
    client.current = made;
    const stopListening = gameServerMessageEmitter.addListener("serverToGame", ({ msg }) => {
      try {
        made.onServerMsg(msg as string);
      } catch (err) {
        log("error", { msg: "SERVER_TO_GAME_ERROR", err, info: { gameId } });
      }
    });
    // A new client knows nothing of the connection, and the effect below runs only when its own
    // values change. If the game changes while the socket stays connected, this line may be the
    // only one to tell it.
    if (roomSocket?.connectionStatus === "CONNECTED") made.onConnected();
    return () => {
      stopListening();
      made.stop();
    };
  }, [clientProtocolVersion, frame, gameId, latestHandlers, log, roomSocket]);

  // Only the name is a dependency below, because repeated reports bring new objects with the same
  // name.
  const { state } = hostState;
  const socketStatus = useAtomValue(roomSocketConnectionStatusAtom);
  // Telling the client again that it is connected changes nothing, since only LOADING and
  // DISCONNECTED react to it. CONNECTING is left out on purpose of both calls: the client keeps
  // its state until the outcome is known.
  useEffect(() => {
    if (socketStatus === "CONNECTED") client.current?.onConnected();
    else if (socketStatus === null) log("warn", { msg: "SOCKET_CONNECTION_STATUS_NULL" });
    else if (socketStatus !== "CONNECTING") client.current?.onDisconnected();
  }, [log, socketStatus, state]);

  return {
    hostState,
    /** Up to date at once, while `hostState` only changes with the next drawing. */
    latestState,
    log,
    hearGame: useCallback((text: string) => client.current?.onGameMsg(text), []),
    tellGame: useCallback((command: GameCommand) => client.current?.sendMsgToGame(command), []),
  };
};
