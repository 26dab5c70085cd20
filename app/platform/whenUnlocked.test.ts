import { getDeviceId } from "./getDeviceId";
import { keyValueStorage } from "./keyValueStorage";

jest.mock("./getDeviceId", () => ({ getDeviceId: jest.fn(() => "PLIO-IOS-1") }));

it("reading waits for the phone's first unlock, instead of finding nothing", async () => {
  jest.useFakeTimers();
  let isSealed = true;
  jest.mocked(getDeviceId).mockImplementation(() => {
    if (isSealed) throw new Error("User interaction is not allowed.");
    return "PLIO-IOS-1";
  });
  const hear = jest.fn();
  void keyValueStorage.getItem("anything").then(hear);
  await jest.advanceTimersByTimeAsync(3_600_000);
  expect(hear).not.toHaveBeenCalled();
  isSealed = false;
  await jest.advanceTimersByTimeAsync(1000);
  expect(hear).toHaveBeenCalledWith(null);
});
