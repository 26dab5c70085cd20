import { ApolloProvider } from "@apollo/client/react";
import { act, render, screen } from "@testing-library/react-native";
import type { ReactElement } from "react";
import { Image, StyleSheet } from "react-native";
import { nativeAssets } from "@/components/images/nativeAssets";
import { client } from "@/graphql/client";
import { AvatarItemsDocument } from "@/graphql/documents.generated";
import type { AvatarItemCategory } from "@/referenceData/enums.generated";
import { PlioAvatar } from "./PlioAvatar";
import { PlioAvatarFullWidth } from "./PlioAvatarFullWidth";

jest.mock("react-native-worklets", () => require("react-native-worklets/src/mock"));

const wear = (id: number, category: AvatarItemCategory, route: string) => ({
  __typename: "AvatarItem" as const,
  id,
  category,
  assetRoute: route.split(" "),
  gemCost: 0,
  pickerColor: null,
  editorOrder: 0,
  facialHairSet: null,
});

beforeAll(() => {
  client.writeQuery({
    query: AvatarItemsDocument,
    data: {
      avatarItems: {
        __typename: "AvatarItemsConnection",
        nodes: [
          wear(1, "V2_BACKGROUND", "background sea square"),
          wear(2, "V2_OUTFIT", "outfit hoodie"),
          wear(3, "V2_ACCESSORIES", "hat top"),
          wear(4, "V2_ACCESSORIES", "hat cap"),
        ],
      },
    },
  });
});

beforeEach(() => jest.useFakeTimers());

const show = (element: ReactElement) => render(element, { wrapper: Wrapper });
const Wrapper = ({ children }: { children: ReactElement }) => (
  <ApolloProvider client={client}>{children}</ApolloProvider>
);

const images = () => screen.UNSAFE_queryAllByType(Image);
const remote = () => images().filter(({ props }) => props.source.uri?.includes("://"));
const nameOf = ({ props }: ReturnType<typeof images>[number]) => /([^/]+)\?/.exec(props.source.uri)?.[1];
const names = () => remote().map(nameOf);
const hasPlaceholder = () =>
  images().some(({ props }) => props.source.uri === nativeAssets.artAvatarPlaceholder.uri);

const settle = (name: string, event: "onLoad" | "onError" = "onLoad") =>
  act(() =>
    remote()
      .find((image) => nameOf(image) === name)
      ?.props[event](),
  );
const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

test("an avatar that has loaded before shows no loading sign", async () => {
  show(<PlioAvatar avatar={[7, 8]} size={40} />);
  expect(names()).toEqual(["7-8.jpg"]);
  expect(hasPlaceholder()).toBe(true);
  settle("7-8.jpg");
  await pass(1000);
  expect(hasPlaceholder()).toBe(false);

  screen.unmount();
  show(<PlioAvatar avatar={[7, 8]} size={40} />);
  expect(hasPlaceholder()).toBe(false);
});

test("the loading sign goes away when a picture fails to load", async () => {
  show(<PlioAvatar avatar={[9]} size={40} />);
  settle("9.jpg", "onError");
  await pass(1000);
  expect(hasPlaceholder()).toBe(false);
});

test("an avatar in layers shows once all have loaded; after a change of hat only the hat loads", async () => {
  const isVisible = () => StyleSheet.flatten(remote()[0]?.props.style).opacity === 1;
  const figure = (avatar: number[]) => (
    <PlioAvatar avatar={avatar} size={40} composite isCropped={false} isBackgroundTransparent />
  );
  show(figure([1, 2, 3]));
  expect(names()).toEqual(["outfit-hoodie.png", "hat-top.png"]);
  settle("outfit-hoodie.png");
  expect(isVisible()).toBe(false);
  settle("hat-top.png", "onError");
  expect(isVisible()).toBe(true);

  const outfit = remote()[0];
  screen.rerender(figure([1, 2, 4]));
  expect(names()).toEqual(["outfit-hoodie.png", "hat-cap.png"]);
  expect(remote()[0]).toBe(outfit);
  expect(isVisible()).toBe(false);
  settle("hat-cap.png");
  expect(isVisible()).toBe(true);
});

test("a face has the square background, a wide place the wide one, and a banner both", () => {
  show(<PlioAvatar avatar={[1]} size={40} composite />);
  expect(names()).toEqual(["background-sea-square.png"]);
  screen.rerender(<PlioAvatar avatar={[1]} size={40} composite useFullBackground />);
  expect(names()).toEqual(["background-sea-full.jpg"]);
  screen.rerender(<PlioAvatarFullWidth avatar={[1]} size={40} height={50} />);
  expect(names()).toEqual(["background-sea-square.png", "background-sea-full.jpg"]);
  screen.rerender(<PlioAvatarFullWidth avatar={[2]} size={40} height={50} />);
  expect(names()).toEqual(["outfit-hoodie.png"]);
});
