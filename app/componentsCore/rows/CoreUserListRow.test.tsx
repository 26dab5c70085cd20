/*
 * Checks which avatar component a row picks, when it takes taps, and how a screen reader reaches
 * the functions of the buttons inside it. The avatar components are mocks that draw nothing, so
 * the tests look at the props they received.
 */
import { fireEvent, render, screen } from "@testing-library/react-native";
import { CoreGroupAvatar } from "@/components/avatar/CoreGroupAvatar";
import { PlioAvatar } from "@/components/avatar/PlioAvatar";
import { PlioUserAvatarWithStatusIndicator } from "@/components/avatar/PlioUserAvatarWithStatusIndicator";
import { CoreUserListRow, type CoreUserListRowProps } from "./CoreUserListRow";

jest.mock("@/components/avatar/CoreGroupAvatar", () => ({ CoreGroupAvatar: jest.fn(() => null) }));
jest.mock("@/components/avatar/PlioAvatar", () => ({ PlioAvatar: jest.fn(() => null) }));
jest.mock("@/components/avatar/PlioUserAvatarWithStatusIndicator", () => ({
  PlioUserAvatarWithStatusIndicator: jest.fn(() => null),
}));

// Clears the recorded calls but keeps the mocks' functions. Otherwise `lastCall` could still hold
// a call from an earlier case.
beforeEach(() => jest.clearAllMocks());

// The second case has the key `avatar` with the value undefined and must still count as a person,
// while null stands for nobody.
it.each<[string, CoreUserListRowProps["avatar"], unknown, object]>([
  ["a person", { avatar: [1], joinable: true }, PlioUserAvatarWithStatusIndicator, { joinable: true }],
  ["a person without an avatar", { avatar: undefined }, PlioUserAvatarWithStatusIndicator, {}],
  ["a group", { emoji: "🦙" }, CoreGroupAvatar, { emoji: "🦙" }],
  ["nobody yet", null, PlioAvatar, {}],
])("shows %s as such", (_, avatar, component, props) => {
  render(<CoreUserListRow name="Mia" avatar={avatar} />);
  // Compares only the listed props. Even the empty object proves something: if the row drew
  // another component, there is no last call, and undefined does not match.
  expect((component as jest.Mock).mock.lastCall?.[0]).toMatchObject(props);
});

it("takes taps unless it is disabled", () => {
  const onPress = jest.fn();
  render(<CoreUserListRow name="Mia" onPress={onPress} disabled />);
  fireEvent.press(screen.getByText("Mia"));
  expect(onPress).not.toHaveBeenCalled();
  screen.rerender(<CoreUserListRow name="Mia" onPress={onPress} />);
  fireEvent.press(screen.getByText("Mia"));
  expect(onPress).toHaveBeenCalledTimes(1);
});

it("offers the functions of its buttons to a phone's screen reader", () => {
  const invite = jest.fn();
  const onPress = jest.fn();
  render(<CoreUserListRow name="Mia" actions={[{ label: "Invite", onPress: invite }]} onPress={onPress} />);
  const row = screen.getByRole("button", { name: "Mia" });
  expect(row.props.accessibilityActions).toEqual([{ name: "Invite", label: "Invite" }]);
  // The counts 1 and 0 show that the action runs its own function and does not press the row as
  // well.
  fireEvent(row, "accessibilityAction", { nativeEvent: { actionName: "Invite" } });
  expect([invite.mock.calls.length, onPress.mock.calls.length]).toEqual([1, 0]);
});
