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
/** Android also answers this if the user was asked on another phone, or has closed the question. */
const asked = { granted: false, canAskAgain: false };

const ask = async (answer: typeof granted) => {
  jest.mocked(Audio.requestRecordingPermissionsAsync).mockResolvedValue(answer as never);
  return requestPermission("microphone");
};
const look = async (answer: typeof granted) => {
  jest.mocked(Audio.getRecordingPermissionsAsync).mockResolvedValue(answer as never);
  return checkPermission("microphone");
};

it("on Android a permission is blocked only after two refusals in a row, whatever the phone answers", async () => {
  expect([await look(asked), await ask(asked), await look(asked)]).toEqual(["denied", "denied", "denied"]);
  expect([await ask(granted), await look(granted), await look(asked)]).toEqual([
    "granted",
    "granted",
    "denied",
  ]);
  expect([await ask(refused), await ask(asked), await look(asked)]).toEqual(["denied", "blocked", "blocked"]);
  // The user allowed it in the phone's settings, and Android took it back from an app that was not used.
  expect([await look(granted), await look(asked)]).toEqual(["granted", "denied"]);
});

it("on an iPhone the first refusal counts", async () => {
  platform.OS = "ios";
  expect([await look(asked), await ask(asked)]).toEqual(["blocked", "blocked"]);
});
