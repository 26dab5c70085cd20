import type { MachineLog } from "../dependencies/machineLog";
import type { CallKeepInfo } from "../dependencies/roomTypes";
import type { RoommateConnectionStatus } from "../roommate/connectionStatus";

export type DisplayedRoommate = {
  roommateId: number;
  displayName: string;
  connectionStatus?: RoommateConnectionStatus;
};

export type CallKeepMessages = {
  waitingForMicrophoneMatching: string;
  waitingForMicrophoneInRoom: string;
  inRoom: string;
  getCallKeepDisplayName: (roommates: DisplayedRoommate[]) => string;
};

export type Display = (info: CallKeepInfo, displayName: string, startTimerAt: Date) => Promise<void>;

/** Shows rooms as calls on the phone. */
export type CallKeepController = {
  initialize: () => Promise<void>;
  displayIncomingCall: (info: CallKeepInfo, displayName: string) => Promise<void>;
  answerIncomingCall: (info: CallKeepInfo) => void;
  displayMatching: Display;
  updateDisplayInMatchingRoom: Display;
  displayInFriendRoom: Display;
  displayInSoloRoom: Display;
  updateDisplayInRoom: Display;
  updateDisplaySetMute: (
    info: CallKeepInfo,
    displayName: string,
    startTimerAt: Date,
    muted: boolean,
  ) => Promise<void>;
  updateDisplayAloneInRoom: Display;
  updateDisplayPromptRoomEnding: Display;
  endRoomFromTimeout: () => void;
  stopCallKeepDisplay: (info: CallKeepInfo) => Promise<void>;
  canRequestMicrophone: () => boolean;
  /** Whether the app is on the screen. */
  isAppSeen: () => boolean;
  displayWaitingForMicrophone: (
    info: CallKeepInfo,
    displayName: string,
    startTimerAt: Date,
    waitingMessage: string,
    waitingAction: "inRoom" | "matching",
  ) => Promise<void>;
};

export type CallKeepInput = {
  log: MachineLog;
  messages: CallKeepMessages;
  controller: CallKeepController;
};

export type CallKeepContext = CallKeepInput & {
  /** Nobody else was in the room when it was last checked, before the room was on display. */
  isAlone: boolean;
  /** Nobody else has been in the room so far. */
  inSoloRoom: boolean;
  /** The user wants to stay, or has unlocked the room for others. */
  stayInRoomAlone: boolean;
  /** An event that came while the display was starting or closing. */
  pendingEvent?: CallKeepEvent;
  callKeepInfo?: CallKeepInfo;
  callKeepDisplayName?: string;
  startTimerAt?: Date;
  /** When the question began whether the last user wants to stay. */
  startEndRoomTimerAt?: Date;
};

type People = { roommates: DisplayedRoommate[]; addedByUserId: number | null };

export type CallKeepEvent =
  | ({ type: "onIncomingCall"; callKeepInfo: CallKeepInfo } & People)
  | ({ type: "onJoinRoom"; callKeepInfo: CallKeepInfo } & People)
  | { type: "onStartMatching"; callKeepInfo: CallKeepInfo }
  | { type: "onRoomEnded" }
  | { type: "onAcceptedJoinRoomRequest" }
  | { type: "onRoomJoinComplete" }
  | ({ type: "onRoommateChange" } & People)
  | { type: "onSetMute"; muted: boolean }
  | { type: "onDoStayAloneInRoom" }
  | { type: "onRoomLockStatusChange"; unlocked: boolean }
  | ({ type: "onAppStateChange"; nextAppState: string } & People)
  | { type: "onCancelMatching" }
  | { type: "onMatchNotFound" }
  | { type: "onMatchingError" };
