import { connectRoomSocket } from "./enterRoom/connectRoomSocket";
import { handleJoinRoom } from "./enterRoom/handleJoinRoom";
import { receiveActiveRoomDetails } from "./enterRoom/receiveActiveRoomDetails";
import { userAnsweredVoiceChat } from "./enterRoom/userAnsweredVoiceChat";
import { gameChanged } from "./inRoom/gameChanged";
import { handleAloneInRoom } from "./inRoom/handleAloneInRoom";
import { handleTokenExpired } from "./inRoom/handleTokenExpired";
import {
  handleUnexpectedDisconnection,
  peerConnectionConnected,
  peerConnectionDisconnected,
} from "./inRoom/peerConnectionDucks";
import { processRoomStateChanged } from "./inRoom/processRoomStateChanged";
import { endRoom } from "./leaveRoom/endRoom";
import { exitRoom } from "./leaveRoom/exitRoom";

/** The ducks that work on this phone. Those that ask the server are listed in `gqlSagaDucks`. */
export const roomDucks = [
  endRoom,
  userAnsweredVoiceChat,
  handleUnexpectedDisconnection,
  processRoomStateChanged,
  exitRoom,
  receiveActiveRoomDetails,
  peerConnectionConnected,
  peerConnectionDisconnected,
  connectRoomSocket,
  handleJoinRoom,
  handleAloneInRoom,
  gameChanged,
  handleTokenExpired,
];
