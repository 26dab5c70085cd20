/** The sound of all roommates, which is muted during a phone call. */
import { onAudioInterruption } from "@/platform/audioMode";

const voices = new Set<MediaStreamTrack>();
let isInterrupted = false;

onAudioInterruption((isNow) => {
  isInterrupted = isNow;
  for (const voice of voices) voice.enabled = !isInterrupted;
});

/** Returns a function that removes the voice again. */
export const hearVoice = (voice: MediaStreamTrack) => {
  voice.enabled = !isInterrupted;
  voices.add(voice);
  return () => void voices.delete(voice);
};
