/** The connection to the room server, for as long as the user is in the room. */
import { dispatch, request } from "@/requests/request";
import type { RoomState, SessionEndedMsg } from "@/requests/roomRequests";
import { alertErr } from "@/alerts/createAlert";
import { WENDLE_CONFIG, wendleVersion } from "@/config/stage";
import { getState } from "@/store/liveStore";
import { staticTr, t } from "@/translation/tr";
import { startTimer } from "@/utils/appTimer";
import { rtcFactory } from "@/roomEngine/dataChannel/rtcFactory";
import { getPeerConnectionManager } from "@/roomEngine/facade/getPeerConnectionManager";
import { disconnectedNotice } from "../disconnectedNotice";
import type { SignalingData } from "@/roomEngine/roommate/signaling";
import { createPlioClientSocket } from "@/roomEngine/socket/createPlioClientSocket";
import { gameServerMessageEmitter, getAndResetUserTappedWebView } from "@/roomEngine/socket/gameTraffic";
import { logSocket } from "@/roomEngine/socket/logSocket";
import {
  handleConnectionStatusChange,
  handleRoomStateChange,
  type RoomStateMessage,
} from "@/roomEngine/socket/roomState";
import { findRoomToken, isTokenValidButExpired } from "@/roomEngine/socket/roomToken";
import type {
  RoomSocket,
  ServerMessage,
  SocketLogRecord,
  SocketTransport,
} from "@/roomEngine/socket/socketTypes";

const logFor = (roomId: number) => (record: SocketLogRecord) => {
  const isSampledOut = record.level === "INFO" && WENDLE_CONFIG.APP_STAGE === "LIVE" && roomId % 100 !== 0;
  if (!isSampledOut) logSocket(record, roomId);
};

const endRoom = (sessionEndedMsg: SessionEndedMsg, source: string) =>
  dispatch(request("room/endRoom", { sessionEndedMsg, source }));

/** The room has ended, or the user has lost their place in it while disconnected. */
const loseRoom = () => {
  const engine = getPeerConnectionManager();
  const wasIn = !engine.isIncomingCall();
  endRoom("UNEXPECTED", "HANDLE_SOCKET_MSG_ENDED_ERR_CODE");
  if (!wasIn) return;
  // Later, because the end of the room removes its notifications, which would include this one.
  void engine.waitForNotInRoom().then(
    () => dispatch(disconnectedNotice()),
    () => undefined,
  );
};

const handleErrCode = (message: ServerMessage, log: (record: SocketLogRecord) => void) => {
  switch (message.errCode) {
    case "ROOM_USER_CONNECT_ROOM_ENDED":
    case "ROOM_USER_CONNECT_SOCKET_STATUS_ENDED":
      loseRoom();
      break;
    // The room may be full or locked when a call is answered. The next "ROOM_STATE_CHANGED" then ends it here.
    case "USER_JOIN_ROOM_ROOM_IS_FULL":
      alertErr(staticTr(t("Voice chat is full.")));
      break;
    case "USER_JOIN_ROOM_ROOM_IS_LOCKED":
      alertErr(staticTr(t("Unable to join voice chat.")));
      break;
    case "ROOM_GAME_START_FAILED":
      alertErr(staticTr(t("Failed to start game!")));
      break;
    case "SELECT_GAME_NO_AVAILABLE_VERSION_FOUND":
      alertErr(staticTr(t("Selected game is currently not available. Please try again later.")));
      break;
    default: {
      const name = `Received unknown errCode: ${message.errCode}`;
      log({ name, msg: "SOCKET_ERR", level: "ERR", info: { socketMsg: message } });
    }
  }
};

const handleMessage = (roomId: number, message: ServerMessage, log: (record: SocketLogRecord) => void) => {
  switch (message.type) {
    case "ROOM_STATE_CHANGED":
      dispatch(request("room/processRoomStateChanged", { socketMsg: message as RoomState }));
      handleRoomStateChange(roomId, message as ServerMessage & RoomStateMessage);
      break;
    case "GAME_SERVER_MSG":
      gameServerMessageEmitter.emit("serverToGame", { msg: message.data });
      break;
    case "SIGNALING": {
      const { roommateId, data } = message as ServerMessage & { roommateId: number; data: SignalingData };
      getPeerConnectionManager().processSignalingData({ roommateId, data });
      break;
    }
    case "EXIT_ROOM":
      endRoom(message.reason === "STALE_SESSION_ID" ? "NEW_SESSION_ID" : "UNEXPECTED", "ROOM_SOCKET");
      break;
    case "ERR":
      handleErrCode(message, log);
      break;
    default: {
      const name = `Received unknown socket msg: ${message.type}`;
      log({ name, msg: "SOCKET_ERR", level: "ERR", info: { socketMsg: message } });
    }
  }
};

/** `socketUrl` holds the room's token, so it must never be stored or logged. */
export const createRoomSocket = (
  roomId: number,
  socketUrl: string,
  iceServers: RTCIceServer[],
  isAccepted: boolean,
): RoomSocket => {
  let hasAnswered = isAccepted;
  const clock = startTimer();
  const log = logFor(roomId);
  const transport = /[?&]transport=([^&]*)/.exec(socketUrl)?.[1] ?? "WEBSOCKET";

  const socket = createPlioClientSocket({
    name: "ROOM",
    transport: transport as SocketTransport,
    iceServers,
    peerConnectionFactory: rtcFactory,
    onMsg: (message, name) => {
      const info = message.type === "GAME_SERVER_MSG" ? { ...message, data: null } : message;
      log({ name, msg: "SOCKET_MSG_RECEIVED", level: "INFO", info });
      handleMessage(roomId, message, log);
    },
    log,
    checkReconnect: (url) => {
      if (!isTokenValidButExpired(findRoomToken(url), clock.getTick() / 1000)) return true;
      dispatch(request("room/handleTokenExpired", { socketUrl }));
      return false;
    },
    checkActiveUser: getAndResetUserTappedWebView,
    getUrlSuffix: () =>
      `&isAccepted=${hasAnswered ? 1 : 0}&appState=${getState().appState}&clientVersion=${wendleVersion}`,
    onConnectionStatusChange: handleConnectionStatusChange,
  });
  socket.connectToUrl(socketUrl);
  return {
    get connectionStatus() {
      return socket.connectionStatus;
    },
    sendMsg: (message) => {
      // "ACCEPT" may get lost with the connection, so the address of the next one repeats it.
      if (message.action === "ACCEPT") hasAnswered = true;
      socket.sendMsg(message);
    },
    disconnect: () => socket.disconnect(),
  };
};
