/** The buttons of a call's notification. Only those with a `launchActivity` open the app. */
import type { NotificationButton } from "@/platform/notifications";
import { staticTr, t } from "@/translation/tr";
import { getPeerConnectionManager } from "../facade/getPeerConnectionManager";

const button = (title: string, key: string, launchActivity: string | null = null): NotificationButton => ({
  title,
  key: `NOTIFICATION_ACTION_${key}`,
  launchActivity,
});

const leaveButton = () => button(staticTr(t("Leave Room")), "LEAVE_ROOM");

const muteButton = () =>
  getPeerConnectionManager().isRoomMuted()
    ? button(staticTr(t("Unmute")), "UNMUTE")
    : button(staticTr(t("Mute")), "MUTE");

export const inRoomButtons = () => [muteButton(), leaveButton()];

export const roomEndingButtons = () => [button(staticTr(t("Stay In Room")), "STAY_IN_ROOM"), leaveButton()];

export const quickMatchButtons = () => [button(staticTr(t("Cancel")), "CANCEL_QUICK_MATCH")];

export const ringingButtons = (declineText: string, answerText: string) => [
  button(declineText, "DECLINE_VOICE_CHAT"),
  button(answerText, "ANSWER_VOICE_CHAT", "default"),
];
