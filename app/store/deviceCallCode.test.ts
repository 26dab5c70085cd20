import { getRegionCode } from "@/platform/deviceFacts";
import { getDeviceCallCode } from "./deviceCallCode";

jest.mock("@/platform/deviceFacts", () => ({ getRegionCode: jest.fn() }));

it.each([
  ["ES", "34"],
  ["XX", "1"],
  [null, "1"],
])("a phone from %s starts with the call code %s", (region, code) => {
  jest.mocked(getRegionCode).mockReturnValue(region);
  expect(getDeviceCallCode()).toBe(code);
});
