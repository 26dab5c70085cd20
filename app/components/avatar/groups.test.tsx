/*
 * Renders the avatars of groups, rows of avatars and avatars with a status sign, and checks what
 * ends up on the screen. Pictures are recognised by the address of their source, while places,
 * dots and greyed groups are recognised by their flattened styles. A change of a size or an
 * opacity in the components can therefore break these tests although the logic is the same.
 */
import { act, render, screen } from "@testing-library/react-native";
import type { ComponentProps } from "react";
import { Image, PixelRatio, StyleSheet, View } from "react-native";
import { Provider } from "react-redux";
import { legacy_createStore } from "redux";
import { nativeAssets } from "@/components/images/nativeAssets";
import { initialState } from "@/store/initialState";
import { OrderedMap } from "@/utils/OrderedMap";
import { CoreGroupAvatar } from "./CoreGroupAvatar";
import { PlioAvatarGroup } from "./PlioAvatarGroup";
import { STATUS_INDICATOR_RATIO } from "./PlioStatusIndicator";
import { PlioUserAvatarWithStatusIndicator } from "./PlioUserAvatarWithStatusIndicator";

// Jest lifts this call above the imports, so the factory has to require the mock itself and cannot
// use an imported name.
jest.mock("react-native-worklets", () => require("react-native-worklets/src/mock"));

beforeEach(() => jest.useFakeTimers());

/**
 * The query variant gives an empty list when there is no image, where the `getAll` one would
 * throw. It is asked anew each time, because the images change between steps.
 */
const images = () => screen.UNSAFE_queryAllByType(Image);
const addresses = () => images().map(({ props }) => props.source.uri as string);

const ludo = {
  id: 7,
  title: "Ludo",
  friendActive: true,
  imageFolderSlug: "ludo",
  platformDeeplinkPrefix: null,
};
/**
 * Only the list of apps is replaced. Its key 7 is the `appId` that the test passes.
 */
const state = { ...initialState, entities: { ...initialState.entities, allApps: OrderedMap([[7, ludo]]) } };

test("a group is its game, its emoji or the placeholder", () => {
  const show = (props: ComponentProps<typeof CoreGroupAvatar>) => {
    render(
      <Provider store={legacy_createStore(() => state)}>
        <CoreGroupAvatar {...props} />
      </Provider>,
    );
    return addresses();
  };
  // Given both, the game wins over the emoji. The placeholder appears only when neither is given:
  // a text that is no known emoji draws nothing.
  expect(show({ appId: 7, emoji: "😀", size: 40 })).toEqual([
    expect.stringMatching(/\/img\/apps\/ludo\/logo_color\./),
  ]);
  expect(show({ size: 40 })).toEqual([nativeAssets.artAvatarPlaceholder.uri]);
  expect(show({ emoji: "😀", size: 40, useLocalEmojiAssets: true })).toEqual(["emoji_1f600_72"]);
  expect(show({ emoji: "nothing", size: 40 })).toEqual([]);

  // At three pixels per point, size 60 needs 180 pixels and still takes the 120 picture, while 61
  // needs 183 and takes the 360 one. Index 1 is the larger picture, as the shipped one comes
  // first.
  jest.spyOn(PixelRatio, "get").mockReturnValue(3);
  expect(show({ emoji: "😀", size: 60 })[1]).toMatch(/1F600\.120\.png/);
  expect(show({ emoji: "😀", size: 61 })[1]).toMatch(/1F600\.360\.png/);
});

test("the emoji that ships with the app stays until the larger one is there", () => {
  render(<CoreGroupAvatar emoji="😀" size={40} />);
  expect(addresses()).toEqual(["emoji_1f600_72", expect.stringContaining("/emoji/1F600")]);
  // A failed download must not take the shipped emoji away. Only `onLoad` does that, which leaves
  // a single image.
  act(() => images()[1]!.props.onError());
  expect(addresses()).toContain("emoji_1f600_72");
  act(() => images()[1]!.props.onLoad());
  expect(addresses()).toEqual([expect.stringContaining("/emoji/1F600")]);
});

const people = (count: number) => Array.from({ length: count }, () => ({ avatar: null }));

// `externalUserCount` is the total, not an addition to the list. With a limit of 5 the fifth place
// carries the number, so four people are seen and 1000 - 4 = 996 remain. Its picture is still
// drawn underneath, hence five pictures. With 3 listed of 5, the number gets a fourth place
// without a picture.
test.each<[string, Partial<ComponentProps<typeof PlioAvatarGroup>>, number, number, string | null]>([
  ["everybody without a limit", { users: people(6) }, 6, 6, null],
  [
    "the rest as a number over the next one",
    { users: people(10), externalUserCount: 1000, limit: 5 },
    5,
    5,
    "+996",
  ],
  ["people whom the list lacks", { users: people(3), externalUserCount: 5 }, 3, 4, "+2"],
  ["two in a single place", { users: people(2), limit: 1 }, 1, 1, "+2"],
  ["many in short", { users: [], externalUserCount: 1500 }, 0, 1, "+1.5K"],
  ["an empty place beside a single person", { users: people(1), showAlone: true }, 2, 2, null],
  ["no empty place without being asked", { users: people(1) }, 1, 1, null],
])("a row shows %s", (_, props, pictures, places, count) => {
  render(<PlioAvatarGroup users={[]} size={40} {...props} />);
  expect(images()).toHaveLength(pictures);
  // Each place after the first overlaps its neighbour by 10: five places of 40 take 200 - 40 =
  // 160.
  expect(StyleSheet.flatten(screen.root.props.style).width).toBe(40 * places - 10 * (places - 1));
  expect(screen.queryAllByText(/^\+/).map(({ props }) => props.children[0])).toEqual(count ? [count] : []);
});

test("a greyed row greys all its groups, also the one under the number", () => {
  const users = [{ emoji: "🦙" }, { emoji: "🎲" }, { emoji: "😀" }];
  render(<PlioAvatarGroup users={users} limit={2} size={40} customOverlayStyle={{ opacity: 0.5 }} />);
  // Three groups with a limit of 2 fill two places, the second under the number, so two views must
  // have the opacity 0.4.
  const grey = screen
    .UNSAFE_getAllByType(View)
    .filter(({ props }) => StyleSheet.flatten(props.style)?.opacity === 0.4);
  expect(grey).toHaveLength(2);
});

// The button needs all three: a room, a joinable friend and the request for it. If one of them is
// missing, a room falls back to the dot.
test.each([
  ["ROOM", true, true, "Join"],
  ["ROOM", true, false, "dot"],
  ["ROOM", false, true, "dot"],
  ["LOBBY", true, true, "dot"],
  ["MATCHING_IN_PROGRESS", true, true, null],
  ["INACTIVE", false, false, null],
  [null, false, false, null],
])(
  "a friend who is %s (joinable: %p, asked for the button: %p) shows %s",
  (onlineStatus, joinable, useJoinButton, sign) => {
    render(
      <PlioUserAvatarWithStatusIndicator diameter={40} {...{ onlineStatus, joinable, useJoinButton }} />,
    );
    // The dot is known by its width alone, so no other view here may be as wide.
    const dots = screen
      .UNSAFE_getAllByType(View)
      .filter(({ props }) => StyleSheet.flatten(props.style)?.width === 40 * STATUS_INDICATOR_RATIO);
    expect(screen.queryAllByText("Join")).toHaveLength(sign === "Join" ? 1 : 0);
    expect(dots).toHaveLength(sign === "dot" ? 1 : 0);
  },
);
