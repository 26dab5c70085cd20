/*
 * Returns the audio device of the room and, after mounting and after each change of its type,
 * adapts the app's own sounds once things have settled. The newSounds flag chooses the path:
 * either the sound service handles the change, or the older sounds get new audio settings,
 * provided that room sounds are enabled.
 */
import { useAtomValue } from "jotai";
import { useEffect } from "react";
import { useDynamicFlags } from "@/config/flags/dynamicFlags";
import { setAudioSettings } from "@/platform/sounds";
import { deviceSettings } from "@/roomEngine/audio/audioSettings";
import { isRoomSoundEnabled } from "@/roomEngine/audio/olderRoomSounds";
import { handleRoomAudioDeviceChange } from "@/roomEngine/audio/soundService";
import { loggingAtom } from "@/roomEngine/dependencies/dependencyAtoms";
import type { MachineLogRecord } from "@/roomEngine/dependencies/machineLog";
import { selectedAudioDeviceAtom } from "@/roomEngine/readModel/audioDevices";

/** Milliseconds. Phones report a change of the audio device in several steps. */
const SETTLING_TIME = 400;

/**
 * A failure of the audio settings is logged instead of thrown, which lets the effect below drop
 * the promise.
 */
const updateOlderSounds = async (
  audioDeviceType: string | undefined,
  log?: (record: MachineLogRecord) => void,
) => {
  const event = { audioDeviceType };
  try {
    await setAudioSettings(deviceSettings(audioDeviceType));
    log?.({ category: "INFO", msg: "AUDIO_DEVICE_CHANGED_UPDATING_ROOM_AUDIO_MODE", event });
  } catch (err) {
    log?.({ category: "UNKNOWN_EVENT", err, msg: "FAILED_TO_SET_AUDIO_MODE_ON_DEVICE_CHANGE", event });
  }
};

/** The audio device that the room uses. While mounted, the app's own sounds use it, too. */
export const useSelectedAudioDevice = () => {
  const device = useAtomValue(selectedAudioDeviceAtom);
  const logger = useAtomValue(loggingAtom);
  const hasNewSounds = Boolean(useDynamicFlags().dynamicFlags.newSounds);
  const type = device?.type;

  useEffect(() => {
    const settling = setTimeout(() => {
      if (hasNewSounds) void handleRoomAudioDeviceChange();
      else if (isRoomSoundEnabled()) void updateOlderSounds(type, logger?.log);
    }, SETTLING_TIME);
    // A further change within the settling time cancels the waiting update, so quick steps from A
    // through B to C cause one update, for C.
    return () => clearTimeout(settling);
  }, [hasNewSounds, logger, type]);

  return device;
};
