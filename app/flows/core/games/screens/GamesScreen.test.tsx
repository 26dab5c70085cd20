/*
 * Checks that the games screen shows cache changes made while it was out of focus. Two tabs are
 * mounted against a test server, the favorites grow through refetches while the other tab is open,
 * and the titles are looked for after the return.
 */
import { act, screen } from "@testing-library/react-native";
import { client } from "@/graphql/client";
import { startTestServer } from "@/graphql/testing/testServer";
import { pass, renderNavigator } from "@/navigation/testing/openRoute";
import { CoreTab } from "@/routes/coreTab";
import { navigationRef } from "@/routes/navigationService";
import { useCurationQuery } from "../useCurationQuery";
import { GamesScreen } from "./GamesScreen";

const Nothing = () => null;

test("favorites that change while another screen is open are there when the user comes back", async () => {
  jest.useFakeTimers();
  const titles: Record<number, string> = { 1: "Ludo", 2: "Chess", 3: "Golf" };
  let gameIds = [1];
  // A function, so that each answer of the server reads the current `gameIds`.
  const curation = () => ({ id: 5, displayType: "SIMPLE_LIST", homeGameMaxToDisplay: 9, gameIds });
  startTestServer({
    currentUserCurations: () => ({ nodes: [curation()] }),
    currentUserCurationByKey: curation,
    currentUserAllGames: { nodes: Object.entries(titles).map(([id, title]) => ({ id: Number(id), title })) },
  });
  // The client is shared by the module, so its cache is emptied before the screen first asks.
  await client.clearStore();
  renderNavigator(
    <CoreTab.Navigator id="CORE_TABS">
      <CoreTab.Screen name="GAMES_TAB" component={GamesScreen} />
      <CoreTab.Screen name="FRIENDS_TAB" component={Nothing} />
    </CoreTab.Navigator>,
  );
  await pass();
  screen.getByText("Ludo");

  await act(async () => navigationRef.navigate("FRIENDS_TAB" as never));
  // Two refetches in a row, each awaited, so that the screen misses more than one change.
  for (const id of [2, 3]) {
    gameIds = [...gameIds, id];
    useCurationQuery.refetch({ key: "MY_FAVORITES" });
    await pass();
  }
  await act(async () => navigationRef.navigate("GAMES_TAB" as never));
  await pass();
  // `getByText` throws when a title is missing, which makes this loop the assertion.
  for (const title of Object.values(titles)) screen.getByText(title);
});
