import { useIsFocused } from "@react-navigation/native";
import { useEffect } from "react";
import { useFriendsAndGroupsQuery } from "@/graphql/queries/useFriendsAndGroupsQuery";
import { navigate } from "@/routes/navigationService";
import { useTypedSelector } from "@/store/useTypedSelector";

/** Asks for the microphone once there is somebody to talk to. The pop-up itself notes that it was shown. */
export const useMicPromptSheetTrigger = () => {
  const { friends } = useFriendsAndGroupsQuery({ fetchPolicy: "cache-first" });
  const isAllowed = useTypedSelector(({ appUser }) => appUser.micPermissionStatus === "AUTHORIZED");
  const wasShown = useTypedSelector(({ permissions }) => permissions.micPromptShown);
  // Not above a room or a game that the user looks at meanwhile.
  const isFocused = useIsFocused();
  const hasOwnFriend = friends.some(({ type }) => type !== "BOOST");
  useEffect(() => {
    if (isFocused && hasOwnFriend && !isAllowed && !wasShown) navigate("MIC_PROMPT_POP_UP");
  }, [isFocused, hasOwnFriend, isAllowed, wasShown]);
};
