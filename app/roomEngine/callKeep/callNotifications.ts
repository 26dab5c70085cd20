/** A room as a call of the phone: one notification for each room, which the foreground service holds up. */
import { brandColor } from "@/config/brandColor";
import { logAnything, type LogCategory } from "@/logging/logAnything";
import { AndroidCallKeep } from "@/platform/androidCallKeep";
import { getAppState } from "@/platform/appState";
import {
  createChannel,
  displayNotification,
  type LocalNotification,
  type NotificationButton,
  type NotificationImportance,
} from "@/platform/notifications";
import { platform } from "@/platform/platform";
import { staticTr, t } from "@/translation/tr";
import type { CallKeepInfo } from "../dependencies/roomTypes";
import { inRoomButtons, quickMatchButtons, ringingButtons } from "./callButtons";
import { inTurn } from "./foregroundService";

type Call = CallKeepInfo & { subtitle: string };
type IncomingCall = Call & { callerName: string };
type OngoingCall = Call & { receiverName: string };

/** How one request differs from the others. */
type Look = Pick<
  LocalNotification,
  "buttons" | "chronometerFrom" | "isIncomingCall" | "loopSound" | "pressId" | "sound" | "title"
> & { importance: NotificationImportance };

const incomingChannel = () => ({
  id: "Plio.IncomingVoiceChat.v2",
  name: staticTr(t("Join my room 🤙")),
  vibrationPattern: [1000, 100, 200, 100, 1000, 100, 200, 100, 200, 100],
  foregroundService: ["phoneCall" as const],
});

const inProgressChannel = () => ({
  id: "Plio.VoiceChatInProgress.hidden.v2",
  name: staticTr(t("In room")),
  vibrationPattern: [1, 100],
  foregroundService: ["microphone" as const, "phoneCall" as const],
});

export const notificationIdOf = (callKeepUuid: string) => `PUSH_FOREGROUND:${callKeepUuid}`;

const log = (msg: string, info: object, category: LogCategory = "INFO") =>
  logAnything(category, { action: "callKeepModule", msg, info });

/** A request looks at the room when its turn has come, so that its buttons fit. */
const display = (
  { callKeepUuid, subtitle }: Call,
  getChannel: typeof inProgressChannel | typeof incomingChannel,
  getLook: () => Look | Promise<Look>,
) =>
  inTurn(async () => {
    // Only Android shows calls this way.
    if (platform.OS !== "android") return;
    const { id: channelId, name, vibrationPattern, foregroundService } = getChannel();
    const { importance, sound = "default", ...look } = await getLook();
    const common = { importance, sound, vibrationPattern, isPublic: true };
    await createChannel({ id: channelId, name, ...common });
    await displayNotification({
      ...common,
      ...look,
      id: notificationIdOf(callKeepUuid),
      channelId,
      body: subtitle,
      data: { callKeepUuid },
      foregroundService,
      smallIcon: "icon_plio",
      color: brandColor,
      colorized: true,
    });
  });

export const displayIncomingRoom = (call: IncomingCall & { declineText: string; answerText: string }) => {
  log("DISPLAY_INCOMING_ROOM", { ...call, appState: getAppState() });
  return display(call, incomingChannel, async () => ({
    title: call.callerName,
    importance: "high",
    isIncomingCall: true,
    sound: (await AndroidCallKeep.getDefaultRingtoneUri()) ?? undefined,
    loopSound: true,
    buttons: ringingButtons(call.declineText, call.answerText),
  }));
};

/** Rings, since the phone keeps the microphone shut until the user has come. */
export const displayRoomNeedsForeground = ({
  waitingAction,
  ...call
}: IncomingCall & { startTimerAt: Date; waitingAction: "inRoom" | "matching" }) => {
  log("DISPLAY_ROOM_NEEDS_FOREGROUND", { ...call, appState: getAppState() }, "UNEXPECTED_EVENT");
  return display(call, incomingChannel, () => ({
    title: call.callerName,
    importance: "high",
    loopSound: true,
    buttons: waitingAction === "matching" ? quickMatchButtons() : inRoomButtons(),
    chronometerFrom: call.startTimerAt.getTime(),
  }));
};

export const startRoom = ({
  isQuickMatch,
  startTimerAt,
  ...call
}: OngoingCall & { isQuickMatch: boolean; startTimerAt: Date }) => {
  log("START_ROOM", call);
  return display(call, inProgressChannel, () => ({
    title: call.receiverName,
    importance: "low",
    buttons: isQuickMatch ? quickMatchButtons() : inRoomButtons(),
    chronometerFrom: startTimerAt.getTime(),
  }));
};

export const updateDisplay = ({
  importance = "low",
  buttons,
  tapId,
  startTimerAt,
  ...call
}: OngoingCall & {
  importance?: NotificationImportance;
  buttons?: NotificationButton[];
  tapId?: string;
  startTimerAt?: Date;
}) => {
  log("UPDATE_DISPLAY", { ...call, appState: getAppState() });
  return display(call, inProgressChannel, () => ({
    title: call.receiverName,
    importance,
    buttons: buttons ?? inRoomButtons(),
    pressId: tapId,
    chronometerFrom: startTimerAt?.getTime(),
  }));
};
