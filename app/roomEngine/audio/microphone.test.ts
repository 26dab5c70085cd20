/*
 * Runs the shared microphone through preparation, muting, loss and release, with permissions,
 * sounds and WebRTC mocked and the audio mode spied on. Preparing opens one stream that later
 * preparations reuse, and releasing returns it and ends the room's audio settings. The module
 * keeps its state between tests, so a hook releases it after each one. The last group holds one
 * step of a preparation open, leaves meanwhile, and checks that the preparation rejects with
 * "left" and leaves nothing behind.
 */
import { remoteFlagsAtom } from "@/config/flags/dynamicFlags";
import { AudioMode } from "@/platform/audioMode";
import { checkPermission, requestPermission } from "@/platform/permissions";
import { setAudioSettings } from "@/platform/sounds";
import { openMicrophone, releaseStream } from "@/platform/webrtc";
import { store } from "@/atoms/atomStore";
import {
  followSharedStream,
  getSharedStream,
  muteSharedStream,
  prepareAudioService,
  releaseAudioService,
} from "./microphone";

jest.mock("@/platform/permissions");
jest.mock("@/platform/webrtc");
jest.mock("@/platform/sounds");

/**
 * A fake track that keeps the listener for its end in `end`, so `track.end()` plays the loss of
 * the microphone. It ignores the event's name and keeps the last listener only.
 */
const openTrack = () => {
  const track = {
    enabled: true,
    end: () => {},
    addEventListener: (_: "ended", end: () => void) => void (track.end = end),
  };
  return track;
};
const track = openTrack();
/**
 * Each call makes a new stream object, but without an argument they share one track, whose
 * `enabled` carries over between tests.
 */
const stream = (own = track) => ({ getAudioTracks: () => [own] }) as unknown as MediaStream;
const lastSettings = () => jest.mocked(setAudioSettings).mock.lastCall?.[0];
const setMode = jest.spyOn(AudioMode, "setMode");
/**
 * `setImmediate` fires after the pending promise callbacks, so chained awaits have moved on by
 * then.
 */
const settle = () => new Promise((resolve) => setImmediate(resolve));

beforeEach(() => {
  // This drops the recorded calls but keeps implementations, so the defaults below are set anew
  // for each test.
  jest.clearAllMocks();
  jest.mocked(checkPermission).mockResolvedValue("granted");
  jest.mocked(openMicrophone).mockImplementation(async () => stream());
});
afterEach(async () => {
  // Real timers must come back first: under fake ones `settle` would wait forever.
  jest.useRealTimers();
  releaseAudioService();
  await settle();
});

test("rooms share one microphone until it is released", async () => {
  await prepareAudioService();
  await prepareAudioService();
  expect(openMicrophone).toHaveBeenCalledTimes(1);
  expect(requestPermission).not.toHaveBeenCalled();
  expect(lastSettings()).toMatchObject({ staysActiveInBackground: true });
  muteSharedStream(true);
  expect(track.enabled).toBe(false);

  // Taken before the release, after which the getter returns null.
  const opened = getSharedStream();
  releaseAudioService();
  await settle();
  expect(releaseStream).toHaveBeenCalledWith(opened);
  expect(getSharedStream()).toBeNull();
  expect(lastSettings()).toMatchObject({ staysActiveInBackground: false });
  expect(setMode).toHaveBeenLastCalledWith(AudioMode.Mode.DEFAULT);
});

test("a microphone that ends is replaced as soon as the phone has another, and stays muted", async () => {
  jest.useFakeTimers();
  const first = openTrack();
  jest.mocked(openMicrophone).mockResolvedValueOnce(stream(first));
  await prepareAudioService();
  const follow = jest.fn();
  const stopFollowing = followSharedStream(follow);
  muteSharedStream(true);

  // The attempt right after the loss fails and the next comes at 3000 ms: after 2999 ms followers
  // have heard nothing, and one more millisecond brings the new stream.
  jest.mocked(openMicrophone).mockRejectedValueOnce(new Error("No microphone"));
  first.end();
  await jest.advanceTimersByTimeAsync(2999);
  expect(follow).not.toHaveBeenCalled();
  const next = openTrack();
  jest.mocked(openMicrophone).mockResolvedValueOnce(stream(next));
  await jest.advanceTimersByTimeAsync(1);
  expect(follow.mock.calls).toEqual([[getSharedStream()]]);
  // The new track starts enabled, so false shows that muting was carried over to it.
  expect([getSharedStream()?.getAudioTracks(), next.enabled]).toEqual([[next], false]);

  // This stream arrives only after the release. It has to be given back, and the follower stays at
  // its one earlier call.
  const late = stream();
  jest.mocked(openMicrophone).mockResolvedValueOnce(late);
  next.end();
  releaseAudioService();
  await jest.advanceTimersByTimeAsync(3000);
  expect(releaseStream).toHaveBeenCalledWith(late);
  expect([getSharedStream(), follow.mock.calls.length]).toEqual([null, 1]);
  stopFollowing();
});

test("a call that was not answered does not change the phone's audio mode", async () => {
  releaseAudioService();
  await settle();
  expect(setAudioSettings).not.toHaveBeenCalled();
});

test("without the permission, neither microphone nor sounds are opened", async () => {
  jest.mocked(checkPermission).mockResolvedValue("denied");
  jest.mocked(requestPermission).mockResolvedValue("blocked");
  await expect(prepareAudioService()).rejects.toThrow("Microphone permission not granted: blocked");
  expect(setAudioSettings).not.toHaveBeenCalled();
  expect(openMicrophone).not.toHaveBeenCalled();
});

describe.each([true, false])("leaving while the room is prepared (new sounds: %s)", (newSounds) => {
  beforeEach(() => store.set(remoteFlagsAtom, { newSounds }));
  afterEach(() => store.set(remoteFlagsAtom, {}));

  test("keeps no live microphone and no room mode", async () => {
    const opened = stream();
    // The promise below runs its function at once, so `open` is already the real resolver when the
    // preparation starts.
    let open = (_: MediaStream) => {};
    jest.mocked(openMicrophone).mockReturnValue(new Promise((resolve) => (open = resolve)));
    const preparing = prepareAudioService();
    // Marks the promise as handled, so that a rejection before the `expect` below does not count
    // as unhandled.
    preparing.catch(() => {});
    await settle();
    releaseAudioService();
    open(opened);
    await expect(preparing).rejects.toThrow("left");
    await settle();
    expect(releaseStream).toHaveBeenCalledWith(opened);
    expect(getSharedStream()).toBeNull();
    expect(lastSettings()).toMatchObject({ staysActiveInBackground: false });
  });

  // Each row gives the step to hold, its mock and the answer that lets it go on.
  test.each([
    ["the permission", checkPermission, "granted"],
    ["the room's sounds", setAudioSettings, undefined],
    ["the phone's audio mode", setMode, undefined],
  ] as [string, jest.Mock, unknown][])(
    "stops the preparation after %s, and the next room is prepared completely",
    async (_, call, answer) => {
      // Counts room settings, call modes and microphone openings. What a release sets itself is
      // left out, so equal counts before and after mean that no further step began.
      const countSteps = () => {
        const roomModes = jest
          .mocked(setAudioSettings)
          .mock.calls.filter(([{ staysActiveInBackground }]) => staysActiveInBackground);
        const callModes = setMode.mock.calls.filter(([mode]) => mode === AudioMode.Mode.VIDEO_CALL);
        return [roomModes, callModes, jest.mocked(openMicrophone).mock.calls].map(({ length }) => length);
      };
      let goOn = () => {};
      // Only the next call is held; the preparation at the end of the test runs through.
      call.mockReturnValueOnce(new Promise((resolve) => (goOn = () => resolve(answer))));
      const preparing = prepareAudioService();
      preparing.catch(() => {});
      await settle();
      const begun = countSteps();
      releaseAudioService();
      goOn();
      await expect(preparing).rejects.toThrow("left");
      await settle();
      expect(countSteps()).toEqual(begun);
      // Undefined passes too, since a preparation stopped at the permission may have changed no
      // settings.
      expect(lastSettings()?.staysActiveInBackground).not.toBe(true);

      await prepareAudioService();
      expect(lastSettings()).toMatchObject({ staysActiveInBackground: true });
      releaseAudioService();
    },
  );

  test("does not disturb the next room", async () => {
    let allow = (_: "granted") => {};
    // The first preparation gets its answer when the second is already under way. It still has to
    // reject, without releasing what the second has opened.
    jest.mocked(checkPermission).mockReturnValueOnce(new Promise((resolve) => (allow = resolve)));
    const first = prepareAudioService();
    releaseAudioService();
    const second = prepareAudioService();
    allow("granted");
    await expect(first).rejects.toThrow("left");
    await second;
    expect(getSharedStream()).not.toBeNull();
    expect(lastSettings()).toMatchObject({ staysActiveInBackground: true });
  });
});
