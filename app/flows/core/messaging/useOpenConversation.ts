import { useNavigation } from "@react-navigation/native";
import type { MessagingRequests } from "@/requests/messagingRequests";
import { dispatch, request } from "@/requests/request";

/** For the rows of a list. A second tap, while the conversation is on its way, would open it once more. */
export const useOpenConversation = () => {
  const navigation = useNavigation();
  return (conversation: MessagingRequests["msgs/openMessaging"]) => {
    if (navigation.isFocused()) dispatch(request("msgs/openMessaging", conversation));
  };
};
