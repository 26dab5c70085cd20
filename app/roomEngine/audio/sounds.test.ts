import { setLiveStore, type PlainAction } from "@/store/liveStore";
import type { State } from "@/store/initialState";
import { platform } from "@/platform/platform";
import { createSound, findSoundAsset, setAudioSettings, type Sound } from "@/platform/sounds";
import * as older from "./olderRoomSounds";
import * as service from "./soundService";
import { Failure } from "@/utils/Failure";

jest.mock("@/platform/sounds");

const createPlayer = () => {
  const status = { isLoaded: true, isPlaying: false, isLooping: false };
  const change = (changes: Partial<typeof status>) => jest.fn(async () => Object.assign(status, changes));
  return {
    getStatus: async () => ({ ...status }),
    replay: change({ isPlaying: true }),
    setLooping: jest.fn(async (isLooping: boolean) => Object.assign(status, { isLooping })),
    stop: change({ isPlaying: false }),
    unload: jest.fn(async () => {}),
  } satisfies Sound;
};

let players: ReturnType<typeof createPlayer>[];
let actions: PlainAction[];
beforeEach(async () => {
  players = [];
  actions = [];
  setLiveStore({
    dispatch: (action) => actions.push(action),
    getState: () => ({}) as State,
    subscribe: () => () => {},
  });
  jest.mocked(setAudioSettings).mockReset().mockResolvedValue();
  jest.mocked(findSoundAsset).mockResolvedValue("file:sound");
  jest.mocked(createSound).mockImplementation(async () => {
    const player = createPlayer();
    players.push(player);
    return player;
  });
  platform.OS = "android";
  await service.loadSounds();
});
afterEach(async () => {
  platform.OS = "android";
  await service.disableRoomMode();
});

const recordsOf = (msg: string) =>
  actions.filter(({ logPayload }) => (logPayload as { msg: string }).msg === msg);

test.each([
  ["android", { joinedCall: true, gemWin: false }, 1],
  ["ios", { joinedCall: false, gemWin: false }, 0],
] as const)("in a room on %s, only the room's own sounds play", async (os, plays, settings) => {
  platform.OS = os;
  const [gemWin, joinedCall] = players;
  await service.enableRoomMode();
  void service.playSound("gemWin");
  await service.playSound("joinedCall");
  expect(setAudioSettings).toHaveBeenCalledTimes(settings);
  expect(joinedCall!.replay).toHaveBeenCalledTimes(plays.joinedCall ? 1 : 0);
  expect(gemWin!.replay).toHaveBeenCalledTimes(plays.gemWin ? 1 : 0);
  await service.disableRoomMode();
  await service.playSound("gemWin");
  expect(gemWin!.replay).toHaveBeenCalledTimes(1);
});

test("sound work is done in the order of its calls, also after a failure", async () => {
  jest.mocked(setAudioSettings).mockRejectedValueOnce(new Error("busy"));
  void service.enableRoomMode();
  void service.startSoundLoop("reconnecting");
  await service.stopSoundLoop("reconnecting");
  expect(recordsOf("FAILED_TO_ENABLE_ROOM_MODE")).toHaveLength(1);
  expect(await players[3]!.getStatus()).toMatchObject({ isPlaying: false, isLooping: false });
  expect(players[3]!.replay).toHaveBeenCalledTimes(1);
});

test.each([
  [new Error("jammed"), 3],
  [new Failure("SOUND_NOT_LOADED", "The sound is not loaded"), 0],
])("a loop that cannot be stopped is given up (%s)", async (err, records) => {
  await service.startSoundLoop("reconnecting");
  players[3]!.stop.mockRejectedValue(err);
  await service.stopSoundLoop("reconnecting");
  expect(recordsOf("FAILED_TO_STOP_LOOP")).toHaveLength(records);
});

test("a sound is tried twice; one that stays silent is reported and never played", async () => {
  jest.mocked(createSound).mockRejectedValue(new Error("no codec"));
  actions = [];
  await service.loadSounds();
  expect(createSound).toHaveBeenCalledWith("file:sound");
  expect(recordsOf("FAILED_TO_LOAD")).toHaveLength(4);
});

test("the older sounds: a later stop wins over a start that is still under way", async () => {
  players = [];
  await older.loadSounds();
  const reconnecting = players[2]!;
  const starting = older.startReconnectingSound();
  await older.playRoommateJoinSound();
  expect(players[0]!.replay).not.toHaveBeenCalled();
  await Promise.all([older.stopReconnectingSound(), starting]);
  expect((await reconnecting.getStatus()).isPlaying).toBe(false);
  await older.playRoommateJoinSound();
  expect(players[0]!.replay).toHaveBeenCalledTimes(1);

  await older.unloadSounds();
  expect(reconnecting.unload).toHaveBeenCalled();
  await older.playRoommateJoinSound();
  expect(players[0]!.replay).toHaveBeenCalledTimes(1);
});

test("the older sounds play in a room that is entered before those of the last room are unloaded", async () => {
  await older.loadSounds();
  players = [];
  await Promise.all([older.unloadSounds(), older.loadSounds()]);
  await older.playRoommateJoinSound();
  expect(players[0]?.replay).toHaveBeenCalledTimes(1);
  await older.unloadSounds();
});
