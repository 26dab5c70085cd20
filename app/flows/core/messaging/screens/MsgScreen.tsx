import { Conversation } from "./conversation/Conversation";
import { useConversationKey } from "./conversation/useConversationKey";

/** The conversation that was opened last, with nothing left of the one before. */
export const MsgScreen = () => <Conversation key={useConversationKey()} />;
