/** Passes messages between a running game and the room server, without reading them. */
import { createEmitter } from "@/utils/createEmitter";

type Payload = { msg: unknown };

const emitters = { serverToGame: createEmitter<[payload: Payload]>() };

export const gameServerMessageEmitter = {
  emit: (name: keyof typeof emitters, payload: Payload) => emitters[name].emit(payload),
  addListener: (name: keyof typeof emitters, listener: (payload: Payload) => void) =>
    emitters[name].listen(listener),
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
