/*
 * Renders the sheet over a store that records action types, and checks the order of closing and
 * acting, the cleanup on unmounting, and which sheets can be seen or dismissed.
 */
import { fireEvent, render, screen } from "@testing-library/react-native";
import type { ComponentProps } from "react";
import { Provider } from "react-redux";
import { legacy_createStore } from "redux";
import { initialState } from "@/store/initialState";
import { setLiveStore } from "@/store/liveStore";
import { ActionSheet } from "./ActionSheet";

jest.mock("react-native-worklets", () => require("react-native-worklets/src/mock"));

/**
 * Renders a sheet called ROOM while the state names `activeSheet`, and returns the log that
 * actions and presses share, so that their order can be compared.
 */
const show = (activeSheet: string, props: Partial<ComponentProps<typeof ActionSheet>>) => {
  const log: string[] = [];
  const state = { ...initialState, actionSheet: { ...initialState.actionSheet, activeSheet } };
  // The state stays the same whatever is dispatched, so the sheet remains visible after a close
  // and can be pressed again. Redux's own actions start with "@@" and are left out.
  const store = legacy_createStore((_, { type }: { type: string }) => {
    if (!type.startsWith("@@")) log.push(type);
    return state;
  });
  setLiveStore(store as unknown as Parameters<typeof setLiveStore>[0]);
  const actions = [
    { title: "Leave", onPress: () => log.push("left") },
    { title: "Mark", onPress: () => log.push("marked"), isSelected: true, preventCloseOnPress: true },
  ];
  render(
    <Provider store={store}>
      <ActionSheet actionSheetName="ROOM" actions={actions} {...props} />
    </Provider>,
  );
  return log;
};

test("a sheet closes before its action runs, unless the action keeps it open, and reports that it closes", () => {
  const log = show("ROOM", {});
  fireEvent.press(screen.getByText("Mark"));
  expect(log).toEqual(["marked"]);
  fireEvent.press(screen.getByText("Leave"));
  // splice also empties the log, so the next check sees just what unmounting adds.
  expect(log.splice(0)).toEqual(["marked", "CLOSE_ACTION_SHEET", "left"]);
  screen.unmount();
  expect(log).toEqual(["CLOSE_ACTION_SHEET", "actionSheet/unmountAnimation"]);
});

test("only the sheet named in the state is shown, and a non-dismissible one has no way to close it", () => {
  show("PROFILE", {});
  expect(screen.queryByText("Leave")).toBeNull();
  show("ROOM", {});
  const buttons = screen.getAllByRole("button").length;
  show("ROOM", { nonDismissible: true });
  // Compares counts: without a way to dismiss it, the sheet has one button fewer.
  expect(screen.getAllByRole("button")).toHaveLength(buttons - 1);
});
