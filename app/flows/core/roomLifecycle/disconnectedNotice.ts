import { request } from "@/requests/request";
import { staticTr, t } from "@/translation/tr";

/** For whoever is out of a room without having left it. */
export const disconnectedNotice = () =>
  request("notification/displayLocalNotification", {
    channelId: "voiceRoomUpdates",
    title: staticTr(t("You've been disconnected from the room.")),
    sound: "default",
    id: "PUSH_VOICE_ROOM_UPDATES",
  });
