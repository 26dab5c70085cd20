/** What a running game and the room server have to say to each other passes through here, unread. */
type Listener = (payload: { msg: unknown }) => void;

const listeners = new Map<string, Listener[]>();

export const gameServerMessageEmitter = {
  emit: (name: string, payload: { msg: unknown }) => {
    for (const listener of listeners.get(name) ?? []) listener(payload);
  },
  addListener: (name: string, listener: Listener) => {
    // A fresh function, so that removing it takes away this registration only.
    const registered: Listener = (payload) => listener(payload);
    listeners.set(name, [...(listeners.get(name) ?? []), registered]);
    return () => {
      listeners.set(
        name,
        (listeners.get(name) ?? []).filter((other) => other !== registered),
      );
    };
  },
};

let hasTapped = false;

export const setUserTappedWebView = () => {
  hasTapped = true;
};

/** Whether the user touched the game since the last call. */
export const getAndResetUserTappedWebView = (): boolean => {
  const tapped = hasTapped;
  hasTapped = false;
  return tapped;
};
