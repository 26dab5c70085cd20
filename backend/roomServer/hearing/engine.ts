/** Runs the app's real engine on a plain page, and gives access to its connections. */
import { nativeWebRTController } from "@/roomEngine/audio/nativeWebRTController";
import {
  callKeepControllerAtom,
  callKeepMessagesAtom,
  externalNotificationHandlerAtom,
  loggingAtom,
  roomSocketFactoryAtom,
  webRTCControllerAtom,
} from "@/roomEngine/dependencies/dependencyAtoms";
import type { NotificationHandler } from "@/roomEngine/dependencies/notificationHandler";
import { userRoomActorAtom } from "@/roomEngine/dependencies/userRoomActorAtom";
import type { CallKeepController } from "@/roomEngine/callKeep/callKeepTypes";
import { createRoomSocket } from "@/flows/core/roomLifecycle/engine/createRoomSocket";
import { logAnything } from "@/logging/logAnything";
import { dispatch, request } from "@/requests/request";
import { store } from "@/atoms/atomStore";

/** The latest connection behind each link, by roommate. */
export const peers = new Map<number, RTCPeerConnection>();
/** Set while the engine opens a connection to a roommate. Others, such as the one to the server, don't count. */
let roommateOfNext: number | null = null;
/** What this page has opened, without closed connections: a browser limits how many a page may hold. */
export const opened: { connections: RTCPeerConnection[]; tracks: MediaStreamTrack[] } = {
  connections: [],
  tracks: [],
};
export const isOpen = ({ connectionState }: RTCPeerConnection) => connectionState !== "closed";

const PlainPeerConnection = window.RTCPeerConnection;
window.RTCPeerConnection = class extends PlainPeerConnection {
  constructor(configuration?: RTCConfiguration) {
    super(configuration);
    opened.connections = [...opened.connections.filter(isOpen), this];
    if (roommateOfNext !== null) peers.set(roommateOfNext, this);
  }
};
const getUserMedia = navigator.mediaDevices.getUserMedia.bind(navigator.mediaDevices);
navigator.mediaDevices.getUserMedia = async (constraints) => {
  const stream = await getUserMedia(constraints);
  opened.tracks.push(...stream.getTracks());
  return stream;
};

const linkTo = <Result>(roommateId: number, open: () => Result) => {
  roommateOfNext = roommateId;
  try {
    return open();
  } finally {
    roommateOfNext = null;
  }
};

/** Of all notifications, this page only needs to react to a broken link. */
const notificationHandler = new Proxy({} as NotificationHandler, {
  get: (_, name) => (roommateId: number, connectionId: number) => {
    if (name !== "requestNewConnection") return;
    dispatch(request("room/peerConnectionDisconnected", { roommateId, connectionId, eventType: "FAILED" }));
  },
});

const callKeepController = new Proxy({} as CallKeepController, {
  get: (_, name) => (name === "canRequestMicrophone" ? () => true : async () => {}),
});

export const startEngine = () => {
  store.set(webRTCControllerAtom, {
    ...nativeWebRTController,
    getConnection: async (roommateId, iceServers, muted) => {
      const connection = await linkTo(roommateId, () =>
        nativeWebRTController.getConnection(roommateId, iceServers, muted),
      );
      return {
        ...connection,
        // `createAnswer` may open a new connection.
        createAnswer: (offer) => linkTo(roommateId, () => connection.createAnswer(offer)),
      };
    },
  });
  store.set(externalNotificationHandlerAtom, notificationHandler);
  store.set(loggingAtom, {
    log: ({ category, msg, err, event, ...ids }) =>
      logAnything(category, { action: "USER_ROOM_STATE_MACHINE", msg, err, info: { ...ids, event } }),
    stateLog: (record) => logAnything("INFO", record),
  });
  store.set(roomSocketFactoryAtom, { createRoomSocket });
  store.set(callKeepMessagesAtom, {
    waitingForMicrophoneMatching: "",
    waitingForMicrophoneInRoom: "",
    inRoom: "",
    getCallKeepDisplayName: () => "",
  });
  store.set(callKeepControllerAtom, callKeepController);
  store.sub(userRoomActorAtom, () => {});
};
