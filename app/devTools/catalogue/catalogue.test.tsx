import "react-native-gesture-handler/jestSetup";
import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { Provider as AtomProvider } from "jotai";
import { Provider as StoreProvider } from "react-redux";
import { store as atoms } from "@/atoms/atomStore";
import { legacy_createStore } from "redux";
import { findStoryFiles } from "../../../scripts/stories/findStoryFiles";
import { getClient } from "@/graphql/liveClient";
import "@/graphql/client";
import { keyValueStorage } from "@/platform/keyValueStorage";
import { giveFakePhone } from "@/roomEngine/testing/setIsInRoom";
import { initialState, type State } from "@/store/initialState";
import { setLiveStore } from "@/store/liveStore";
import { inlineRequireCatalogue } from "../inlineRequireCatalogue";
import { nameFromExport } from "./runtime/stories";
import { storyContext } from "./storyContext";

jest.mock(
  "react-native-safe-area-context",
  () => require("react-native-safe-area-context/jest/mock").default,
);

giveFakePhone();
const dispatched = jest.fn();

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
  await act(async () => {});
};

const press = async (name: string) => {
  fireEvent.press(screen.getByRole("button", { name }));
  await act(async () => {});
};

test("every story file is in the table; if not, run `npm run stories`", () => {
  expect(storyContext.keys()).toEqual(findStoryFiles());
  const [path] = storyContext.keys();
  expect(storyContext(path!)).toBe(storyContext(path!));
  expect(storyContext("./constructor")).toBeUndefined();
  expect(() => storyContext.resolve(path!)).toThrow("Not implemented");
});

test("a tour through all stories comes back to the first one, and the server hears nothing", async () => {
  const realClient = getClient();
  await open();
  await press("default");
  const first = "LlamaView: default";
  screen.getByText(first);
  expect(getClient()).not.toBe(realClient);

  let count = 0;
  do {
    await press("Next ›");
    count++;
  } while (!screen.queryByText(first) && count < 200);
  expect(count).toBe(73);

  await press("All");
  expect(getClient()).toBe(realClient);
});

test("the story that was open last opens again; its properties change, and its calls are listed", async () => {
  await keyValueStorage.setItem(
    "catalogue/openStory",
    "./flows/core/room/components/GameEndedOverlay/stories/GameEndedOverlayWinner.stories.tsx#wonOne",
  );
  await open();
  await press("Actions");
  fireEvent.press(screen.getAllByText("Restart")[0]!);
  screen.getByText(/^onRestartPress\(/);

  await press("Controls");
  fireEvent.changeText(screen.getByDisplayValue("player-1"), "player-2");
  screen.getAllByText("You lost!");

  await press("Close the catalogue");
  expect(dispatched).toHaveBeenCalledWith(
    expect.objectContaining({ type: "dev/setCatalogueMode", enabled: false }),
  );
});

test.each([
  ["HeaderCollapsed", "Header Collapsed"],
  ["ranked1st", "Ranked 1st"],
  ["All", "All"],
])("a story without a name is called after its export: %s", (exported, name) =>
  expect(nameFromExport(exported)).toBe(name),
);
