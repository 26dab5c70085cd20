/** Shows the page of a game and passes texts in both directions, without reading them. */
import { useEffect, useImperativeHandle, useRef, useState, type Ref } from "react";
import type { EmbeddedPage, EmbeddedWebViewProps } from "@/platform/embeddedWebView.types";
import type { GameLog } from "../useGameLogger";
import { useGameVersionQuery } from "../useGameVersionQuery";
import { GamePage } from "./GamePage";
import { makeGameAddress } from "./makeGameAddress";
import { useReturnOf } from "./useReturnOf";

export type GameFrameHandle = { sendMessage: (text: string) => void };

type GameFrameProps = {
  ref: Ref<GameFrameHandle>;
  gameId: number;
  gameVersionId: number;
  clientProtocolVersion: number;
  sdkProtocolVersion: number;
  verboseLogging: boolean;
  /** Whether the game is still loading: if its page's process ends now, the load has failed. */
  isLoading: boolean;
  logAnything: GameLog;
  onMessage: (text: string) => void;
  onLoadStart: () => void;
  /** All attempts to load the page have failed. It is loaded again when it can be reached. */
  onLoadError: () => void;
  onProcessEnd: () => void;
  /** The page has done something that no game may do, and must be removed. */
  onForbidden: () => void;
  onTouchActivity: () => void;
};

const MOST_RETRIES = 5;
const RETRY_AFTER = 1000;

/** Each attempt uses a new web view, because one whose process has ended may never load again. */
const useAttempts = (log: GameLog, info: object, onLoadError: () => void) => {
  const [attempt, setAttempt] = useState({ number: 0, patience: 1 });
  const [isGivenUp, setIsGivenUp] = useState(false);
  const errors = useRef(0);
  const timers = useRef(new Set<ReturnType<typeof setTimeout>>());
  useEffect(() => {
    const waiting = timers.current;
    return () => waiting.forEach(clearTimeout);
  }, []);

  const tryAgain = () => {
    // Twice the time of the last attempt, because the connection may only be slow.
    const patience = 2 ** errors.current;
    setAttempt(({ number }) => ({ number: number + 1, patience }));
  };
  const fail = (nativeEvent: unknown) => {
    log("error", { msg: "GAME_WEB_VIEW_ERR", info: { nativeEvent, ...info } });
    if (errors.current >= MOST_RETRIES) {
      log("error", { msg: "GAME_WEB_VIEW_FAILED_TO_LOAD", info: { nativeEvent, ...info } });
      setIsGivenUp(true);
      return onLoadError();
    }
    errors.current++;
    timers.current.add(setTimeout(tryAgain, RETRY_AFTER));
  };
  const startAgain = () => {
    errors.current = 0;
    setIsGivenUp(false);
    tryAgain();
  };
  return { attempt, isGivenUp, fail, startAgain };
};

export const GameFrame = ({
  ref,
  gameId,
  gameVersionId,
  clientProtocolVersion,
  sdkProtocolVersion,
  verboseLogging,
  isLoading,
  logAnything: log,
  onMessage,
  onLoadStart,
  onLoadError,
  onProcessEnd,
  onForbidden,
  onTouchActivity,
}: GameFrameProps) => {
  const page = useRef<EmbeddedPage>(null);
  const { gameVersion } = useGameVersionQuery({ gameId, gameVersionId, fetchPolicy: "cache-first" });
  const gameUrl = gameVersion?.gameUrl;

  const url =
    gameUrl &&
    makeGameAddress({
      gameUrl,
      gameId,
      gameVersionId,
      clientProtocolVersion,
      sdkProtocolVersion,
      verboseLogging,
    });

  const { attempt, isGivenUp, fail, startAgain } = useAttempts(log, { gameId }, onLoadError);
  useReturnOf(isGivenUp ? url : undefined, startAgain);

  useImperativeHandle(
    ref,
    () => ({
      sendMessage: (text) => {
        if (page.current) page.current.postMessage(text);
        // The text may hold the user's clipboard, so it is not logged.
        else log("error", { msg: "GAME_SEND_COMMAND_NO_REF", info: { gameId, gameUrl } });
      },
    }),
    [gameId, gameUrl, log],
  );

  const hear = (text: string) => {
    try {
      onMessage(text);
    } catch (err) {
      log("error", { msg: "INVALID_WEB_VIEW_MSG", err, info: { data: text, gameId } });
    }
  };
  const endProcess: EmbeddedWebViewProps["onProcessEnd"] = (how, nativeEvent) => {
    log("warn", { msg: `GAME_WEB_VIEW_${how}`, info: { nativeEvent, gameId } });
    if (isLoading) fail(nativeEvent);
    else onProcessEnd();
  };

  if (!url) return null;
  return (
    <GamePage
      key={attempt.number}
      ref={page}
      url={url}
      patience={attempt.patience}
      onMessage={hear}
      onLoadStart={onLoadStart}
      onLoadError={fail}
      onHttpError={(nativeEvent) =>
        log("error", { msg: "GAME_WEB_VIEW_HTTP_ERR", info: { nativeEvent, gameId } })
      }
      onProcessEnd={endProcess}
      onForbidden={(nativeEvent) => {
        log("error", { msg: "GAME_WEB_VIEW_TAKEN_AWAY", info: { nativeEvent, gameId } });
        onForbidden();
      }}
      onTouchActivity={onTouchActivity}
    />
  );
};
