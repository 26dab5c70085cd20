import { createStackNavigator } from "@react-navigation/stack";
import { screenFromRight } from "@/componentsCore/header/screenOptions";
import { GroupDetailsScreen } from "./groups/GroupDetailsScreen";
import { MsgScreenCallButton } from "./header/MsgScreenCallButton";
import { MsgScreenTitle } from "./header/MsgScreenTitle";
import { MsgScreen } from "./MsgScreen";

type MsgScreens = { MSG_SCREEN: undefined; GROUP_DETAILS: undefined };

const MSG_STACK = "MSG_STACK";
const Stack = createStackNavigator<MsgScreens, typeof MSG_STACK>();

const screenOptions = {
  ...screenFromRight(""),
  headerTitle: MsgScreenTitle,
  headerRight: MsgScreenCallButton,
  // In a browser a card grows with its content otherwise, and the composer leaves the screen.
  cardStyle: { flex: 1 },
};

/** A conversation, and behind its title what there is to know about the group. */
export const MsgStack = () => (
  <Stack.Navigator id={MSG_STACK} screenOptions={screenOptions}>
    <Stack.Screen name="MSG_SCREEN" component={MsgScreen} />
    <Stack.Screen name="GROUP_DETAILS" component={GroupDetailsScreen} />
  </Stack.Navigator>
);
