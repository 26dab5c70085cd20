/** Functions of features that lower floors call. `start/connectFeatures.ts` hands them over at every start. */
type FromFeatures = {
  /** The user's state in the room engine, such as "LOBBY". */
  getUserRoomState: () => string;
  /** Tells the sign-in machines that another device has taken over. */
  sendOnDeviceDeactivated: () => void;
  /** Forgets the account on this device, and signs out. */
  sendOnAccountDeleted: () => void;
  /** Updates the avatar or name of an account that this device remembers. */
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
  // Only screens lead to these two calls, and they open after the features are connected.
  sendOnAccountDeleted: () => features?.sendOnAccountDeleted(),
  sendOnUpdateLocalUser: (changes) => features?.sendOnUpdateLocalUser(changes),
};
