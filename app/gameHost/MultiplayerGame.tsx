/** The room's game. Its owner provides the overlays for the end of a round and for people who watch. */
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
 * Loads a game again when it fails. A game that fails too often is removed, and one that cannot be loaded is given up,
 * both until the room starts a new round.
 */
const useFailures = (generation: number, round: string, reload: () => void, throwOut: () => void) => {
  const mayFail = useRef(makeBudget(FAILURES));
  const isGivenUp = useRef(false);
  /** A page may report its failure several times, but counts only once. */
  const failedGeneration = useRef<number>(undefined);

  // Must stand before the next effect, which would otherwise load a page again that is already new.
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

  // A page sends "INIT" only once, so every new client needs a new page, and every new page a new client.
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
