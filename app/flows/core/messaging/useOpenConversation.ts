import { useNavigation } from "@react-navigation/native";
import type { MessagingRequests } from "@/requests/messagingRequests";
import { dispatch, request } from "@/requests/request";

/** For the rows of a list. Ignores a second tap, which would open the conversation twice. */
export const useOpenConversation = () => {
  const navigation = useNavigation();
  return (conversation: MessagingRequests["msgs/openMessaging"]) => {
    if (navigation.isFocused()) dispatch(request("msgs/openMessaging", conversation));
  };
};
