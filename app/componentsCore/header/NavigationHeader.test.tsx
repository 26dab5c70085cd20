import { render, screen, userEvent } from "@testing-library/react-native";
import { Text } from "react-native";
import { goBack } from "@/routes/navigationService";
import { CrossButton } from "./headerButtons";
import { NavigationHeader, type HeaderSearch } from "./NavigationHeader";
import { screenFromRight, screenModal } from "./screenOptions";

jest.mock("@/routes/navigationService", () => ({ goBack: jest.fn() }));

const navigation = { canGoBack: () => true };
const search: HeaderSearch = {
  searchText: "",
  onChangeText: jest.fn(),
  onFocus: jest.fn(),
  onBlur: jest.fn(),
  onCancel: jest.fn(),
  inputRef: { current: null },
  showBackArrow: false,
  navHeaderContentCollapsed: false,
  contentContainerStyle: {},
};

it("shows the screen's title and the way back", async () => {
  render(<NavigationHeader options={screenFromRight("Settings")} navigation={navigation} />);
  expect(screen.getByText("Settings")).toBeTruthy();
  await userEvent.press(screen.getByLabelText("Back"));
  render(<NavigationHeader options={screenModal("Add Members")} navigation={navigation} />);
  expect(screen.queryByLabelText("Back")).toBeNull();
  await userEvent.press(screen.getByLabelText("Close"));
  expect(goBack).toHaveBeenCalledTimes(2);
});

it("shows a title and buttons that the screen draws itself", async () => {
  const close = jest.fn();
  const options = {
    headerTitle: () => <Text>two lines</Text>,
    headerRight: () => <CrossButton onPress={close} />,
    headerLeft: ({ canGoBack }: { canGoBack: boolean }) => (
      <Text>{canGoBack ? "can" : "cannot"} go back</Text>
    ),
  };
  render(<NavigationHeader options={options} navigation={navigation} bottomContent={<Text>below</Text>} />);
  for (const text of ["two lines", "can go back", "below"]) expect(screen.getByText(text)).toBeTruthy();
  await userEvent.press(screen.getByLabelText("Close"));
  expect(close).toHaveBeenCalledTimes(1);
});

it("shows a Cancel button while the user searches", async () => {
  const draw = (changes: Partial<HeaderSearch>) => (
    <NavigationHeader options={{}} navigation={navigation} search={{ ...search, ...changes }} />
  );
  render(draw({}));
  expect(screen.queryByText("Cancel")).toBeNull();
  screen.rerender(draw({ navHeaderContentCollapsed: true }));
  await userEvent.press(screen.getByText("Cancel"));
  expect(search.onCancel).toHaveBeenCalledTimes(1);
});
