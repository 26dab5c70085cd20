import type { ActorRef, Snapshot } from "xstate";
import type { Avatar } from "@/referenceData/avatar";
import type { ClientMessage } from "../socket/socketTypes";
import type { MachineLog } from "../dependencies/machineLog";
import type { NotificationHandler } from "../dependencies/notificationHandler";
import type { ConnectionInfo } from "../dependencies/roomTypes";
import type {
  IceCandidate,
  SessionDescription,
  TransportStats,
  WebRTCConnection,
} from "../dependencies/webRTCController";

export type RingType =
  "INCOMING-BACKGROUND" | "INCOMING-FOREGROUND" | "NONE" | "OUTGOING" | "ROOMMATE-OUTGOING";

export type RoommateInput = {
  /** The room machine, which gets the reports and sends the messages. */
  room: ActorRef<Snapshot<unknown>, RoommateReport>;
  log: MachineLog;
  notificationHandler: NotificationHandler;
  roomId: number;
  roommateId: number;
  displayName: string;
  avatar?: Avatar;
  playerId?: number | null;
  /** Whether the user is muted now. Each new link starts with this. */
  shouldStartMuted: boolean;
  connectionInfo?: ConnectionInfo;
  /** Only used in log records. */
  ringType: RingType;
};

/** `offerId` is the offer to which the candidate belongs. */
type OfferedCandidate = { candidate: IceCandidate; offerId?: number };

export type RoommateContext = RoommateInput & {
  /** How often the link has connected. */
  reconnectingAttempts: number;
  /** The number of links in a row that did not connect in time. */
  linksGivenUp: number;
  roommateMuted: boolean;
  lastTransportStats: TransportStats;
  /** Candidates that cannot be used yet. */
  incomingIceCandidates: OfferedCandidate[];
  /** May be closed: it stays here until the next one replaces it. */
  connection?: WebRTCConnection;
  /** Counts on for every new link, so that a late answer never matches a newer offer. */
  localOfferId?: number;
  remoteOfferId?: number;
  incomingOffer?: SessionDescription;
};

export type RoommateEvent =
  | ({ type: "onInitialize"; createConnection: () => Promise<WebRTCConnection> } & ConnectionInfo)
  | ({
      type: "onUpdateConnectionInfo";
      roomId: number;
      roommateId: number;
      playerId?: number | null;
    } & ConnectionInfo)
  | { type: "onReconnecting" }
  | { type: "onPeerEnded" }
  | { type: "onUserEnded" }
  | { type: "onSetMute"; muted: boolean }
  | { type: "onRoommateSetMute"; roommateId: number; muted: boolean }
  | { type: "onUpdateGamePlayerId"; playerId?: number | null }
  | { type: "onOfferReceived"; offer: SessionDescription; offerId?: number }
  | { type: "onAnswerReceived"; answer: SessionDescription; offerId?: number }
  | ({ type: "onIceCandidateFromSignaling" } & OfferedCandidate)
  | { type: "onIceCandidateFromWebRTC"; candidate: IceCandidate }
  | { type: "onNegotiationNeeded" }
  | { type: "onWebRTCConnected" }
  | { type: "onWebRTCDisconnected" }
  | { type: "onWebRTCFailed" }
  | { type: "onIceConnectionFailed" }
  | { type: "onAddIceCandidateFailed"; error: unknown }
  | AudioVerdict;

export type AudioVerdict =
  | { type: "onNoOutgoingAudioDetected"; packetsSent: number; previousPacketsSent: number }
  | { type: "onNoIncomingAudioDetected"; packetsReceived: number; previousPacketsReceived: number }
  | {
      type: "onAudioDetected";
      packetsSent: number;
      previousPacketsSent: number;
      packetsReceived: number;
      previousPacketsReceived: number;
    };

export type RoommateReport =
  | { type: "onConnectingEvent"; roommateId: number; connectionId?: number; isLeader?: boolean }
  | { type: "onSendSignalingMessage"; message: ClientMessage }
  | {
      type: "onRequestNewConnection";
      roomId: number;
      roommateId: number;
      displayName: string;
      playerId?: number | null;
      connectionInfo?: ConnectionInfo;
    }
  | { type: "onRoommateLeft"; roommateId: number };
