import * as Audio from "expo-audio";
import { checkPermission, requestPermission } from "./permissions";
import { platform } from "./platform";

jest.mock("expo-audio", () => ({
  getRecordingPermissionsAsync: jest.fn(),
  requestRecordingPermissionsAsync: jest.fn(),
}));
jest.mock("./secureStorage", () => ({
  secureStorage: jest.requireActual("./memoryStorage").makeMemoryStorage(),
}));

afterEach(() => (platform.OS = "android"));

const granted = { granted: true, canAskAgain: true };
const refused = { granted: false, canAskAgain: true };
/** Also what Android says of a question that was put on another phone, or waved away. */
const asked = { granted: false, canAskAgain: false };

const ask = async (answer: typeof granted) => {
  jest.mocked(Audio.requestRecordingPermissionsAsync).mockResolvedValue(answer as never);
  return requestPermission("microphone");
};
const look = async (answer: typeof granted) => {
  jest.mocked(Audio.getRecordingPermissionsAsync).mockResolvedValue(answer as never);
  return checkPermission("microphone");
};

it("Android asks until somebody has refused twice in a row, whatever it says before", async () => {
  expect([await look(asked), await ask(asked), await look(asked)]).toEqual(["denied", "denied", "denied"]);
  expect([await ask(granted), await look(granted), await look(asked)]).toEqual([
    "granted",
    "granted",
    "denied",
  ]);
  expect([await ask(refused), await ask(asked), await look(asked)]).toEqual(["denied", "blocked", "blocked"]);
  // Allowed on the phone's settings page, and taken back for want of use.
  expect([await look(granted), await look(asked)]).toEqual(["granted", "denied"]);
});

it("an iPhone means what it says", async () => {
  platform.OS = "ios";
  expect([await look(asked), await ask(asked)]).toEqual(["blocked", "blocked"]);
});
