/**
 * What the core needs of features that stand above it, or load after it. Each hands its own in when it loads;
 * until then there is no room, nobody to tell and nowhere to go.
 */
type LocalUser = { userId: number; email?: string; displayName: string; avatar?: (number | null)[] | null };

type FromFeatures = {
  /** Name of the state that the user is in with the room engine. */
  getUserRoomState: () => string;
  /** Sends a message to the room server, if the user is in a room. */
  sendToRoom: (message: { action: string; [field: string]: unknown }) => void;
  /** Tells the sign-in machines that another device has taken over. */
  sendOnDeviceDeactivated: () => void;
  /** Remembers the account on this device, as the current one. */
  sendOnSetCurrentUser: (user: LocalUser) => void;
  navigate: (route: string, params: object) => void;
};

const nothing = () => {};

export const fromFeatures: FromFeatures = {
  getUserRoomState: () => "LOBBY",
  sendToRoom: nothing,
  sendOnDeviceDeactivated: nothing,
  sendOnSetCurrentUser: nothing,
  navigate: nothing,
};
