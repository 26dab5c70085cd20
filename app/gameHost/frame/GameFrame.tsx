/** Shows the page of a game and carries texts both ways. What they say is not its affair. */
import { useAtomValue } from "jotai";
import { useEffect, useEffectEvent, useImperativeHandle, useMemo, useRef, useState, type Ref } from "react";
import { appStateAtom } from "@/atoms/appStateAtom";
import { EmbeddedWebView } from "@/platform/EmbeddedWebView";
import type { EmbeddedPage, EmbeddedWebViewProps } from "@/platform/embeddedWebView.types";
import type { GameLog } from "../useGameLogger";
import { useGameVersionQuery } from "../useGameVersionQuery";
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
  /** Whether the game is not there yet: a page that dies now has failed to load. */
  isLoading: boolean;
  logAnything: GameLog;
  onMessage: (text: string) => void;
  onLoadStart: () => void;
  /** Loading has failed, until the page can be reached again. */
  onLoadError: () => void;
  onProcessEnd: () => void;
  onTouchActivity: () => void;
};

const MOST_RETRIES = 5;
const RETRY_AFTER = 1000;
/**
 * A page whose scripts got lost on the way looks as if it had loaded, and never says a word. On a slow line it may only
 * need longer, so each attempt has twice the time of the one before.
 */
const FIRST_SILENCE = 20_000;

/** Each attempt gets a web view of its own: one whose page has died may never load again. */
const useAttempts = (url: string | null | undefined, log: GameLog, info: object, onLoadError: () => void) => {
  const [attempt, setAttempt] = useState(0);
  const [isGivenUp, setIsGivenUp] = useState(false);
  const errors = useRef(0);
  const timers = useRef(new Set<ReturnType<typeof setTimeout>>());
  const silence = useRef<ReturnType<typeof setTimeout>>(undefined);
  const heardAttempt = useRef<number>(undefined);
  const isInBackground = useAtomValue(appStateAtom) === "background";
  useEffect(() => {
    const waiting = timers.current;
    return () => waiting.forEach(clearTimeout);
  }, []);

  const hearWord = () => {
    heardAttempt.current = attempt;
    clearTimeout(silence.current);
  };
  const fail = (nativeEvent: unknown) => {
    hearWord();
    log("error", { msg: "GAME_WEB_VIEW_ERR", info: { nativeEvent, ...info } });
    if (errors.current >= MOST_RETRIES) {
      log("error", { msg: "GAME_WEB_VIEW_FAILED_TO_LOAD", info: { nativeEvent, ...info } });
      setIsGivenUp(true);
      return onLoadError();
    }
    errors.current++;
    timers.current.add(setTimeout(() => setAttempt((latest) => latest + 1), RETRY_AFTER));
  };
  const startAgain = () => {
    errors.current = 0;
    setIsGivenUp(false);
    setAttempt((latest) => latest + 1);
  };

  const failSilently = useEffectEvent(() => fail({ description: "The page says nothing" }));
  useEffect(() => {
    // Phones let a page rest that nobody sees.
    if (!url || isInBackground || heardAttempt.current === attempt) return;
    silence.current = setTimeout(() => failSilently(), FIRST_SILENCE * 2 ** errors.current);
    return () => clearTimeout(silence.current);
  }, [attempt, url, isInBackground]);
  return { attempt, isGivenUp, fail, hearWord, startAgain };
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
  onTouchActivity,
}: GameFrameProps) => {
  const page = useRef<EmbeddedPage>(null);
  const { gameVersion } = useGameVersionQuery({ gameId, gameVersionId, fetchPolicy: "cache-first" });
  const gameUrl = gameVersion?.gameUrl;

  const url = useMemo(
    () =>
      gameUrl &&
      makeGameAddress({
        gameUrl,
        gameId,
        gameVersionId,
        clientProtocolVersion,
        sdkProtocolVersion,
        verboseLogging,
      }),
    [clientProtocolVersion, gameId, gameUrl, gameVersionId, sdkProtocolVersion, verboseLogging],
  );

  const { attempt, isGivenUp, fail, hearWord, startAgain } = useAttempts(url, log, { gameId }, onLoadError);
  useReturnOf(isGivenUp ? url : undefined, startAgain);

  useImperativeHandle(
    ref,
    () => ({
      sendMessage: (text) => {
        if (page.current) page.current.postMessage(text);
        // The text may hold what the user has copied, so it stays out of the log.
        else log("error", { msg: "GAME_SEND_COMMAND_NO_REF", info: { gameId, gameUrl } });
      },
    }),
    [gameId, gameUrl, log],
  );

  const hear = (text: string) => {
    hearWord();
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
    <EmbeddedWebView
      key={attempt}
      ref={page}
      url={url}
      onMessage={hear}
      onLoadStart={onLoadStart}
      onLoadError={fail}
      onHttpError={(nativeEvent) =>
        log("error", { msg: "GAME_WEB_VIEW_HTTP_ERR", info: { nativeEvent, gameId } })
      }
      onProcessEnd={endProcess}
      onTouchActivity={onTouchActivity}
    />
  );
};
