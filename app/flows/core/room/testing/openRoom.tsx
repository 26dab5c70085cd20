/** For tests: opens a room on the screen, with the real engine and a fake phone. */
import { act } from "@testing-library/react-native";
import { RoomStack } from "@/navigation/RoomStack";
import { pass, renderNavigator, type Change } from "@/navigation/testing/openRoute";
import type { GameInfo } from "@/roomEngine/dependencies/roomTypes";
import { getPeerConnectionManager } from "@/roomEngine/facade/getPeerConnectionManager";
import { sendUserRoomEvent } from "@/roomEngine/facade/userRoomEvents";
import { giveFakePhone } from "@/roomEngine/testing/setIsInRoom";
import { OUTER_ROOT_STACK, OuterRootStack } from "@/routes/outerRootStack";

// The web view that shows games needs a real phone.
jest.mock("react-native-webview", () => ({ __esModule: true, default: () => null }));

const engine = getPeerConnectionManager();
/**
 * Made by the first openRoom and reused by later ones, because the engine above is also shared by
 * the whole module.
 */
let phone: ReturnType<typeof giveFakePhone> | undefined;

export const roomId = 12;

const details = {
  roomId,
  roomSocketUrl: "wss://rooms.test/?token=room-token",
  callKeepInfo: { callKeepId: 1, callKeepUuid: "call-1" },
  lockStatus: "LOCKED",
  addedByUserId: 7,
  roommates: [
    { roomId, roommateId: 7, displayName: "Yuki", ringType: "NONE" },
    { roomId, roommateId: 8, displayName: "Theo", ringType: "NONE" },
  ],
} as const;

type Room = { rings?: boolean; roomType?: "FRIEND" | "MATCHING"; gameInfo?: GameInfo; state?: Change };

export const openRoom = async ({ rings, roomType = "FRIEND", gameInfo, state }: Room = {}) => {
  phone ??= giveFakePhone();
  // Forgets what an earlier room sent, so that `sent` reports only messages from this opening on.
  phone.socket.sendMsg.mockClear();
  // The spread turns the readonly roommates into a fresh, mutable array for each call; the
  // roommate objects themselves stay shared.
  const entry = { ...details, roommates: [...details.roommates], iceServers: [], gameInfo: gameInfo ?? null };
  // The engine takes in the room before the navigator is drawn. A ringing room arrives as an
  // incoming call, and roomType then has no effect.
  await (rings
    ? engine.handleIncomingCall(entry)
    : engine.joinRoom({ ...entry, roomType, startMuted: false }));
  const app = renderNavigator(
    <OuterRootStack.Navigator id={OUTER_ROOT_STACK} screenOptions={{ headerShown: false }}>
      <OuterRootStack.Screen name="ROOM" component={RoomStack} />
    </OuterRootStack.Navigator>,
    state,
  );
  await pass();
  // `sent` reads the recorded calls whenever it is called, so it also includes messages that were
  // sent after openRoom returned.
  return { ...app, sent: () => phone!.socket.sendMsg.mock.calls.map(([message]) => message as object) };
};

/** Sends an event about the room's game or lock, as if from the room server. */
export const tellRoom = (event: Parameters<typeof sendUserRoomEvent>[0]) =>
  act(async () => sendUserRoomEvent(event));

/**
 * Ends the room by an event instead of a press, and act lets the resulting updates finish before
 * the test goes on.
 */
export const leaveRoom = () =>
  act(async () => sendUserRoomEvent({ type: "onLeaveRoom", reason: "USER_ENDED" }));
