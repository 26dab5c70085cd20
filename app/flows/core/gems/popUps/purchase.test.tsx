/*
 * Tests what a tap on the buy button leads to for a balance that is sufficient, too small or not
 * loaded, and how the pop-up for changing one's name reacts to the balance. A test server supplies
 * the gems, and the real routes are opened, so the list of open routes shows where the user ends
 * up. The confirm callback is mocked, which keeps the purchase itself out of these tests.
 */
import { screen } from "@testing-library/react-native";
import { store } from "@/atoms/atomStore";
import { overrideFlagsAtom } from "@/config/flags/dynamicFlags";
import { client } from "@/graphql/client";
import { startTestServer } from "@/graphql/testing/testServer";
import { openRoute, openRoutes } from "@/navigation/testing/openRoute";
import type { Purchase } from "@/routes/routes";

/**
 * Jest moves jest.mock above the imports and lets its factory use an outer variable only if the
 * name begins with "mock". The inner arrow function reads the variable when a purchase is
 * confirmed, by which time it has been assigned.
 */
const mockConfirm = jest.fn();
jest.mock("../purchase/confirmPurchaseCallback", () => ({
  confirmPurchaseCallback: { useCallbackById: (id: string) => (record: object) => mockConfirm(id, record) },
}));

/**
 * The gems can also be a promise, which holds back the balance. Clearing the store drops a balance
 * cached by an earlier test, which would otherwise count as known.
 */
const startShop = async (gems: unknown) => {
  startTestServer({ currentUser: { id: 1, userPrivateReadonly: () => ({ userId: 1, gems }) } });
  await client.clearStore();
};

/**
 * The callback id comes back as the first argument of mockConfirm, which shows that the pop-up
 * looked up the right callback.
 */
const openSheet = (purchase: Purchase) =>
  openRoute("PURCHASE_POP_UP", { params: { callbackId: "7", title: "Name", userJourney: [], purchase } });

beforeEach(() => {
  jest.useFakeTimers();
  // The tests compare the whole list of calls, so each has to start with an empty one.
  mockConfirm.mockClear();
  store.set(overrideFlagsAtom, { questsBackend: true });
});
afterEach(() => {
  store.set(overrideFlagsAtom, {});
  jest.restoreAllMocks();
});

it("confirms the purchase to the screen that opened the pop-up, for a user with just enough gems", async () => {
  await startShop(200);
  const purchase: Purchase = { gems: 200, type: "changeDisplayName" };
  const { press } = await openSheet(purchase);
  await press("Buy");
  const action = { type: "tapBuy", balance: 200, price: 200, purchaseType: "changeDisplayName" };
  // The journey in the params is empty, so the tap is its single entry.
  const userJourneyAfterPurchasePopUp = [{ view: "PurchasePopUp", action }];
  expect(mockConfirm.mock.calls).toEqual([["7", { purchase, userJourneyAfterPurchasePopUp }]]);
  expect(openRoutes()).toEqual(["CORE"]);
});

it("shows how to get more gems to a user who has one too few", async () => {
  await startShop(4);
  const { press } = await openSheet({ gems: 5, type: "matchSpecificGame", gameId: 1 });
  await press("Buy");
  expect([mockConfirm.mock.calls, openRoutes()]).toEqual([[], ["CORE", "INSUFFICIENT_GEMS_POP_UP"]]);
  expect(screen.getByText(/^You can get 500 💎 for every friend/)).toBeTruthy();
});

it("does not say that gems are missing before the balance is loaded", async () => {
  // This promise never settles, so the balance stays awaited and the button disabled. The tap must
  // leave the pop-up open and confirm nothing.
  await startShop(new Promise(() => {}));
  const { press } = await openSheet({ gems: 5, type: "changeDisplayName" });
  await press("Buy");
  expect([mockConfirm.mock.calls, openRoutes()]).toEqual([[], ["CORE", "PURCHASE_POP_UP"]]);
  // The same waiting balance is then tried on the pop-up for a change of name, which must not
  // claim a shortage either.
  screen.unmount();
  await openRoute("CHANGE_NAME_COST_POP_UP");
  expect(screen.queryByText("Not enough gems 🥹")).toBeNull();
});

// The two rows sit on either side of the limit: 200 gems are just enough and 199 are one too few.
it.each([
  [200, "Yes", "CHANGE_DISPLAY_NAME"],
  [199, "Invite Friends", "ADD_FRIEND"],
])("with %d gems, a change of name offers “%s”, which opens %s", async (gems, label, route) => {
  await startShop(gems);
  const { press } = await openRoute("CHANGE_NAME_COST_POP_UP");
  await press(label);
  expect(openRoutes()).toEqual(["CORE", route]);
});
