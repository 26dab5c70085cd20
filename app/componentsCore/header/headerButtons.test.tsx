import { act, fireEvent, screen } from "@testing-library/react-native";
import { startTestServer } from "@/graphql/testing/testServer";
import { openRoute, openRoutes, pass } from "@/navigation/testing/openRoute";
import { navigate } from "@/routes/navigationService";

beforeEach(() => jest.useFakeTimers());

it("a double tap on a busy phone closes one screen, not two", async () => {
  startTestServer();
  await openRoute("SETTINGS");
  act(() => navigate("ACCOUNT_AND_PRIVACY"));
  await pass();
  const [back] = screen.getAllByRole("button", { name: "Back" }).slice(-1);
  act(() => {
    fireEvent.press(back!);
    fireEvent.press(back!);
  });
  await pass();
  expect(openRoutes()).toEqual(["CORE", "SETTINGS"]);
});
