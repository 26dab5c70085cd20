/** One loaded game: its page, and what is shown above it. */
import { useAtomValue } from "jotai";
import { useCallback, useEffect, useRef, type ComponentType } from "react";
import { StyleSheet, View } from "react-native";
import Animated, { FadeOut } from "react-native-reanimated";
import { useDynamicFlags } from "@/config/flags/dynamicFlags";
import { platform } from "@/platform/platform";
import { roomSocketAtom, usePlayerId } from "@/roomEngine/readModel/room";
import { setUserTappedWebView } from "@/roomEngine/socket/gameTraffic";
import { staticTr, t } from "@/translation/tr";
import type { GameHostState } from "./client/readinessMachine";
import { useGameClient } from "./client/useGameClient";
import { GameFrame, type GameFrameHandle } from "./frame/GameFrame";
import { LoadingGame } from "./LoadingGame";
import type { GameEvent, GameOverContext } from "./protocol/messages";
import { answerGame, type GameAnswers } from "./requests/answerGame";
import { useGameOverPopupVisibility } from "./useGameOverPopupVisibility";
import { useGameSettings } from "./useGameSettings";

export type GameEndedOverlayProps = {
  context: GameOverContext;
  /** Null for a user who only watches. */
  myPlayerId: number | string | null;
  onRestartPress: () => void;
  onGamesPress?: () => void;
};

export type GameSpectatingOverlayProps = Pick<GameEndedOverlayProps, "onGamesPress">;

export type HostedGameProps = {
  gameId: number;
  version: number;
  clientProtocolVersion: number;
  sdkProtocolVersion: number;
  verboseLogging: boolean;
  /** Null when the game's record cannot be read. */
  game: { type: "EXTERNAL" | "MULTIPLAYER"; title: string; previewImgUrl?: string | null } | null;
  roomType: GameAnswers["roomType"];
  overlays: {
    GameEndedOverlay: ComponentType<GameEndedOverlayProps>;
    GameSpectatingOverlay: ComponentType<GameSpectatingOverlayProps>;
  };
  onGamesPress: () => void;
  onPlaying: () => void;
  /** The page has failed and must be replaced. The explanation, if there is one, is shown in an alert. */
  onGameFailed: (explanation?: string) => void;
  giveUp: () => void;
  throwOut: () => void;
  reload: () => void;
  getLoadDuration: () => number;
  mayInterrupt: GameAnswers["mayInterrupt"];
};

const phoneNames = { android: "Android", ios: "iOS" };

const getEnding = (hostState: GameHostState) =>
  hostState.state === "GAME_OVER" ? hostState.context : undefined;

export const HostedGame = ({
  gameId,
  version,
  clientProtocolVersion,
  sdkProtocolVersion,
  verboseLogging,
  game,
  roomType,
  overlays: { GameEndedOverlay, GameSpectatingOverlay },
  onGamesPress,
  onPlaying,
  onGameFailed,
  giveUp,
  throwOut,
  reload,
  getLoadDuration,
  mayInterrupt,
}: HostedGameProps) => {
  const frame = useRef<GameFrameHandle>(null);
  const roomSocket = useAtomValue(roomSocketAtom);
  const myPlayerId = usePlayerId();
  const isFading = Boolean(useDynamicFlags().dynamicFlags.animatedAllLayout);

  const answer = (event: GameEvent) =>
    void answerGame(event, {
      gameId,
      gameType: game?.type,
      roomType,
      log,
      getLoadDuration,
      mayInterrupt,
      reply: tellGame,
      onGameFailed: () => onGameFailed(staticTr(t("Something went wrong with the game 😮 Reloading it."))),
      onGameDecidedToShow: () => onGameDecidedToShow(getEnding(latestState.current)),
    });
  const { hostState, latestState, log, hearGame, tellGame } = useGameClient({
    gameId,
    clientProtocolVersion,
    frame,
    onEvent: answer,
    onReloadRequested: reload,
  });
  const { state } = hostState;
  const ending = getEnding(hostState);
  const { visible, onGameDecidedToShow } = useGameOverPopupVisibility(ending);
  useGameSettings(state, tellGame);
  useEffect(() => {
    if (state === "PLAYING") onPlaying();
  }, [onPlaying, state]);

  const restart = useCallback(
    () => roomSocket?.sendMsg({ action: "SELECT_GAME", gameId }),
    [gameId, roomSocket],
  );
  const handleLoadStart = () => {
    if (latestState.current.state === "LOADING") return;
    log("error", { msg: "WEBVIEW_RELOAD" });
    onGameFailed();
  };
  const handleProcessEnd = () => {
    const values = { 0: phoneNames[platform.OS] };
    onGameFailed(staticTr(t("The game was reset by {0} 😔 Reloading it.", values)));
  };

  return (
    <View style={styles.host}>
      <GameFrame
        ref={frame}
        gameId={gameId}
        gameVersionId={version}
        clientProtocolVersion={clientProtocolVersion}
        sdkProtocolVersion={sdkProtocolVersion}
        verboseLogging={verboseLogging}
        isLoading={state === "LOADING"}
        logAnything={log}
        onMessage={hearGame}
        onLoadStart={handleLoadStart}
        onLoadError={giveUp}
        onProcessEnd={handleProcessEnd}
        onForbidden={throwOut}
        onTouchActivity={setUserTappedWebView}
      />
      <View style={styles.above}>
        {ending && visible ? (
          <GameEndedOverlay
            context={ending}
            myPlayerId={myPlayerId}
            onRestartPress={restart}
            onGamesPress={onGamesPress}
          />
        ) : (
          !myPlayerId && <GameSpectatingOverlay onGamesPress={onGamesPress} />
        )}
      </View>
      {state === "LOADING" && (
        <Animated.View exiting={isFading ? FadeOut.duration(400) : undefined} style={styles.loading}>
          <LoadingGame previewImgUrl={game?.previewImgUrl} title={game?.title} />
        </Animated.View>
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  host: { flex: 1, backgroundColor: "black" },
  above: { ...StyleSheet.absoluteFill, pointerEvents: "box-none" },
  loading: { ...StyleSheet.absoluteFill, pointerEvents: "none" },
});
