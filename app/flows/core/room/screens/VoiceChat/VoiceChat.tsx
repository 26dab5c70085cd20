import { useNavigation } from "@react-navigation/native";
import type { StackNavigationProp } from "@react-navigation/stack";
import { useCallback, useEffect } from "react";
import { useOrientationLockSwitcher } from "@/components/orientation/useOrientationLockSwitcher";
import { FailureGuard } from "@/componentsCore/gate/FailureGuard";
import { FailureNotice } from "@/componentsCore/gate/FailureNotice";
import { PlioLoadingView } from "@/componentsCore/gate/PlioLoadingView";
import { useHandleMatchingPurchases } from "@/flows/core/matching/useHandleMatchingPurchases";
import { openEndRoomPopUp } from "@/flows/core/roomLifecycle/endRoomPopUp";
import { useCurrentUserQuery } from "@/graphql/queries/useCurrentUserQuery";
import { keepAwake } from "@/platform/keepAwake";
import { vibrate } from "@/platform/vibration";
import { change, dispatch } from "@/requests/request";
import type { GameInfo } from "@/roomEngine/dependencies/roomTypes";
import { useEndRoomTimerStartedAt } from "@/roomEngine/readModel/callDisplay";
import { useRoommates } from "@/roomEngine/readModel/roommates";
import { useUserState } from "@/roomEngine/readModel/userState";
import type { SocketConnectionStatus } from "@/roomEngine/socket/socketTypes";
import { navigateTop, navigationRef } from "@/routes/navigationService";
import type { RoomStackParams } from "@/routes/routes";
import { useTypedSelector } from "@/store/useTypedSelector";
import { useConnectionStatus, useWhileInRoom } from "../../roomHooks";
import { useCurrentRoomQuery } from "../../useCurrentRoomQuery";
import { useMute } from "../../useMute";
import { JoiningOverlay } from "./components/JoiningOverlay";
import { ReconnectingMessage } from "./components/ReconnectingMessage";
import { RoomHeader } from "./RoomHeader/RoomHeader";
import { RoomScreenContent } from "./RoomScreenContent";
import { useChosenGame } from "./useChosenGame";
import { useInvitations } from "./useInvitations";
import { useRoomScreenLogs } from "./useRoomScreenLogs";
import { useSystemWebViewStatus } from "./useSystemWebViewStatus";

const askWhetherToLeave = () => openEndRoomPopUp({ userTriggered: true });

const useArrival = () =>
  useEffect(() => {
    vibrate(400);
    return keepAwake();
  }, []);

const useGameMute = () => {
  const isGameMuted = useTypedSelector((state) => state.persistedAcrossUpdates.gamesUserPrefersMuted);
  const onToggleGameMute = useCallback(
    () => dispatch(change("game/setUserPrefersMuted", { userPrefersMuted: !isGameMuted })),
    [isGameMuted],
  );
  return { isGameMuted, onToggleGameMute };
};

/** Covers the room while it is not connected. */
const ConnectionOverlay = ({ status }: { status: SocketConnectionStatus | null }) => {
  const { currentUser } = useCurrentUserQuery({ fetchPolicy: "cache-first" });
  if (!status || status === "CONNECTED") return null;
  if (status === "CONNECTING") return <JoiningOverlay avatar={currentUser?.userProfileEditable?.avatar} />;
  return <ReconnectingMessage connectionStatus={status} />;
};

const gameChoices = ["CONFIRM_CHANGE_GAME_POP_UP", "CONFIRM_RESTART_GAME_POP_UP", "ROOM_GAMES"];

/** When somebody changes the game, closes the choice of games for everybody else. */
const useReturnAfterGameChange = (game: GameInfo | null) => {
  const gameId = game?.gameId;
  const gameSessionId = game?.gameSessionId;
  useEffect(() => {
    const route = navigationRef.isReady() ? navigationRef.getCurrentRoute() : undefined;
    if (route && gameChoices.includes(route.name)) navigateTop("ROOM", { screen: "VOICE_CHAT" });
  }, [gameId, gameSessionId]);
};

/** When the room is about to end because the user is alone, asks whether to stay. */
const useSoloRoomAutoEnd = () => {
  const startedAt = useEndRoomTimerStartedAt();
  useEffect(() => {
    if (startedAt) openEndRoomPopUp({ userTriggered: false });
  }, [startedAt]);
};

export const VoiceChat = () => {
  const navigation = useNavigation<StackNavigationProp<RoomStackParams>>();
  const room = useTypedSelector((state) => state.room);
  const roommates = useWhileInRoom(useRoommates());
  const { roomUserStatuses, invitedGroups, isKnown } = useCurrentRoomQuery({
    fetchPolicy: "cache-and-network",
  });
  const { isMuted, setMute, isProcessing } = useMute();
  const connectionStatus = useConnectionStatus();
  const isEnding = useUserState() === "LOBBY" || room.isSelfEnding;
  // A user who is leaving is not told that the connection is closed.
  const shownStatus = useWhileInRoom(room.isSelfEnding ? null : connectionStatus);
  const chosenGame = useChosenGame();
  const { gameInfo, gameVersion, isChosen } = chosenGame;
  const webViewStatus = useSystemWebViewStatus();

  useArrival();
  useRoomScreenLogs(room.id);
  useOrientationLockSwitcher(navigation, gameVersion?.landscape ? "landscape" : "portrait");
  useReturnAfterGameChange(gameInfo);
  useSoloRoomAutoEnd();
  useHandleMatchingPurchases();

  const openGames = useCallback(() => navigation.navigate("ROOM_GAMES"), [navigation]);
  const openAudioSources = useCallback(() => navigation.navigate("AUDIO_SOURCE_POP_UP"), [navigation]);
  const askToRestart = useCallback(() => {
    if (isChosen) navigation.navigate("CONFIRM_RESTART_GAME_POP_UP");
  }, [isChosen, navigation]);
  const openProfile = useCallback(
    (aboutUserId: number) =>
      navigation.navigate("PUBLIC_PROFILE", {
        aboutUserId,
        requestSource: "REQUEST_DURING_ROOM",
        groupId: null,
        popToTopAfterReportOrRemove: false,
        allowFriendRequest: true,
      }),
    [navigation],
  );
  const toggleMic = useCallback(() => setMute(!isMuted), [isMuted, setMute]);

  return (
    <PlioLoadingView dark>
      <RoomHeader
        content={
          <FailureGuard
            name="ROOM_CONTENT"
            subject={gameInfo?.gameSessionId}
            renderFailure={(retry) => <FailureNotice onRetry={retry} />}
          >
            <RoomScreenContent chosenGame={chosenGame} isEnding={isEnding} webViewStatus={webViewStatus} />
          </FailureGuard>
        }
        isSelfMuted={isMuted}
        isMuteChangeProcessing={isProcessing}
        onPressMic={toggleMic}
        {...useInvitations(connectionStatus)}
        onPressGames={openGames}
        onPressLeave={askWhetherToLeave}
        isLeaveDisabled={isEnding}
        onPressAudio={openAudioSources}
        onPressRestart={askToRestart}
        {...useGameMute()}
        roommates={roommates}
        appUserPlayerId={gameInfo?.playerId ?? null}
        onPressRoommate={openProfile}
        maxRoommateCount={room.maxRoommateCount}
        isGameRunning={gameInfo !== null}
        otherUsersInRoomOrInvited={
          !isKnown || roommates.length > 0 || roomUserStatuses.length > 1 || invitedGroups.length > 0
        }
        gameSelected={useWhileInRoom(isChosen)}
      />
      <ConnectionOverlay status={shownStatus} />
    </PlioLoadingView>
  );
};
