/*
 * Tests the catalogue as a user meets it: the whole screen is drawn inside both state providers,
 * and buttons are pressed by their names. Most tests go through `open`, which draws the catalogue,
 * and `press`, which waits for the work that a press starts. The remaining ones check the table of
 * story files, the guard around a story and the names made from exports on their own.
 */
import "react-native-gesture-handler/jestSetup";
import { act, fireEvent, render, screen, waitFor } from "@testing-library/react-native";
import { Provider as AtomProvider } from "jotai";
import { Text } from "react-native";
import { Provider as StoreProvider } from "react-redux";
import { store as atoms } from "@/atoms/atomStore";
import { legacy_createStore } from "redux";
import { findStoryFiles } from "../../../scripts/stories/findStoryFiles";
import { useFriendsAndGroupsQuery } from "@/graphql/queries/useFriendsAndGroupsQuery";
import { startTestServer } from "@/graphql/testing/testServer";
import "@/graphql/client";
import { keyValueStorage } from "@/platform/keyValueStorage";
import { giveFakePhone } from "@/roomEngine/testing/setIsInRoom";
import { initialState, type State } from "@/store/initialState";
import { setLiveStore } from "@/store/liveStore";
import { inlineRequireCatalogue } from "../inlineRequireCatalogue";
import { listStories, nameFromExport } from "./runtime/stories";
import { StoryGuard } from "./runtime/StoryGuard";
import { storyContext } from "./storyContext";

jest.mock(
  "react-native-safe-area-context",
  () => require("react-native-safe-area-context/jest/mock").default,
);

giveFakePhone();
const dispatched = jest.fn();

/**
 * The reducer never changes the state; it only passes each action to `dispatched`. Redux sends an
 * action of its own when the store is made, so tests look for one certain action and do not count
 * calls.
 */
const open = async () => {
  const store = legacy_createStore((state: State = initialState, action: { type: string }) => {
    dispatched(action);
    return state;
  });
  setLiveStore(store);
  render(
    <AtomProvider store={atoms}>
      <StoreProvider store={store}>{inlineRequireCatalogue()}</StoreProvider>
    </AtomProvider>,
  );
  // The screen draws nothing until the stored story id has been read. This empty `act` lets that
  // promise settle, so that the list or the story is there when `open` returns.
  await act(async () => {});
};

const press = async (name: string) => {
  fireEvent.press(screen.getByRole("button", { name }));
  await act(async () => {});
};

test("every story file is in the table; if not, run `npm run stories`", () => {
  expect(storyContext.keys()).toEqual(findStoryFiles());
  const [path] = storyContext.keys();
  // Reading a path twice must give the same exports object, so a story file runs once and not at
  // each read.
  expect(storyContext(path!)).toBe(storyContext(path!));
  expect(storyContext("./constructor")).toBeUndefined();
  expect(() => storyContext.resolve(path!)).toThrow("Not implemented");
});

test("the next button leads through all stories back to the first one, and none of them asks the server", async () => {
  const { requests } = startTestServer();
  await open();
  // The loop below starts at the first story in the list, so this must be the button of that
  // story.
  await press("default");
  // Each round checks the story on the screen and then turns to the next one. After the last story
  // the index wraps to 0, which is why the first title is expected again after the loop.
  for (const { title, name } of listStories(globalThis.STORIES)) {
    screen.getByText(title);
    screen.getAllByText(name);
    await press("Next ›");
  }
  screen.getByText("LlamaView");
  expect(requests).toEqual([]);

  // The app's own queries must still reach the server while a story is shown.
  useFriendsAndGroupsQuery.refetch({});
  // The expected array has one element, so this also fails if a second request reaches the server.
  await waitFor(() => expect(requests).toMatchObject([{ operationName: "FriendsAndGroups" }]));
});

test("the last story opens again, its properties can be changed, and its calls are listed", async () => {
  // The key is the one that the screen reads when it starts, and the value is a story id: the path
  // of the file, "#", and the name of the export.
  await keyValueStorage.setItem(
    "catalogue/openStory",
    "./flows/core/room/components/GameEndedOverlay/stories/GameEndedOverlayWinner.stories.tsx#wonOne",
  );
  await open();
  await press("Actions");
  fireEvent.press(screen.getAllByText("Restart")[0]!);
  // A call is written as the action's name with its arguments in brackets. The pattern stops at
  // the bracket, so the arguments do not matter.
  screen.getByText(/^onRestartPress\(/);

  await press("Controls");
  // The field is found by the value it shows. The changed text has to travel through the story's
  // properties and back into the drawn overlay, which then announces a loss.
  fireEvent.changeText(screen.getByDisplayValue("player-1"), "player-2");
  screen.getAllByText("You lost!");

  await press("Close the catalogue");
  expect(dispatched).toHaveBeenCalledWith(
    expect.objectContaining({ type: "dev/setCatalogueMode", enabled: false }),
  );
});

test("a story that fails to draw shows the reason until its properties change", () => {
  // React reports errors caught by a boundary through `console.error`, and the failure here is
  // intended.
  jest.spyOn(console, "error").mockImplementation(() => undefined);
  const Score = ({ score }: { score?: number }) => <Text>{score!.toFixed(1)}</Text>;
  const guard = (args: { score?: number }) => (
    <StoryGuard args={args}>
      <Score {...args} />
    </StoryGuard>
  );
  // Without a score, `toFixed` is called on undefined and throws, and the guard shows the text of
  // that error.
  const { rerender } = render(guard({}));
  screen.getByText(/toFixed/);
  // A new properties object makes the guard forget the failure and draw its children again; 2 with
  // one decimal is "2.0".
  rerender(guard({ score: 2 }));
  screen.getByText("2.0");
});

test.each([
  ["HeaderCollapsed", "Header Collapsed"],
  ["ranked1st", "Ranked 1st"],
  ["All", "All"],
])("a story without a name is called after its export: %s", (exported, name) =>
  expect(nameFromExport(exported)).toBe(name),
);
