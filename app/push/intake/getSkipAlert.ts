import { getCurrentRoute } from "@/routes/routeSelectors";
import type { State } from "@/store/initialState";
import type { PushAction } from "./pushActions";

export const asksIntoRoom = ({ type, systemInfo }: PushAction["payload"]) =>
  type === "SYSTEM_VOICE_CHAT" && ["INVITED", "JOINED"].includes(systemInfo?.state);

/** Nobody needs to be told of the message that appears before their eyes, but of a room they are asked into. */
export const getSkipAlert = (state: State, actions: PushAction[]): boolean => {
  for (const { pushActionName, payload } of actions) {
    if (pushActionName !== "PUSH_NEW_GROUP_MSG") continue;
    if (asksIntoRoom(payload)) return false;
    if (getCurrentRoute(state) === "MSG" && state.msgs.selectedGroupId === payload.group.id) return true;
  }
  return false;
};
