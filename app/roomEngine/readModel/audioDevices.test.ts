/*
 * Tests the device atoms with the phone's audio module mocked. Subscribing mounts the list atom,
 * which registers a listener; the test captures that listener and calls it as the phone would,
 * then reads the shared store. The order matters: `report` does nothing until the subscription
 * exists, and the cleanup can only be seen after unsubscribing.
 */
import { AudioMode, onAudioDevicesChange, type PhoneAudioDevice } from "@/platform/audioMode";
import { store } from "@/atoms/atomStore";
import { audioDevicesAtom, selectedAudioDeviceAtom } from "./audioDevices";

jest.mock("@/platform/audioMode", () => ({
  AudioMode: { updateDeviceList: jest.fn() },
  onAudioDevicesChange: jest.fn(),
}));

test("the devices are listed by name, and readers are only called for a real change", () => {
  let report = (_: PhoneAudioDevice[]) => {};
  const stop = jest.fn();
  jest.mocked(onAudioDevicesChange).mockImplementation((listener) => {
    report = listener;
    return stop;
  });
  let wakes = 0;
  const unsubscribe = store.sub(audioDevicesAtom, () => wakes++);
  expect(AudioMode.updateDeviceList).toHaveBeenCalledTimes(1);

  const devices = [
    { type: "SPEAKER", name: "x", uid: "1", selected: true },
    { type: "BLUETOOTH", name: "BLUETOOTH", uid: "2", selected: false },
    { type: "BLUETOOTH", name: "MY CAR", uid: "3", selected: false },
    { type: "DOCK", uid: "4", selected: false },
  ];
  report(devices);
  report([...devices].reverse());
  // The second report holds the same four devices in reverse order, so it must not wake the
  // readers again.
  expect(wakes).toBe(1);
  const names = store.get(audioDevicesAtom).map(({ displayName }) => displayName);
  expect(names).toEqual(["Speaker", "Bluetooth Audio", "My car", "Dock"]);
  report(devices.map((device) => ({ ...device, selected: device.uid === "3" })));
  expect(store.get(selectedAudioDeviceAtom)?.uid).toBe("3");

  unsubscribe();
  expect(stop).toHaveBeenCalled();
});
