/*
 * Presses the button in its various types and checks which id is reported, then which colour the
 * title has and whether it is marked as unavailable.
 */
import { fireEvent, render, screen } from "@testing-library/react-native";
import { StyleSheet } from "react-native";
import { theme } from "@/components/tokens/theme";
import { PlioButton, type PlioButtonProps } from "./PlioButton";

/**
 * The mock is spread last, so no case can replace it. The result holds one list of arguments per
 * press, and is empty if the press was ignored.
 */
const press = (props: Partial<PlioButtonProps>) => {
  const onPress = jest.fn();
  render(<PlioButton {...({ title: "Send", ...props, onPress } as PlioButtonProps)} />);
  fireEvent.press(screen.getByText("Send"));
  return onPress.mock.calls;
};

it.each<[string, Partial<PlioButtonProps>, unknown[][]]>([
  ["its id", { id: 7 }, [[7]]],
  ["-1 without one", {}, [[-1]]],
  ["nothing while it is disabled", { id: 7, disabled: true }, []],
  ["its id as a tag, which is never disabled", { type: "tag", id: 7, disabled: true }, [[7]]],
])("a press reports %s", (_, props, calls) => {
  expect(press(props)).toEqual(calls);
});

const titleColor = () => StyleSheet.flatten(screen.getByText("Send").props.style).color;
const { primary, secondary, textLight, textDark } = theme.colors;

// Disabled goes before chosen: the third case keeps its secondary colour instead of the light one
// of a chosen button. Only the stack type darkens its title and adds the suffix.
it.each<[string, Partial<PlioButtonProps>, string, boolean]>([
  ["plain", {}, primary, false],
  ["chosen", { chosen: true }, textLight, false],
  ["disabled and chosen", { disabled: true, chosen: true, colorType: "secondary" }, secondary, false],
  ["a disabled row", { type: "stack", disabled: true }, textDark, true],
  ["a disabled main button", { type: "CTA", disabled: true }, textLight, false],
])("%s, its title has a colour of its own and says when it is unavailable", (_, props, color, hasSuffix) => {
  press(props);
  expect(titleColor()).toBe(color);
  expect(screen.queryByText("(unavailable)") !== null).toBe(hasSuffix);
});
