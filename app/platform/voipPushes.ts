import { NativeEventEmitter, NativeModules } from "react-native";
import type { VoipEvent } from "./voipPushes.types";

export type { VoipEvent };

const REGISTERED = "RNVoipPushRemoteNotificationsRegisteredEvent";
const RECEIVED = "RNVoipPushRemoteNotificationReceivedEvent";
/** All that came before there was a listener, once, as a list. */
const EARLIER = "RNVoipPushDidLoadWithEvents";

type NativeEvent = { name: string; data: unknown };

// Only iOS has a push service for calls.
const native = NativeModules.RNVoipPushNotificationManager;

const toEvent = ({ name, data }: NativeEvent): VoipEvent | null => {
  if (name === REGISTERED) return { name: "registered", token: String(data) };
  return name === RECEIVED ? { name: "received", payload: data as Record<string, string> } : null;
};

let subscriptions: { remove: () => void }[] = [];

/** Tells the token and every push, those too that came before the listener, in their order. */
export const onVoipEvent = (listener: (event: VoipEvent) => void): void => {
  if (!native) return;
  const emitter = new NativeEventEmitter(native);
  const tell = (nativeEvent: NativeEvent) => {
    const event = toEvent(nativeEvent);
    if (event) listener(event);
  };
  subscriptions.push(
    emitter.addListener(REGISTERED, (data: unknown) => tell({ name: REGISTERED, data })),
    emitter.addListener(RECEIVED, (data: unknown) => tell({ name: RECEIVED, data })),
    emitter.addListener(EARLIER, (events?: NativeEvent[]) => events?.forEach(tell)),
  );
};

/** Asks for the token; a "registered" event brings it. */
export const registerForVoipPushes = (): void => native?.registerVoipToken();

/** Before the scripts are replaced: the phone's call modules tell them nothing more. */
export const unsubscribeNativeVoipModules = (): void => {
  subscriptions.forEach((subscription) => subscription.remove());
  subscriptions = [];
};
