import { request } from "@/requests/request";
import { staticTr, t } from "@/translation/tr";

/** Tells a user that they are no longer in the room, although they did not leave it. */
export const disconnectedNotice = () =>
  request("notification/displayLocalNotification", {
    channelId: "voiceRoomUpdates",
    title: staticTr(t("You've been disconnected from the room.")),
    sound: "default",
    id: "PUSH_VOICE_ROOM_UPDATES",
  });
