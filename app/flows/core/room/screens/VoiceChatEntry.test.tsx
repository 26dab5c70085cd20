import { act } from "@testing-library/react-native";
import { pass, renderNavigator } from "@/navigation/testing/openRoute";
import { RoomStack } from "@/navigation/RoomStack";
import { startTestServer } from "@/graphql/testServer";
import { getPeerConnectionManager } from "@/roomEngine/facade/getPeerConnectionManager";
import { giveFakePhone } from "@/roomEngine/testing/setIsInRoom";
import { goBack, navigateTop } from "@/routes/navigationService";
import { OUTER_ROOT_STACK, OuterRootStack } from "@/routes/outerRootStack";

jest.mock("react-native-webview", () => ({ __esModule: true, default: () => null }));

const Nothing = () => null;
afterEach(() => jest.useRealTimers());

test("who goes back before the room is there does not come into it", async () => {
  jest.useFakeTimers();
  startTestServer({ currentUser: { id: 1 } });
  giveFakePhone();
  const engine = getPeerConnectionManager();
  const { actions } = renderNavigator(
    <OuterRootStack.Navigator id={OUTER_ROOT_STACK} screenOptions={{ headerShown: false }}>
      <OuterRootStack.Screen name="TOP_LEVEL" component={Nothing} />
      <OuterRootStack.Screen name="ROOM" component={RoomStack} />
    </OuterRootStack.Navigator>,
  );
  await act(async () => {
    await engine.startEnteringRoom();
    navigateTop("ROOM");
  });
  await pass();
  await act(async () => goBack());
  expect(actions).toContainEqual(
    expect.objectContaining({ type: "room/endRoom", sessionEndedMsg: "USER_ENDED" }),
  );
});
