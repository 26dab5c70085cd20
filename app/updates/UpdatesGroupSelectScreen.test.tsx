/*
 * Plays a tester's visit to the screen: a group is entered, the switch fails twice, and the phone
 * goes back to the main release. The update machine is replaced by a mock, so that the test itself
 * decides when a switch fails. The screen and the test share one store, through which errors come
 * in and alerts are read.
 */
import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { Provider } from "jotai";
import type { PrimitiveAtom } from "jotai";
import { alertsAtom } from "@/alerts/alertsAtom";
import { keyValueStorage } from "@/platform/keyValueStorage";
import { store } from "@/atoms/atomStore";
import { getRuntimeVersion } from "@/config/stage";
import { otaForceUpdateErrorAtom, otaUpdateController } from "./otaUpdate";
import { UpdatesGroupSelectScreen } from "./UpdatesGroupSelectScreen";

jest.mock("react-native-worklets", () => require("react-native-worklets/src/mock"));
jest.mock("./otaUpdate", () => {
  const { atom, useAtomValue } = require("jotai");
  // Writable here, where the real atom is derived from the machine. Hence the casts in failWith.
  const otaForceUpdateErrorAtom = atom("");
  return {
    otaForceUpdateErrorAtom,
    useOtaForceUpdateError: () => useAtomValue(otaForceUpdateErrorAtom),
    otaUpdateController: { forceUpdate: jest.fn() },
  };
});

const failWith = (error: string) =>
  act(() => {
    // Clearing comes first, as at the start of a real forced update; setting an equal text would
    // notify nobody.
    store.set(otaForceUpdateErrorAtom as unknown as PrimitiveAtom<string>, "");
    store.set(otaForceUpdateErrorAtom as unknown as PrimitiveAtom<string>, error);
  });
const alerts = () => store.get(alertsAtom).map(({ payload }) => payload.body);
const press = (label: string) => act(async () => fireEvent.press(screen.getByText(label)));

it("moves the phone to a group and back, and each failure can be tried again", async () => {
  jest.useFakeTimers();
  const { forceUpdate } = otaUpdateController;
  render(
    <Provider store={store}>
      <UpdatesGroupSelectScreen />
    </Provider>,
  );
  await press("Switch to PR");
  expect(forceUpdate).not.toHaveBeenCalled();

  fireEvent.changeText(screen.getByPlaceholderText("####"), "812");
  await press("Switch to PR");
  expect(forceUpdate).toHaveBeenLastCalledWith("812");
  screen.getByText("Current update-group: 812");
  // Ignored, since a switch is under way.
  await press("Switch to main beta release");
  expect(forceUpdate).toHaveBeenCalledTimes(1);

  failWith("Update is not new");
  await press("Switch to PR");
  failWith("Update is not new");
  expect(alerts()).toEqual(["Update is not new", "Update is not new"]);

  // The second failure has freed the buttons again.
  await press("Switch to main beta release");
  expect(forceUpdate).toHaveBeenLastCalledWith(getRuntimeVersion());
  expect(forceUpdate).toHaveBeenCalledTimes(3);
  await expect(keyValueStorage.getItem("updateGroup")).resolves.toBe('""');
  screen.getByText("Current update-group: none");
});
