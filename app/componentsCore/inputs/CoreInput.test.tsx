import { fireEvent, render, screen } from "@testing-library/react-native";
import { useState } from "react";
import { StyleSheet, TextInput } from "react-native";
import type { ReactTestInstance } from "react-test-renderer";
import { palette } from "@/components/tokens/palette";
import { WENDLE_CONFIG } from "@/config/stage";
import { platform } from "@/platform/platform";
import { CoreInput, type CoreInputProps } from "./CoreInput";
import { PlioBaseInput } from "@/components/text/PlioBaseInput";

jest.mock("react-native-worklets", () => require("react-native-worklets/src/mock"));
jest.mock("@/config/stage", () => ({ WENDLE_CONFIG: { APP_STAGE: "ALPHA" } }));

const field = () => screen.UNSAFE_getByType(TextInput);
const pressKey = (key: string) => fireEvent(field(), "keyPress", { nativeEvent: { key } });

it("removes all white space, also from a pasted text", () => {
  const onChangeText = jest.fn();
  render(<PlioBaseInput trimSpaces onChangeText={onChangeText} />);
  fireEvent.changeText(field(), " mia @ home\n.com\t");
  expect(onChangeText).toHaveBeenCalledWith("mia@home.com");
});

it("takes the digits of other languages for Latin ones where a number is asked for", () => {
  const onChangeText = jest.fn();
  render(<PlioBaseInput keyboardType="numeric" onChangeText={onChangeText} />);
  for (const typed of ["٢٣", "۲۳", "२३", "২৩", "23"]) fireEvent.changeText(field(), typed);
  screen.rerender(<PlioBaseInput onChangeText={onChangeText} />);
  fireEvent.changeText(field(), "٢٣");
  expect(onChangeText.mock.calls.flat()).toEqual(["23", "23", "23", "23", "23", "٢٣"]);
});

it("calls `onCharLimitExceeded` for keys at the length limit, and only there", () => {
  const onCharLimitExceeded = jest.fn();
  const props = { maxLength: 3, onChangeText: jest.fn(), onCharLimitExceeded };
  render(<CoreInput {...props} value="ab" />);
  pressKey("c");
  expect(onCharLimitExceeded).not.toHaveBeenCalled();
  screen.rerender(<CoreInput {...props} value="abc" />);
  pressKey("d");
  pressKey("Backspace");
  expect(onCharLimitExceeded.mock.calls).toEqual([[true], [false]]);
});

it("throws if it cannot watch the length limit, but never in the released app", () => {
  const silence = jest.spyOn(console, "error").mockImplementation(() => undefined);
  const show = () => render(<CoreInput uncontrolled value="" onCharLimitExceeded={jest.fn()} />);
  expect(show).toThrow("Cannot use onCharLimitExceeded on an uncontrolled input");
  const stage = jest.replaceProperty(WENDLE_CONFIG, "APP_STAGE", "LIVE");
  expect(show).not.toThrow();
  stage.restore();
  silence.mockRestore();
});

it.each([
  ["android", "words", true, "visible-password"],
  ["android", "sentences", false, "email-address"],
  ["android", "none", false, "email-address"],
  ["ios", "words", false, "email-address"],
] as const)(
  "on %s, autoCapitalize %s hides suggestions: %s, keyboard: %s",
  (os, autoCapitalize, isSecure, keyboardType) => {
    platform.OS = os;
    render(<PlioBaseInput autoCapitalize={autoCapitalize} keyboardType="email-address" />);
    expect(field().props).toMatchObject({ secureTextEntry: isSecure, keyboardType });
    platform.OS = "android";
  },
);

const frameBorder = () => {
  const [frame] = screen.root.children as ReactTestInstance[];
  return StyleSheet.flatten(frame!.props.style).borderColor;
};

it("shows by its border whether it is in use or in error", () => {
  render(<CoreInput value="a" />);
  expect(frameBorder()).toBe(palette.transparent);
  fireEvent(field(), "focus");
  expect(frameBorder()).toBe(palette.lightCyan);
  screen.rerender(<CoreInput value="a" error="Not an address" />);
  expect(frameBorder()).toBe(palette.red);
  expect(screen.getByRole("alert")).toHaveTextContent("Not an address");
});

const Owner = (props: CoreInputProps) => {
  const [value, setValue] = useState("mia");
  return <CoreInput {...props} value={value} onChangeText={setValue} />;
};

it("is cleared by its button, also when it is uncontrolled", () => {
  const onCharLimitExceeded = jest.fn();
  render(<Owner onCharLimitExceeded={onCharLimitExceeded} />);
  fireEvent.press(screen.getByLabelText("Clear"));
  expect(field().props.value).toBe("");
  expect(onCharLimitExceeded).toHaveBeenCalledWith(false);
  expect(screen.queryByLabelText("Clear")).toBeNull();

  screen.unmount();
  render(<Owner uncontrolled />);
  const clear = jest.spyOn(field().instance as TextInput, "clear").mockClear();
  fireEvent.press(screen.getByLabelText("Clear"));
  expect(clear).toHaveBeenCalledTimes(1);
});

it("cannot be submitted while it is busy", () => {
  const onSubmit = jest.fn();
  render(<CoreInput value="a" onSubmit={onSubmit} />);
  fireEvent.press(screen.getByLabelText("Submit"));
  screen.rerender(<CoreInput value="a" onSubmit={onSubmit} submitInProgress />);
  fireEvent.press(screen.getByLabelText("Submit"));
  expect(onSubmit).toHaveBeenCalledTimes(1);
});
