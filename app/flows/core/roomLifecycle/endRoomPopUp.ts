/** Asks whether the user wants to leave the room; everybody opens and closes that card here. */
import { goBack, navigateTop, navigationRef } from "@/routes/navigationService";

/** `userTriggered` is false where the room would end by itself. */
export const openEndRoomPopUp = (params: { userTriggered: boolean }) =>
  navigateTop("ROOM", { screen: "END_ROOM_POP_UP", params });

type Options = { onlyIfNotUserTriggered?: boolean };

/** Leaves every other screen alone, also one that lies above the pop-up. */
export const closeEndRoomPopUp = ({ onlyIfNotUserTriggered = false }: Options = {}) => {
  const route = navigationRef.isReady() ? navigationRef.getCurrentRoute() : undefined;
  if (route?.name !== "END_ROOM_POP_UP") return;
  const wasAutomatic =
    route.params && "userTriggered" in route.params && route.params.userTriggered === false;
  if (wasAutomatic || !onlyIfNotUserTriggered) goBack();
};
