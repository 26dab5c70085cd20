import type { SystemInfo } from "@/flows/core/messaging/voiceChatMsgTexts";
import { getCurrentRoute } from "@/routes/routeSelectors";
import type { State } from "@/store/initialState";
import type { PushAction } from "./pushPayloads";

export const asksIntoRoom = ({ pushActionName, payload }: PushAction) => {
  if (pushActionName !== "PUSH_NEW_GROUP_MSG" || payload.type !== "SYSTEM_VOICE_CHAT") return false;
  const { state = "" } = (payload.systemInfo ?? {}) as SystemInfo;
  return ["INVITED", "JOINED"].includes(state);
};

/** No alert for a message in the conversation that is open, except for an invitation into a room. */
export const getSkipAlert = (state: State, actions: PushAction[]): boolean => {
  for (const action of actions) {
    if (action.pushActionName !== "PUSH_NEW_GROUP_MSG") continue;
    if (asksIntoRoom(action)) return false;
    if (getCurrentRoute(state) === "MSG" && state.msgs.selectedGroupId === action.payload.group.id)
      return true;
  }
  return false;
};
