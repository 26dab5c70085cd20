import { screenPopUp } from "@/componentsCore/header/screenOptions";
import type { PopUpName } from "@/routes/routes";
import { popUpComponents } from "./popUpComponents";

/** The routes of all pop-ups. A room's stack has them too, so that a pop-up can open above the room. */
export const popUpRoutes = (Object.keys(popUpComponents) as PopUpName[]).map((name) => ({
  name,
  options: screenPopUp(),
  getComponent: popUpComponents[name],
}));
