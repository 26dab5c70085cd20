/** Asks whether the user wants to leave the room; everybody opens and closes that card here. */
import { goBack, navigateTop, navigationRef } from "@/routes/navigationService";

/** The card comes when the room is drawn again; by then somebody may have closed it already. */
let wanted: { userTriggered: boolean } | null = null;
export const isEndRoomPopUpWanted = () => wanted !== null;

/** `userTriggered` is false where the room would end by itself. */
export const openEndRoomPopUp = (params: { userTriggered: boolean }) => {
  wanted = params;
  navigateTop("ROOM", { screen: "END_ROOM_POP_UP", params });
};

type Options = { onlyIfNotUserTriggered?: boolean };

/** Leaves every other screen alone, also one that lies above the pop-up. */
export const closeEndRoomPopUp = ({ onlyIfNotUserTriggered = false }: Options = {}) => {
  if (!onlyIfNotUserTriggered || !wanted?.userTriggered) wanted = null;
  const route = navigationRef.isReady() ? navigationRef.getCurrentRoute() : undefined;
  if (route?.name !== "END_ROOM_POP_UP") return;
  const wasAutomatic =
    route.params && "userTriggered" in route.params && route.params.userTriggered === false;
  if (wasAutomatic || !onlyIfNotUserTriggered) goBack();
};
