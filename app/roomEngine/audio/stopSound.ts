import type { Sound, SoundStatus } from "@/platform/sounds";
import { reasonOf } from "@/utils/Failure";

const MOST_FAILURES = 3;

/** A sound that is already unloaded need not be stopped. */
export const isExpectedError = (err: unknown) => reasonOf(err) === "SOUND_NOT_LOADED";

/** Repeats the stop until the sound is silent, because one call is not always enough. */
export const stopSound = async (
  sound: Sound,
  {
    isWanted = () => true,
    onFailure,
  }: { isWanted?: () => boolean; onFailure: (err: unknown, attempt: number, status: SoundStatus) => void },
) => {
  let status = await sound.getStatus();
  let failures = 0;
  while (isWanted() && status.isLoaded && status.isPlaying && failures < MOST_FAILURES) {
    try {
      status = await sound.stop();
      if (isWanted() && status.isLoaded && status.isLooping) status = await sound.setLooping(false);
    } catch (err) {
      if (isExpectedError(err)) return;
      onFailure(err, ++failures, status);
      status = await sound.getStatus();
    }
  }
};
