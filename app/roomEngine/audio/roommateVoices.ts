/** What roommates say. Nobody talks into a phone call: they are silent until it is over. */
import { onAudioInterruption } from "@/platform/audioMode";

const voices = new Set<MediaStreamTrack>();
let isInterrupted = false;

onAudioInterruption((isNow) => {
  isInterrupted = isNow;
  for (const voice of voices) voice.enabled = !isInterrupted;
});

/** Returns how to let go of it. */
export const hearVoice = (voice: MediaStreamTrack) => {
  voice.enabled = !isInterrupted;
  voices.add(voice);
  return () => void voices.delete(voice);
};
