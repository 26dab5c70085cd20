/** The phone's own sounds for notifications and calls, made of plain tones. */
let context: AudioContext | undefined;

const playTone = (frequency: number, after: number, length: number, loudness = 0.08) => {
  context ??= new AudioContext();
  // A browser allows no sound before the first click on the page.
  if (context.state === "suspended") void context.resume();
  const start = context.currentTime + after;
  const volume = new GainNode(context, { gain: 0 });
  volume.gain.linearRampToValueAtTime(loudness, start + 0.015);
  volume.gain.exponentialRampToValueAtTime(0.0001, start + length);
  const tone = new OscillatorNode(context, { type: "sine", frequency });
  tone.connect(volume).connect(context.destination);
  tone.start(start);
  tone.stop(start + length);
};

export const chime = () => {
  playTone(880, 0, 0.25);
  playTone(1318.5, 0.09, 0.4);
};

const RING = [659.3, 880, 1108.7, 880, 659.3, 880];

/** Rings until the returned function is called. */
export const startRinging = () => {
  const ring = () => RING.forEach((frequency, index) => playTone(frequency, index * 0.16, 0.35));
  ring();
  const timer = setInterval(ring, 2400);
  return () => clearInterval(timer);
};
