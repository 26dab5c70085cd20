import { screenPopUp } from "@/componentsCore/header/screenOptions";
import type { PopUpName } from "@/routes/routes";
import { popUpComponents } from "./popUpComponents";

/**
 * The declarations of all pop-ups for a stack. The stack of a room takes them too: what is opened during a room
 * shows above it, and the room is still there afterwards.
 */
export const popUpRoutes = (Object.keys(popUpComponents) as PopUpName[]).map((name) => ({
  name,
  options: screenPopUp(),
  getComponent: popUpComponents[name],
}));
