/** The loudspeakers and headphones that a room can use. */
import { atom } from "jotai/vanilla";
import { AudioMode, onAudioDevicesChange, type PhoneAudioDevice } from "@/platform/audioMode";
import { staticTr, t } from "@/translation/tr";

export type AudioDevice = PhoneAudioDevice & { displayName: string };

const displayNameOf = ({ type, name }: PhoneAudioDevice): string => {
  if (type === "SPEAKER") return staticTr(t("Speaker"));
  if (type === "EARPIECE") return staticTr(t("Phone Earpiece"));
  if (type === "HEADPHONES") return staticTr(t("Wired Earphones"));
  if (type === "BLUETOOTH" && name === "BLUETOOTH") return staticTr(t("Bluetooth Audio"));
  // A device without a name is shown by its type, so "DOCK" becomes "Dock", and the name "MY CAR"
  // becomes "My car".
  const own = name ?? type;
  return own.charAt(0).toUpperCase() + own.slice(1).toLowerCase();
};

/**
 * Checks one direction only and ignores order. The caller needs both directions because of
 * duplicates: held A, A and offered A, B have equal lengths, and only one of the two checks fails.
 */
const holdsAll = (held: AudioDevice[], offered: AudioDevice[]) =>
  offered.every(({ name, uid, selected }) =>
    held.some((device) => device.name === name && device.uid === uid && device.selected === selected),
  );

const heldDevicesAtom = atom<AudioDevice[]>([]);

export const audioDevicesAtom = atom(
  (get) => get(heldDevicesAtom),
  (get, set, reported?: PhoneAudioDevice[]) => {
    // A write without a list leaves the held devices alone.
    if (!reported) return;
    const offered = reported.map((device) => ({ ...device, displayName: displayNameOf(device) }));
    const held = get(heldDevicesAtom);
    const isSame = held.length === offered.length && holdsAll(held, offered) && holdsAll(offered, held);
    if (!isSame) set(heldDevicesAtom, offered);
  },
);
// The listener is registered before the update is requested, so that the first report can't be
// missed. Jotai calls the returned `stop` when the last subscriber leaves.
audioDevicesAtom.onMount = (offer) => {
  const stop = onAudioDevicesChange(offer);
  AudioMode.updateDeviceList();
  return stop;
};

/**
 * Undefined while no device is marked as selected.
 */
export const selectedAudioDeviceAtom = atom((get) => get(audioDevicesAtom).find(({ selected }) => selected));
