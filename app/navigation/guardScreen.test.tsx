/*
 * Checks what the user sees and what is logged when a screen throws while drawing. The content
 * throws as long as `isBroken` is set, and the live store is replaced by one that collects the
 * dispatched actions.
 */
import { render, screen, userEvent } from "@testing-library/react-native";
import { Text } from "react-native";
import { setLiveStore, type PlainAction } from "@/store/liveStore";
import { guardScreen } from "./guardScreen";

jest.mock("@/componentsCore/popUp/CorePopUp", () => ({ CorePopUp: () => null }));
jest.mock("@/components/icons/CoreIcon", () => ({ CoreIcon: () => null }));

/**
 * Read on drawing only: a change has no effect until a retry or a rerender draws the content
 * again.
 */
let isBroken: boolean;
const Content = () => {
  if (isBroken) throw new Error("undefined is not a function");
  return <Text>content</Text>;
};

const goBack = jest.fn();
/**
 * Calls the guard as a navigator does through `screenLayout`. The options are empty, so a failure
 * shows the notice and not the pop-up card.
 */
const show = (name: string, params?: object) =>
  guardScreen({
    route: { name, params },
    options: {},
    navigation: { canGoBack: () => true, goBack },
    children: <Content />,
  });

const actions: (PlainAction & { logPayload?: object })[] = [];
beforeEach(() => {
  isBroken = true;
  actions.length = 0;
  goBack.mockClear();
  setLiveStore({
    getState: () => ({}) as never,
    subscribe: () => () => undefined,
    dispatch: (action) => actions.push(action),
  });
  // React reports caught drawing errors to the console, which would flood the output.
  jest.spyOn(console, "error").mockReturnValue();
});
afterEach(() => jest.restoreAllMocks());

it("logs a screen that fails to draw, and draws it again on request or for another profile", async () => {
  const { rerender } = render(show("PUBLIC_PROFILE", { aboutUserId: 1 }));
  expect(actions).toEqual([
    expect.objectContaining({
      logPayload: expect.objectContaining({
        err: new Error("undefined is not a function"),
        info: expect.objectContaining({ name: "PUBLIC_PROFILE" }),
      }),
    }),
  ]);
  const user = userEvent.setup();
  // `goBack` is a mock and leads nowhere, so the notice is still there for the retry below.
  await user.press(screen.getByText("Back"));
  expect(goBack).toHaveBeenCalledTimes(1);

  isBroken = false;
  await user.press(screen.getByText("Try Again"));
  screen.getByText("content");

  isBroken = true;
  // New params make the guard draw the content again. It fails for user 2, and for user 3 it
  // recovers without a press.
  rerender(show("PUBLIC_PROFILE", { aboutUserId: 2 }));
  screen.getByText("Something went wrong");
  isBroken = false;
  rerender(show("PUBLIC_PROFILE", { aboutUserId: 3 }));
  screen.getByText("content");
});

it.each(["ROOM", "VOICE_CHAT"])(
  "offers no way back out of %s, where others could still hear the user",
  async (name) => {
    render(show(name));
    expect(screen.queryByText("Back")).toBeNull();
    await userEvent.press(screen.getByText("Leave Room"));
    // Leaving has to end the room itself, not just close the screen.
    expect(actions.at(-1)).toMatchObject({ type: "room/endRoom", sessionEndedMsg: "USER_ENDED" });
  },
);
