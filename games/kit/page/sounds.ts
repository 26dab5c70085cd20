/** Sounds made on the spot. */
import { startsMuted } from "./app";

let context: AudioContext | undefined;
let output: GainNode | undefined;
let isMuted = startsMuted;

export const setMuted = (muted: boolean) => {
  isMuted = muted;
  output?.gain.setTargetAtTime(muted ? 0 : 1, context!.currentTime, 0.02);
};

/** Browsers let a page sound only after a touch, some from its beginning and some from its end on. */
const wake = () => {
  if (!context) {
    context = new AudioContext();
    output = context.createGain();
    output.gain.value = isMuted ? 0 : 1;
    output.connect(context.destination);
  }
  // An iPhone also interrupts it, for a call. While that lasts, nothing wakes it.
  if (context.state !== "running") context.resume().catch(() => {});
};
window.addEventListener("pointerdown", wake);
window.addEventListener("pointerup", wake);

const fade = (length: number, volume: number, start: number) => {
  const gain = context!.createGain();
  gain.gain.setValueAtTime(0, start);
  gain.gain.linearRampToValueAtTime(volume, start + 0.008);
  gain.gain.exponentialRampToValueAtTime(0.0001, start + length);
  gain.connect(output!);
  return gain;
};

type Tone = {
  /** Hertz; slides there while it sounds. */
  from: number;
  to?: number;
  length?: number;
  volume?: number;
  wave?: OscillatorType;
  /** Seconds from now. */
  after?: number;
};

export const playTone = ({
  from,
  to = from,
  length = 0.18,
  volume = 0.16,
  wave = "sine",
  after = 0,
}: Tone) => {
  if (!context || isMuted) return;
  const start = context.currentTime + after;
  const oscillator = context.createOscillator();
  oscillator.type = wave;
  oscillator.frequency.setValueAtTime(from, start);
  oscillator.frequency.exponentialRampToValueAtTime(to, start + length);
  oscillator.connect(fade(length, volume, start));
  oscillator.start(start);
  oscillator.stop(start + length);
};

/** One note after the other. */
export const playTune = (notes: number[], tone: Omit<Tone, "from"> = {}, every = 0.09) =>
  notes.forEach((from, index) => playTone({ length: 0.28, ...tone, from, after: index * every }));

/** Water, wind and crumbs; a low `pitch` is dull. */
export const playNoise = ({ pitch = 900, length = 0.3, volume = 0.25 } = {}) => {
  if (!context || isMuted) return;
  const buffer = context.createBuffer(1, Math.ceil(context.sampleRate * length), context.sampleRate);
  const samples = buffer.getChannelData(0);
  for (let index = 0; index < samples.length; index++) samples[index] = Math.random() * 2 - 1;
  const source = context.createBufferSource();
  source.buffer = buffer;
  const filter = context.createBiquadFilter();
  filter.type = "lowpass";
  filter.frequency.value = pitch;
  source.connect(filter).connect(fade(length, volume, context.currentTime));
  source.start();
};
