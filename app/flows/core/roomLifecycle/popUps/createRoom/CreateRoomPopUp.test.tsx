import { screen } from "@testing-library/react-native";
import { overrideFlagsAtom } from "@/config/flags/dynamicFlags";
import { client } from "@/graphql/client";
import { startTestServer } from "@/graphql/testing/testServer";
import { openInviteScreenAtRoomStartAtom } from "@/routes/openInviteScreenAtRoomStartAtom";
import { store as atoms } from "@/atoms/atomStore";
import { currentParams, openRoute, openRoutes, type Change } from "@/navigation/testing/openRoute";

let server: ReturnType<typeof startTestServer>;
beforeEach(async () => {
  jest.useFakeTimers();
  server = startTestServer();
  atoms.set(openInviteScreenAtRoomStartAtom, false);
  await client.clearStore();
});

const opener = { view: "Rooms", action: { type: "tapStartRoom" } };
const open = (state: Change = {}, gameId?: number) =>
  openRoute("CREATE_ROOM_POP_UP", { params: { userJourney: [opener], source: "ROOMS", gameId }, state });
const step = (type: string, game: object | null = null) => ({
  view: "CreateRoomPupUp",
  state: { game },
  action: { type },
});

it("starts a room to which friends are invited at once, or one for the user alone", async () => {
  const withFriends = await open();
  await withFriends.press("Play with Friends");
  expect(withFriends.actions).toEqual([
    {
      type: "room/createRoomAndInvite",
      status: "RUN",
      source: "CREATE_ROOM_ROOMS_TAB_FRIEND",
      userJourney: [opener, step("tapPlayWithFriends")],
    },
  ]);
  expect(atoms.get(openInviteScreenAtRoomStartAtom)).toBe(true);
  screen.unmount();

  atoms.set(openInviteScreenAtRoomStartAtom, false);
  const solo = await open();
  await solo.press("Play Solo");
  expect(solo.actions).toMatchObject([
    { source: "CREATE_ROOM_ROOMS_TAB_SOLO", userJourney: [opener, step("tapPlaySolo")] },
  ]);
  expect(atoms.get(openInviteScreenAtRoomStartAtom)).toBe(false);
});

const isEnabled = (label: string) => {
  const text = screen.queryByText(label);
  return text && !screen.queryByRole("button", { name: label, disabled: true });
};

it.each([
  ["1 to 4", { multiplayerMinPlayers: 1, multiplayerMaxPlayers: 4 }, [true, true], 7],
  ["2 to 4", { multiplayerMinPlayers: 2, multiplayerMaxPlayers: 4 }, [true, null], 7],
  ["3 to 4", { multiplayerMinPlayers: 3, multiplayerMaxPlayers: 4 }, [false, null], 7],
  ["unknown numbers of", null, [false, null], undefined],
])("offers what a game for %s players allows", async (_, latestVersion, offered, initialGameId) => {
  server.fields.gameById = { id: 7, title: "Ludo", type: "MULTIPLAYER", latestVersion };
  const { actions, press } = await open({}, 7);
  expect(screen.getByText("Talk and play Ludo together!")).toBeTruthy();
  expect(["Find a Teammate", "Play Solo"].map(isEnabled)).toEqual(offered);
  await press("Play with Friends");
  expect(actions).toMatchObject([
    { userJourney: [opener, step("tapPlayWithFriends", { id: 7, title: "Ludo" })] },
  ]);
  expect(actions[0]!.initialGameId).toBe(initialGameId);
});

it("offers no search for a teammate while that is locked", async () => {
  await open({ locks: { quickMatch: "MAINTENANCE" } });
  expect(isEnabled("Find a Teammate")).toBe(false);
});

it("explains the first match before it leads to the matching screens", async () => {
  const first = await open();
  await first.press("Find a Teammate");
  expect(openRoutes()).toEqual(["CORE", "FIRST_TIME_MATCHING_POP_UP"]);
  await first.press("Let's go!");
  expect(first.actions).toEqual([{ type: "FIRST_QUICK_MATCH_MSG_DISPLAYED" }]);
  expect([openRoutes(), currentParams()]).toEqual([
    ["CORE", "MATCHING_CHOOSE_GAMES"],
    {
      userJourney: [
        opener,
        step("tapStartMatching"),
        { view: "FirstTimeMatchingPopUp", action: { type: "tapStartMatching" } },
      ],
      withGameId: null,
      curationKey: "FIND_TEAMMATE",
    },
  ]);
  screen.unmount();

  atoms.set(overrideFlagsAtom, { gemsForMatching: true });
  const later = await open({ appUser: { matchingRoomCount: 1 } });
  await later.press("Find a Teammate");
  expect(openRoutes()).toEqual(["CORE", "MATCHING_OPTIONS"]);
  atoms.set(overrideFlagsAtom, {});
});
