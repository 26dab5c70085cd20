import { useEffect, useRef } from "react";
import { store } from "@/atoms/atomStore";
import { userJourneyBeforeRoomAtom } from "@/flows/core/roomLifecycle/userJourneyBeforeRoomAtom";
import { logAnything } from "@/logging/logAnything";

const LOGGED_STEPS = 10;

/** Logs the steps that led the user into the room, once each time the screen opens. */
export const useRoomScreenLogs = (roomId: number | null) => {
  useEffect(() => logAnything("INFO", { action: "NAVIGATION", msg: "VOICE_CHAT_DISPLAYED" }), []);

  const hasLogged = useRef(false);
  useEffect(() => {
    if (!roomId || hasLogged.current) return;
    hasLogged.current = true;
    const journey = store.get(userJourneyBeforeRoomAtom);
    store.set(userJourneyBeforeRoomAtom, null);
    const action = "ROOM_SCREEN";
    if (!journey)
      return logAnything("INFO", { action, msg: "ROOM_SCREEN_OPENED_NO_USER_JOURNEY", info: { roomId } });
    const userJourney = journey.slice(-LOGGED_STEPS);
    logAnything("INFO", {
      action,
      msg: "ROOM_SCREEN_OPENED",
      info: { roomId, userJourney, userJourneyFullLength: journey.length },
    });
  }, [roomId]);
};
