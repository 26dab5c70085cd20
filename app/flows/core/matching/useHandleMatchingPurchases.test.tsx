/*
 * Tests when a pending matching purchase is charged and when it is given back. The hook runs
 * against replaced room atoms, a test server that records requests and fake timers, so a test can
 * move through room states and the refund delay by hand. The checks read the recorded requests,
 * the alerts and the pending purchase.
 */
import { ApolloProvider } from "@apollo/client/react";
import { act, renderHook } from "@testing-library/react-native";
import { Provider } from "jotai";
import type { PrimitiveAtom } from "jotai/vanilla";
import { createStore } from "redux";
import { alertsAtom } from "@/alerts/alertsAtom";
import { store as atoms } from "@/atoms/atomStore";
import { client } from "@/graphql/client";
import { startTestServer } from "@/graphql/testing/testServer";
import { currentRoomTypeAtom } from "@/roomEngine/readModel/room";
import { anyRoommateConnectedAtom } from "@/roomEngine/readModel/roommates";
import { initialState } from "@/store/initialState";
import { setLiveStore } from "@/store/liveStore";
import { pendingMatchingPurchaseAtom } from "./pendingMatchingPurchaseAtom";
import { useHandleMatchingPurchases } from "./useHandleMatchingPurchases";

// Plain writable atoms take the place of the room's state, so setRoom can set them. Jest moves
// these mocks above the imports, which is why `atom` is required inside the factory.
jest.mock("@/roomEngine/readModel/room", () => {
  const { atom } = jest.requireActual("jotai/vanilla");
  return {
    currentRoomTypeAtom: atom(null),
    roomInfoAtom: atom({ roomId: 9 }),
    useRoomInfo: () => ({ roomId: 9 }),
  };
});
jest.mock("@/roomEngine/readModel/roommates", () => ({
  anyRoommateConnectedAtom: jest.requireActual("jotai/vanilla").atom(false),
}));

let matchingStartTime: Date;
let server: ReturnType<typeof startTestServer>;

const setRoom = (type: "FRIEND" | "MATCHING" | null, isConnected = false) =>
  act(async () => {
    atoms.set(currentRoomTypeAtom as unknown as PrimitiveAtom<typeof type>, type);
    atoms.set(anyRoommateConnectedAtom as unknown as PrimitiveAtom<boolean>, isConnected);
  });
const openRoom = () =>
  renderHook(useHandleMatchingPurchases, {
    wrapper: ({ children }) => (
      <Provider store={atoms}>
        <ApolloProvider client={client}>{children}</ApolloProvider>
      </Provider>
    ),
  });
const getCharges = () => server.requests.map(({ operationName, variables }) => [operationName, variables]);
const getAlerts = () => atoms.get(alertsAtom).map(({ payload }) => payload.body);

beforeEach(() => {
  jest.useFakeTimers();
  server = startTestServer();
  matchingStartTime = new Date();
  setLiveStore({
    ...createStore(() => initialState),
    // Reads the variable at each call, so a test starts a new search simply by assigning another
    // date.
    getState: () => ({ ...initialState, quickMatch: { ...initialState.quickMatch, matchingStartTime } }),
  });
  atoms.set(alertsAtom, []);
  atoms.set(pendingMatchingPurchaseAtom, "SPECIFIC_GAMES");
});

test("a match is charged once, when the two hear each other, and never a room of friends", async () => {
  const { unmount } = openRoom();
  await setRoom("FRIEND", true);
  await setRoom("MATCHING", false);
  expect(getCharges()).toEqual([]);
  await setRoom("MATCHING", true);
  await setRoom("MATCHING", false);
  await setRoom("MATCHING", true);
  // The second connection adds no charge, because the first one has cleared the pending purchase.
  const variables = { gemCost: 5, roomId: 9, type: "SPECIFIC_GAMES" };
  expect(getCharges()).toEqual([["PurchaseMatching", variables]]);

  unmount();
  await setRoom(null);
  // Goes past the refund delay of 2000 ms: a purchase that was charged must not be given back.
  act(() => jest.advanceTimersByTime(3000));
  expect(getAlerts()).toEqual([]);
});

test.each([
  ["who never heard the other gets the gems back", false, ["You got 5 gems back 💎"], null],
  ["the next search keeps its own purchase", true, [], "ALL_GAMES"],
])("%s", async (_, isSearchingAgain, alerts, pending) => {
  await setRoom("MATCHING");
  openRoom().unmount();
  // The room has to be left before the delay ends, since no refund is made while its type is still
  // MATCHING.
  await setRoom(null);
  act(() => jest.advanceTimersByTime(1000));
  // Halfway through the delay, the new date differs from the one noted at unmount, so the refund
  // is skipped and the new purchase stays.
  if (isSearchingAgain) {
    matchingStartTime = new Date();
    atoms.set(pendingMatchingPurchaseAtom, "ALL_GAMES");
  }
  // Completes the 2000 ms, at which the refund check runs.
  act(() => jest.advanceTimersByTime(1000));
  expect([getAlerts(), atoms.get(pendingMatchingPurchaseAtom)]).toEqual([alerts, pending]);
  expect(getCharges()).toEqual([]);
});
