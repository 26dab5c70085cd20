import { createSound } from "./sounds.web";

class FakeAudio {
  readyState = 0;
  listeners: Record<string, () => void> = {};
  addEventListener = (name: string, listener: () => void) => void (this.listeners[name] = listener);
  load = () => {};
}

const audios: FakeAudio[] = [];
beforeEach(() => {
  jest.useFakeTimers();
  Object.assign(globalThis, {
    Audio: function () {
      audios.push(new FakeAudio());
      return audios.at(-1);
    },
  });
});

test("a file that does not load gives an unloaded sound after a while", async () => {
  const creating = createSound("never.wav");
  await jest.advanceTimersByTimeAsync(5000);
  expect((await (await creating).getStatus()).isLoaded).toBe(false);
});

test("a sound is ready as soon as its file is", async () => {
  const creating = createSound("soon.wav");
  const audio = audios.at(-1)!;
  audio.readyState = 4;
  audio.listeners.canplaythrough!();
  expect((await (await creating).getStatus()).isLoaded).toBe(true);
  expect(jest.getTimerCount()).toBe(0);
});
