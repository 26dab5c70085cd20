/** The room's game. Whoever shows it says what lies above it at the end of a round and for those who watch. */
import { useAtomValue } from "jotai";
import { useCallback, useEffect, useEffectEvent, useRef, useState } from "react";
import { alertErr } from "@/alerts/createAlert";
import { roomSocketAtom, useGameSessionId } from "@/roomEngine/readModel/room";
import { useTypedSelector } from "@/store/useTypedSelector";
import { staticTr, t } from "@/translation/tr";
import { appTimer } from "@/utils/appTimer";
import { makeBudget } from "@/utils/makeBudget";
import { HostedGame, type HostedGameProps } from "./HostedGame";
import { LoadingGame } from "./LoadingGame";
import { useGamePopUps } from "./useGamePopUps";
import { useGeneration } from "./useGeneration";

/** How often a game may fail, and open something above the room. More would cover the room's buttons all the time. */
const FAILURES = { atOnce: 4, aSecond: 1 / 30 };
const INTERRUPTIONS = { atOnce: 5, aSecond: 1 / 10 };

const tellNotLoading = () =>
  alertErr(staticTr(t("The game is not loading. You can play another game instead 😄")));

/**
 * A game that fails is loaded again. One that fails again and again is thrown out, and one that cannot be loaded is
 * given up, until the room starts it anew.
 */
const useFailures = (generation: number, round: string, reload: () => void, throwOut: () => void) => {
  const mayFail = useRef(makeBudget(FAILURES));
  const isGivenUp = useRef(false);
  /** A page may tell of its failure again and again until it is gone. */
  const failedGeneration = useRef<number>(undefined);

  // Must stand before the next effect, which would load a page again that is new anyway.
  useEffect(() => {
    isGivenUp.current = false;
  }, [generation]);

  const beginRound = useEffectEvent(() => {
    if (isGivenUp.current) reload();
    isGivenUp.current = false;
    failedGeneration.current = undefined;
    mayFail.current = makeBudget(FAILURES);
  });
  useEffect(() => beginRound(), [round]);

  const giveUp = useCallback(() => {
    isGivenUp.current = true;
    tellNotLoading();
  }, []);
  const onPlaying = useCallback(() => {
    isGivenUp.current = false;
  }, []);
  const onGameFailed = (explanation?: string) => {
    if (failedGeneration.current === generation) return;
    failedGeneration.current = generation;
    if (!mayFail.current()) return throwOut();
    if (explanation) alertErr(explanation);
    reload();
  };
  return { onGameFailed, giveUp, onPlaying };
};

type MultiplayerGameProps = Pick<
  HostedGameProps,
  | "gameId"
  | "version"
  | "clientProtocolVersion"
  | "sdkProtocolVersion"
  | "verboseLogging"
  | "onGamesPress"
  | "overlays"
> & {
  /** The game's record; undefined while it is being read, null when that has failed. */
  game: HostedGameProps["game"] | undefined;
};

export const MultiplayerGame = ({ game, ...props }: MultiplayerGameProps) => {
  const { gameId, version, clientProtocolVersion } = props;
  const roomType = useTypedSelector(({ room }) => room.type);
  const roomSocket = useAtomValue(roomSocketAtom);
  const [reloads, setReloads] = useState(0);
  const reload = useCallback(() => setReloads((count) => count + 1), []);
  useGamePopUps(gameId, version);

  const loadingSince = useRef(0);
  useEffect(() => {
    loadingSince.current = appTimer.getTick();
  }, [gameId]);
  const getLoadDuration = useCallback(() => appTimer.getTick() - loadingSince.current, []);

  // A page says only once that it is there, so each one gets a client of its own and each client a page.
  const generation = useGeneration(
    gameId,
    version,
    game?.type,
    roomType,
    roomSocket,
    clientProtocolVersion,
    reloads,
  );
  const round = `${gameId} ${version} ${useGameSessionId()}`;
  const [lostRound, setLostRound] = useState<string>();
  const throwOut = () => {
    setLostRound(round);
    tellNotLoading();
  };
  const failures = useFailures(generation, round, reload, throwOut);
  const [mayInterrupt] = useState(() => makeBudget(INTERRUPTIONS));
  if (game === undefined || lostRound === round)
    return <LoadingGame previewImgUrl={game?.previewImgUrl} title={game?.title} />;
  return (
    <HostedGame
      key={generation}
      {...props}
      {...failures}
      game={game}
      roomType={roomType}
      throwOut={throwOut}
      reload={reload}
      getLoadDuration={getLoadDuration}
      mayInterrupt={mayInterrupt}
    />
  );
};
