import { createStackNavigator } from "@react-navigation/stack";
import { useState } from "react";
import { fixedCard, screenFromRight } from "@/componentsCore/header/screenOptions";
import { useFriendQuery } from "@/graphql/queries/useFriendQuery";
import { useTypedSelector } from "@/store/useTypedSelector";
import { Conversation } from "./conversation/Conversation";
import { GroupDetailsScreen } from "./groups/GroupDetailsScreen";
import { MsgScreenCallButton } from "./header/MsgScreenCallButton";
import { MsgScreenTitle } from "./header/MsgScreenTitle";

type MsgScreens = { MSG_SCREEN: undefined; GROUP_DETAILS: undefined };

const MSG_STACK = "MSG_STACK";
const Stack = createStackNavigator<MsgScreens, typeof MSG_STACK>();

type Selection = { groupId: number | null; friendId: number | undefined };

/** The first message to a friend creates the group. The new chat then goes on as the conversation of that group. */
const isSameConversation = (before: Selection, now: Selection) =>
  before.groupId === null &&
  now.groupId !== null &&
  before.friendId !== undefined &&
  useFriendQuery.read({ id: before.friendId }).friend?.groupId === now.groupId;

/** Changes when another conversation is opened. */
const useConversationKey = (): number => {
  const groupId = useTypedSelector(({ msgs }) => msgs.selectedGroupId);
  const friendId = useTypedSelector(({ msgs }) => msgs._newGroupFriendIds.first());
  const [shown, setShown] = useState({ groupId, friendId, key: 0 });
  if (shown.groupId === groupId && shown.friendId === friendId) return shown.key;

  const key = isSameConversation(shown, { groupId, friendId }) ? shown.key : shown.key + 1;
  setShown({ groupId, friendId, key });
  return key;
};

/** A new key resets the state of the screen, so that nothing of the last conversation is left. */
const MsgScreen = () => <Conversation key={useConversationKey()} />;

const screenOptions = {
  ...screenFromRight(""),
  headerTitle: MsgScreenTitle,
  headerRight: MsgScreenCallButton,
  ...fixedCard,
};

export const MsgStack = () => (
  <Stack.Navigator id={MSG_STACK} screenOptions={screenOptions}>
    <Stack.Screen name="MSG_SCREEN" component={MsgScreen} />
    <Stack.Screen name="GROUP_DETAILS" component={GroupDetailsScreen} />
  </Stack.Navigator>
);
