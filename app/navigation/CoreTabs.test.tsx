import "react-native-gesture-handler/jestSetup";
import { ApolloProvider } from "@apollo/client/react";
import { NavigationContainer } from "@react-navigation/native";
import { act, render, screen, userEvent } from "@testing-library/react-native";
import { Provider as AtomProvider } from "jotai";
import { Provider as StoreProvider } from "react-redux";
import { createStore } from "redux";
import { store as atoms } from "@/atoms/atomStore";
import { isSplashShownAtom } from "@/atoms/isSplashShownAtom";
import { client } from "@/graphql/client";
import { startTestServer } from "@/graphql/testing/testServer";
import { initialState, type State } from "@/store/initialState";
import { setLiveStore, type PlainAction } from "@/store/liveStore";
import { currentTabAtom } from "@/routes/currentTabAtom";
import { navigate } from "@/routes/navigationService";
import { CoreTabs } from "./CoreTabs";

jest.mock(
  "react-native-safe-area-context",
  () => require("react-native-safe-area-context/jest/mock").default,
);
jest.mock("@/routes/navigationService", () => ({ navigate: jest.fn() }));
jest.mock("@/roomEngine/readModel/userState", () => ({ useIsMatchingOrInRoom: () => false }));
jest.mock("@/updates/useCheckForOtaUpdates", () => ({ useCheckForOtaUpdates: () => undefined }));
jest.mock("@/components/avatar/PlioAvatar", () => ({ PlioAvatar: () => null }));
jest.mock("@/platform/links", () => ({
  canOpenUrl: async (url: string) => {
    if (url.startsWith("snssdk")) throw new Error("no answer");
    return url.startsWith("fb:");
  },
}));
function mockQuery(answer: object) {
  return Object.assign(() => answer, { refetch: () => undefined });
}
jest.mock("@/graphql/queries/useFriendsAndGroupsQuery", () => ({
  useFriendsAndGroupsQuery: mockQuery({
    friends: [],
    groups: [{ unseenMsgsCount: 4, groupMsgs: { nodes: [] } }],
    friendBoosts: [],
  }),
}));
jest.mock("@/graphql/queries/useIsNewRoomUserQuery", () => ({ useIsNewRoomUserQuery: mockQuery({}) }));
jest.mock("@/graphql/queries/useCurrentUserQuery", () => ({ useCurrentUserQuery: mockQuery({}) }));
jest.mock("@/graphql/queries/useGemsAndPurchasesQuery", () => ({
  useGemsAndPurchasesQuery: mockQuery({ gems: 0 }),
}));

let actions: PlainAction[] = [];

const open = async (
  isFetching: boolean,
  { isSplashShown = false, locks = {} }: { isSplashShown?: boolean; locks?: Partial<State["locks"]> } = {},
) => {
  const state: State = {
    ...initialState,
    appUser: { ...initialState.appUser, loginStatus: "LOGGED_IN" },
    locks: { ...initialState.locks, ...locks },
    entityCache: { ...initialState.entityCache, apps: { isFetching, cacheTimestamp: null } },
  };
  const store = createStore((current: State = state, action: PlainAction) => {
    actions.push(action);
    return current;
  });
  actions = [];
  atoms.set(isSplashShownAtom, isSplashShown);
  startTestServer();
  setLiveStore(store as never);
  render(
    <AtomProvider store={atoms}>
      <StoreProvider store={store}>
        <ApolloProvider client={client}>
          <NavigationContainer>
            <CoreTabs />
          </NavigationContainer>
        </ApolloProvider>
      </StoreProvider>
    </AtomProvider>,
  );
  await act(async () => undefined);
};

const press = (name: string) => userEvent.press(screen.getByRole("tab", { name: new RegExp(`^${name}`) }));
const selected = () => screen.getByRole("tab", { selected: true }).props.accessibilityLabel as string;

it("opens on the last tab, remembers a change, and has a button in the middle", async () => {
  await act(async () => atoms.set(currentTabAtom, "FRIENDS_TAB"));
  await open(false);
  expect([selected(), screen.getAllByText("4").length > 0]).toEqual(["Friends, New: 4", true]);
  await press("Rooms");
  await press("Start Room");
  expect([selected(), atoms.get(currentTabAtom)]).toEqual(["Rooms", "ROOMS_TAB"]);
  expect(jest.mocked(navigate).mock.calls).toEqual([
    [
      "CREATE_ROOM_POP_UP",
      { userJourney: [{ view: "CoreTabs", action: { type: "tapStartRoom" } }], source: "NAV_BAR" },
    ],
  ]);
  expect(actions).toEqual(
    expect.arrayContaining([
      { type: "settings/canOpenFacebook", canOpen: true },
      { type: "settings/canOpenInstagram", canOpen: false },
    ]),
  );
  expect(actions.map(({ type }) => type)).not.toContain("settings/canOpenTikTok");
});

it("ignores presses while the app fetches data behind the splash screen", async () => {
  jest.clearAllMocks();
  await act(async () => atoms.set(currentTabAtom, "GAMES_TAB"));
  await open(true, { isSplashShown: true });
  for (const name of ["Rooms", "Friends", "Profile", "Start Room"]) await press(name);
  expect([selected(), jest.mocked(navigate).mock.calls]).toEqual(["Games", []]);
});

it("takes presses once the splash screen has gone, even if the app is still fetching", async () => {
  await act(async () => atoms.set(currentTabAtom, "GAMES_TAB"));
  await open(true);
  await press("Friends");
  expect(selected()).toBe("Friends, New: 4");
});

it("locks a single tab, and the others still open", async () => {
  await act(async () => atoms.set(currentTabAtom, "GAMES_TAB"));
  await open(false, { locks: { games: "MAINTENANCE" } });
  screen.getByText("Games is closed");
  await press("Rooms");
  expect(selected()).toBe("Rooms");
});
