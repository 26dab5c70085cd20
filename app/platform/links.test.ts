import { Linking } from "react-native";
import { canOpenUrl } from "./links";

it("no app opens an address that a build leaves out; the phone itself would throw", async () => {
  const ask = jest.spyOn(Linking, "canOpenURL").mockImplementation((url) => {
    if (!url) throw new Error("Invalid URL: cannot be empty");
    return Promise.resolve(true);
  });
  expect([await canOpenUrl(""), await canOpenUrl("tg://")]).toEqual([false, true]);
  ask.mockRestore();
});
