/*
 * Opens the details of a room, or logs an unexpected event and stays on the screen if the message
 * has no room id.
 */
import { logAnything } from "@/logging/logAnything";
import { navigate } from "@/routes/navigationService";

export const openRoomDetails = (roomId: number | null, openedFromUserId: number | undefined) => {
  if (roomId) return navigate("ROOM_HISTORY_DETAILS", { roomId, openedFromUserId });
  logAnything("UNEXPECTED_EVENT", {
    action: "PLIO_SYSTEM_MESSAGE_CLICK_HANDLER",
    msg: "ERR_ROOM_ID_MISSING",
  });
};
