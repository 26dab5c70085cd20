/*
 * Collects the ducks that open a conversation and clear the message selected in it.
 */
import { plainDuck } from "@/ducks/plainDuck";
import { openMessaging } from "./openMessaging";

const resetSelectedMsg = plainDuck({
  actionRootName: "msgs/resetSelectedMsg",
  reducer: ({ msgs }) => {
    msgs.selectedGroupMsgOrder = null;
  },
});

export const msgsDucks = [openMessaging, resetSelectedMsg];
