/** Sounds that are calculated, not played from files. */
import { startsMuted } from "./app";

let context: AudioContext | undefined;
let output: GainNode | undefined;
let isMuted = startsMuted;

export const setMuted = (muted: boolean) => {
  isMuted = muted;
  output?.gain.setTargetAtTime(muted ? 0 : 1, context!.currentTime, 0.02);
};

/** Browsers allow sound only after a touch: some from the moment the finger lands, others when it lifts. */
const wake = () => {
  if (!context) {
    context = new AudioContext();
    output = context.createGain();
    output.gain.value = isMuted ? 0 : 1;
    output.connect(context.destination);
  }
  // An iPhone also interrupts the sound for a phone call. Until that ends, `resume` fails.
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
  /** In hertz. The tone slides from the one to the other. */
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

/** For water, wind and crumbs. A low `pitch` sounds dull. */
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
