/*
 * Tests the icon through the `Image` that it finally draws: its tint, its source and its rotation.
 * Casts to the props type let the tables use colour names that the types would refuse.
 */
import { render, screen } from "@testing-library/react-native";
import type { ComponentProps } from "react";
import { Image } from "react-native";
import { nativeAssets } from "../images/nativeAssets";
import { CoreIcon } from "./CoreIcon";

jest.mock("react-native-worklets", () => require("react-native-worklets/src/mock"));

const drawn = (props: ComponentProps<typeof CoreIcon>) => {
  render(<CoreIcon {...props} />);
  return screen.UNSAFE_getByType(Image).props;
};

// The gem accepts even a gradient, because its tint is settled before the colour is looked up.
it.each([
  ["its own colours for the gem", "gem", "red", undefined],
  ["its own colours for the gem, whatever the name", "gem", "gradientPurple", undefined],
  ["the wanted colour for others", "gemWhite", "red", "#ff524f"],
  ["no colour for a name that the palette lacks", "bell", "crimsonish", undefined],
])("gives %s", (_, icon, color, tint) => {
  expect(drawn({ icon, color } as ComponentProps<typeof CoreIcon>).tintColor).toBe(tint);
});

// `tintOf` lets a name that the palette lacks pass, so the error for `arrowUp` has to come from
// `CoreNavIcon`.
it.each([
  ["bell", "gradientPurple"],
  ["arrowUp", "crimsonish"],
  ["close", "msgDisplayNameColors"],
])("refuses for %s the colour %s", (icon, color) => {
  // React also logs errors thrown while rendering, which would clutter the test output.
  const silence = jest.spyOn(console, "error").mockImplementation(() => undefined);
  expect(() => drawn({ icon, color } as ComponentProps<typeof CoreIcon>)).toThrow(`invalid color ${color}`);
  silence.mockRestore();
});

// The arrow glyph points left by itself and turns clockwise, so up is 90 degrees, right 180 and
// down 270.
it.each([
  ["arrowLeftSmall", nativeAssets.iconNavArrowSmall, "0deg"],
  ["arrowRight", nativeAssets.iconNavArrow, "180deg"],
  ["arrowUp", nativeAssets.iconNavArrow, "90deg"],
  ["arrowDownSmall", nativeAssets.iconNavArrowSmall, "270deg"],
  ["close", nativeAssets.iconNavClose, "0deg"],
] as const)("turns the glyph of %s", (icon, source, rotate) => {
  const glyph = drawn({ icon });
  expect(glyph.source).toEqual(source);
  expect(glyph.style.transform).toContainEqual({ rotate });
});
