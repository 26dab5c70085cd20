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
  /** Hears what the machine reports and passes its messages on. */
  room: ActorRef<Snapshot<unknown>, RoommateReport>;
  log: MachineLog;
  notificationHandler: NotificationHandler;
  roomId: number;
  roommateId: number;
  displayName: string;
  avatar?: Avatar;
  playerId?: number | null;
  /** The user's present choice; the link is told when there is one. */
  shouldStartMuted: boolean;
  connectionInfo?: ConnectionInfo;
  /** For the records only. */
  ringType: RingType;
};

/** A candidate names the offer whose negotiation it belongs to. */
type OfferedCandidate = { candidate: IceCandidate; offerId?: number };

export type RoommateContext = RoommateInput & {
  /** How often the link has been up. */
  reconnectingAttempts: number;
  /** Links in a row that did not come up in time. */
  linksGivenUp: number;
  roommateMuted: boolean;
  lastTransportStats: TransportStats;
  /** Candidates that came before they could be used. */
  incomingIceCandidates: OfferedCandidate[];
  /** Stays here after its closing until another one replaces it. */
  connection?: WebRTCConnection;
  /** Never starts again, so that late answers find no offer of their number. */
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
