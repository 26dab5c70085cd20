import { act, render, screen } from "@testing-library/react-native";
import { PixelRatio, StyleSheet, Text } from "react-native";
import { PlioText, TextScaleContext, type PlioTextProps } from "./PlioText";
import { rel } from "./tokens/sizes";

const styleOf = (props: PlioTextProps, scale?: number) => {
  const text = <PlioText {...props}>Hello</PlioText>;
  render(scale === undefined ? text : <TextScaleContext value={scale}>{text}</TextScaleContext>);
  return StyleSheet.flatten(screen.UNSAFE_getByType(Text).props.style);
};

it.each<[string, PlioTextProps, string]>([
  ["dark", {}, "#1C002B"],
  ["white in alerts", { type: "alert" }, "#FFFFFF"],
  ["as its role says, in alerts too", { type: "alertBold", colorType: "dark" }, "#1C002B"],
  ["as its palette name says, whatever its role", { color: "turquoise", colorType: "danger" }, "#35F3FA"],
  ["as its caller's style says", { color: "turquoise", customStyle: { color: "tomato" } }, "tomato"],
])("is %s", (_, props, color) => {
  expect(styleOf(props).color).toBe(color);
});

it("refuses a gradient as its colour", () => {
  const silence = jest.spyOn(console, "error").mockImplementation(() => undefined);
  expect(() => styleOf({ color: "gradientPlio" as "white" })).toThrow("invalid color gradientPlio");
  silence.mockRestore();
});

it.each([
  [undefined, 1],
  [1.25, 1.25],
  [0, 1],
])("inside a container with the scale %s it is %s times its size", (scale, factor) => {
  const { fontSize, lineHeight } = styleOf({ type: "body" }, scale);
  expect(fontSize).toBeCloseTo(rel(17) * factor);
  expect(lineHeight).toBeCloseTo(rel(17) * 1.3 * factor);
});

it.each([
  [17, 9],
  [6, 6],
])("of size %s shrinks to no less than %s", (fontSize, smallest) => {
  render(
    <PlioText adjustsFontSizeToFit customStyle={{ fontSize }}>
      Hello
    </PlioText>,
  );
  const { minimumFontSize } = screen.UNSAFE_getByType(Text).props as { minimumFontSize?: number };
  expect(minimumFontSize).toBe(smallest * PixelRatio.get());
});

it("takes no room without a text, but shows the number 0", () => {
  render(
    <>
      <PlioText>{""}</PlioText>
      <PlioText>{null}</PlioText>
      <PlioText>{0}</PlioText>
    </>,
  );
  expect(screen.UNSAFE_getAllByType(Text)).toHaveLength(1);
  expect(screen.getByText("0")).toBeTruthy();
});

it("counts dots while something is pending, and keeps their room", () => {
  jest.useFakeTimers();
  render(<PlioText hasAnimatingEllipsis>Joining</PlioText>);
  const shown = [0, 500, 500, 500].map((wait) => {
    act(() => jest.advanceTimersByTime(wait));
    return screen.UNSAFE_getAllByType(Text)[1]?.props.children as string;
  });
  expect(shown.map((dots) => dots.trim())).toEqual([".", "..", "...", "."]);
  expect(shown.every((dots) => dots.length === 3)).toBe(true);
  screen.unmount();
  expect(jest.getTimerCount()).toBe(0);
});
