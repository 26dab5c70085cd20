/*
 * Renders two components to test how the sticker finds its address and height, and how the switch
 * follows both a press and its owner. The sticker looks up its app in the Redux store, so it needs
 * a provider, here with a state that stays fixed.
 */
import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { Image } from "react-native";
import { Provider } from "react-redux";
import { legacy_createStore } from "redux";
import { initialState } from "@/store/initialState";
import { OrderedMap } from "@/utils/OrderedMap";
import { PlioSticker } from "./PlioSticker";
import { PlioSwitch } from "./PlioSwitch";

jest.mock("react-native-worklets", () => require("react-native-worklets/src/mock"));
// The prefix makes it visible in the result whether the sticker built its address through this
// function.
jest.mock("@/config/mediaUrls", () => ({ nerroUrlFromSlug: (path: string) => `media:${path}` }));

const app = {
  id: 7,
  title: "Ludo",
  friendActive: true,
  imageFolderSlug: "ludo",
  platformDeeplinkPrefix: null,
};

it.each([
  ["https://a.example/cat.png", true, "https://a.example/cat.png"],
  ["http://a.example/cat.png", true, "media:img/apps/ludo/http://a.example/cat.png"],
  ["cat.png", true, "media:img/apps/ludo/cat.png"],
  ["cat.png", false, "cat.png"],
])("finds the sticker %s (app known: %s) at %s, as high as its picture", (contentSlug, isAppKnown, uri) => {
  const allApps = OrderedMap(isAppKnown ? [[7, app]] : []) as typeof initialState.entities.allApps;
  const state = { ...initialState, entities: { ...initialState.entities, allApps } };
  // Reports a picture of 300 by 150 right away, so at a width of 100 the height must be 100 * 150
  // / 300 = 50.
  const getSize = jest.spyOn(Image, "getSize").mockImplementation((_, tell) => void tell?.(300, 150));
  render(
    <Provider store={legacy_createStore(() => state)}>
      <PlioSticker contentSlug={contentSlug} appId={7} fixedWidth={100} />
    </Provider>,
  );
  const { source, style } = screen.UNSAFE_getByType(Image).props;
  expect(source.uri).toBe(uri);
  expect(style[0]).toEqual({ width: 100, height: 50 });
  getSize.mockRestore();
});

it("moves a switch at once, and back when its owner says so", () => {
  const onChange = jest.fn();
  const isOn = () => screen.getByRole("switch").props.accessibilityState.checked;
  render(<PlioSwitch value={false} onChange={onChange} />);
  fireEvent.press(screen.getByRole("switch"));
  expect(onChange).toHaveBeenCalledWith(true);
  expect(isOn()).toBe(true);
  // `value` has to become true first. The switch reacts to changes only, so going from false to
  // false would leave it on.
  act(() => screen.rerender(<PlioSwitch value onChange={onChange} />));
  act(() => screen.rerender(<PlioSwitch value={false} onChange={onChange} />));
  expect(isOn()).toBe(false);
});
