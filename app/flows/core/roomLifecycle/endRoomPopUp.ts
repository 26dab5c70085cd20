/** Opens and closes the card that asks whether the user wants to leave the room. */
import { goBack, navigateTop, navigationRef } from "@/routes/navigationService";

/** Null when the card was closed before it could open, which happens only with the room's next drawing. */
let wanted: { userTriggered: boolean } | null = null;
export const isEndRoomPopUpWanted = () => wanted !== null;

/** `userTriggered` is false when the room would otherwise end by itself. */
export const openEndRoomPopUp = (params: { userTriggered: boolean }) => {
  wanted = params;
  navigateTop("ROOM", { screen: "END_ROOM_POP_UP", params });
};

type Options = { onlyIfNotUserTriggered?: boolean };

/** Closes no other screen, not even one that lies above the card. */
export const closeEndRoomPopUp = ({ onlyIfNotUserTriggered = false }: Options = {}) => {
  if (!onlyIfNotUserTriggered || !wanted?.userTriggered) wanted = null;
  const route = navigationRef.isReady() ? navigationRef.getCurrentRoute() : undefined;
  if (route?.name !== "END_ROOM_POP_UP") return;
  const wasAutomatic =
    route.params && "userTriggered" in route.params && route.params.userTriggered === false;
  if (wasAutomatic || !onlyIfNotUserTriggered) goBack();
};
