import { plainDuck } from "@/ducks/plainDuck";
import type { Duck } from "@/store/duck";
import { openMessaging } from "./openMessaging";

const resetSelectedMsg = plainDuck({
  actionRootName: "msgs/resetSelectedMsg",
  reducer: ({ msgs }) => {
    msgs.selectedGroupMsgOrder = null;
  },
});

export const msgsDucks: Duck[] = [openMessaging, resetSelectedMsg];
