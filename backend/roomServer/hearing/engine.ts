/** The app's real engine on a plain page, with a view of what each link carries. */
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
/** Set while the engine opens a link; whatever else opens a connection, such as the one to the server, is none. */
let roommateOfNext: number | null = null;
/** What this page has opened. Closed connections are let go: a browser allows a page only so many. */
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

/** The page shows everything itself; only a broken link needs somebody to act. */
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
        // The controller may open another one for it.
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
