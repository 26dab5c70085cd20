/*
 * Draws the failure notice for a user in a room, and checks that it asks to end the room and keeps
 * its button disabled until the room is gone.
 */
import { act, render, screen } from "@testing-library/react-native";
import { Provider } from "jotai";
import { store } from "@/atoms/atomStore";
import { setIsInRoom } from "@/roomEngine/testing/setIsInRoom";
import { setLiveStore, type PlainAction } from "@/store/liveStore";
import { AppFailure } from "./AppFailure";

jest.mock("@/components/icons/CoreIcon", () => ({ CoreIcon: () => null }));

it("ends the room before it offers a new start", () => {
  const actions: PlainAction[] = [];
  setLiveStore({
    getState: () => ({}) as never,
    subscribe: () => () => undefined,
    dispatch: (action) => actions.push(action),
  });
  setIsInRoom(true);
  render(
    <Provider store={store}>
      <AppFailure onRetry={() => undefined} />
    </Provider>,
  );
  expect(actions).toEqual([expect.objectContaining({ type: "room/endRoom", sessionEndedMsg: "USER_ENDED" })]);
  expect(screen.getByRole("button")).toBeDisabled();
  // The fake store only records the request and ends nothing, so the test leaves the room itself.
  act(() => setIsInRoom(false));
  expect(screen.getByRole("button")).toBeEnabled();
});
