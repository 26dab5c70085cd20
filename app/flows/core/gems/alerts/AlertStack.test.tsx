import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { Provider } from "jotai";
import { alertsAtom } from "@/alerts/alertsAtom";
import { createAlert } from "@/alerts/createAlert";
import { store } from "@/atoms/atomStore";
import { initialState } from "@/store/initialState";
import { setLiveStore } from "@/store/liveStore";
import { AlertStack } from "./AlertStack";

beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  store.set(alertsAtom, []);
  jest.useRealTimers();
});

it("keeps many messages in the room of one, the newest in front", () => {
  render(<AlertStack />, { wrapper: ({ children }) => <Provider store={store}>{children}</Provider> });
  act(() => ["first", "second", "third", "fourth"].forEach((body) => createAlert({ mode: "ERR", body })));
  expect(screen.queryByText("first", { includeHiddenElements: true })).toBeNull();

  expect(screen.getByText(/./)).toHaveTextContent("fourth");
  fireEvent.press(screen.getByRole("button", { name: "close" }));
  expect(screen.getByText(/./)).toHaveTextContent("third");
  expect(screen.getByText("first", { includeHiddenElements: true })).toBeTruthy();
});

it("leads where the push behind a message leads, and goes when it is pressed", () => {
  const dispatch = jest.fn();
  setLiveStore({ dispatch, getState: () => initialState, subscribe: () => () => {} });
  render(<AlertStack />, { wrapper: ({ children }) => <Provider store={store}>{children}</Provider> });
  const notificationData = { pushId: "1" };
  act(() => ["plain", "pushed"].forEach((body) => createAlert({ mode: "DEFAULT", body, notificationData })));
  act(() => void createAlert({ mode: "DEFAULT", body: "own" }));
  for (const body of ["own", "pushed"]) fireEvent.press(screen.getByText(body));
  expect(dispatch.mock.calls).toEqual([
    [{ type: "notification/handleNotificationTap", status: "RUN", notificationData }],
  ]);
  expect(screen.getByText(/./)).toHaveTextContent("plain");
});
