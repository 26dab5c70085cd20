import { requireOptionalNativeModule, type NativeModuleType } from "expo";
import type { VoipEvent } from "./voipPushes.types";

export type { VoipEvent };

type CallPushesModule = NativeModuleType<{ call: (event: VoipEvent) => void }> & {
  nameCaller: (name: string) => Promise<void>;
  endCall: () => Promise<void>;
};

// Only iOS has a push service for calls. It wants each push shown as a call before any script has run.
const native = requireOptionalNativeModule<CallPushesModule>("CallPushes");

let subscription: { remove: () => void } | undefined;
let isAnswered = false;
let tell: ((event: VoipEvent) => void) | undefined;

const hear = (event: VoipEvent) => {
  if (event.name === "answered") isAnswered = true;
  if (event.name === "ended") isAnswered = false;
  tell?.(event);
};

/** Tells all there is to hear, also what came before the listener, in its order. */
export const onVoipEvent = (listener: (event: VoipEvent) => void): void => {
  tell = listener;
  subscription = native?.addListener("call", hear);
};

/** The call on the phone's own screen, where there is one. */
export const phoneCall = {
  /** From the user's answer on that screen to the call's end. */
  isAnswered: () => isAnswered,
  nameCaller: async (name: string) => {
    await native?.nameCaller(name);
  },
  end: async () => {
    await native?.endCall();
    // Not before: an answer may have been on its way.
    isAnswered = false;
  },
};

/** Before the scripts are replaced: the phone's call modules tell them nothing more. */
export const unsubscribeNativeVoipModules = (): void => subscription?.remove();

/** Where they could not be replaced. */
export const resubscribeNativeVoipModules = (): void => {
  if (subscription) subscription = native?.addListener("call", hear);
};
