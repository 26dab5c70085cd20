import { createSound } from "./sounds";

const mockSteps: string[] = [];
jest.mock("expo-audio", () => ({
  createAudioPlayer: () => ({
    isLoaded: true,
    addListener: () => ({ remove() {} }),
    seekTo: async () => {},
    play: () => mockSteps.push("play"),
  }),
  setAudioModeAsync: async ({ interruptionMode }: { interruptionMode: string }) =>
    mockSteps.push(interruptionMode),
}));

test("on Android the first sound does not stop the user's music, even before the first room", async () => {
  const sound = await createSound("gem.wav");
  await sound.replay();
  await sound.replay();
  expect(mockSteps).toEqual(["mixWithOthers", "play", "play"]);
});
