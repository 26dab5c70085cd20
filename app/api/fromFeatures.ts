/** What the lower floors need of features above them. `start/connectFeatures.ts` hands it over, in every process. */
type FromFeatures = {
  /** Name of the state that the user is in with the room engine. */
  getUserRoomState: () => string;
  /** Tells the sign-in machines that another device has taken over. */
  sendOnDeviceDeactivated: () => void;
  /** Forgets the account on this device, and signs out. */
  sendOnAccountDeleted: () => void;
  /** The accounts that this device remembers show the new looks or name. */
  sendOnUpdateLocalUser: (changes: { userId: number; avatar?: number[]; displayName?: string }) => void;
};

let features: FromFeatures | undefined;
const waitingCalls: ((connected: FromFeatures) => void)[] = [];

export const setFeatures = (connected: FromFeatures) => {
  features = connected;
  waitingCalls.splice(0).forEach((call) => call(connected));
};

export const fromFeatures: FromFeatures = {
  // Until the features are connected, nobody can be in a room.
  getUserRoomState: () => features?.getUserRoomState() ?? "LOBBY",
  sendOnDeviceDeactivated: () => {
    if (features) features.sendOnDeviceDeactivated();
    else waitingCalls.push((connected) => connected.sendOnDeviceDeactivated());
  },
  // These two follow what the user does on a screen, and screens come after the features.
  sendOnAccountDeleted: () => features?.sendOnAccountDeleted(),
  sendOnUpdateLocalUser: (changes) => features?.sendOnUpdateLocalUser(changes),
};
