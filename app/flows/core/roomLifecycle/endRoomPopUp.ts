import { goBack, navigationRef } from "@/routes/navigationService";

type Options = { onlyIfNotUserTriggered?: boolean };

/** Leaves every other screen alone, also one that lies above the pop-up. */
export const closeEndRoomPopUp = ({ onlyIfNotUserTriggered = false }: Options = {}) => {
  const route = navigationRef.isReady() ? navigationRef.getCurrentRoute() : undefined;
  if (route?.name !== "END_ROOM_POP_UP") return;
  const wasAutomatic =
    route.params && "userTriggered" in route.params && route.params.userTriggered === false;
  if (wasAutomatic || !onlyIfNotUserTriggered) goBack();
};
