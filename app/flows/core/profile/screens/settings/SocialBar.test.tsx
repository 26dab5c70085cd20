import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { canOpenUrl, openUrl } from "@/platform/links";
import { SocialBar } from "./SocialBar";

jest.mock("@/platform/buildConfig", () => ({
  buildConfig: {
    maker: { tikTokProfile: "https://videos.invalid/@plio", tikTokScheme: "tok://", facebookPageId: "12" },
  },
}));
jest.mock("@/platform/links", () => ({
  canOpenUrl: jest.fn(),
  openUrl: jest.fn(async () => undefined),
}));

const show = async (installed: string[]) => {
  jest.mocked(canOpenUrl).mockImplementation(async (url) => installed.includes(url));
  render(<SocialBar />);
  await act(async () => {});
  return screen.queryAllByRole("link");
};

it("links only to pages whose apps are on the phone, and is hidden without any", async () => {
  expect(await show([])).toEqual([]);
  expect(screen.queryByText("Follow us!")).toBeNull();
  screen.unmount();
  expect((await show(["tok://"])).length).toBe(1);
  screen.unmount();
  const links = await show(["tok://", "fb://page/12/"]);
  links.forEach((link) => fireEvent.press(link));
  expect(jest.mocked(openUrl).mock.calls).toEqual([["https://videos.invalid/@plio"], ["fb://page/12/"]]);
});
